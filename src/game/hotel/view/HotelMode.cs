namespace BrassKey.Game.Hotel.View;

/// <summary>What the player does in the hotel.</summary>
public enum HotelMode
{
    normal = 0,

    /// <summary>Decorate.</summary>
    display = 1,

    /// <summary>Serve guests.</summary>
    service = 2,

    /// <summary>Run the workshop.</summary>
    plant = 3,
}
