namespace BrassKey.Game.Hotel.Sim;

/// <summary>The hotel's tables.</summary>
public sealed class HotelResources
{
    /// <summary>By the looks' ids; null until loaded.</summary>
    public Dictionary<string, FurnitureUnLockData>? FurnitureUnlockDataPair { get; set; }

    public FurnitureUnLockData? GetFurnitureUnLockData(string id) => FurnitureUnlockDataPair?.GetValueOrDefault(id);
}
