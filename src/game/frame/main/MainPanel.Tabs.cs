/*
 * Switches between the store, the hotel, the cases and the album, and keeps the open one in
 * curSubPanel. A tab's click handler checks whether it may open and isn't open already, then
 * LeaveFor closes the old screen and records the new tab, the new screen is shown, and Arrange
 * lights the tab and clears the sides. The store goes a longer way: StoreBtnClick only asks for
 * the store panel, and the tab changes in ChangeStoreType when the StoreOpened message is heard.
 * LeaveFor must run while curSubPanel still names the old tab.
 */
namespace BrassKey.Game.Frame.Main;

/// <content>The tabs, and the screens behind them.</content>
public sealed partial class MainPanel
{
    /// <summary>Greyed wood would look cold; this is how it looks at night.</summary>
    private static readonly Rgba LockedTint = Rgba.Parse("#bba6dc");

    /// <summary>
    /// OnHide sets it to none. Otherwise a later Show with the same tab would meet the check for an
    /// open tab and return before showing its screen.
    /// </summary>
    private MainSubPanel curSubPanel;

    [Authored] public ButtonPro storeBtn { get; set; } = null!;
    [Authored] public ButtonPro hotelBtn { get; set; } = null!;
    [Authored] public ButtonPro decodeBtn { get; set; } = null!;
    [Authored] public ButtonPro IllustratedBtn { get; set; } = null!;

    /// <summary>What lights up behind the open tab.</summary>
    [Authored] public SceneObject storeBG { get; set; } = null!;
    [Authored] public SceneObject hotelBG { get; set; } = null!;
    [Authored] public SceneObject decodeBG { get; set; } = null!;
    [Authored] public SceneObject IllustratedBG { get; set; } = null!;
    [Authored] public TextBlend storeText { get; set; } = null!;
    [Authored] public TextBlend hotelText { get; set; } = null!;
    [Authored] public TextBlend decodeText { get; set; } = null!;
    [Authored] public TextBlend IllustratedText { get; set; } = null!;

    /// <summary>The face of a tab: closed, open.</summary>
    [Authored] public Sprite[] btnSprites { get; set; } = [];
    [Authored] public Image hotelGreyOut { get; set; } = null!;
    [Authored] public Image hotelBgGreyOut { get; set; } = null!;
    [Authored] public Image decodeGreyOut { get; set; } = null!;
    [Authored] public Image decodeBgGreyOut { get; set; } = null!;
    [Authored] public SceneObject hotelLockObj { get; set; } = null!;
    [Authored] public SceneObject decodeLockObj { get; set; } = null!;

    /// <summary>There is something new in the album.</summary>
    [Authored] public SceneObject illuMark { get; set; } = null!;

    /// <summary>
    /// Works both ways: unlocking takes the sign off and sets grey back to 0 and the colour to
    /// white.
    /// </summary>
    private static void SetLocked(bool locked, SceneObject sign, params ReadOnlySpan<Image> greyed)
    {
        sign.Active = locked;
        foreach (var image in greyed)
        {
            // The copy made by "with" changes Grey alone and keeps the other settings of the look.
            image.Look = image.Look with { Grey = locked ? 0.65f : 0 };
            image.Color = locked ? LockedTint : Rgba.White;
        }
    }

    /// <summary>
    /// Goes through the click handlers so that their locks hold here too: asked for decodeLevel
    /// while decode_Open is false, it opens nothing. The value none matches no case.
    /// </summary>
    private void OpenTab(MainSubPanel tab)
    {
        switch (tab)
        {
            case MainSubPanel.store:
                StoreBtnClick();
                break;
            case MainSubPanel.hotel:
                HotelBtnClick();
                break;
            case MainSubPanel.decodeLevel:
                DecodeBtnClick();
                break;
            case MainSubPanel.Illustrated:
                IllustratedBtnClick();
                break;
        }
    }

    private void StoreBtnClick()
    {
        if (curSubPanel != MainSubPanel.store) Panels.ShowStorePanel(StoreType.Gift, intern: false, banner: false);
    }

    /// <summary>The store opens, whoever has asked for it.</summary>
    [Hears(MainPanelMessage.StoreOpened)]
    private void ChangeStoreType()
    {
        // Without this check, a store opened again from within its own tab would be closed at once
        // by LeaveFor, which hides the screen of the current tab.
        if (curSubPanel == MainSubPanel.store) return;
        LeaveFor(MainSubPanel.store);
        Arrange(storeBtn, storeBG, storeText, UICommon.STORE_PANEL);
    }

    private void HotelBtnClick()
    {
        // In the levelFirst group the hotel stays shut until hotel_enter is set; the player gets a
        // notice and the present tab stays open.
        if (ABTestManager.ABType_Hotel == ABType_hotel.levelFirst && !TutorialManager.TutorialData.hotel_enter)
        {
            Panels.ShowPanel(UICommon.NOTOPEN_PANEL);
            return;
        }

        if (curSubPanel == MainSubPanel.hotel) return;
        LeaveFor(MainSubPanel.hotel);
        front.Rain();
        AudioManager.PlayBGM(AudioCommon.Case_master_hotel);
        Panels.ShowPanel(UICommon.HOTEL_PANEL);
        // Null stands for the plain hotel and brings back the side buttons, the task and the tabs.
        Arrange(hotelBtn, hotelBG, hotelText, null);
    }

    private void DecodeBtnClick()
    {
        // A locked tab does nothing at all when tapped, without a notice.
        if (!TutorialManager.TutorialData.decode_Open) return;
        AudioManager.PlayBGM(AudioCommon.Case_master_Case);
        if (curSubPanel == MainSubPanel.decodeLevel) return;
        LeaveFor(MainSubPanel.decodeLevel);
        Panels.ShowPanel(UICommon.LEVEL_PANEL);
        Arrange(decodeBtn, decodeBG, decodeText, UICommon.LEVEL_PANEL);
    }

    private void IllustratedBtnClick()
    {
        var hotel = HotelManagers.I.HotelDataManager;
        // Opening the album counts as seeing what is new. This comes before the check for an open
        // tab, so a tap clears and saves the mark even when the album is already in view.
        hotel.DemandSaveData.illustrationsNewMark = false;
        hotel.Save();
        // Reads the flag just cleared, so it has to follow that change.
        RefreshAlbumMark();
        if (curSubPanel == MainSubPanel.Illustrated) return;
        LeaveFor(MainSubPanel.Illustrated);
        Panels.ShowPanel(UICommon.ILLUSTTRATED_PANEL);
        Arrange(IllustratedBtn, IllustratedBG, IllustratedText, UICommon.ILLUSTTRATED_PANEL);
    }

    /// <summary>Closes the screen of the open tab.</summary>
    private void LeaveFor(MainSubPanel next)
    {
        // With none, as on the first opening, nothing matches and nothing is closed. The hotel is
        // told to hide by message, while the others are hidden through the panel manager.
        switch (curSubPanel)
        {
            case MainSubPanel.store:
                Panels.HidePanel(UICommon.STORE_PANEL);
                break;
            case MainSubPanel.hotel:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Hide);
                break;
            case MainSubPanel.decodeLevel:
                Panels.HidePanel(UICommon.LEVEL_PANEL);
                break;
            case MainSubPanel.Illustrated:
                Panels.HidePanel(UICommon.ILLUSTTRATED_PANEL);
                break;
        }

        // A hint that points at something here would cover what the next screen has in its place.
        foreach (var hint in (ReadOnlySpan<TutMode>)[TutMode.hotel_task, TutMode.hotel_enter, TutMode.hotel_decodeEnter]) TutorialPanel.GoOn(hint);
        // Set only now, because the switch above needs the tab that is being left.
        curSubPanel = next;
    }

    /// <summary>Brings the new tab forward and clears the sides for its screen.</summary>
    private void Arrange(ButtonPro open, SceneObject light, TextBlend caption, string? panel)
    {
        // Index 1 is the open face, 0 the closed one. With hotelBtn open the four tabs get 0, 1,
        // 0, 0, so no tab has to remember its state.
        foreach (var tab in (ReadOnlySpan<ButtonPro>)[storeBtn, hotelBtn, decodeBtn, IllustratedBtn]) SetFace(tab, btnSprites[tab == open ? 1 : 0]);
        foreach (var other in (ReadOnlySpan<SceneObject>)[storeBG, hotelBG, decodeBG, IllustratedBG]) other.Active = other == light;
        foreach (var other in (ReadOnlySpan<TextBlend>)[storeText, hotelText, decodeText, IllustratedText]) other.Object.Active = other == caption;
        HideBtnsWithPanel(panel);
        // The connection is looked up at each change of tab, and OnUpdate uses the stored answer
        // in every frame. A lost connection therefore shows in the sign-in mark only after the
        // next change.
        isOnline = Application.Current.InternetReachable;
    }

    private static void SetFace(ButtonPro tab, Sprite face)
    {
        var image = tab.Object.Need<Image>();
        image.Sprite = face;
        // Takes the size of the new sprite; otherwise the face would be stretched to the size of
        // the one before.
        image.SetNativeSize();
    }

    [Hears(MainPanelMessage.RefreshHotelLock)]
    private void RefreshHotelLock() => SetLocked(!TutorialManager.TutorialData.hotel_enter, hotelLockObj, hotelGreyOut, hotelBgGreyOut);

    [Hears(MainPanelMessage.RefreshCaseLock)]
    private void RefreshCaseLock() => SetLocked(!TutorialManager.TutorialData.decode_Open, decodeLockObj, decodeGreyOut, decodeBgGreyOut);

    /// <summary>
    /// Serves two callers: the album's click handler wants only the mark refreshed, while a sender
    /// of the message also gets the tab's place.
    /// </summary>
    [Hears(MainPanelMessage.RefreshAlbumMark)]
    private RectTransform RefreshAlbumMark()
    {
        illuMark.Active = HotelManagers.I.HotelDataManager.DemandSaveData.illustrationsNewMark;
        return IllustratedBtn.Rect;
    }
}
