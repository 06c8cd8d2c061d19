namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>Guests who come to stay.</content>
public sealed partial class HotelLogicManager
{
    /// <summary>Gives the first free place to a guest. He has it at once, and may then take his time to get there.</summary>
    /// <param name="visitor">Somebody from before the door; without one the next guest comes.</param>
    public void SpawnVisitorEnter(IFigure<VisitorCommand>? visitor)
    {
        if (FirstPlace() is not { } place) return;
        TaskManager.Check_ClientEnter(1);
        var (id, isHobby) = VisitorEnterData(visitor?.ID ?? -1, false);
        place.Stay.Enter(id, isHobby);
        if (visitor is null) Send(BaseHallVisitorType.enter, id, () => Arrive(id));
        else if (VisitorCommandPair.TryGetValue(visitor, out var order)) order.callBack += () => Arrive(id);
        else Arrive(id);
        Data.DemandSaveData.SetPauseFakeDTMark();

        void Arrive(int guest)
        {
            if (Stage.PopVisitor(guest, false, false) is not { } figure) place.Stay.Leave();
            else place.Display.SetVisitor(figure, true, true, place.Seat);
        }
    }

    /// <summary>
    /// The first guest has the first room at once, with a wish that the player can grant, and leaves as soon as he has it.
    /// </summary>
    public void SetTutorialRoomVisitor(int ID)
    {
        if (GetRoomDisplay(ID) is not { curRoomSaveData: { CurRoomState: RoomState.free } room } display) return;
        if (Stage.PopVisitor(HotelCommon.VISITOR_BEGIN_ID, false, false) is not { } visitor) return;
        if (Hotel.HotelResources.GetServiceData(HotelCommon.SERVICE_DEFAULT_UNLOCK[0]) is not { } service) return;
        Data.VisitorUnlock(visitor.ID);
        var stay = new GuestStay(room);
        stay.Enter(visitor.ID, false);
        (room.ServiceCount, room.tutorialMark) = (HotelCommon.VISITOR_SERVICE_COUNT - 1, true);
        stay.Ask(service);
        display.SetTutorialVisitor(visitor, () => Show(display, new DemandCommand { roomID = ID, visitorID = visitor.ID, data = service }, true));
        Data.DemandSaveData.SetDTMark();
        TutorialManager.PauseVTimmer(false);
    }

    /// <summary>The last wish was granted: the guest goes home through the lobby.</summary>
    public void SpawnVisitorExit(IFigure<VisitorCommand> visitor) => Stage.Lobby(new BaseHallVisitorCommand
    {
        visitor = visitor,
        visitorData = Hotel.HotelResources.GetVisitorData(visitor.ID),
        type = BaseHallVisitorType.exit,
        side = AnySide(),
        delay = Dice.Current.Range(0.3f, 1),
        callBack = () => Stage.PushVisitor(visitor),
    });

    /// <summary>
    /// The lesson goes on with the first table. Whoever came before it would take the place of the guest who teaches to serve.
    /// Somebody who has seen that she can't pay for it earns the coins first.
    /// </summary>
    public static bool IsFirstTableNext =>
        TutorialManager.TutorialData is { hotel_unlockRoom: true, hotel_unlockFurniture2: false, hotel_demand: false } shown
        && Data.GetRoomSaveData(HotelCommon.ROOM_BEGIN_ID).CurFurnitureSaveData[FurnitureType.diningTable] is { openDisplay: false }
        && (!shown.hotel_unlockFurniture || PropertyManager.UserGetProfit() >= new BigNum(HotelCrossResources.GetRoomData(HotelCommon.ROOM_BEGIN_ID)!.GetFurnitureData(FurnitureType.diningTable, 0)!.FCoinCost));

    /// <summary>The lesson goes on with a stranger whom the player lets in. Without a room for him it would teach her a refusal.</summary>
    private static bool IsStrangerNext =>
        TutorialManager.TutorialData is { hotel_unlockFurniture2: true, hotel_demand: true, hotel_publicity_click: false };

    private static (RoomDisplay Display, GuestStay Stay, int Seat)? FirstPlace()
    {
        foreach (var id in Data.FreeRoom)
        {
            if (Hotel.HotelLogicManager.GetRoomDisplay(id) is not { } display) continue;
            var room = display.curRoomSaveData;
            if (!HotelCommon.HasSeats(room.RoomType)) return (display, new GuestStay(room), -1);
            var seat = Data.SPA_FreeRoom[id][0];
            return (display, new GuestStay(room, room.GetRSSDBySeat(seat)), seat);
        }

        return null;
    }

    private static int FreePlaces() => Data.FreeRoom.Sum(id => Data.SPA_FreeRoom.TryGetValue(id, out var seats) ? seats.Count : 1);

    /// <summary>Guests come by themselves, some time after the last one, as long as there is room for them.</summary>
    private void SpawnVisitorControl()
    {
        if (Data.FreeRoom.Count == 0) return;
        if (!TutorialManager.PauseVisitorTimmer) Welcome();
        // However long a lesson takes, one guest waits for its end, and not a crowd.
        else if (Clock.Now - Data.DemandSaveData.GetSpawnDTMark() >= 2 * HotelCommon.VISITOR_SPREAD_INTERVAL)
            Data.DemandSaveData.SetSpawnDTMark(Clock.Now - HotelCommon.VISITOR_SPREAD_INTERVAL);
    }

    /// <summary>Lets those in who came while the hotel was closed.</summary>
    private void CatchUpArrivals()
    {
        if (Data.FreeRoom.Count == 0) return;
        if (IsFirstTableNext)
        {
            Data.DemandSaveData.SetSpawnDTMark();
            return;
        }

        Welcome();
    }

    /// <summary>Lets in all who have come since the last guest: several, when the hotel was closed or the machine slept.</summary>
    private void Welcome()
    {
        var away = Clock.Now - Data.DemandSaveData.GetSpawnDTMark();
        var guests = (int)Math.Min(away / HotelCommon.VISITOR_SPREAD_INTERVAL, FreePlaces() - (IsStrangerNext ? 1 : 0));
        if (guests <= 0) return;
        for (; guests > 0; guests--) SpawnVisitorEnter(null);
        // The time since the last of them counts for the next one.
        Data.DemandSaveData.SetSpawnDTMark(Clock.Now - TimeSpan.FromTicks(away.Ticks % HotelCommon.VISITOR_SPREAD_INTERVAL.Ticks));
        GuestsHaveCome();
    }

    /// <summary>Lets the player hear that somebody comes in: once, however many they are.</summary>
    private static void Ring() => AudioManager.PlayOnce(Hotel.HotelResources.GetAudioClip(AudioCommon.sfx_guestcoming), AudioType.hotel);

    private static void GuestsHaveCome()
    {
        Ring();
        // A lesson that runs needs its end, or the player stays behind its mask.
        if (!TutorialManager.ShowTutorial) TutorialManager.CloseHotelTutorail_Demand();
        UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
    }
}
