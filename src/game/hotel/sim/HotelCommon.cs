namespace BrassKey.Game.Hotel.Sim;

/// <summary>Numbers that the whole hotel shares.</summary>
public static class HotelCommon
{
    /// <summary>How long the player must have been away to be shown what the hotel earned.</summary>
    public static readonly TimeSpan OFFLINE_MIN = TimeSpan.FromMinutes(10);

    /// <summary>The text with the name of a set of furniture.</summary>
    public static string GetFurnitureSuitKey(GoodsEnum suit) => suit switch
    {
        GoodsEnum.fur_xy => "Shop_text_furXY",
        GoodsEnum.fur_aj => "Shop_text_furAJ",
        GoodsEnum.fur_xk => "Shop_text_furXK",
        GoodsEnum.fur_bj => "Shop_text_furBJ",
        _ => "Shop_text_furLG",
    };
}
