namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>
/// A guest's stay in a room or on a seat: wish, service, payment, farewell. Each step is taken once, whoever asks for it, and
/// the records tell at any moment how to go on.
/// </summary>
/// <param name="room">The room.</param>
/// <param name="seat">The seat; null in a guest room.</param>
public sealed class GuestStay(RoomSaveData room, RoomSeatSaveData? seat = null)
{
    private const float FirstServiceSeconds = 3;

    private readonly StaySaveData record = seat is null ? room : seat;

    private static HotelManagers Hotel => HotelManagers.I;

    public int VisitorID => record.CurVisitor;

    public RoomVisitorState State => record.State;

    /// <summary>What the guest wishes for, or enjoys.</summary>
    public ServiceData? Wish => Hotel.HotelResources.GetServiceData(record.CurDemand);

    /// <summary>Whether the room has the furniture that the wish needs. A seat has it always.</summary>
    public bool FurnitureReady =>
        seat is not null || Wish is not { } wish || room.CurFurnitureSaveData.GetValueOrDefault(HotelCommon.FurnitureFor(wish.actionType)) is not { openDisplay: false };

    /// <summary>Whether the player has learned the service.</summary>
    public bool ServiceReady => Wish is not { } wish || ABTestManager.PlantMode || Hotel.HotelDataManager.ServiceIsUnlock(wish.ID);

    /// <summary>Whether the service has rested since it was served last; with a plant, whether there is something to serve.</summary>
    public bool TimeColdReady => Wish is not { } wish
        || (ABTestManager.PlantMode ? Hotel.HotelPlantManager.HasStock(wish) : !Hotel.HotelDataManager.ServicesTimeCold(wish.ID));

    /// <summary>Whether nothing is missing for the wish.</summary>
    public bool CanServe => FurnitureReady && ServiceReady && TimeColdReady;

    /// <summary>What the guest is seen doing while he enjoys what he wished for.</summary>
    public VisitorAnimationState Animation => seat is null
        ? HotelCommon.AnimationFor(Wish?.actionType ?? VisitorActionType.none)
        : HotelCommon.AnimationAt(room, seat.seatIndex);

    /// <summary>How many seconds the present service still lasts, also if the hotel was closed meanwhile.</summary>
    public float Left => record.serviceDur - (float)(Clock.Now - record.GetServiceMark()).TotalSeconds;

    /// <summary>Gives the place to a guest who is still on the way.</summary>
    public void Enter(int visitor, bool isHobby)
    {
        (record.CurVisitor, record.isHobby, record.ServiceCount) = (visitor, isHobby, 0);
        if (seat is null) room.CurRoomState = RoomState.full;
        Change(RoomVisitorState.none, null);
    }

    /// <summary>The guest is there; wishes may come. One that the tables don't know any more is forgotten.</summary>
    public void Settle()
    {
        if (VisitorID > 0 && Wish is null && State is not (RoomVisitorState.action or RoomVisitorState.exit)) Change(RoomVisitorState.idle, null);
    }

    /// <summary>The guest wishes for something, or for something else than before.</summary>
    public void Ask(ServiceData wish)
    {
        if (VisitorID > 0 && State is not (RoomVisitorState.action or RoomVisitorState.exit)) Change(RoomVisitorState.demand, wish.ID);
    }

    /// <summary>Grants the wish. The guest pays at once, so call it when somebody serves, not when the tray has arrived.</summary>
    /// <param name="seconds">How long the guest will enjoy it.</param>
    /// <param name="byStaff">The service doesn't have to rest when the staff serves it.</param>
    /// <returns>Where the payment went; null when the wish can't be granted, or somebody else was quicker.</returns>
    public IReadOnlyList<Bubble>? Begin(float seconds, bool byStaff = false)
    {
        if (State != RoomVisitorState.demand || Wish is not { } wish || !FurnitureReady || !ServiceReady || !(byStaff || TimeColdReady)) return null;
        if (room.tutorialMark) (seconds, room.tutorialMark) = (FirstServiceSeconds, false);
        record.serviceDur = seconds;
        record.SetServiceMark();
        Change(RoomVisitorState.action, wish.ID);
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RemoveDemand, room.ID, seat?.seatIndex ?? -1);
        TaskManager.Check_ServiceFinish();
        if (!byStaff)
        {
            EventManager.ServiceFinish(wish.ID);
            Hotel.WaiterManager.ServedByUser(room.ID, seat?.seatIndex ?? -1);
        }

        // To a guest's room the staff brings its own.
        if (!byStaff || seat is not null) Hotel.HotelPlantManager.ServiceCountReduce(wish);
        if (!byStaff && seat is null && !ABTestManager.PlantMode) Hotel.HotelDataManager.AddServiceSaveData(wish.ID);

        return Pay(wish);
    }

    /// <summary>The service is over.</summary>
    /// <returns>Whether it was the last one: the place is free again, and the guest has to be shown out.</returns>
    public bool End()
    {
        if (State != RoomVisitorState.action) return false;
        if (++record.ServiceCount >= (seat is null ? HotelCommon.VISITOR_SERVICE_COUNT : HotelCommon.VISITOR_SERVICE_COUNT_EQUIP))
        {
            Leave();
            return true;
        }

        Change(RoomVisitorState.idle, null);
        return false;
    }

    /// <summary>Frees the place, whatever the guest was doing.</summary>
    public void Leave()
    {
        (record.CurVisitor, record.ServiceCount) = (-1, 0);
        if (seat is null) room.CurRoomState = RoomState.free;
        Change(seat is null ? RoomVisitorState.exit : RoomVisitorState.none, null);
    }

    private void Change(RoomVisitorState state, string? wish)
    {
        (record.State, record.CurDemand) = (state, wish);
        if (seat is not null && state == RoomVisitorState.idle) room.AddWaitSeat(seat.seatIndex);
        else if (seat is not null) room.RemoveWaitSeat(seat.seatIndex);
        Hotel.HotelDataManager.ChangeRoomSaveData(room);
    }

    private IReadOnlyList<Bubble> Pay(ServiceData wish)
    {
        var rate = PropertyManager.GetProfitMulti(false, RoomType.normal);
        var coins = new BigNum(wish.profit) * rate;
        var isHonoured = Hotel.HotelResources.GetVisitorData(VisitorID)?.quality == AvatarQuality.epic;
        var level = HotelCrossResources.StarDatas?.ElementAtOrDefault(PropertyManager.PropertySaveData.starLevel);
        var stars = isHonoured ? (int)MathF.Round(rate * (level?.serviceStar ?? 0)) : 0;
        var starLv = PropertyManager.UserStarLv();
        var got = stars > 0 ? $"coins:{coins},star:{stars}" : $"coins:{coins}";
        SDKManager.OnEvent_Depth_FloorData("services", $"{room.ID}", $"{VisitorID}", wish.ID, starLv, starLv, null, got);
        return Hotel.HotelDataManager.GetRoomPurse(room.ID).Put(coins, stars);
    }
}
