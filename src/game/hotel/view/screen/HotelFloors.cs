/*
 * Builds the floors from the room table and passes frames, texts, modes and messages on to them.
 * SpawnRoom enters each floor twice: in a list in the order of the table, and in a dictionary by
 * room ID. The list only grows, so its length is also the index of the next floor to build.
 * InitRoom can therefore be called again whenever more floors may have come into sight.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>The floors of the house, from the first one up to the one that is for sale.</summary>
public sealed class HotelFloors : HotelPart
{
    /// <summary>The roof stays above all floors.</summary>
    private const int ROOM_SIBLING_INDEX = 1;

    private readonly Dictionary<int, Room> roomPair = [];
    private readonly List<Room> roomList = [];

    public IReadOnlyList<Room> Rooms => roomList;

    /// <summary>
    /// Throws for a room that has no floor yet.
    /// </summary>
    public Room this[int room] => roomPair[room];

    /// <summary>Adds the floors that the player can see by now.</summary>
    /// <returns>Whether there are new ones.</returns>
    public bool InitRoom()
    {
        // With 3 floors standing and 5 to be seen, the loop builds entries 3 and 4 of the table
        // and the method returns true.
        var (before, floors) = (roomList.Count, HotelManagers.I.HotelDataManager.CountFloors());
        while (roomList.Count < floors) SpawnRoom(HotelCrossResources.RoomDataList![roomList.Count]);
        return roomList.Count > before;
    }

    public void OnUpdate()
    {
        // Counted by index, since a foreach would throw if a floor were added during an update.
        for (var i = 0; i < roomList.Count; i++) roomList[i].OnUpdate();
    }

    public void OnRefreshText()
    {
        foreach (var room in roomList) room.OnRefreshText();
    }

    public void ChangeMode(HotelMode mode)
    {
        foreach (var room in roomList) ChangeMode(room, mode);
    }

    private static void ChangeMode(Room room, HotelMode mode)
    {
        room.ChangeMode(mode);
        HotelManagers.I.HotelLogicManager.GetRoomDisplay(room.ID)?.ShowOthers(mode != HotelMode.display);
    }

    private void SpawnRoom(RoomData data)
    {
        var room = HotelManagers.I.HotelDisplayManager.PopRoom(data);
        room.Object.Name = $"{data.ID}";
        room.Object.SetParent(Hotel.Scroll.Content.Object, keepPlace: false);
        // Each new floor takes index 1 and pushes the older ones back: after the second floor, the
        // first one is at 2.
        room.Object.SiblingIndex = ROOM_SIBLING_INDEX;
        // A room that tells of itself has to be found already.
        roomPair[data.ID] = room;
        roomList.Add(room);
        room.Init(HotelManagers.I.HotelDataManager.GetRoomSaveData(data.ID));
        // Who decorates may buy rooms meanwhile.
        if (Hotel.Modes.CurMode == HotelMode.display) ChangeMode(room, HotelMode.display);
    }

    [Hears(HotelPanelMessage.RoomBought)]
    private void RoomBought(int room, RoomSaveData record)
    {
        AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_flooropen), AudioType.hotel);
        if (!InitRoom()) return;
        Hotel.Scroll.RefreshFloor();
        // A lesson that holds the screen moves the view itself.
        if (Object.Need<HotelLessons>().IsHeld) return;
        Hotel.Modes.LookAway();
        Hotel.Scroll.SimpleFocusRoom(roomList[^1]);
    }

    /// <summary>
    /// A change in a room without a floor is passed over.
    /// </summary>
    [Hears(HotelPanelMessage.RoomChanged)]
    private void RoomChanged(RoomSaveData record) => roomPair.GetValueOrDefault(record.ID)?.ChangeDisplayWithState();

    [Hears(HotelPanelMessage.PlantDoor)]
    private void PlantDoor(int room, bool open, bool play) => (roomPair[room] as PlantRoom)?.DoorPlayAnimation(open, play);

    [Hears(HotelPanelMessage.FloorOf)]
    private object FloorOf(int room) => roomList.IndexOf(roomPair[room]);

    [Hears(HotelPanelMessage.PointAtFurniture)]
    private void PointAtFurniture(int room, FurnitureType type) => roomPair[room].GetFurniture(type)?.HighLight?.Attent();

    [Hears(HotelPanelMessage.ShowRoom)]
    private void ShowRoom(int room)
    {
        Hotel.Modes.LookAway();
        // Lobby and roof are places without an entry in roomPair, so they are sorted out before
        // the lookup.
        if (room == HotelCommon.PLACE_LOBBY) Hotel.Scroll.ShowLobby(null);
        else if (room == HotelCommon.PLACE_ROOF) Hotel.Scroll.ShowRoof();
        else Hotel.Scroll.SimpleFocusRoom(roomPair[room]);
    }
}
