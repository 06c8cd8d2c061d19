namespace BrassKey.Game.Frame.Main;

/// <summary>The tabs of the main screen.</summary>
public enum MainSubPanel
{
    decodeLevel = 3,
}
