namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>What the frame over a place for furniture tells.</summary>
public enum HighLightState
{
    /// <summary>Nothing stands there yet.</summary>
    @lock = 1,
    lock_focus = 2,

    /// <summary>What stands there can be exchanged.</summary>
    display = 3,
    focus = 4,
}
