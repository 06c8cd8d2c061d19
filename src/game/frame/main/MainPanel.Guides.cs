namespace BrassKey.Game.Frame.Main;

/// <content>Lessons that begin on the main screen.</content>
public sealed partial class MainPanel
{
    /// <summary>Seconds that a guest who was let in takes to the door.</summary>
    private const float TimeToComeIn = 3;
    private const float CoinFlight = 1.2f;

    /// <summary>So far from the middle of the street nobody stands behind a button.</summary>
    private const float FreeStreet = 300;

    [Hears(MainPanelMessage.GuideToHotel)]
    private void GuideToHotel() => Teacher.Ask(TutMode.hotel_enter, hotelBtn.Rect, isDue: () => curSubPanel != MainSubPanel.hotel);

    [Hears(MainPanelMessage.GuideToCases)]
    private void GuideToCases() => Teacher.Ask(TutMode.hotel_decodeEnter, decodeBtn.Rect, isDue: () => curSubPanel != MainSubPanel.decodeLevel);

    [Hears(MainPanelMessage.GuideOfflineIncome)]
    private void GuideOfflineIncome() => Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideOfflineIncome);

    [Hears(MainPanelMessage.GuideDecoration)]
    private void GuideDecoration()
    {
        displayBtn.Object.Active = true;
        left.ShowAtOnce();
        Teacher.Ask(TutMode.hotel_display, displayBtn.Rect, isDue: () => !TutorialManager.TutorialData.hotel_display2);
    }

    [Hears(MainPanelMessage.GuidePublicity)]
    private void GuidePublicity() => Utils.RoutineHost(ResourcesType.hotel).StartRoutine(PointAtStranger());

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
        Teacher.Lead(TutMode.hotel_publicity_click, visitor.Rect);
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
        if (!TutorialManager.TutorialData.hotel_task) Utils.RoutineHost(ResourcesType.hotel).StartRoutine(PointAtTasks());
    }

    /// <summary>
    /// Its bubble lies before the door: first she sees whom she has let in, and reads who it is. Then comes the gift of the day,
    /// which the lessons have kept back; it opens the second room.
    /// </summary>
    private IEnumerator<Wait> PointAtTasks()
    {
        yield return Wait.Seconds(TimeToComeIn);
        Teacher.Await(taskBtn.Rect, () => !TutorialManager.TutorialData.hotel_task, () =>
        {
            SignInPanel.PopOnce();
            Teacher.Ask(TutMode.hotel_task, taskBtn.Rect);
        });
    }
}
