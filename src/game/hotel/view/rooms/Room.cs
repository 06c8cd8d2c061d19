namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>One floor of the house, with all that stands in it.</summary>
public class Room : MonoBase
{
    public int ID { get; set; }

    [Authored]
    public Image bgImg { get; set; } = null!;

    // Both ends of the floor, which tell whether it can be seen.
    [Authored]
    public RectTransform tAnchor { get; set; } = null!;

    [Authored]
    public RectTransform bAnchor { get; set; } = null!;

    // Where guests, people with an offer, bubbles and all else have their places.
    [Authored]
    public RectTransform VisitorContent { get; set; } = null!;

    [Authored]
    public RectTransform? VisitorContentUp { get; set; }

    [Authored]
    public RectTransform EventContent { get; set; } = null!;

    [Authored]
    public RectTransform Obstacle { get; set; } = null!;

    [Authored]
    public RectTransform highLightContent { get; set; } = null!;

    [Authored]
    public RectTransform coinContent { get; set; } = null!;

    [Authored]
    public RectTransform displayCon { get; set; } = null!;

    [Authored]
    public RectTransform? demandCon { get; set; }

    [Authored]
    public RectTransform serviceCtrlCon { get; set; } = null!;

    [Authored]
    public RectTransform[] anchors { get; set; } = [];

    [Authored]
    public RectTransform[]? anchorsUp { get; set; }

    [Authored]
    public RectTransform[] coinAnchors { get; set; } = [];

    [Authored]
    public RectTransform[] waiterAnchors { get; set; } = [];

    /// <summary>The places for furniture, by their kinds.</summary>
    public Dictionary<FurnitureType, Furniture> furniturePair { get; private set; } = [];

    /// <summary>Furnishes the room as its record has it, and tells the hotel that it stands.</summary>
    /// <param name="objs">The record.</param>
    public override void Init(params object?[] objs)
    {
        var record = (RoomSaveData)objs[0]!;
        ID = record.ID;
        furniturePair = Object.AllBelow<Furniture>(includeInactive: true).ToDictionary(place => place.furnitureType);
        InitRoomDisplay(record);
        UpdateFurnitures(record);
        InitRoomInfo();
    }

    /// <summary>Shows what was bought for the room.</summary>
    public virtual void UpdateFurnitures(RoomSaveData data)
    {
        foreach (var place in furniturePair.Values) place.Show(data);
    }

    /// <summary>Hangs up the room's own wallpaper.</summary>
    public virtual void InitRoomDisplay(RoomSaveData data)
    {
        var resources = HotelManagers.I.HotelResources;
        if (resources.GetRoomDisplayData(data.DisplayID)?.material is { } name && resources.GetRoomSprite(name) is { } picture) bgImg.Sprite = picture;
    }

    public virtual void InitRoomInfo() => HotelManagers.I.HotelLogicManager.AddRoomInfo(new RoomInfo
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
        furniturePair = furniturePair,
    });
}
