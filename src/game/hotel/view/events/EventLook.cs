namespace BrassKey.Game.Hotel.View.Events;

/// <summary>How those who come with a kind of offer look, move and talk.</summary>
/// <param name="Skeleton">The figure.</param>
/// <param name="Picture">What the names of its other pictures begin with.</param>
/// <param name="Idle">The motion of who stands and waits.</param>
/// <param name="Walk">The motion of who comes.</param>
/// <param name="HappyWalk">The motion of who leaves with a deal.</param>
/// <param name="Actions">Any of these shows what was accepted. Without one it shows elsewhere.</param>
/// <param name="Greeting">What they say on the main screen.</param>
/// <param name="Offer">What the offer is.</param>
/// <param name="Accept">The button that takes it.</param>
/// <param name="Refuse">The button that doesn't.</param>
/// <param name="Label">The kind, as analytics know it.</param>
internal sealed record EventLook(
    string Skeleton, string Picture, string Idle, string Walk, string HappyWalk, IReadOnlyList<string> Actions, string Greeting, string Offer, string Accept, string Refuse, string Label)
{
    private static readonly EventLook Coin = new(
        HotelCommon.EVENT_ANI_COIN, "event_coins", HotelCommon.EVENT_ANI_COIN_IDLE1, HotelCommon.EVENT_ANI_COIN_IDLE1, HotelCommon.EVENT_ANI_COIN_IDLE2,
        [HotelCommon.EVENT_ANI_COIN_ACTION], "Hotel_special_text_ghost1", "Hotel_special_text_ghost2", "Hotel_special_button", "Case_button_backtolist", "金币");

    private static readonly EventLook Speed = new(
        HotelCommon.EVENT_ANI_MULTI, "event_income", HotelCommon.EVENT_ANI_MULTI_IDLE, HotelCommon.EVENT_ANI_MULTI_WALK, HotelCommon.EVENT_ANI_MULTI_WALK,
        [], "Hotel_special_text_mermaid1", "Hotel_special_text_mermaid2", "Hotel_special_button_mermaid", "Case_button_backtolist", "加速");

    private static readonly EventLook Star = new(
        HotelCommon.EVENT_ANI_STAR, "event_stars", HotelCommon.EVENT_ANI_STAR_IDLE1, HotelCommon.EVENT_ANI_STAR_WALK1, HotelCommon.EVENT_ANI_STAR_WALK2,
        [HotelCommon.EVENT_ANI_STAR_ACTION], "Hotel_special_text_fox1", "Hotel_special_text_fox2", "Hotel_special_button_fox", "Case_button_backtolist", "星星");

    private static readonly EventLook Publicity = new(
        HotelCommon.EVENT_ANI_PUBLICITY, "event_guests", HotelCommon.EVENT_ANI_PUBLICITY_IDLE, HotelCommon.EVENT_ANI_PUBLICITY_WALK, HotelCommon.EVENT_ANI_PUBLICITY_WALK,
        HotelCommon.EVENT_ANI_PUBLICITY_ACTIONS, "Hotel_text_lala1", "Hotel_text_lala2", "Hotel_button_lalaYes", "Hotel_button_lalaNo", "宣传");

    public static EventLook Of(HotelEventType type) => type switch
    {
        HotelEventType.coin => Coin,
        HotelEventType.speed => Speed,
        HotelEventType.publicity => Publicity,
        _ => Star,
    };
}
