namespace BrassKey.Game.Hotel.View;

/// <summary>What the hotel screen can be told.</summary>
public enum HotelPanelMessage
{
    /// <summary>Another tab opens, or the wardrobe.</summary>
    Hide = 16,

    /// <summary>The stars changed.</summary>
    RefreshRoof = 33,

    /// <summary>The detective changed clothes, and so did the picture at the desk.</summary>
    RefreshCashier = 34,
}
