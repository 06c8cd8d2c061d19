/*
 * Runs the stay of each guest in a spa or gym, seat by seat. A guest walks from the door to the
 * machine and gives up the walking figure there; from then on UpdateVisitor has the seat draw
 * guest and machine together. A wish gets a bubble, Serve begins the action and pays, and when the
 * time is up the guest gets a walking figure again and is led out. The seats are created on first
 * use and hold the stay and the bubble between these calls.
 */
namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>Presents a spa or gym: several guests at a time, each at a machine of his own.</summary>
public sealed partial class FunctionRoomDisplay : RoomDisplay
{
    /// <summary>So high above the ground a wish points at a guest on a machine.</summary>
    private const float DemandHeight = 205;

    /// <summary>The seats from here on are upstairs.</summary>
    private const int FirstAbove = 3;

    private readonly Dictionary<int, FunctionSeat> seats = [];
    /// <summary>
    /// Kept so that a bubble which appears later is hidden like the others.
    /// </summary>
    private bool if_demandHide;

    public FunctionRoomDisplay(RoomInfo roomInfo)
        : base(roomInfo) => SpawnCoinDisplaySeat();

    public override bool SetVisitor(IFigure<VisitorCommand> visitor, bool newVisitor, bool walk, int funcIndex)
    {
        var (guest, seat) = ((Visitor)visitor, Seat(funcIndex));
        if (!newVisitor)
        {
            // Nobody walks in here: the guest counts as seated at once.
            Arrive();
            return true;
        }

        guest.Floor = 0;
        guest.Object.SetParent(RoomInfo.VisitorContent.Object, keepPlace: false);
        (guest.Rect.Scale, guest.Rect.LocalPosition) = (Vector2.One, RoomInfo.VisitorContent.ToLocal(RoomInfo.Door.WorldPosition));
        guest.Object.Active = true;
        DoFloorAction(guest, FloorOf(funcIndex), () => Walk(guest, PlaceOf(seat), Arrive));
        return true;

        void Arrive()
        {
            // The walking figure goes back because the equipment shows the guest once the stay has
            // settled.
            HotelManagers.I.HotelDisplayManager.PushVisitor(guest);
            seat.Stay.Settle();
        }
    }

    public override void HideDemand(bool hide)
    {
        if_demandHide = hide;
        foreach (var seat in seats.Values) seat.Demand?.HideDemand(hide);
    }

    public override void ShowDemand(DemandCommand Deommand, int funcIndex, bool sound)
    {
        var seat = Seat(funcIndex);
        // A seat keeps one bubble until it is served, so a repeated wish only fills it anew.
        if (seat.Demand is null)
        {
            seat.Demand = HotelManagers.I.HotelDisplayManager.PopVisitorDemand();
            seat.Demand.Object.SetParent(RoomInfo.DemandCon!.Object, keepPlace: false);
        }

        seat.Demand.Init(Deommand.data, funcIndex);
        seat.Demand.HideDemand(if_demandHide);
        seat.Demand.ShowMark(false);
        seat.Demand.SetPosition(seat.Place.Rect.ToWorld(new Vector2(0, DemandHeight)));
        seat.Demand.ClickCall = () => FuncVisitorDemandClick(funcIndex);
        EventManager.ServiceShow(Deommand.data.ID);
        if (sound) AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_demand), AudioType.hotel);
    }

    /// <summary>
    /// Only marks the focus; the bubble itself is switched at the next Refresh.
    /// </summary>
    public override void ShowDemand(int seatIndex, bool show) => Seat(seatIndex).IsFocused = !show;

    /// <summary>Whoever waits wishes for what the new machine does.</summary>
    public override void ChangeEquip(int seatIndex)
    {
        var seat = Seat(seatIndex);
        if (seat.Stay.State != RoomVisitorState.demand) return;
        if (HotelManagers.I.HotelResources.GetServiceData(HotelCommon.ServiceAt(curRoomSaveData, seatIndex)) is not { } service) return;
        seat.Stay.Ask(service);
        // The tap permission is read before Init and put back after it, so a bubble already locked
        // for a helper stays locked.
        if (seat.Demand is { CurCtrl: var canTap } bubble)
        {
            bubble.Init(service, seatIndex);
            bubble.UserCtrl(canTap);
        }

        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshDemand, ID, seatIndex, service);
    }

    private void FuncVisitorDemandClick(int funcIndex) =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusSeat, ID, funcIndex);

    public override void InvokeAction(int funcIndex, bool newAction, Action<int>? action)
    {
        var seat = Seat(funcIndex);
        // While the player was at it, the staff may have used up what she serves.
        if (seat.Stay is { State: RoomVisitorState.demand, TimeColdReady: false, Wish: { } wish }) EmptyShelf.Tell(wish);
        else Serve(seat, false);
    }

    public override void UpdateVisitor()
    {
        foreach (var seat in seats.Values)
        {
            // Ending a stay comes before the refresh, so the machine is redrawn from the new state
            // in the same pass.
            if (seat.Stay.State == RoomVisitorState.action && seat.Stay.Left <= 0) VisitorActionCompleted(seat.Index);
            seat.Refresh(if_showOthers);
        }
    }

    private void VisitorActionCompleted(int seatIndex)
    {
        // Looks the seat up directly instead of through Seat, which could add to the dictionary
        // while UpdateVisitor loops over it.
        var seat = seats[seatIndex];
        var id = seat.Stay.VisitorID;
        if (!seat.Stay.End()) return;
        TellOfFarewell();
        if (HotelManagers.I.HotelDisplayManager.PopVisitor(id, false, false) is not { } guest) return;
        guest.Floor = FloorOf(seatIndex);
        // Layer and place belong together: PlaceOf gives coordinates within the layer that LayerOf
        // names.
        guest.Object.SetParent(LayerOf(seatIndex).Object, keepPlace: false);
        (guest.Rect.Scale, guest.Rect.LocalPosition) = (Vector2.One, PlaceOf(seat));
        LeadOut(guest);
    }

    private void Serve(FunctionSeat seat, bool byStaff)
    {
        // When Begin returns null nothing was paid, and the bubble stays where it is.
        if (seat.Stay.Begin(HotelManagers.I.HotelResources.DrawSeconds(seat.Stay.Animation), byStaff) is not { } paid) return;
        if (seat.Demand is not null) HotelManagers.I.HotelDisplayManager.PushVisitorDemand(seat.Demand);
        // Cleared because the bubble is back in the pool; otherwise Refresh would go on switching
        // one that may hang elsewhere.
        seat.Demand = null;
        BurstProfit(paid, seat.Place.Rect);
    }

    /// <summary>Seats come one by one, as they are bought.</summary>
    private FunctionSeat Seat(int index)
    {
        if (!seats.TryGetValue(index, out var seat)) seats[index] = seat = new FunctionSeat(curRoomSaveData, index, RoomInfo.funcFurnPair![index]);
        return seat;
    }

    /// <summary>
    /// Seat 2 is on floor 0 and seat 3 on floor 1, but in a room without an upper layer seat 3 is
    /// on floor 0 too.
    /// </summary>
    private int FloorOf(int seat) => seat >= FirstAbove && RoomInfo.VisitorContentUp is not null ? 1 : 0;

    private RectTransform LayerOf(int seat) => FloorOf(seat) == 1 ? RoomInfo.VisitorContentUp! : RoomInfo.VisitorContent;

    /// <summary>
    /// Only the machine's X is taken over; Y is 0, the ground line of the layer.
    /// </summary>
    private Vector2 PlaceOf(FunctionSeat seat) => new(LayerOf(seat.Index).ToLocal(seat.Place.Rect.WorldPosition).X, 0);
}
