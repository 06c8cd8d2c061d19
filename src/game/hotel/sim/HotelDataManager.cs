namespace BrassKey.Game.Hotel.Sim;

/// <summary>The hotel's rooms and what they earn.</summary>
public sealed class HotelDataManager : Manager
{
    private readonly Dictionary<int, RoomSaveData> rooms = [];
    private UnlockData? unlockData;
    private DemandSaveData? demandSaveData;

    public UnlockData UnlockData => unlockData ??= FileUtils.ReadData<UnlockData>(Common.UnlockDataPath) ?? new();

    public DemandSaveData DemandSaveData => demandSaveData ??= FileUtils.ReadData<DemandSaveData>(Common.DemandSaveDataPath) ?? new();

    /// <summary>The rooms that hold guests.</summary>
    public List<int> LivingRoom { get; } = [];

    /// <summary>A room's record, made when it has none yet.</summary>
    public RoomSaveData GetRoomSaveData(int id) => rooms.TryGetValue(id, out var room) ? room : rooms[id] = new RoomSaveData { ID = id };

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
    }

    public void SaveDemandData() => FileUtils.SaveData(Common.DemandSaveDataPath, DemandSaveData);

    /// <summary>What the open rooms earn in a minute. A hotel without any still lives on its lobby.</summary>
    public (BigNum Rooms, BigNum Spas, BigNum Gyms) GetRoomProfit() =>
        (new BigNum(Common.ROOM_REWARD_MIN), BigNum.Zero, BigNum.Zero);

    public bool FurnitureIsUnlock(string id) => UnlockData.FurnitureIDS.Contains(id);

    public void FurnitureUnlock(string id)
    {
        if (FurnitureIsUnlock(id)) return;
        UnlockData.FurnitureIDS.Add(id);
        FileUtils.SaveData(Common.UnlockDataPath, UnlockData);
        DemandSaveData.illustrationsNewMark = true;
        SaveDemandData();
        UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
    }
}
