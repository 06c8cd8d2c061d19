namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Passes on what the staff does in the lobby.</summary>
public sealed class HotelStaff : HotelPart
{
    [Hears(HotelPanelMessage.WaiterOrder)]
    private void WaiterOrder(BaseHallWaiterCommand order) => Hotel.BaseHall?.Invoke((int)BaseHallMessage.WaiterOrder, order);

    [Hears(HotelPanelMessage.OpenDoor)]
    private void OpenDoor() => Hotel.BaseHall?.Invoke((int)BaseHallMessage.OpenDoor);
}
