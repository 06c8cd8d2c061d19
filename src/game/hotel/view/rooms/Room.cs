namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>One floor of the house, with all that stands in it.</summary>
public partial class Room : MonoBase
{
    private HotelMode curMode;

    public int ID => curRoomSaveData.ID;

    public RoomSaveData curRoomSaveData { get; private set; } = null!;

    [Authored] public Image bgImg { get; set; } = null!;

    // Both ends of the floor, which tell whether it can be seen.
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;

    // Where guests, people with an offer, bubbles and all else have their places.
    [Authored] public RectTransform VisitorContent { get; set; } = null!;
    [Authored] public RectTransform? VisitorContentUp { get; set; }
    [Authored] public RectTransform EventContent { get; set; } = null!;
    [Authored] public RectTransform Obstacle { get; set; } = null!;
    [Authored] public RectTransform highLightContent { get; set; } = null!;
    [Authored] public RectTransform coinContent { get; set; } = null!;
    [Authored] public RectTransform displayCon { get; set; } = null!;
    [Authored] public RectTransform? demandCon { get; set; }
    [Authored] public RectTransform serviceCtrlCon { get; set; } = null!;
    [Authored] public RectTransform[] anchors { get; set; } = [];
    [Authored] public RectTransform[]? anchorsUp { get; set; }
    [Authored] public RectTransform[] coinAnchors { get; set; } = [];
    [Authored] public RectTransform[] waiterAnchors { get; set; } = [];

    // What stands before the room until it is bought, and until it is built.
    [Authored] public RoomLock unlockCon { get; set; } = null!;
    [Authored] public RoomBuilding actionCon { get; set; } = null!;

    /// <summary>Furnishes the room as its record has it, and tells the hotel that it stands.</summary>
    public virtual void Init(RoomSaveData record)
    {
        curRoomSaveData = record;
        places = [.. Object.AllBelow<Furniture>(includeInactive: true)];
        InitRoomDisplay();
        ChangeDisplayWithState();
        InitRoomInfo();
    }

    public override void OnUpdate()
    {
        Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;
        if (actionCon.Object.Active) actionCon.OnUpdate();
    }

    public override void OnRefreshText()
    {
        if (unlockCon.Object.Active) unlockCon.OnRefreshText();
        if (actionCon.Object.Active) actionCon.OnRefreshText();
    }

    /// <summary>Shows the room as its record has it now.</summary>
    public void ChangeDisplayWithState()
    {
        var state = curRoomSaveData.CurRoomState;
        if (state == RoomState.@lock) unlockCon.Show(HotelCrossResources.GetRoomData(ID)!);
        else unlockCon.Object.Active = false;
        if (state == RoomState.action) actionCon.Show(curRoomSaveData);
        else actionCon.Hide();
        highLightContent.Object.Active = state > RoomState.action;
        UpdateFurnitures();
    }

    public void ChangeMode(HotelMode mode)
    {
        if (mode == curMode) return;
        curMode = mode;
        curFocusFurniture = null;
        UpdateFurnitures();
    }

    /// <summary>The player works a machine by hand.</summary>
    public virtual void FurnitureReceiverFocus(int selectIndex)
    {
    }

    public ButtonPro GetUnlockBtn() => unlockCon.unlockBtn;

    public ButtonPro GetSkipBtn() => actionCon.GetSkipBtn();

    /// <summary>Hangs up the room's own wallpaper.</summary>
    protected virtual void InitRoomDisplay()
    {
        var resources = HotelManagers.I.HotelResources;
        if (resources.GetRoomDisplayData(curRoomSaveData.DisplayID)?.material is { } name && resources.GetRoomSprite(name) is { } picture) bgImg.Sprite = picture;
    }

    protected virtual void InitRoomInfo() => HotelManagers.I.HotelLogicManager.AddRoomInfo(new RoomInfo
    {
        ID = ID,
        room = this,
        VisitorContent = VisitorContent,
        VisitorContentUp = VisitorContentUp,
        EventCon = EventContent,
        Obstacle = Obstacle,
        CoinContent = coinContent,
        DisplayCon = displayCon,
        DemandCon = demandCon,
        FuncCtrlCon = serviceCtrlCon,
        anchors = anchors,
        anchorsUp = anchorsUp ?? [],
        coinAnchors = coinAnchors,
        waiterAnchors = waiterAnchors,
        furniturePair = places.Where(place => !IsSeat(place)).ToDictionary(place => place.furnitureType),
        funcFurnPair = places.Where(IsSeat).ToDictionary(place => place.FuncIndex),
    });
}
