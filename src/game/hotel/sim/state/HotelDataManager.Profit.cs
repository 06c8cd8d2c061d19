namespace BrassKey.Game.Hotel.Sim.State;

/// <content>What the rooms earn.</content>
public sealed partial class HotelDataManager
{
    private readonly Dictionary<int, RoomProfitSaveData> roomProfitPair = [];
    private readonly List<int> coinRoom = [];
    private ProfitSaveData? profitSaveData;

    public ProfitSaveData ProfitSaveData
    {
        get
        {
            if (profitSaveData is not null) return profitSaveData;
            profitSaveData = Read<ProfitSaveData>(Common.ProfitSaveDataPath);
            foreach (var room in profitSaveData.roomsProfit)
            {
                room.Complete();
                if (roomProfitPair.TryAdd(room.ID, room) && room.CoinProfitPair.Count > 0) coinRoom.Add(room.ID);
            }

            return profitSaveData;
        }
    }

    /// <summary>The rooms in which coins lie about.</summary>
    public List<int> CoinRoom
    {
        get
        {
            _ = ProfitSaveData;
            return coinRoom;
        }
    }

    /// <summary>What a room's guests have paid, made when there is no record yet.</summary>
    public RoomProfitSaveData GetRoomProfitData(int id)
    {
        var saved = ProfitSaveData.roomsProfit;
        if (roomProfitPair.TryGetValue(id, out var known)) return known;
        var room = new RoomProfitSaveData { ID = id, lastDTStr = Utils.GetDateTimeStr(Clock.Now) };
        saved.Add(room);
        return roomProfitPair[id] = room;
    }

    public RoomPurse GetRoomPurse(int id) => new(GetRoomProfitData(id));

    /// <summary>Has to be told whenever a room's first bubble comes or its last one goes.</summary>
    public void RefreshCoinRoomList(int roomID)
    {
        if (GetRoomProfitData(roomID).CoinProfitPair.Count > 0)
        {
            if (!coinRoom.Contains(roomID)) coinRoom.Add(roomID);
            return;
        }

        coinRoom.Remove(roomID);
        HotelManagers.I.WaiterManager.FreeWaiterWithRoomID(roomID, -1);
    }

    /// <summary>What the open rooms earn in a minute. A hotel without any still lives on its lobby.</summary>
    public (BigNum Rooms, BigNum Spas, BigNum Gyms) GetRoomProfit()
    {
        var (rooms, spas, gyms, isOpen) = (0, 0, 0, false);
        foreach (var room in RoomSaveDataPair.Values)
        {
            if (room.CurRoomState is not (RoomState.free or RoomState.full)) continue;
            isOpen = true;
            var coins = HotelCrossResources.GetRoomData(room.ID)?.coinReward ?? 0;
            if (room.RoomType == RoomType.spa) spas += coins;
            else if (room.RoomType == RoomType.gym) gyms += coins;
            else if (room.RoomType != RoomType.plant) rooms += coins;
        }

        return (new BigNum(isOpen ? rooms : Common.ROOM_REWARD_MIN), new BigNum(spas), new BigNum(gyms));
    }

    /// <summary>Pays what was flying to the wallet when the hotel closed.</summary>
    /// <param name="withStars">They may open a panel, so while the hotel closes they have to wait.</param>
    public void PayFlights(bool withStars)
    {
        foreach (var room in ProfitSaveData.roomsProfit) new RoomPurse(room).LandAll(withStars);
    }
}
