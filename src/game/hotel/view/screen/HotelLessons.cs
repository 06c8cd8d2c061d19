namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>
/// Leads a new player to the first room and its table. Where she left off, the lesson goes on: only the finished room counts as
/// learned. Later she meets the staff.
/// </summary>
public sealed class HotelLessons : HotelPart
{
    /// <summary>So long she sees her house, before anybody explains it.</summary>
    private const float FirstLook = 2.5f;

    /// <summary>So long she sees what the last lesson has brought, before the next one darkens it.</summary>
    private const float Joy = 1.2f;

    /// <summary>What the till holds at least when she opens it first. The house has earned for seconds only, and nothing to collect teaches nothing.</summary>
    private const int FirstEarnings = 50;

    /// <summary>The player can't scroll away from what she is shown.</summary>
    public bool IsHeld { get; private set; }

    private static TutorialData Shown => TutorialManager.TutorialData;

    private Room First => Hotel.Floors.Rooms[0];

    public void Begin()
    {
        GuideStaff();
        if (First.curRoomSaveData.tutorialMark) WhenQuiet(() => Shown.hotel_demand || !First.curRoomSaveData.tutorialMark, GuideFirstGuest);
        if (Shown.hotel_demand) GuideOfflineIncome();
        // Players from before the lesson on the first table know the street.
        if (Shown is { hotel_unlockFurniture2: true, hotel_offline: true }) GuideStranger();
        if (Shown.hotel_publicity_click) Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.GuideToTasks);
        WhenQuiet(() => false, GuideFirstRoom);
    }

    private void GuideFirstRoom()
    {
        var state = First.curRoomSaveData.CurRoomState;
        if (state > RoomState.action) ShowTable();
        else if (Shown.hotel_unlockRoom) return;
        else if (state == RoomState.action) Hold(ShowSkip);
        // A mask before a sign that she can't pay would be the end of the game.
        else if (PropertyManager.UserGetProfit() >= new BigNum(HotelCrossResources.GetRoomData(First.ID)!.unlockCoinCost)) Hold(() => After(FirstLook, ShowSign));
    }

    /// <summary>Whether a place may be touched now. The table that the lesson is about ends it.</summary>
    public bool Allows(FurnitureType place)
    {
        if (!IsHeld) return true;
        if (place != FurnitureType.diningTable) return false;
        TutorialPanel.GoOn(TutMode.hotel_unlockFurniture);
        EndGuide();
        return true;
    }

    [Hears(HotelPanelMessage.EndGuide)]
    private void EndGuide()
    {
        if (IsHeld) Hotel.Scroll.Allow(true);
        IsHeld = false;
        TutorialManager.PauseVTimmer(false);
    }

    /// <summary>Shows the till, in which lies what the house earns while nobody looks.</summary>
    [Hears(HotelPanelMessage.GuideOfflineIncome)]
    private void GuideOfflineIncome() => WhenQuiet(() => Shown.hotel_offline, () =>
    {
        Hold();
        PropertyManager.FillOffline(new BigNum(FirstEarnings));
        After(Joy, () => Hotel.Scroll.ShowLobby(() => Hotel.BaseHall!.Invoke((int)BaseHallMessage.GuideOfflineIncome)));
    });

    /// <summary>After the till comes the first stranger whom the player lets in.</summary>
    [Hears(HotelPanelMessage.GuideStranger)]
    private void GuideStranger() => WhenQuiet(() => Shown.hotel_publicity_click, () =>
    {
        Hold();
        Hotel.Scroll.ShowLobby(() => Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.GuidePublicity));
    });

    /// <summary>Shows how to decorate, by the first bed.</summary>
    [Hears(HotelPanelMessage.GuideDisplay)]
    private void GuideDisplay()
    {
        IsHeld = true;
        Hotel.Scroll.Allow(false);
        Hotel.Scroll.SimpleFocusRoom(First, () => TutorialPanel.GoOn(TutMode.hotel_display, First.GetFurniture(FurnitureType.bed)?.HighLight?.Rect));
    }

    /// <summary>With the third floor come people who can be hired. The player hears of them in the first quiet moment.</summary>
    [Hears(HotelPanelMessage.GuideStaff)]
    private void GuideStaff()
    {
        if (Hotel.Floors.Rooms.ElementAtOrDefault(2) is { curRoomSaveData.CurRoomState: > RoomState.@lock }) WhenQuiet(() => Shown.hotel_waiter, Show);

        void Show()
        {
            Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.PointAtEvent, true);
            Hold();
            After(FirstLook, () => Hotel.Scroll.ShowLobby(() => Hotel.BaseHall!.Invoke((int)BaseHallMessage.GuideStaff)));
        }
    }

    /// <summary>The game was closed before the first guest had what he wished for. From here on he leads her again.</summary>
    private void GuideFirstGuest()
    {
        if (HotelManagers.I.HotelLogicManager.GetRoomDisplay(First.ID) is not GuestRoomDisplay { Visitor: { } guest } room) return;
        TutorialManager.OpenTutorial();
        TutorialManager.PauseVTimmer(false);
        Teacher.Hold();
        Hotel.Scroll.Allow(false);
        Hotel.Scroll.SimpleFocusRoom(First, () => FirstGuestLesson.Begin(guest, room.GetVisitorDemand()), force: true);
    }

    /// <summary>Teaches something that the player doesn't know yet, as soon as nothing else asks for her attention.</summary>
    private void WhenQuiet(Func<bool> isKnown, Action teach) =>
        Teacher.Await(Hotel.Rect, () => !isKnown(), teach, isBusy: () => Hotel.Modes.CurMode != HotelMode.normal);

    private void Hold(Action show)
    {
        Hold();
        Hotel.Scroll.SimpleFocusRoom(First, show, force: true);
    }

    private void Hold()
    {
        IsHeld = true;
        TutorialManager.OpenTutorial();
        Teacher.Hold();
        Hotel.Scroll.Allow(false);
    }

    private void ShowSign()
    {
        var button = First.GetUnlockBtn();
        button.AddListener(Bought);
        Show(TutMode.hotel_unlockRoom, button);

        void Bought()
        {
            if (First.curRoomSaveData.CurRoomState == RoomState.@lock) return;
            button.RemoveListener(Bought);
            Teacher.Hold();
            Hotel.Scroll.SimpleFocusRoom(First, ShowSkip, force: true);
        }
    }

    /// <summary>The first time nobody has to wait, or to watch a film.</summary>
    private void ShowSkip()
    {
        HotelManagers.I.HotelLogicManager.SetRoomFreeAction(First.ID, ShowTable);
        var button = First.GetSkipBtn();
        button.RemoveAllListeners();
        button.AddListener(() => HotelTrade.SkipBuilding(First.ID));
        After(Joy, () =>
        {
            if (First.curRoomSaveData.CurRoomState == RoomState.action) Show(TutMode.hotel_unlockRoom2, button);
        });
    }

    private void ShowTable()
    {
        Shown.hotel_unlockRoom = true;
        TutorialManager.SaveData();
        if (!HotelLogicManager.IsFirstTableNext || First.GetFurniture(FurnitureType.diningTable)?.HighLight is not { curState: HighLightState.@lock } table)
        {
            if (!IsHeld) return;
            Panels.HidePanel(UICommon.TUTORIAL_PANEL);
            EndGuide();
            return;
        }

        if (IsHeld) Teacher.Hold();
        else Hold(() => { });
        After(Joy, () => Show(TutMode.hotel_unlockFurniture, table));
    }

    private void After(float seconds, Action teach)
    {
        StartRoutine(Wait());

        IEnumerator<Wait> Wait()
        {
            yield return Engine.Motion.Wait.Seconds(seconds);
            teach();
        }
    }

    private void Show(TutMode mode, Component target) => Teacher.Lead(mode, First.Rect, target.Rect);
}
