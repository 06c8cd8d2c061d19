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

    /// <returns>Null when nobody of that number works in the plant. He stays as long as his room, so nobody gives him back.</returns>
    public PlantNPCAvatar? PopPlantNPCAvatar(int id)
    {
        if (HotelManagers.I.HotelResources.GetNPCDisplayData(id) is not { } data) return null;
        var worker = Pop<PlantNPCAvatar>(HotelCommon.ADDRESS_PLANT_NPC_AVATAR_PATH);
        worker.Init(data);
        return worker;
    }

    public void PushWaiter(Waiter waiter) => Push(HotelCommon.ADDRESS_WAITER_PATH, waiter);
}
