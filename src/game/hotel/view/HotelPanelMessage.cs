namespace BrassKey.Game.Hotel.View;

/// <summary>What the hotel screen can be told.</summary>
public enum HotelPanelMessage
{
    OpenServices = 3,

    /// <summary>The player wants to decorate.</summary>
    StartDisplay = 7,
    EndDisplay = 8,

    /// <summary>Another tab opens, or the wardrobe.</summary>
    Hide = 16,

    /// <summary>Explains what the hotel earns while the player is away.</summary>
    GuideOfflineIncome = 18,

    /// <summary>The lesson is over; the hotel goes on.</summary>
    EndGuide = 22,

    /// <summary>Shows how to decorate, in the first room.</summary>
    GuideDisplay = 24,

    /// <summary>The hotel was announced: the player may be led to its first room.</summary>
    Ready = 28,

    /// <summary>The stars changed.</summary>
    RefreshRoof = 33,

    /// <summary>The detective changed clothes, and so did the picture at the desk.</summary>
    RefreshCashier = 34,
}
