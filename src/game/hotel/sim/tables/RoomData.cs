namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>A room that can be built. The rows stand in the order of the floors, from the street up.</summary>
[HotelTable("RoomData.json")]
public sealed class RoomData
{
    public int ID;
    public RoomType roomType;

    /// <summary>Its look, among <see cref="RoomDisplayData"/>.</summary>
    public int displayID;
    public int unlockCoinCost;

    /// <summary>The star level from which it is for sale.</summary>
    public int unlockLevelLimit;

    /// <summary>How many seconds the building takes.</summary>
    public int unlockTimeCold;

    /// <summary>Stars that come with it.</summary>
    public int starReward;

    /// <summary>Coins a minute while the player is away.</summary>
    public int coinReward;

    /// <summary>Guest rooms have one place of a kind; elsewhere the row's number is that of the seat.</summary>
    public List<FurnitureData> furnitures = [];

    /// <summary>The text with its name.</summary>
    public string NameKey => $"Hotel_{(roomType == RoomType.plant ? "plant" : "room")}_name_{ID}";

    /// <param name="type">Tells the places of guest rooms apart, and the gym's stair from its machines.</param>
    /// <param name="seatIndex">Tells the places of all other rooms apart.</param>
    /// <returns>Null when the room has no such place.</returns>
    public FurnitureData? GetFurnitureData(FurnitureType type, int seatIndex) =>
        HotelCommon.IsSeat(roomType, type) ? furnitures.ElementAtOrDefault(seatIndex) : furnitures.Find(place => place.furnitureType == type);
}
