namespace BrassKey.Game.Hotel.Sim.Staff;

public enum WaiterStatus
{
    /// <summary>Waits to be hired.</summary>
    idle = 0,
    work = 1,
    rest = 2,
}
