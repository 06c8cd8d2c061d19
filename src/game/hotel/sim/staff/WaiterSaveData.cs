namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>Who was hired, and when.</summary>
public sealed class WaiterSaveData
{
    public Dictionary<int, WaiterSaveDataInfo>? dataInfoPair;

    public Dictionary<int, WaiterSaveDataInfo> DataInfoPair => dataInfoPair ??= [];
}
