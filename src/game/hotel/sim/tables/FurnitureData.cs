namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>A place for furniture in a room, and its price.</summary>
public sealed class FurnitureData
{
    public FurnitureType furnitureType;

    /// <summary>Tells the machines of a spa, gym or plant apart.</summary>
    public int equipType;
    public int FCoinCost;

    /// <summary>Stars that come with it.</summary>
    public int FStarReward;
}
