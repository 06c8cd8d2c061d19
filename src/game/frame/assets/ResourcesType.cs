namespace BrassKey.Game.Frame.Assets;

/// <summary>The group that an asset was loaded for; a screen releases its own when it closes. The common one stays.</summary>
public enum ResourcesType
{
    common = 0,
    hotel = 1,
    decode = 2,
    levelList = 3,
    comic = 4,
    tavg = 5,
    skinStore = 6,
}
