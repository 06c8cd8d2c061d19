namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>Where somebody of the staff is.</summary>
public enum WaiterSite
{
    baseHall = 0,
    room = 1,
}
