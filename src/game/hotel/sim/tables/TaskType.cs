namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a task asks for.</summary>
public enum TaskType
{
    serviceFinish = 1,
    furnitureBuy = 2,
    collectCoin = 3,
    roomUnlock = 4,
    clientEnter = 5,
    serviceUnlcok = 6,
    furnitureDisplay = 7,
}
