namespace BrassKey.Game.Hotel.View;

/// <summary>What the panel with the services can be told.</summary>
public enum HotelServicesPanelMessage
{
    /// <summary>Opens a shelf: [ServiceType].</summary>
    ShowShelf = 0,

    /// <summary>The guest who is served: [RoomSaveData].</summary>
    Serve = 2,

    /// <summary>The player has learned a service, or the plant has more or less of it: [its id].</summary>
    ServiceUnlocked = 3,

    /// <summary>It closes to make room for a seat, and the player goes on serving.</summary>
    GiveWay = 4,

    /// <summary>Asks where a service stands: [its id].</summary>
    PlaceOf = 5,
}
