namespace BrassKey.Game.Frame.Main;

/// <content>Lessons that begin on the main screen.</content>
public sealed partial class MainPanel
{
    private static void ShowGuide(TutMode mode, RectTransform target) => Panels.ShowPanel(UICommon.TUTORIAL_PANEL, mode, target);

    private void Guide(MainPanelMessage message)
    {
        switch (message)
        {
            case MainPanelMessage.GuideToHotel:
                ShowGuide(TutMode.hotel_enter, hotelBtn.Rect);
                break;
            case MainPanelMessage.GuideToCases:
                ShowGuide(TutMode.hotel_decodeEnter, decodeBtn.Rect);
                break;
            case MainPanelMessage.GuideOfflineIncome:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideOfflineIncome);
                break;
            case MainPanelMessage.GuideDecoration:
                displayBtn.Object.Active = true;
                StartRoutine(GuideDecoration());
                break;
            case MainPanelMessage.GuidePublicity:
                GuidePublicity();
                break;
            case MainPanelMessage.VisitorTapped:
                VisitorTapped();
                break;
        }
    }

    private IEnumerator<Wait> GuideDecoration()
    {
        left.ShowAtOnce();
        // The button has its place only when the frame is laid out.
        yield return Wait.EndOfFrame;
        ShowGuide(TutMode.hotel_display, displayBtn.Rect);
    }

    private static void GuidePublicity()
    {
        var shown = TutorialManager.TutorialData;
        if (!TutorialManager.ShowTutorial || shown.hotel_publicity_click) return;
        // Without anybody to tap, the lesson waits for another time.
        if (HotelManagers.I.HotelLogicManager.PauseAllIdleVisitor() is not { } visitor) return;
        shown.hotel_publicity_click = true;
        TutorialManager.SaveData();
        ShowGuide(TutMode.hotel_publicity_click, visitor.Rect);
    }

    private void VisitorTapped()
    {
        EndGuide(TutMode.hotel_publicity_click);
        HotelManagers.I.HotelLogicManager.AllPauseVisitorGoOn();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
        var shown = TutorialManager.TutorialData;
        if (!TutorialManager.ShowTutorial || shown.hotel_task) return;
        shown.hotel_task = true;
        TutorialManager.SaveData();
        ShowGuide(TutMode.hotel_task, taskBtn.Rect);
    }
}
