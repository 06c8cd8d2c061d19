namespace BrassKey.Game.Hotel.View.Improve;

public enum HotelLevelUpPanelMessage
{
    /// <summary>Shows what can be improved: [FurnitureType or none for all, seat].</summary>
    ShowFurniture = 0,
}
