using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Events;
using BrassKey.Game.Hotel.Sim.Figures;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Staff;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Rooms;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>
/// A hotel without pictures, in which every way ends on the next step. The rules are those that the player meets, so a week
/// passes in seconds.
/// </summary>
internal sealed class QuickStage : IHotelStage
{
    private readonly List<BaseHallVisitorCommand> lobby = [];
    private readonly List<(object Figure, Action Call)> due = [];

    /// <summary>Opens the hotel, whose tables have to be there.</summary>
    public void Open()
    {
        var hotel = HotelManagers.I;
        hotel.Stage = this;
        hotel.OnStart();
        Build();
        hotel.HotelLogicManager.Ready();
        hotel.HotelEventManager.Ready();
        if (ABTestManager.PlantMode) hotel.HotelPlantManager.Ready();
    }

    /// <summary>Adds the floors up to the first one that is still for sale.</summary>
    public void Build()
    {
        var hotel = HotelManagers.I;
        foreach (var room in HotelCrossResources.RoomDataList!.Take(hotel.HotelDataManager.CountFloors()))
            hotel.HotelLogicManager.AddRoomInfo(new RoomInfo { ID = room.ID });
    }

    /// <summary>Lets the hotel do one step, and ends the ways that began on the one before.</summary>
    public void Step()
    {
        var (orders, calls) = (lobby.ToArray(), due.Count);
        lobby.Clear();
        foreach (var order in orders) (order.type == BaseHallVisitorType.wait ? order.waitCallBack : order.callBack)?.Invoke();
        // Whoever is told something else meanwhile drops out.
        for (; calls > 0 && due.Count > 0; calls--)
        {
            var call = due[0].Call;
            due.RemoveAt(0);
            call();
        }

        HotelManagers.I.OnUpdate();
    }

    public IFigure<VisitorCommand>? PopVisitor(int id, bool isUnknown, bool canClick) =>
        HotelManagers.I.HotelResources.GetVisitorData(id) is null ? null : new QuickFigure<VisitorCommand>(id, (figure, order) => Later(figure, order.callBack));

    public IFigure<WaiterCommad>? PopWaiter(int id) =>
        HotelManagers.I.HotelResources.GetWaiterData(id) is null ? null : new QuickFigure<WaiterCommad>(id, (figure, order) => Later(figure, order.callBack));

    public IFigure<EventAvatarCommand>? PopEventAvatar(int id) =>
        HotelManagers.I.HotelResources.GetEventData(id) is null ? null : new QuickFigure<EventAvatarCommand>(id, (figure, order) =>
        {
            if (order.wanderState == EventAvatarWanderState.none) Later(figure, order.animationLoop ? null : order.callBack);
        });

    public void PushVisitor(IFigure<VisitorCommand> visitor)
    {
    }

    public void PushWaiter(IFigure<WaiterCommad> waiter)
    {
    }

    public void PushEventAvatar(IFigure<EventAvatarCommand> avatar)
    {
    }

    public void Lobby(BaseHallVisitorCommand order)
    {
        lobby.Remove(order);
        if (order.type != BaseHallVisitorType.pause) lobby.Add(order);
    }

    public void Lobby(BaseHallWaiterCommand order) => Later(order.waiter, order.callBack);

    public void Lobby(EventAvatarCommand order) => order.avatar.Invoke(order);

    public void Burst(RoomPurse purse, IReadOnlyList<Flight> gift, IFigure<EventAvatarCommand> from)
    {
        foreach (var flight in gift) purse.Landed(flight);
    }

    public RoomDisplay? Display(RoomInfo room) => new QuickRoom(room);

    public void Refresh(RoomSaveData room)
    {
    }

    private void Later(object figure, Action? call)
    {
        due.RemoveAll(earlier => earlier.Figure == figure);
        if (call is not null) due.Add((figure, call));
    }
}
