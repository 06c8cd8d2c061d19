namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>
/// Presents a room: moves whoever is in it and shows what the rules decide. Each kind of room answers in its own way to what
/// it can do, and leaves out the rest.
/// </summary>
public abstract partial class RoomDisplay
{
    protected RoomDisplay(RoomInfo roomInfo)
    {
        (ID, RoomInfo) = (roomInfo.ID, roomInfo);
        curRoomSaveData = HotelManagers.I.HotelDataManager.GetRoomSaveData(ID);
        curRoomData = HotelCrossResources.GetRoomData(ID)!;
    }

    public int ID { get; }

    public RoomInfo RoomInfo { get; }

    public RoomData curRoomData { get; }

    /// <summary>The record itself, which the whole hotel shares.</summary>
    public RoomSaveData curRoomSaveData { get; }

    /// <summary>All that comes and goes in the room.</summary>
    private IEnumerable<RectTransform?> Layers =>
        [RoomInfo.VisitorContent, RoomInfo.VisitorContentUp, RoomInfo.CoinContent, RoomInfo.EventCon, RoomInfo.DemandCon];

    /// <summary>Whether more than the furniture shows.</summary>
    protected bool if_showOthers { get; private set; } = true;

    /// <summary>Runs once, when the room that is being built now is ready.</summary>
    public Action? tutorialAction { get; set; }

    /// <summary>The building has begun, or goes on after the hotel was closed.</summary>
    public void RoomActionEffect()
    {
        if (curRoomSaveData.UnlockLeft() <= TimeSpan.Zero) RoomFree();
    }

    /// <summary>The building is over. Later calls change nothing: a guest may live here by now.</summary>
    public void RoomFree()
    {
        if (curRoomSaveData.CurRoomState != RoomState.action) return;
        curRoomSaveData.CurRoomState = RoomState.free;
        HotelManagers.I.HotelDataManager.ChangeRoomSaveData(curRoomSaveData);
        HotelManagers.I.Stage.Refresh(curRoomSaveData);
        var call = tutorialAction;
        tutorialAction = null;
        call?.Invoke();
        RoomFreeAction();
    }

    /// <summary>Runs in every frame of the hotel, also while the room can't be seen.</summary>
    public virtual void OnUpdate()
    {
        switch (curRoomSaveData.CurRoomState)
        {
            case RoomState.action when curRoomSaveData.UnlockLeft() <= TimeSpan.Zero:
                RoomFree();
                break;
            case RoomState.free or RoomState.full:
                UpdateVisitor();
                UpdateFurniture();
                break;
        }
    }
}
