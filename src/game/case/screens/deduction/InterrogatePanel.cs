/*
 * Carries the panel from its setup to the way out. Initialized and OnStart create the helpers and
 * wire the buttons, InitLayout fits the row to the screen, and Show stores the command from which
 * UpdatePanel rebuilds questions, persons and choice. OnHide stops the clock and gives the figures
 * back. The buttons for the next case, for a restart and for closing hand their action to GoOn,
 * while Pause opens its panel directly.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The end of a murder case: everybody stands in a row, and the player names who it was.</summary>
public sealed partial class InterrogatePanel : UIPanelBase
{
    /// <summary>The height of the row at its full size.</summary>
    private const float offLimit = 1605;
    private const float TOPOFF = 155;
    private const float VIEW_BOTTOM = 160;
    private const float ORIPOSY = 2.5f;

    private InterrogateCommand? command;
    private StaminaClock staminaClock = null!;
    private LevelListData? listData;

    /// <summary>The player is on the way to the next case.</summary>
    private bool leaving;

    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform mainView { get; set; } = null!;

    /// <summary>Holds what isn't needed at the moment.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public ButtonPro pauseBtn { get; set; } = null!;
    [Authored] public ButtonPro nextBtn { get; set; } = null!;
    [Authored] public ButtonPro restartBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend nextText { get; set; } = null!;
    [Authored] public ApReduceGuide apReduceGuide { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static LevelManager Cases => LevelManager.Instance;

    /// <summary>
    /// Must have run before UpdatePanel, which starts the clock and fills the pool created here.
    /// </summary>
    public override void Initialized()
    {
        staminaClock = new StaminaClock(apTimmerObj, text => apTimmerText.text = text);
        questions = new(questionTemplate, tempTran);
    }

    public override void OnStart()
    {
        pauseBtn.AddListener(Pause);
        okBtn.AddListener(Judge);
        okApBtn.AddListener(JudgeForStamina);
        apBtn.AddListener(OpenStaminaStore);
        nextBtn.AddListener(() => GoOn(Next));
        restartBtn.AddListener(() => GoOn(() => Panels.ShowPanel(UICommon.DECODE_RESTART_PANEL)));
        closeBtn.AddListener(() => GoOn(Leave));
        winBtn.AddListener(winGuideText.EffectEnd);
        ADButton.OnStart();
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var top = Panels.GetSafeAreaTop();
        // The banner counts as part of the lower margin, so the row is fitted above it.
        var bottom = Panels.GetSafeAreaBottom() + SDKManager.GetBannerHeight();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - top);
        // Shrinks the row if the room is too low, but never enlarges it. On a canvas 1920 high
        // with top 0 and bottom 160, 1605 is left and the scale is 1; with bottom 260 it is 1505 /
        // 1605, about 0.94.
        mainView.Scale = new Vector2(Math.Min(1, (Panels.RealCanvasSize.Y - TOPOFF - top - bottom) / offLimit));
        // Moves the row by half of each margin to keep it in the middle of what is left. Bottom
        // 260 lifts it by 50, top 60 lowers it by 30.
        mainView.AnchoredPosition = new Vector2(0, ORIPOSY - (top / 2) + ((bottom - VIEW_BOTTOM) / 2));
    }

    [Shown]
    public void Show(InterrogateCommand accusation)
    {
        // Stored before the base shows the panel, so that anything this sets off finds the new
        // case.
        command = accusation;
        base.Show();
    }

    public override void UpdateText()
    {
        nextText.text = I18n.GetText("Case_text_nextmurder");
        winGuideText.text = CaseTexts.Of("Level_win_guide_interrogate");
        ShowChoice();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Next sets this and nothing here clears it but a new display, so without this line the
        // button would stay dead.
        leaving = false;
        ShowStamina();
        if (command is null) return;
        apReduceGuide.Hide();
        Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.MuteSounds, true);
        Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.HideHud, false);
        listData = Cases.GetLevelData(command.lvConfig.key);
        // Choose does nothing while solved is set, so the state of the ending has to be dealt with
        // before it is called below.
        ResetEnding();
        ShowQuestions();
        ShowPersons();
        // Choosing nobody brings up the neutral beginning: no big sign, no outlines, no open
        // review, and the general text.
        Choose(null);
        EventManager.identity_show(command.lvConfig.key);
        Offer.Show();
        ADButton.Init(null, null, WatchForHint, true);
        // The first question serves as the example for the lesson; a case without questions skips
        // it.
        if (questions.FirstOrDefault() is { } question) Teacher.Ask(TutMode.interClue, question.Rect);
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    /// <summary>
    /// An open review takes the press for itself, so pausing then needs a second one. The press
    /// counts as handled in all three cases.
    /// </summary>
    public override bool Escape()
    {
        // A solved case can't be paused, only left.
        if (solved) GoOn(Leave);
        else if (clueListDetail.Object.Active) clueListDetail.Close();
        else Pause();
        return true;
    }

    public override void OnHide()
    {
        staminaClock.Stop();
        ADButton.OnHide();
        // Also raises the row number, so a figure that loads after hiding is released and not
        // added to a hidden panel.
        PutPersonsAway();
        clueListDetail.Clear();
    }

    private static void Pause() => Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);

    private static void Leave()
    {
        Cases.ChapterUnlock(true);
        Panels.DecodeExit(true);
    }

    private void Next()
    {
        // A second tap, for instance while the cost is being shown, must not enter the next case
        // twice.
        if (leaving) return;
        leaving = true;
        var (blocked, cost) = Cases.DecodeNextReady(true);
        // Three ways on: a blocked case leads out, one with a cost plays the guide and enters
        // through its callback, and a free one is entered at once.
        if (blocked) Panels.DecodeExit(true);
        else if (cost > 0) apReduceGuide.Play(string.Format(CultureInfo.InvariantCulture, Common.AP_REDUCE_TEXT_FORMAT, cost), EnterNext);
        else EnterNext();

        static void EnterNext() => Cases.DecodeNextEnter(true);
    }
}
