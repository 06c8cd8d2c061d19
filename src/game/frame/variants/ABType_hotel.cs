namespace BrassKey.Game.Frame.Variants;

/// <summary>Whether the game opens with the cases or with the hotel.</summary>
public enum ABType_hotel
{
    levelFirst = 0,
    hotelFirst = 1,
}
