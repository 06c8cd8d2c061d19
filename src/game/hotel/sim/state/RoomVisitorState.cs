namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What a guest does, as far as it is saved.</summary>
public enum RoomVisitorState
{
    /// <summary>On the way up.</summary>
    none = 0,

    /// <summary>Without a wish.</summary>
    idle = 1,

    /// <summary>With a wish.</summary>
    demand = 2,

    /// <summary>Enjoying what was served.</summary>
    action = 3,

    /// <summary>Gone.</summary>
    exit = 4,
}
