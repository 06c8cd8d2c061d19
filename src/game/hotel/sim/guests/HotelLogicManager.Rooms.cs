namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>The rooms' presenters, and what they are told.</content>
public sealed partial class HotelLogicManager
{
    private readonly List<RoomDisplay> displays = [];

    /// <summary>The presenters of all rooms that were built, by their numbers.</summary>
    public Dictionary<int, RoomDisplay> RoomDisplayPair { get; } = [];

    public RoomDisplay? GetRoomDisplay(int roomID) => RoomDisplayPair.GetValueOrDefault(roomID);

    /// <summary>A room is on the stage: whoever was in it when the hotel closed comes back.</summary>
    public void AddRoomInfo(RoomInfo roomInfo)
    {
        if (RoomDisplayPair.ContainsKey(roomInfo.ID) || Stage.Display(roomInfo) is not { } display) return;
        // Whatever the room does from now on may ask for its presenter.
        RoomDisplayPair[roomInfo.ID] = display;
        displays.Add(display);
        var room = display.curRoomSaveData;
        if (room.CurRoomState == RoomState.action) display.RoomActionEffect();
        else if (room.CurRoomState == RoomState.full) Restore(display, new GuestStay(room), -1);
        foreach (var seat in room.EquipSeatPair.Values) Restore(display, new GuestStay(room, seat), seat.seatIndex);
        Data.CheckBathCurtainUnlock(room);
    }

    /// <summary>The room's record has a new state; the room follows.</summary>
    public void ChangeRoomState(RoomSaveData roomSaveData)
    {
        if (roomSaveData.CurRoomState == RoomState.action) GetRoomDisplay(roomSaveData.ID)?.RoomActionEffect();
        TaskManager.Check_RoomUnlock();
    }

    /// <param name="ID">A room that is being built.</param>
    /// <param name="call">Runs when it is ready.</param>
    public void SetRoomFreeAction(int ID, Action call) => RoomDisplayPair[ID].tutorialAction = call;

    public void ChangeEquipment(int roomID, int seatIndex) => GetRoomDisplay(roomID)?.ChangeEquip(seatIndex);

    /// <summary>The player serves a guest room.</summary>
    public void InvokeVisitorDemand(RoomSaveData saveData, RectTransform? optionRect) =>
        GetRoomDisplay(saveData.ID)?.InvokeAction(saveData, optionRect, true);

    /// <summary>The player has served a seat.</summary>
    public void InvokeVisitorDemand(int rID, int seatIndex) => GetRoomDisplay(rID)?.InvokeAction(seatIndex, true, null);

    public void ShowVisitorDemand(int rID, int seatIndex, bool show) => GetRoomDisplay(rID)?.ShowDemand(seatIndex, show);

    /// <summary>A machine of the plant has made something.</summary>
    /// <param name="rID">Its room.</param>
    /// <param name="plantType">What it has made.</param>
    /// <param name="stars">The stars that come with it.</param>
    public void FurnitureBurstStar(int rID, PlantEquipType plantType, IReadOnlyList<Bubble> stars) => GetRoomDisplay(rID)?.BurstProduct(plantType, stars);

    /// <summary>Shows a wish in its room and in the list of wishes.</summary>
    private static void Show(RoomDisplay display, DemandCommand wish, bool isNew)
    {
        wish.enlist = true;
        display.ShowDemand(wish, wish.seatIndex, isNew);
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.AddDemand, wish);
    }

    /// <summary>Brings a guest back into his place. Who can't come back must not keep it.</summary>
    private static void Restore(RoomDisplay display, GuestStay stay, int seat)
    {
        if (stay.VisitorID <= 0 && seat >= 0) return;
        var isServed = stay.State == RoomVisitorState.action;
        if (stay.State == RoomVisitorState.exit || (isServed && stay.Wish is null)
            || Stage.PopVisitor(stay.VisitorID, false, false) is not { } visitor)
        {
            Log.Warning($"Guest {stay.VisitorID} of room {display.ID} can't come back. The place is free.");
            stay.Leave();
            return;
        }

        // The first guest waits where he was, until she is shown how to serve him.
        if (display.curRoomSaveData.tutorialMark) display.SetTutorialVisitor(visitor, arrived: null);
        else display.SetVisitor(visitor, false, !isServed, seat);
        if (stay.Wish is not { } wish) return;
        if (isServed)
        {
            // The first guest's coins may not have landed before the hotel closed. The lessons go on all the same, before anybody takes his room.
            TutorialManager.CloseHotelTutorail_Demand();
            display.InvokeAction(display.curRoomSaveData, seat, false, null);
            return;
        }

        // Another machine may stand at the seat by now.
        if (seat >= 0) wish = Hotel.HotelResources.GetServiceData(HotelCommon.ServiceAt(display.curRoomSaveData, seat)) ?? wish;
        stay.Ask(wish);
        Show(display, new DemandCommand { roomID = display.ID, seatIndex = seat, visitorID = stay.VisitorID, data = wish }, false);
    }
}
