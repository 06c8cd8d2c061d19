namespace BrassKey.Game.Hotel.View;

/// <summary>What the hotel screen can be told. While it is closed it hears nothing, so no rule of the hotel relies on it.</summary>
public enum HotelPanelMessage
{
    /// <summary>A place for furniture was touched: [room id, FurnitureType, seat].</summary>
    FocusFurniture = 0,

    /// <summary>The player has finished with it.</summary>
    EndFocus = 1,

    /// <summary>The building of a room has begun: [room id, RoomSaveData].</summary>
    RoomBought = 2,

    /// <summary>Opens the services, for a guest's wish if there is one: [DemandCommand].</summary>
    OpenServices = 3,

    /// <summary>A room has something new: [RoomSaveData].</summary>
    RoomChanged = 4,

    /// <summary>The player looks at no guest any more.</summary>
    EndServiceFocus = 5,

    /// <summary>Marks a place in the room that the player looks at: [FurnitureType, seat].</summary>
    MarkFurniture = 6,

    /// <summary>The player wants to decorate.</summary>
    StartDisplay = 7,
    EndDisplay = 8,

    /// <summary>The services were closed.</summary>
    EndService = 11,

    /// <summary>Sends somebody of the staff through the lobby: [BaseHallWaiterCommand].</summary>
    WaiterOrder = 14,

    /// <summary>Sends a guest through the lobby: [BaseHallVisitorCommand].</summary>
    VisitorOrder = 15,

    /// <summary>Another tab opens, or the wardrobe.</summary>
    Hide = 16,

    /// <summary>[whether the house can be scrolled]</summary>
    Scroll = 17,

    /// <summary>Explains what the hotel earns while the player is away.</summary>
    GuideOfflineIncome = 18,

    /// <summary>Leads the player to the staff.</summary>
    GuideStaff = 19,

    /// <summary>Scrolls to a room: [its id, or one of the other places in <see cref="HotelCommon"/>].</summary>
    ShowRoom = 20,

    /// <summary>Somebody goes through the door of the staff's room.</summary>
    OpenDoor = 21,

    /// <summary>The lesson is over; the hotel goes on.</summary>
    EndGuide = 22,

    /// <summary>Sends somebody with an offer through the lobby: [EventAvatarCommand].</summary>
    EventOrder = 23,

    /// <summary>Shows how to decorate, in the first room.</summary>
    GuideDisplay = 24,

    /// <summary>A guest needs what belongs there: [room id, FurnitureType].</summary>
    PointAtFurniture = 25,

    /// <summary>Stars burst from somebody with an offer: [RoomPurse, what flies from it, EventAvatar].</summary>
    BurstStars = 26,

    /// <summary>Ends decorating, serving and all else. Answers whether there was anything to end.</summary>
    EndMode = 27,

    /// <summary>The hotel was announced: the player may be led to its first room.</summary>
    Ready = 28,

    /// <summary>A seat was touched: [room id, seat].</summary>
    FocusSeat = 29,

    /// <summary>Somebody before the door was tapped until the disguise fell: [the figure].</summary>
    VisitorTapped = 30,

    /// <summary>Somebody has dropped the disguise, and may be new: [the figure].</summary>
    VisitorRevealed = 31,

    /// <summary>The new guest's card was closed.</summary>
    VisitorsGoOn = 32,

    /// <summary>The stars changed.</summary>
    RefreshRoof = 33,

    /// <summary>The detective changed clothes, and so did the picture at the desk.</summary>
    RefreshCashier = 34,

    /// <summary>Opens a room of the plant: [room id].</summary>
    OpenPlant = 35,
    EndPlant = 36,

    /// <summary>A plant room's door: [room id, whether it is open, whether it moves].</summary>
    PlantDoor = 37,

    /// <summary>Asks on which floor a room is: [room id].</summary>
    FloorOf = 38,

    /// <summary>Asks for the room in view whose guest wishes for something: [a service's id].</summary>
    WhoWishesFor = 39,

    /// <summary>The guest whom the player looks at has what he wished for.</summary>
    Served = 40,

    /// <summary>Explains that waiting guests can be tapped.</summary>
    GuideStranger = 41,
}
