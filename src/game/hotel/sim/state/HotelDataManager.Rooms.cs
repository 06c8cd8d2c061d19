namespace BrassKey.Game.Hotel.Sim.State;

/// <content>The rooms, and the lists that tell where something can happen.</content>
public sealed partial class HotelDataManager
{
    private List<RoomSaveData>? roomSaveData;
    private Dictionary<int, RoomSaveData> roomSaveDataPair = [];
    private RoomLists lists = new();

    /// <summary>The rooms that were ever asked for. Ask here whether there is a record: <see cref="GetRoomSaveData"/> makes one.</summary>
    public Dictionary<int, RoomSaveData> RoomSaveDataPair
    {
        get
        {
            if (roomSaveData is null) ReloadRoomPair();
            return roomSaveDataPair;
        }
    }

    /// <summary>The rooms that can take a guest, the one that waits longest first.</summary>
    public List<int> FreeRoom => Lists.FreeRoom;

    /// <summary>The rooms that hold guests.</summary>
    public List<int> LivingRoom => Lists.LivingRoom;

    /// <summary>The rooms with a guest who may get a wish.</summary>
    public List<int> NoDemandRoom => Lists.NoDemandRoom;

    /// <summary>The rooms with a guest who has a wish.</summary>
    public List<int> DemandRoom => Lists.DemandRoom;

    public List<int> OpenRoom => Lists.OpenRoom;

    /// <summary>How many guests live in the hotel.</summary>
    public int GuestCount => Lists.GuestCount;

    private RoomLists Lists
    {
        get
        {
            if (roomSaveData is null) ReloadRoomPair();
            return lists;
        }
    }

    /// <summary>For each spa and gym the seats that can take a guest.</summary>
    public Dictionary<int, List<int>> SPA_FreeRoom => Lists.SPA_FreeRoom;

    /// <summary>For each spa and gym the seats that are taken.</summary>
    public Dictionary<int, List<int>> SPA_LivingRoom => Lists.SPA_LivingRoom;

    /// <summary>For each spa and gym the seats whose guests have a wish.</summary>
    public Dictionary<int, List<int>> DemandRoomSeats => Lists.DemandRoomSeats;

    /// <summary>A room's record, made when it has none yet.</summary>
    public RoomSaveData GetRoomSaveData(int id)
    {
        if (RoomSaveDataPair.TryGetValue(id, out var known)) return known;
        var room = new RoomSaveData(id);
        roomSaveData!.Add(room);
        return roomSaveDataPair[id] = room;
    }

    /// <summary>How many floors the player can see by now. Above the highest open room the next one is for sale.</summary>
    public int CountFloors()
    {
        var (rooms, count) = (HotelCrossResources.RoomDataList!, 1);
        for (var i = 0; i < rooms.Count; i++)
        {
            if (RoomSaveDataPair.TryGetValue(rooms[i].ID, out var record)) count = record.CurRoomState > RoomState.@lock ? i + 2 : i + 1;
        }

        return Math.Min(count, rooms.Count);
    }

    /// <summary>Has to be told of every change of a room, its guest or its seats.</summary>
    public void ChangeRoomSaveData(RoomSaveData data)
    {
        var (guests, hadPlace, wasOpen) = (GuestCount, FreeRoom.Count > 0, OpenRoom.Contains(data.ID));
        lists.Place(data);

        // The next guest comes some time after the last one, or after there was a place for him again.
        if (GuestCount > guests || (!hadPlace && FreeRoom.Count > 0)) DemandSaveData.SetSpawnDTMark();
        if (GuestCount != guests) RefreshTimeCold();
        if (!OpenRoom.Contains(data.ID)) return;
        CheckBathCurtainUnlock(data);
        PropertyManager.SetOfflineDT();
        if (!wasOpen) EventManager.RoomUnlock(data);
    }

    /// <summary>Sorts the saved rooms. One that the hotel doesn't have, or has already, must not stop it from opening.</summary>
    /// <param name="hasTables">The hotel's tables are there, so that the records can be held against them.</param>
    private void ReloadRoomPair(bool hasTables = false)
    {
        roomSaveData ??= ReadList<RoomSaveData>(Common.RoomSaveDataPath);
        (roomSaveDataPair, lists) = ([], new RoomLists());
        var unknown = HotelCrossResources.ResourceReady ? roomSaveData.FindAll(room => HotelCrossResources.GetRoomData(room.ID) is null) : [];
        if (hasTables && unknown.Count > 0)
            Log.Warning($"At present the hotel has no room {string.Join(", ", unknown.Select(room => room.ID))}. What is saved of it is left alone.");
        foreach (var room in roomSaveData.Except(unknown))
        {
            if (!roomSaveDataPair.TryAdd(room.ID, room)) Log.Warning($"There are two records of room {room.ID}. The first one counts.");
            else
            {
                if (hasTables) room.Complete();
                lists.Place(room, opening: true);
            }
        }

        RefreshTimeCold();
    }

    private void RefreshTimeCold() => DemandSaveData.timeCold = HotelManagers.I.HotelResources.GetDemandTimeCold(GuestCount);
}
