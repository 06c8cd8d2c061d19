namespace BrassKey.Game.Frame.Main;

/// <content>Lessons that begin on the main screen.</content>
public sealed partial class MainPanel
{
    /// <summary>Seconds that a guest who was let in takes to the door.</summary>
    private const float TimeToComeIn = 3;
    private const float CoinFlight = 1.2f;

    /// <summary>So far from the middle of the street nobody stands behind a button.</summary>
    private const float FreeStreet = 300;

    private static void ShowGuide(TutMode mode, RectTransform target) => Panels.ShowPanel(UICommon.TUTORIAL_PANEL, mode, target);

    [Hears(MainPanelMessage.GuideToHotel)]
    private void GuideToHotel() => ShowGuide(TutMode.hotel_enter, hotelBtn.Rect);

    [Hears(MainPanelMessage.GuideToCases)]
    private void GuideToCases() => ShowGuide(TutMode.hotel_decodeEnter, decodeBtn.Rect);

    [Hears(MainPanelMessage.GuideOfflineIncome)]
    private void GuideOfflineIncome() => Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideOfflineIncome);

    [Hears(MainPanelMessage.GuideDecoration)]
    private void GuideDecoration()
    {
        displayBtn.Object.Active = true;
        StartRoutine(PointAtDecoration());
    }

    private IEnumerator<Wait> PointAtDecoration()
    {
        left.ShowAtOnce();
        // The button has its place only when the frame is laid out. The last piece may have brought a star level, too.
        do yield return Wait.EndOfFrame;
        while (Panels.HasPopup);
        ShowGuide(TutMode.hotel_display, displayBtn.Rect);
    }

    [Hears(MainPanelMessage.GuidePublicity)]
    private void GuidePublicity()
    {
        var shown = TutorialManager.TutorialData;
        if (!TutorialManager.ShowTutorial || shown.hotel_publicity_click) return;
        Panels.ShowPanel(UICommon.TUTORIAL_PANEL, TutMode.none);
        StartRoutine(PointAtStranger());
    }

    /// <summary>First the coins from the till fly to her purse.</summary>
    private IEnumerator<Wait> PointAtStranger()
    {
        yield return Wait.Seconds(CoinFlight);
        if (!Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL)) yield break;
        // Without anybody to tap, the lesson waits for another time, and the hotel goes on.
        if (HotelManagers.I.HotelLogicManager.PauseAllIdleVisitor() is not Visitor visitor)
        {
            Panels.HidePanel(UICommon.TUTORIAL_PANEL);
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
            yield break;
        }

        visitor.EnterTutorialMode();
        if (Math.Abs(visitor.Rect.AnchoredPosition.X) > FreeStreet) visitor.Rect.AnchoredPosition = visitor.Rect.AnchoredPosition with { X = 0 };
        ShowGuide(TutMode.hotel_publicity_click, visitor.Rect);
    }

    [Hears(MainPanelMessage.VisitorTapped)]
    private void VisitorTapped()
    {
        TutorialPanel.GoOn(TutMode.hotel_publicity_click);
        HotelManagers.I.HotelLogicManager.AllPauseVisitorGoOn();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
        if (TutorialManager.ShowTutorial) GuideToTasks();
    }

    [Hears(MainPanelMessage.GuideToTasks)]
    private void GuideToTasks()
    {
        // The wardrobe puts this screen away, and all that runs on it.
        if (!TutorialManager.TutorialData.hotel_task) Utils.RoutineHost(ResourcesType.hotel).StartRoutine(PointAtTasks());
    }

    /// <summary>
    /// Its bubble lies before the door: first she sees whom she has let in, and reads who it is. Then comes the gift of the day,
    /// which the lessons have kept back; it opens the second room.
    /// </summary>
    private IEnumerator<Wait> PointAtTasks()
    {
        do yield return Wait.Seconds(TimeToComeIn);
        while (IsBusy());
        SignInPanel.PopOnce();
        while (IsBusy()) yield return Wait.Frame;
        var shown = TutorialManager.TutorialData;
        if (shown.hotel_task) yield break;
        shown.hotel_task = true;
        TutorialManager.SaveData();
        ShowGuide(TutMode.hotel_task, taskBtn.Rect);

        // Who has gone elsewhere, or decorates, hears of it when she is back.
        bool IsBusy() => !Object.Active || !task.IsShown || Panels.HasPopup || Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL);
    }
}
