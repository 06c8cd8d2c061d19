/*
 * Replaces a room's walks and animations with immediate calls, while GuestStay still keeps the
 * rules of a stay. SetVisitor settles a guest at once, a click or a waiter leads to Serve, which
 * begins the service with drawn seconds, and UpdateVisitor sends guests off when those have run
 * out. All of them share the guests table.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Events;
using BrassKey.Game.Hotel.Sim.Figures;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Staff;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.View.Rooms;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>A room without pictures. Its guests are where they want to be at once.</summary>
internal sealed class QuickRoom(RoomInfo roomInfo) : RoomDisplay(roomInfo)
{
    /// <summary>
    /// The key is the seat index, or -1 for the guest of a room without seats.
    /// </summary>
    private readonly Dictionary<int, (GuestStay Stay, IFigure<VisitorCommand> Visitor)> guests = [];

    public override void SetTutorialVisitor(IFigure<VisitorCommand> visitor, Action? arrived)
    {
        SetVisitor(visitor, true, false, -1);
        arrived?.Invoke();
    }

    public override bool SetVisitor(IFigure<VisitorCommand> visitor, bool newVisitor, bool walk, int funcIndex)
    {
        var stay = new GuestStay(curRoomSaveData, curRoomSaveData.GetRSSDBySeat(funcIndex));
        guests[funcIndex] = (stay, visitor);
        stay.Settle();
        return true;
    }

    public override void InvokeAction(RoomSaveData data, RectTransform? optionRect, bool newAction) => Serve(-1);

    public override void InvokeAction(int funcIndex, bool newAction, Action<int>? action) => Serve(funcIndex);

    /// <summary>
    /// An empty seat yields a default pair whose Stay is null; the pattern then fails, and the
    /// answer is not ready.
    /// </summary>
    public override (bool Ready, WaiterAssignmentType Type) GetAssignTypeWithSeat(int seatIndex) =>
        (guests.GetValueOrDefault(seatIndex).Stay is { CanServe: true }, WaiterAssignmentType.demand);

    public override void SetWaiter(WaiterAssignment assignment)
    {
        // A waiter who comes for coins serves nobody, but has to leave like the others.
        if (assignment.type != WaiterAssignmentType.coin) Serve(assignment.seatIndex, true);
        WaiterExit(assignment, false);
    }

    public override void WaiterExitRoomWithFloor(WaiterAssignment assignment, Action action) => action();

    public override void EventAvatarWalk(EventAvatarCommand order) => order.avatar.Invoke(order);

    public override void EventBurstProfit(RoomPurse purse, IReadOnlyList<Flight> gift, IFigure<EventAvatarCommand> from)
    {
        foreach (var flight in gift) purse.Landed(flight);
    }

    public override void UpdateVisitor()
    {
        // Removing an entry while looping over a Dictionary is allowed in current .NET; adding one
        // here would throw.
        foreach (var (seat, (stay, visitor)) in guests)
        {
            // End comes last because it acts on the stay: it may only be called when the service
            // has begun and its time is up. If it refuses, the guest stays for a later update.
            if (stay.State != RoomVisitorState.action || stay.Left > 0 || !stay.End()) continue;
            guests.Remove(seat);
            HotelManagers.I.HotelLogicManager.SpawnVisitorExit(visitor);
        }
    }

    private void Serve(int seat, bool byStaff = false)
    {
        // A call for a seat without a guest does nothing.
        if (guests.TryGetValue(seat, out var guest)) guest.Stay.Begin(HotelManagers.I.HotelResources.DrawSeconds(guest.Stay.Animation), byStaff);
    }
}
