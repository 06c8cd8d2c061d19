namespace BrassKey.Game.Hotel.Sim.State;

/// <content>From which pool the next guest comes.</content>
public sealed partial class HotelDataManager
{
    private VisitorPoolSaveData? visitorSaveData;

    public VisitorPoolSaveData VisitorSaveData => visitorSaveData ??= Read<VisitorPoolSaveData>(Common.VisitorSaveDataPath);

    /// <summary>
    /// Goes on to the next pool when enough guests have come from this one, and to the first pool of a new star level.
    /// </summary>
    public void ReloadVisitorPool()
    {
        var (level, record, resources) = (PropertyManager.PropertySaveData.starLevel, VisitorSaveData, HotelManagers.I.HotelResources);
        var current = level == record.curStarLv ? resources.GetVisitorPoolData(record.curPoolID) : null;
        if (current is not null && record.Pool.Count > 0 && record.extract < current.operate) return;
        var next = current?.tarID ?? HotelCrossResources.StarDatas?.ElementAtOrDefault(level)?.visitorPool;
        if (next is null || resources.GetVisitorPoolData(next.Value) is not { } pool) return;
        if (level != record.curStarLv) record.extractAll = 0;
        record.ClearCache();
        (record.curPoolID, record.curStarLv, record.isHobby) = (pool.id, level, pool.isHobby);
        record.Pool = [.. pool.visitors];
    }
}
