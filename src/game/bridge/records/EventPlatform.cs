namespace BrassKey.Game.Bridge.Records;

/// <summary>The analytics services that an event goes to.</summary>
[Flags]
public enum EventPlatform
{
    Adjust = 1,
    Firebase = 2,
    UMeng = 4,
}
