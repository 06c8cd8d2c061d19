/*
 * Decides which of the main screen's own buttons and counters stand beside the screen in view.
 * HideBtnsWithPanel takes a panel name, or null for the hotel, has PartsBeside turn it into a set
 * of MainParts flags, and then slides the groups and switches the counters to match. MakeGroups
 * has to run before that, as Initialized does, because the group fields are null until then. The
 * two buttons that switch between case lists also depend on curListType, which ChangeList sets and
 * ShowListButtons reads.
 */
namespace BrassKey.Game.Frame.Main;

/// <content>What stands around each screen that the main screen frames.</content>
public sealed partial class MainPanel
{
    private const float BTN_HIDE_X = 240;
    /// <summary>
    /// Only the base height: InitLayout adds the top of the safe area, so with an inset of 40 both
    /// top bars hide at 280.
    /// </summary>
    private const float TOP_NOR_Y = 240;
    private const float BOT_HIDE_Y = -240;
    private const float LIST_BTN_X_HIDE = 220;
    private const float LIST_BTN_Y = 221;

    private static readonly Vector2 taskBtnHidePos = new(120, 164.16f);

    private SlideGroup left = null!;
    private SlideGroup leftUp = null!;
    private SlideGroup right = null!;
    private SlideGroup topNormal = null!;
    private SlideGroup topDisplay = null!;
    private SlideGroup task = null!;
    private SlideGroup bottom = null!;
    private SlideGroup normalList = null!;
    private SlideGroup murderList = null!;

    /// <summary>
    /// The list of cases now shown. Leaving the cases' tab doesn't reset it, so the buttons match
    /// the same list on return.
    /// </summary>
    private CaseKind curListType;

    [Authored] public RectTransform topLeftCon { get; set; } = null!;
    [Authored] public RectTransform topLeftUpCon { get; set; } = null!;
    [Authored] public RectTransform topRightCon { get; set; } = null!;
    [Authored] public RectTransform topNorCon { get; set; } = null!;
    [Authored] public RectTransform topDisCon { get; set; } = null!;
    [Authored] public RectTransform taskCon { get; set; } = null!;
    [Authored] public RectTransform bottomContent { get; set; } = null!;

    /// <summary>Each leads to the list that isn't shown.</summary>
    [Authored] public ButtonPro listBtn_normal { get; set; } = null!;
    [Authored] public ButtonPro listBtn_murder { get; set; } = null!;
    [Authored] public TextBlend listText_normal { get; set; } = null!;
    [Authored] public TextBlend listText_murder { get; set; } = null!;

    /// <summary>A murder case waits to be opened.</summary>
    [Authored] public SceneObject murderRedMark { get; set; } = null!;

    /// <param name="panel">The screen to make room for; null for the hotel.</param>
    private static MainParts PartsBeside(string? panel) => panel switch
    {
        UICommon.HOTEL_SERVICE_PANEL => MainParts.Top | MainParts.Right | MainParts.Star | MainParts.Diamond,
        UICommon.HOTEL_DISPLAY_PANEL => MainParts.Display | MainParts.Star | MainParts.Diamond,
        UICommon.STORE_PANEL => MainParts.Top | MainParts.Bottom | MainParts.Diamond | MainParts.Ap,
        UICommon.LEVEL_PANEL => MainParts.LeftUp | MainParts.Top | MainParts.Bottom | MainParts.Ap | MainParts.CaseList,
        UICommon.ILLUSTTRATED_PANEL => MainParts.Top | MainParts.Bottom | MainParts.Ap,
        UICommon.HOTEL_PLANT_PANEL => MainParts.Top | MainParts.Bottom | MainParts.Star | MainParts.Ap,
        _ => MainParts.LeftUp | MainParts.Left | MainParts.Top | MainParts.Right | MainParts.Bottom | MainParts.Task | MainParts.Star | MainParts.Diamond,
    };

    /// <summary>
    /// Modes without a case give null, which PartsBeside answers with the full set for the hotel.
    /// </summary>
    private static string? PanelOf(HotelMode mode) => mode switch
    {
        HotelMode.display => UICommon.HOTEL_DISPLAY_PANEL,
        HotelMode.service => UICommon.HOTEL_SERVICE_PANEL,
        HotelMode.plant => UICommon.HOTEL_PLANT_PANEL,
        _ => null,
    };

    /// <summary>
    /// Pairs each container with the place it slides to when hidden. Left groups leave towards
    /// negative x, the right one towards positive x, the top bars upwards and the bottom bar
    /// downwards.
    /// </summary>
    private void MakeGroups()
    {
        left = new SlideGroup(topLeftCon, new Vector2(-BTN_HIDE_X, 0));
        leftUp = new SlideGroup(topLeftUpCon, new Vector2(-BTN_HIDE_X, 0));
        right = new SlideGroup(topRightCon, new Vector2(BTN_HIDE_X, 0), DemandOptionView.Object);
        topNormal = new SlideGroup(topNorCon, new Vector2(0, TOP_NOR_Y));
        topDisplay = new SlideGroup(topDisCon, new Vector2(0, TOP_NOR_Y)) { LeavesAtOnce = true };
        task = new SlideGroup(taskCon, taskBtnHidePos);
        bottom = new SlideGroup(bottomContent, new Vector2(0, BOT_HIDE_Y));
        normalList = new SlideGroup(listBtn_normal.Rect, new Vector2(-LIST_BTN_X_HIDE, LIST_BTN_Y));
        murderList = new SlideGroup(listBtn_murder.Rect, new Vector2(LIST_BTN_X_HIDE, LIST_BTN_Y));
    }

    /// <summary>
    /// Sets each part outright, shown or hidden, so the result doesn't depend on the screen before.
    /// For HOTEL_DISPLAY_PANEL only the display bar, the stars and the diamonds stay.
    /// </summary>
    private void HideBtnsWithPanel(string? panel)
    {
        var parts = PartsBeside(panel);
        StarDetail.Hide();
        leftUp.Show(Has(MainParts.LeftUp));
        left.Show(Has(MainParts.Left));
        topNormal.Show(Has(MainParts.Top));
        topDisplay.Show(Has(MainParts.Display));
        right.Show(Has(MainParts.Right));
        bottom.Show(Has(MainParts.Bottom));
        task.Show(Has(MainParts.Task));
        // The counters have no group of their own, so they are switched on and off instead of
        // sliding.
        starCon.Object.Active = Has(MainParts.Star);
        diamondBtn.Object.Active = Has(MainParts.Diamond);
        apBtn.Object.Active = Has(MainParts.Ap);
        ShowListButtons(Has(MainParts.CaseList));

        // True if the flag is in the set: with Top and Bottom in parts, Has(MainParts.Top) is true
        // and Has(MainParts.Left) is false.
        bool Has(MainParts part) => (parts & part) != 0;
    }

    /// <summary>Shows the way to the other list of cases. There is none to the murders before one can be played.</summary>
    private void ShowListButtons(bool show)
    {
        // The two conditions on curListType exclude each other, so at most one button is shown;
        // with show false both go.
        normalList.Show(show && curListType == CaseKind.Murder);
        murderList.Show(show && curListType == CaseKind.Ordinary && LevelManager.Instance.MurderRedMark().Open);
    }

    [Hears(MainPanelMessage.RefreshMurderCases)]
    private void RefreshMurderCases()
    {
        // The mark is brought up to date on any tab, so it is right when the cases are opened
        // later.
        murderRedMark.Active = LevelManager.Instance.MurderRedMark().Waiting;
        // On another tab the button would slide in beside a screen that has no case list.
        if (curSubPanel == MainSubPanel.decodeLevel) ShowListButtons(true);
    }

    [Hears(MainPanelMessage.ShowOrdinaryCases)]
    private void ListBtnNormalClick() => ChangeList(CaseKind.Ordinary);

    private void ListBtnMurderClick() => ChangeList(CaseKind.Murder);

    private void ChangeList(CaseKind type)
    {
        // Asking for the list already shown changes nothing and sends no message.
        if (curListType == type) return;
        // Has to come before ShowListButtons, which reads it. Going from Ordinary to Murder brings
        // in listBtn_normal, sends listBtn_murder away and then tells the level screen to show the
        // murders.
        curListType = type;
        ShowListButtons(true);
        Panels.Notification(UICommon.LEVEL_PANEL, LevelPanelMessage.ChangeList, type);
    }
}
