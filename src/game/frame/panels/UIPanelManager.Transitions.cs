namespace BrassKey.Game.Frame.Panels;

/// <content>What closes and opens when the player goes from one part of the game to another.</content>
public sealed partial class UIPanelManager
{
    /// <summary>What a case hides when it starts anew, in this order.</summary>
    private static readonly IReadOnlyList<string> RestartPanels =
    [
        UICommon.WIN_PANEL, UICommon.INTERROGATE_PANEL, UICommon.CLUE_READY_PANEL, UICommon.CLUE_SORTOUT_PANEL, UICommon.TUTORIAL_PANEL,
        UICommon.DECODE_PAUSE_PANEL, UICommon.DECODE_RESTART_PANEL, UICommon.TAVG_SKIP_PANEL, UICommon.TAVG_IMAGE_PANEL,
        UICommon.TAVG_FINISH_PANEL, UICommon.TIME_LIMIT_PANEL, UICommon.TIME_OUT_PANEL, UICommon.TIME_BUBBLE_PANEL, UICommon.TIME_FREE_PANEL,
        // Opened right before the applause, they still lie under it.
        UICommon.DECODE_SUBLEVEL_PANEL, UICommon.DECODE_TARGET_DETAIL_PANEL, UICommon.MULTI_TARGET_DETAIL_PANEL,
    ];

    /// <summary>Screens that are no popups, though they may lie on the popups' layer.</summary>
    private static readonly IReadOnlyList<string> CaseScreens = [UICommon.DECODE_PANEL, UICommon.TAVG_PANEL, UICommon.TUTORIAL_PANEL];

    public void DecodeEnter()
    {
        HidePanel(UICommon.LEVEL_PANEL);
        HidePanel(UICommon.MAIN_PANEL);
    }

    public void DecodeRestart(bool winRestart)
    {
        SDKManager.HideBanner();
        foreach (var panel in RestartPanels) HidePanel(panel, force: panel == UICommon.TIME_LIMIT_PANEL);
        switch (LevelManager.Instance.CurLevelType)
        {
            case LevelType.Decode:
                Notification(UICommon.DECODE_PANEL, DecodePanelMessage.Restart, winRestart);
                break;
            case LevelType.TAVG:
                Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Restart, winRestart);
                break;
        }
    }

    public void DecodeExit(bool showLevel)
    {
        SDKManager.HideBanner();
        foreach (var panel in UICommon.DECODE_EXIT_PANELS) HidePanel(panel, destroy: true, force: true);
        // Coins in the air have lost their counter, and would fly across a comic.
        HidePanel(UICommon.TIPS_REWARD_PANEL);
        AssetLibrary.Current.Tidy();
        if (showLevel) ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.decodeLevel);
    }

    public void HotelExit()
    {
        Utils.StopAllRoutinesWithType(ResourcesType.hotel);
        panelPopQueue.Clear();
        foreach (var panel in UICommon.HOTEL_EXIT_PANELS) HidePanel(panel, destroy: true, force: true);
        // Nobody would take down any more what flies between the rooms.
        hotelHandleCon?.Object.Destroy();
        HotelManagers.I.Dispose();
        // A case loads now.
        AssetLibrary.Current.Tidy(thoroughly: true);
    }

    /// <summary>Pauses a case to which the player comes back from elsewhere, unless a popup holds it already.</summary>
    public void AppResumeDecode()
    {
        if (!IsPopupOpen) ShowPanel(UICommon.DECODE_PAUSE_PANEL, false);
    }

    /// <summary>Whether something lies over the screen, or is about to. Lessons don't count.</summary>
    public bool HasPopup => panelPopQueue.Count > 0 || IsPopupOpen;

    /// <summary>Whoever solves a case or reads a comic doesn't want to hear of gifts and guests.</summary>
    public bool IsInStory => CheckPanelShow(UICommon.DECODE_PANEL) || CheckPanelShow(UICommon.TAVG_PANEL) || CheckPanelShow(UICommon.COMIC_PANEL);

    /// <summary>Whether something lies over the screen now. Asked in every frame, so it leaves no garbage.</summary>
    public bool IsPopupOpen
    {
        get
        {
            foreach (var panel in panelStack)
            {
                if (IsPopupUp(panel)) return true;
            }

            return false;
        }
    }

    /// <summary>Whether something lies over a panel, or is about to. Lessons don't count.</summary>
    public bool IsCovered(UIPanelBase? panel)
    {
        if (CheckPanelShow(UICommon.LOADING_PANEL) || rewardPopQueue.Count > 0) return true;
        foreach (var name in panelStack)
        {
            if (IsPopupUp(name) && panelPair[name] is var popup && popup != panel && !IsBelow(popup, panel)) return true;
        }

        // While a popup is open, or a story is told, the next one waits.
        return panelPopQueue.Count > 0 && !IsPopupOpen && !IsInStory;

        static bool IsBelow(UIPanelBase popup, UIPanelBase? panel) =>
            panel is { PanelLayer: PanelLayer.top } && popup.Object.SiblingIndex < panel.Object.SiblingIndex;
    }

    private bool IsPopupUp(string name) =>
        !CaseScreens.Contains(name) && panelPair.TryGetValue(name, out var panel) && panel is { PanelLayer: PanelLayer.top, Object.ActiveInTree: true };
}
