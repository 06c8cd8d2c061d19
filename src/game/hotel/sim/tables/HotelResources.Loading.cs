/*
 * Fills the table properties of HotelResources from JSON rows. LoadTables first waits for the
 * shared tables of HotelCrossResources, then asks for its own; LoadAlbumTables asks only for the
 * part that AddAlbum lists. Both request just the tables whose property is still null, so a later
 * call repeats only what failed. TableLoads counts the answers, and the Take methods turn rows
 * into lookups by ID, type, level or product.
 */
namespace BrassKey.Game.Hotel.Sim.Tables;

/// <content>Loads the tables and puts them in order.</content>
public sealed partial class HotelResources
{
    /// <summary>Loads the tables that are missing.</summary>
    /// <param name="call">Hears whether the hotel has all of them and can open.</param>
    public void LoadTables(Action<bool> call) => HotelCrossResources.LoadResources(() =>
    {
        // With every table here read but a shared one missing, the answer is still false.
        var loads = new TableLoads(ResourcesType.hotel, complete => call(complete && HotelCrossResources.ResourceReady));
        AddAlbum(loads);
        if (HotelEventDataPair is null) loads.Rows<HotelEventData>(rows => HotelEventDataPair = rows.ToDictionary(row => row.id));
        if (RoomDisplayDataPair is null)
            loads.Rows<RoomDisplayData>(rows => RoomDisplayDataPair = rows.ToDictionary(row => row.ID));
        if (WaiterDataPair is null) loads.Rows<WaiterData>(rows => WaiterDataPair = rows.ToDictionary(row => row.id));
        if (VisitorPoolDataPair is null)
            loads.Rows<VisitorPoolData>(rows => VisitorPoolDataPair = rows.ToDictionary(row => row.id));
        if (MiscellaneousData is null) loads.One<MiscellaneousData>(data => MiscellaneousData = data);
        if (TaskDataList is null) loads.Rows<TaskData>(rows => TaskDataList = rows);
        if (VisitorAnimationDataPair is null)
            loads.Rows<VisitorAnimationData>(rows => VisitorAnimationDataPair = rows.ToDictionary(row => row.type));
        if (CompensateDatas is null) loads.Rows<CompensateData>(rows => CompensateDatas = rows);
        if (NPCDisplayDataWithIDPairs is null)
            loads.Rows<NPCDisplayData>(rows => NPCDisplayDataWithIDPairs = rows.ToDictionary(row => row.ID));
        // Gives back the count that TableLoads starts with, so it must follow the last request.
        // When nothing was missing, this call itself reports the end.
        loads.Arrived();
    });

    /// <summary>Loads what the album needs, which can be open without the hotel.</summary>
    public void LoadAlbumTables(Action<bool> call)
    {
        var loads = new TableLoads(ResourcesType.hotel, call);
        AddAlbum(loads);
        loads.Arrived();
    }

    /// <summary>
    /// Rows keep their order within a group. A key without rows is absent, so lookups give null for
    /// it, not an empty list.
    /// </summary>
    private static Dictionary<TKey, List<TRow>> Group<TKey, TRow>(IEnumerable<TRow> rows, Func<TRow, TKey> key)
        where TKey : notnull => rows.GroupBy(key).ToDictionary(group => group.Key, group => group.ToList());

    private void AddAlbum(TableLoads loads)
    {
        if (ServiceDataPair is null) loads.Rows<ServiceData>(TakeServices);
        if (VisitorDataPair is null) loads.Rows<VisitorData>(TakeVisitors);
        if (VisitorDisplayDataPair is null)
            loads.Rows<VisitorDisplayData>(rows => VisitorDisplayDataPair = rows.ToDictionary(row => row.ID));
        if (FurnitureUnlockDataPair is null) loads.Rows<FurnitureUnLockData>(TakeLooks);
        if (FurnitureDisplayDataPair is null) loads.Rows<FurnitureDisplayData>(TakeFurniture);
    }

    private void TakeServices(List<ServiceData> rows)
    {
        // ServiceDataPair is what AddAlbum tests, so it is set last: a repeated ID throws in
        // ToDictionary, TableLoads counts the table as failed, and the next load asks again.
        ServiceDataWithTypePair = Group(rows, row => row.type);
        // Levels without new services get no entry: rows at levels 0, 0 and 2 give keys 0 and 2,
        // and GetServiceKeysWithStarLv(2) passes over 1.
        ServiceKeyWithStarLvPair = rows.Where(row => row.type != ServiceType.none && row.unlockLevel >= 0)
            .GroupBy(row => row.unlockLevel)
            .ToDictionary(level => level.Key, level => level.Select(row => row.ID).ToList());
        // Several services may share a product; the first row wins, where a second would make
        // ToDictionary throw.
        PlantWithServicePair = rows.DistinctBy(row => row.plantType).ToDictionary(row => row.plantType);
        ServiceDataPair = rows.ToDictionary(row => row.ID);
    }

    private void TakeVisitors(List<VisitorData> rows)
    {
        VisitorDataWithQualityPair = Group(rows, row => row.quality);
        VisitorDataPair = rows.ToDictionary(row => row.ID);
    }

    private void TakeLooks(List<FurnitureUnLockData> rows)
    {
        FurnitureUnlockDataWithTypePair = Group(rows, row => row.type);
        FurnitureUnlockDataPair = rows.ToDictionary(row => row.ID);
    }

    private void TakeFurniture(List<FurnitureDisplayData> rows)
    {
        // Only the first machine of each equipType counts, and ToPlantType turns that number into
        // the product used as key.
        PlantWithFurnitureDisplayPair = rows.Where(row => row.type == FurnitureType.plantMachine)
            .DistinctBy(row => row.equipType)
            .ToDictionary(row => HotelCommon.ToPlantType(row.equipType));
        FurnitureDisplayDataPair = rows.ToDictionary(row => row.ID);
    }
}
