namespace BrassKey.Game.Frame.Main;

/// <summary>The tabs of the main screen.</summary>
public enum MainSubPanel
{
    none = 0,
    store = 1,
    hotel = 2,
    decodeLevel = 3,
    Illustrated = 4,
}
