namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>What somebody of the staff is seen doing.</summary>
public enum WaiterAnimationState
{
    idle = 0,
    walk = 1,
    services = 2,
    completed = 3,
}
