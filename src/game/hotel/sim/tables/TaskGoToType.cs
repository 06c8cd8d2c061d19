namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Where a task's button leads.</summary>
public enum TaskGoToType
{
    fullRoom = 1,
    furnitureBuy = 2,
    roomUnlock = 3,
    street = 4,
    serviceUnlock = 5,
    furnitureDisplay = 6,
}
