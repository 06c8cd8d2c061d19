namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>Where somebody of the staff goes.</summary>
public enum BaseHallWaiterType
{
    /// <summary>Out of the staff's room, to work.</summary>
    forward = 0,

    /// <summary>Back into the staff's room.</summary>
    back = 1,

    /// <summary>About in a room.</summary>
    working = 2,
}
