namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>The hotel's tables while it is open. A table is null, and knows nothing, until it was loaded.</summary>
public sealed partial class HotelResources : Manager
{
    public Dictionary<string, FurnitureUnLockData>? FurnitureUnlockDataPair { get; set; }

    /// <summary>For each kind of place what fits it, in the table's order.</summary>
    public Dictionary<FurnitureType, List<FurnitureUnLockData>>? FurnitureUnlockDataWithTypePair { get; private set; }

    public Dictionary<string, FurnitureDisplayData>? FurnitureDisplayDataPair { get; private set; }

    /// <summary>The machine for each product of the plant.</summary>
    public Dictionary<PlantEquipType, FurnitureDisplayData>? PlantWithFurnitureDisplayPair { get; private set; }

    public Dictionary<int, RoomDisplayData>? RoomDisplayDataPair { get; private set; }

    public Dictionary<string, ServiceData>? ServiceDataPair { get; private set; }

    /// <summary>For each shelf its services, in the table's order.</summary>
    public Dictionary<ServiceType, List<ServiceData>>? ServiceDataWithTypePair { get; private set; }

    /// <summary>For each star level the services that guests begin to wish for.</summary>
    public Dictionary<int, List<string>>? ServiceKeyWithStarLvPair { get; private set; }

    /// <summary>What each product of the plant is for.</summary>
    public Dictionary<PlantEquipType, ServiceData>? PlantWithServicePair { get; private set; }

    public Dictionary<int, VisitorData>? VisitorDataPair { get; private set; }

    public Dictionary<AvatarQuality, List<VisitorData>>? VisitorDataWithQualityPair { get; private set; }

    public Dictionary<int, VisitorDisplayData>? VisitorDisplayDataPair { get; private set; }

    public Dictionary<VisitorAnimationState, VisitorAnimationData>? VisitorAnimationDataPair { get; private set; }

    public Dictionary<int, VisitorPoolData>? VisitorPoolDataPair { get; private set; }

    public Dictionary<int, WaiterData>? WaiterDataPair { get; private set; }

    public Dictionary<int, HotelEventData>? HotelEventDataPair { get; private set; }

    public Dictionary<int, NPCDisplayData>? NPCDisplayDataWithIDPairs { get; private set; }

    public MiscellaneousData? MiscellaneousData { get; private set; }

    /// <summary>The tasks in their order.</summary>
    public IReadOnlyList<TaskData>? TaskDataList { get; private set; }

    public IReadOnlyList<CompensateData>? CompensateDatas { get; private set; }

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
        if (!disposing) return;
        AsyncAssetUtils.ReleaseAll(ResourcesType.hotel);
        ResourcesUtils.UnloadAll(ResourcesType.hotel);
    }

    public ServiceData? GetServiceData(string? id) => string.IsNullOrEmpty(id) ? null : ServiceDataPair?.GetValueOrDefault(id);

    public ServiceData? GetServiceDataByPlantType(PlantEquipType type) => PlantWithServicePair?.GetValueOrDefault(type);

    public IReadOnlyList<ServiceData>? GetServiceDatasWithType(ServiceType type) => ServiceDataWithTypePair?.GetValueOrDefault(type);

    /// <summary>All that guests wish for at a star level, the newest first.</summary>
    public string[] GetServiceKeysWithStarLv(int lv)
    {
        var keys = new List<string>();
        for (; lv >= 0; lv--) keys.AddRange(ServiceKeyWithStarLvPair?.GetValueOrDefault(lv) ?? []);
        return [.. keys];
    }

    /// <summary>Seconds between two wishes while so many guests live in the hotel; 0 when there are none, or no table.</summary>
    public int GetDemandTimeCold(int people)
    {
        if (people <= 0 || MiscellaneousData is not { demand.timeCold: { Length: > 0 } seconds }) return 0;
        return seconds[Math.Min(people, seconds.Length) - 1];
    }

    public VisitorData? GetVisitorData(int id) => VisitorDataPair?.GetValueOrDefault(id);

    public IReadOnlyList<VisitorData>? GetVisitorDatasWithQuality(AvatarQuality quality) =>
        VisitorDataWithQualityPair?.GetValueOrDefault(quality);

    public VisitorDisplayData? GetVisitorDisplayData(int id) => VisitorDisplayDataPair?.GetValueOrDefault(id);

    public VisitorAnimationData? GetVisitorAnimationData(VisitorAnimationState type) => VisitorAnimationDataPair?.GetValueOrDefault(type);

    /// <summary>How many seconds a guest does something this time.</summary>
    public float DrawSeconds(VisitorAnimationState type) =>
        GetVisitorAnimationData(type) is { duration: [var least, var most] } ? Dice.Current.Range(least, most) : 3;

    public VisitorPoolData? GetVisitorPoolData(int id) => VisitorPoolDataPair?.GetValueOrDefault(id);

    public RoomDisplayData? GetRoomDisplayData(int id) => RoomDisplayDataPair?.GetValueOrDefault(id);

    public FurnitureDisplayData? GetFurnitureDisplayData(string id) => FurnitureDisplayDataPair?.GetValueOrDefault(id);

    public FurnitureDisplayData? GetFurnitureDisplayDataByPlantType(PlantEquipType type) =>
        PlantWithFurnitureDisplayPair?.GetValueOrDefault(type);

    public FurnitureUnLockData? GetFurnitureUnLockData(string id) => FurnitureUnlockDataPair?.GetValueOrDefault(id);

    public IReadOnlyList<FurnitureUnLockData>? GetFurnitureUnlockDatasWithType(FurnitureType type) =>
        FurnitureUnlockDataWithTypePair?.GetValueOrDefault(type);

    public WaiterData? GetWaiterData(int id) => WaiterDataPair?.GetValueOrDefault(id);

    public HotelEventData? GetEventData(int id) => HotelEventDataPair?.GetValueOrDefault(id);

    public NPCDisplayData? GetNPCDisplayData(int id) => NPCDisplayDataWithIDPairs?.GetValueOrDefault(id);
}
