namespace BrassKey.Game.Hotel.View;

/// <summary>What the panel with the machines of a plant room can be told.</summary>
public enum HotelPlantPanelMessage
{
    /// <summary>The room has a new machine.</summary>
    Reload = 1,

    /// <summary>Something was ordered or made.</summary>
    RefreshQueue = 2,

    /// <summary>Whether a machine works: [PlantEquipType, bool].</summary>
    Working = 3,

    /// <summary>How many seconds pass until the next piece is made: [PlantEquipType, float].</summary>
    Countdown = 4,
}
