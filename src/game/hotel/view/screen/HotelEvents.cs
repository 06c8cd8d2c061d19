namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Passes on what people with an offer do in the lobby.</summary>
public sealed class HotelEvents : HotelPart
{
    [Hears(HotelPanelMessage.EventOrder)]
    private void EventOrder(EventAvatarCommand order) => Hotel.BaseHall?.Invoke((int)BaseHallMessage.EventOrder, order);

    [Hears(HotelPanelMessage.BurstStars)]
    private void BurstStars(RoomPurse purse, IReadOnlyList<Flight> gift, EventAvatar from) =>
        Hotel.BaseHall?.Invoke((int)BaseHallMessage.BurstStars, purse, gift, from);
}
