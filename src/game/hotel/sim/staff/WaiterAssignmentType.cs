namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>What somebody of the staff is sent for.</summary>
public enum WaiterAssignmentType
{
    /// <summary>Collects what lies about in a room.</summary>
    coin = 0,

    /// <summary>Serves a guest in his room.</summary>
    demand = 1,
    spa = 2,
    gym = 3,
}
