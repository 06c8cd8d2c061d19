namespace BrassKey.Game.Hotel.View.Guests;

/// <summary>The first guest teaches how all of them are served, and where their coins go.</summary>
internal static class FirstGuestLesson
{
    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static TutorialData Shown => TutorialManager.TutorialData;

    private static bool IsOver => !TutorialManager.ShowTutorial || Shown.hotel_demand;

    /// <summary>He comes in, and the player has eyes for nothing else.</summary>
    public static void Await()
    {
        if (!IsOver) Teacher.Hold();
    }

    /// <summary>He stands there with his wish.</summary>
    public static void Begin(Visitor guest, VisitorDemand demand)
    {
        if (IsOver) return;
        var (button, picture) = demand.GetDemandBtn();
        button.AddListener(Tapped);
        Teacher.Lead(TutMode.hotel_demand, guest.Rect, picture);

        void Tapped()
        {
            button.RemoveListener(Tapped);
            Next();
        }
    }

    /// <summary>The first of his coins has come to rest.</summary>
    public static void ShowCoin(Room room, CoinOption bubble)
    {
        if (IsOver) return;
        Shown.hotel_demand = true;
        TutorialManager.SaveData();
        Panels.HidePanel(UICommon.HOTEL_SERVICE_PANEL);
        Next(room.Rect, bubble.Rect);
    }

    /// <summary>The player has collected something.</summary>
    public static void End()
    {
        if (!TutorialManager.ShowTutorial || Shown.hotel_coin) return;
        Shown.hotel_coin = true;
        TutorialManager.SaveData();
        Next();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Scroll, true);
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.GuideOfflineIncome);
    }

    private static void Next(RectTransform? first = null, RectTransform? second = null) =>
        TutorialPanel.GoOn(TutMode.hotel_demand, first, second);
}
