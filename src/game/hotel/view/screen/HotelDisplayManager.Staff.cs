namespace BrassKey.Game.Hotel.View.Screen;

/// <content>Staff.</content>
public sealed partial class HotelDisplayManager
{
    /// <returns>Null when nobody of that number works here.</returns>
    public Waiter? PopWaiter(int wID)
    {
        if (HotelManagers.I.HotelResources.GetWaiterData(wID) is not { } data) return null;
        var waiter = Pop<Waiter>(HotelCommon.ADDRESS_WAITER_PATH);
        waiter.Init(data);
        return waiter;
    }

    public void PushWaiter(Waiter waiter) => Push(HotelCommon.ADDRESS_WAITER_PATH, waiter);
}
