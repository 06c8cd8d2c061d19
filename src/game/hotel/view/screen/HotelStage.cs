/*
 * Supplies the figures and rooms of the hotel and carries orders to its screen. Figures are taken
 * from HotelDisplayManager and handed back to it, while orders, bursts and room changes leave as
 * notifications to the hotel panel, where whatever hears the message acts on it. Only taking a
 * visitor involves state kept here: the guest pool that was last loaded.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>The hotel that the player sees.</summary>
public sealed class HotelStage : IHotelStage
{
    private int loadedPool;

    private static HotelDisplayManager Pools => HotelManagers.I.HotelDisplayManager;

    public IFigure<VisitorCommand>? PopVisitor(int id, bool isUnknown, bool canClick)
    {
        // With another pool others may come.
        var next = HotelManagers.I.HotelDataManager.VisitorSaveData;
        // Guests are loaded only when the pool ID differs from the last one seen here: after a
        // change from 2 to 3 the first call loads and the next ones don't. It comes before the
        // pop, so that the visitor is taken with the current pool loaded.
        if (next.curPoolID != loadedPool) HotelManagers.I.HotelResources.LoadGuests(next.Pool, null);
        loadedPool = next.curPoolID;
        return Pools.PopVisitor(id, isUnknown, canClick);
    }

    public IFigure<WaiterCommad>? PopWaiter(int id) => Pools.PopWaiter(id);

    /// <summary>
    /// The figure must be a Visitor: the cast throws for another class that implements the
    /// interface.
    /// </summary>
    public void PushVisitor(IFigure<VisitorCommand> visitor) => Pools.PushVisitor((Visitor)visitor);

    public void PushWaiter(IFigure<WaiterCommad> waiter) => Pools.PushWaiter((Waiter)waiter);

    public IFigure<EventAvatarCommand>? PopEventAvatar(int id) => Pools.PopEventAvatar(id);

    public void PushEventAvatar(IFigure<EventAvatarCommand> avatar) => Pools.PushEventAvatar((EventAvatar)avatar);

    public void Lobby(BaseHallVisitorCommand order) =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.VisitorOrder, order);

    public void Lobby(BaseHallWaiterCommand order) =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.WaiterOrder, order);

    public void Lobby(EventAvatarCommand order) =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EventOrder, order);

    public void Burst(RoomPurse purse, IReadOnlyList<Flight> gift, IFigure<EventAvatarCommand> from) =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.BurstStars, purse, gift, (EventAvatar)from);

    /// <summary>
    /// Null has two causes: a room without data makes the switch see null, and a type not listed
    /// here falls to the last arm as well.
    /// </summary>
    public RoomDisplay? Display(RoomInfo room) => HotelCrossResources.GetRoomData(room.ID)?.roomType switch
    {
        RoomType.normal or RoomType.plus => new GuestRoomDisplay(room),
        RoomType.spa or RoomType.gym => new FunctionRoomDisplay(room),
        RoomType.plant => new PlantRoomDisplay(room),
        _ => null,
    };

    public void Refresh(RoomSaveData room) => UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RoomChanged, room);
}
