namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>
/// The hotel's records. They change in memory and are written together, so that whatever ends the game finds them and the
/// wallet as they were in one moment.
/// </summary>
public sealed partial class HotelDataManager : Manager
{
    private DemandSaveData? demandSaveData;
    private WaiterSaveData? waiterSaveData;
    private HotelEventSaveData? hotelEventSaveData;
    private HotelPlantSaveData? hotelPlantSaveData;

    public HotelDataManager() => Init();

    public DemandSaveData DemandSaveData => demandSaveData ??= Read<DemandSaveData>(Common.DemandSaveDataPath);

    public WaiterSaveData WaiterSaveData => waiterSaveData ??= Read<WaiterSaveData>(Common.WaiterSaveDataPath);

    public HotelEventSaveData HotelEventSaveData => hotelEventSaveData ??= Read<HotelEventSaveData>(Common.HotelEventSaveDataPath);

    public HotelPlantSaveData HotelPlantSaveData => hotelPlantSaveData ??= Read<HotelPlantSaveData>(Common.HotelPlantSaveDataPath);

    public override void Init() => Application.Current.Saving += Save;

    /// <summary>The hotel opens. The wallet may have asked for rooms before there were tables, so all is sorted anew.</summary>
    public override void OnStart() => ReloadRoomPair(hasTables: true);

    public override void OnUpdate() => StepCooldowns();

    public override void Disposeable(bool disposing)
    {
        if (!disposing) return;
        PayFlights(withStars: false);
        Save();
        Application.Current.Saving -= Save;
    }

    /// <summary>Writes everything that was looked at since the hotel opened, and the wallet with it.</summary>
    public void Save()
    {
        Write(Common.RoomSaveDataPath, roomSaveData);
        Write(Common.ProfitSaveDataPath, profitSaveData);
        Write(Common.ServiceSaveDataPath, serviceSaveDatas);
        Write(Common.UnlockDataPath, unlockData);
        Write(Common.VisitorSaveDataPath, visitorSaveData);
        Write(Common.WaiterSaveDataPath, waiterSaveData);
        Write(Common.DemandSaveDataPath, demandSaveData);
        Write(Common.HotelEventSaveDataPath, hotelEventSaveData);
        Write(Common.HotelPlantSaveDataPath, hotelPlantSaveData);
        TaskManager.SaveData();
        PropertyManager.SaveProperty();
    }

    /// <summary>How a member of the staff stands, also one who was never hired or whose entry was damaged.</summary>
    public WaiterSaveDataInfo GetWaiterSaveDataInfo(int id) =>
        WaiterSaveData.DataInfoPair.GetValueOrDefault(id) ?? (WaiterSaveData.DataInfoPair[id] = new WaiterSaveDataInfo { ID = id });

    private static T Read<T>(string key)
        where T : class, new() => FileUtils.ReadData<T>(key) ?? new T();

    /// <summary>Of a list that was damaged once, the whole parts count.</summary>
    private static List<T> ReadList<T>(string key)
        where T : class => [.. Read<List<T?>>(key).OfType<T>()];

    private static void Write(string key, object? record)
    {
        if (record is not null) FileUtils.SaveData(key, record);
    }
}
