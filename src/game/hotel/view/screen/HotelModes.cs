namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>What the player does in the hotel at present, and the room that it is about.</summary>
public sealed class HotelModes : HotelPart
{
    /// <summary>The room whose furniture or machines the player looks at.</summary>
    private Room? focus;

    /// <summary>The room whose guest the player serves, and his seat; -1 in a guest room.</summary>
    private (Room Room, int Seat)? served;

    public HotelMode CurMode { get; private set; }

    private static HotelLogicManager Logic => HotelManagers.I.HotelLogicManager;

    /// <summary>Ends what the player was doing, with its panel, and begins something else.</summary>
    public void ChangeMode(HotelMode mode)
    {
        if (mode == CurMode) return;
        TutorialPanel.GoOn(TutMode.hotel_task);
        var before = CurMode;
        // The panel that closes now tells of it, and must not be listened to.
        CurMode = mode;
        if (before == HotelMode.display)
        {
            Panels.HidePanel(UICommon.HOTEL_DISPLAY_PANEL);
            Hotel.Floors.ChangeMode(HotelMode.normal);
        }
        else if (before == HotelMode.service)
        {
            Panels.HidePanel(UICommon.HOTEL_SERVICE_PANEL);
            Hotel.Floors.ChangeMode(HotelMode.normal);
            EndFocus();
            EndServiceFocus();
        }
        else if (before == HotelMode.plant)
        {
            Panels.HidePanel(UICommon.HOTEL_PLANT_PANEL);
            EndFocus();
        }

        if (mode == HotelMode.display) Hotel.Floors.ChangeMode(HotelMode.display);
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.ChangeHotelMode, mode);
    }

    /// <summary>Who looks elsewhere has finished with what the open panel is about.</summary>
    public void LookAway()
    {
        if (CurMode == HotelMode.display) Panels.HidePanel(UICommon.HOTEL_DISPLAY_PANEL);
        else ChangeMode(HotelMode.normal);
    }

    [Hears(HotelPanelMessage.StartDisplay)]
    private void StartDisplay() => ChangeMode(HotelMode.display);

    [Hears(HotelPanelMessage.EndDisplay)]
    private void EndDisplay() => End(HotelMode.display);

    [Hears(HotelPanelMessage.EndService)]
    private void EndService() => End(HotelMode.service);

    /// <summary>The player looks after the machines of a plant room.</summary>
    [Hears(HotelPanelMessage.OpenPlant)]
    private void OpenPlant(int room)
    {
        ChangeMode(HotelMode.plant);
        Focus(Hotel.Floors[room]);
        Hotel.Scroll.FocusRoom(focus!, UICommon.HOTEL_OPERATE_HEIGHT);
        Panels.ShowPanel(UICommon.HOTEL_PLANT_PANEL, room);
    }

    [Hears(HotelPanelMessage.EndPlant)]
    private void EndPlant() => End(HotelMode.plant);

    /// <returns>Whether there was anything to end.</returns>
    [Hears(HotelPanelMessage.EndMode)]
    private bool EndMode()
    {
        var ends = CurMode != HotelMode.normal;
        ChangeMode(HotelMode.normal);
        return ends;
    }

    private void End(HotelMode mode)
    {
        if (CurMode == mode) ChangeMode(HotelMode.normal);
    }

    [Hears(HotelPanelMessage.FocusFurniture)]
    private void FocusFurniture(int room, FurnitureType type, int seat)
    {
        if (Object.Need<HotelLessons>().IsHeld) Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
        Focus(Hotel.Floors[room]);
        MarkFurniture(type, seat);
        Hotel.Scroll.FocusRoom(focus!, UICommon.HOTEL_OPERATE_HEIGHT);
        Panels.ShowPanel(UICommon.HOTEL_DISPLAY_PANEL, room, type, seat);
    }

    [Hears(HotelPanelMessage.MarkFurniture)]
    private void MarkFurniture(FurnitureType type, int seat) => focus?.FurnitureFocus(type, seat);

    [Hears(HotelPanelMessage.EndFocus)]
    private void EndFocus()
    {
        Hotel.Scroll.Allow(true);
        Focus(null);
    }

    [Hears(HotelPanelMessage.OpenServices)]
    private void OpenServices(DemandCommand? demand = null)
    {
        if (demand is null)
        {
            Panels.ShowPanel(UICommon.HOTEL_SERVICE_PANEL, ServiceType.cook);
            ChangeMode(HotelMode.service);
            return;
        }

        var room = Hotel.Floors[demand.roomID];
        if (HotelCommon.HasSeats(room.curRoomSaveData.RoomType))
        {
            FocusSeat(demand.roomID, demand.seatIndex);
            return;
        }

        Focus(null);
        Hotel.Scroll.FocusRoom(room, UICommon.HOTEL_OPERATE_HEIGHT_MIN);
        Serve(room, -1);
        foreach (var floor in Hotel.Floors.Rooms) Logic.GetRoomDisplay(floor.ID)?.HideDemand(floor != room);
        Panels.ShowPanel(UICommon.HOTEL_SERVICE_PANEL, demand.data.type);
        Panels.Notification(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.Serve, room.curRoomSaveData);
        ChangeMode(HotelMode.service);
    }

    /// <summary>The player serves a seat by hand. The house stays free to scroll: the machines need no panel.</summary>
    [Hears(HotelPanelMessage.FocusSeat)]
    private void FocusSeat(int room, int seat)
    {
        var floor = Hotel.Floors[room];
        if (new GuestStay(floor.curRoomSaveData, floor.curRoomSaveData.GetRSSDBySeat(seat)) is { TimeColdReady: false, Wish: { } wish })
        {
            EmptyShelf.Tell(wish);
            return;
        }

        Panels.Notification(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.GiveWay);
        Panels.HidePanel(UICommon.HOTEL_SERVICE_PANEL);
        ChangeMode(HotelMode.service);
        floor.ChangeMode(HotelMode.service);
        Focus(floor);
        Hotel.Scroll.FocusSeats(floor);
        floor.FurnitureReceiverFocus(seat);
        Serve(floor, seat);
    }

    [Hears(HotelPanelMessage.EndServiceFocus)]
    private void EndServiceFocus()
    {
        if (served is not var (room, seat)) return;
        served = null;
        Logic.GetRoomDisplay(room.ID)?.FocusThisRoom(false, seat);
        ShowAllWishes();
    }

    /// <summary>Whoever can be read above the open shelves needn't be tapped first. Of several it is somebody who has the furniture for it.</summary>
    [Hears(HotelPanelMessage.WhoWishesFor)]
    private RoomSaveData? WhoWishesFor(string service) => Hotel.Floors.Rooms.Select(floor => floor.curRoomSaveData)
        .Where(room => room.RoomVisitorState == RoomVisitorState.demand && room.CurDemand == service && IsInView(room.ID))
        .MaxBy(room => new GuestStay(room).FurnitureReady);

    private static bool IsInView(int room) => Logic.GetRoomDisplay(room)?.GetVisitorDemand()?.Rect.WorldPosition.Y is { } height
        && height > UICommon.HOTEL_OPERATE_HEIGHT_MIN && height < Panels.RealCanvasSize.Y - UICommon.MAIN_TOP_HEIGHT;

    [Hears(HotelPanelMessage.Served)]
    private void ShowAllWishes()
    {
        foreach (var floor in Hotel.Floors.Rooms) Logic.GetRoomDisplay(floor.ID)?.HideDemand(false);
    }

    private void Serve(Room room, int seat)
    {
        EndServiceFocus();
        served = (room, seat);
        Logic.GetRoomDisplay(room.ID)?.FocusThisRoom(true, seat);
    }

    private void Focus(Room? room)
    {
        if (focus != room) focus?.UnFocus();
        focus = room;
    }
}
