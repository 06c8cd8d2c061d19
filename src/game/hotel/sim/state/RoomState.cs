namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>How far a room has come.</summary>
public enum RoomState
{
    /// <summary>Not bought yet.</summary>
    @lock = 0,

    /// <summary>Being built.</summary>
    action = 1,

    /// <summary>Open. Rooms with seats stay so whoever sits in them.</summary>
    free = 2,

    /// <summary>A guest lives in it.</summary>
    full = 3,
}
