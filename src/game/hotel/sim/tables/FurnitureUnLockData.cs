namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>A look of furniture that can be unlocked.</summary>
[HotelTable("FurnitureUnLockData.json")]
public sealed class FurnitureUnLockData
{
    public string ID = string.Empty;
    public FurnitureType type;

    /// <summary>Tells the machines of a spa, gym or plant apart.</summary>
    public int equipType;

    /// <summary>1 when a film unlocks it.</summary>
    public int limitType;
    public int limitValue;

    /// <summary>Stars that come with it.</summary>
    public int starReward;

    /// <summary>Whether it can be had by itself, for a film or diamonds. All others are sold in the store, in sets.</summary>
    public bool IsForSale => limitType == 1;
}
