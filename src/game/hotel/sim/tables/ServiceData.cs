namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Something that guests wish for.</summary>
[HotelTable("ServicesData.json")]
public sealed class ServiceData
{
    public string ID = string.Empty;

    /// <summary>What the house's own plant makes for it.</summary>
    public PlantEquipType plantType;
    public ServiceType type;
    public string? nameKey;
    public string? detail;

    /// <summary>The name of its picture.</summary>
    public string? texture;

    /// <summary>How many seconds pass before it can be served again.</summary>
    public float cd;
    public VisitorActionType actionType;

    /// <summary>What it costs to learn.</summary>
    public int cost;

    /// <summary>What a guest pays for it.</summary>
    public int profit;

    /// <summary>Stars that come with learning it.</summary>
    public int starReward;

    /// <summary>The star level from which guests wish for it; below 0 nobody ever does.</summary>
    public int unlockLevel;

    /// <summary>How many of it the plant takes on at a time.</summary>
    public int queueLimit;

    /// <summary>How many of it a new plant has in store.</summary>
    public int initialNum;
}
