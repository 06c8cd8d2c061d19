namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>The parts of a room's scene between which guests, staff and coins move. Only its number is needed by the rules.</summary>
public sealed class RoomInfo
{
    public required int ID;
    public Room room = null!;
    public RectTransform VisitorContent = null!;

    /// <summary>The upper storey, where there is one.</summary>
    public RectTransform? VisitorContentUp;

    /// <summary>Before it guests don't stop.</summary>
    public RectTransform Obstacle = null!;
    public RectTransform CoinContent = null!;
    public RectTransform DisplayCon = null!;
    public RectTransform EventCon = null!;
    public RectTransform? DemandCon;
    public RectTransform FuncCtrlCon = null!;

    /// <summary>The ends of the way up and down the room, and its door.</summary>
    public RectTransform[] anchors = [];
    public RectTransform[] anchorsUp = [];

    /// <summary>Between them the bubbles hang.</summary>
    public RectTransform[] coinAnchors = [];

    /// <summary>Where somebody of the staff serves, and where the guest comes to meet them.</summary>
    public RectTransform[] waiterAnchors = [];
    public Dictionary<FurnitureType, Furniture> furniturePair = [];

    /// <summary>By seats.</summary>
    public Dictionary<int, Furniture>? funcFurnPair;

    /// <summary>How long the building still takes.</summary>
    public Label timmerText = null!;

    public RectTransform Door => anchors[2];

    /// <summary>Where somebody of the staff serves a guest in his room.</summary>
    public RectTransform ServingPlace => waiterAnchors[0];

    /// <summary>Where the guest comes to be served.</summary>
    public RectTransform MeetingPlace => waiterAnchors[1];
}
