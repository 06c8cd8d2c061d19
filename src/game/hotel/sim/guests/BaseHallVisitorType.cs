namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>What a guest does in the lobby or before it.</summary>
public enum BaseHallVisitorType
{
    /// <summary>Passes by.</summary>
    idle = 0,

    /// <summary>Comes in.</summary>
    enter = 1,
    hover = 2,

    /// <summary>Comes out of the door and goes away.</summary>
    exit = 3,

    /// <summary>Came for an advertisement and takes his place in the queue.</summary>
    wait = 4,
    pause = 5,
    wait_to_enter = 6,
    wait_to_exit = 7,
    pause_to_idle = 8,

    /// <summary>The new guest's card was closed.</summary>
    close_detail_go_on = 9,
}
