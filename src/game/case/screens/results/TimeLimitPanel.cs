/*
 * Shows 3, 2, 1 and a starting word, then flies the plate to the clock of the case screen and runs
 * the action given to Show. UpdatePanel builds the countdown, whose end asks for the panel to be
 * hidden; QuitAnimation plays the flight, and OnHide invokes the action. The countdown and the
 * flight share the field sequence, so OnUpdate can pause either of them.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Counts down before a case that runs against the clock, and flies to that clock.</summary>
public sealed class TimeLimitPanel : UIPanelBase
{
    private const float TEXT_BG_ORI_Y = 50;
    private const float OFF_X = 100;
    private const float TimeScale = 1.6f;
    private const float TimeScaleDur = 0.15f;
    private const float TimeInterval = 0.8f;
    private const float FlyDur = 0.5f;
    private const float FlyDelay = 0.2f;
    private const float FlyScale = 0.2f;
    private const int FirstNumber = 3;

    private Action? CloseCall;
    private Sequence? sequence;

    /// <summary>The clock of the case screen.</summary>
    private RectTransform? tarBtnRect;

    [Authored] public SceneObject canvasGroup { get; set; } = null!;
    [Authored] public RectTransform textBg { get; set; } = null!;
    [Authored] public RectTransform guideRect { get; set; } = null!;
    [Authored] public Label guideText { get; set; } = null!;

    /// <summary>The word after the numbers, on its plate.</summary>
    [Authored] public RectTransform beginBgRect { get; set; } = null!;
    [Authored] public TextBlend beginText { get; set; } = null!;

    /// <param name="start">What starts the clock.</param>
    [Shown]
    public void Show(Action? start = null)
    {
        CloseCall = start;
        base.Show();
    }

    public override void UpdateText()
    {
        beginText.text = I18n.GetText("Case_button_start");
        beginBgRect.Width = beginText.preferredWidth + OFF_X;
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        canvasGroup.Alpha = 1;
        textBg.AnchoredPosition = new Vector2(0, TEXT_BG_ORI_Y);
        textBg.Scale = Vector2.One;
        tarBtnRect = UIPanelManager._Instance.NotificationFunc(UICommon.DECODE_PANEL, DecodePanelMessage.ClockPlace) as RectTransform;
        sequence?.Kill();
        sequence = Sequence.Create(Object);
        // Runs four times, for 3, 2, 1 and 0, where 0 stands for the starting word. Each step
        // shrinks from 1.6 to 1 in 0.15 s and waits 0.8 s, so the countdown takes 3.8 s.
        for (var number = FirstNumber; number >= 0; number--)
        {
            // The callbacks run after the loop has ended and would all see its final number, -1,
            // if they captured the loop variable itself.
            var shown = number;
            sequence.AppendCall(() => ShowNumber(shown));
            sequence.Append(Tween.Value(Object, TimeScale, 1, TimeScaleDur, size => guideRect.Scale = new Vector2(size))).AppendWait(TimeInterval);
        }

        sequence.OnComplete(() => UIPanelManager._Instance.HidePanel(_PanelName));
    }

    public override void OnUpdate()
    {
        // Whoever pauses now wants to be there when the clock starts.
        if (UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL)) sequence?.Pause();
        else sequence?.Resume();
    }

    public override void QuitAnimation(bool destroy, bool force)
    {
        sequence?.Kill();
        if (force)
        {
            // The case is being left: its clock must not start any more.
            CloseCall = null;
            base.QuitAnimation(destroy, force);
            return;
        }

        // The plate fades from 0 to 0.5 s and flies from 0.2 to 0.7 s; only then does the base
        // finish the exit.
        sequence = Sequence.Create(Object);
        sequence.Insert(0, canvasGroup.TweenAlpha(0, FlyDur));
        sequence.InsertCall(FlyDelay, () => guideText.Object.Active = false);
        // Without a clock to fly to, the plate shrinks where it is.
        if (!tarBtnRect.Gone()) sequence.Insert(FlyDelay, textBg.TweenWorld(tarBtnRect.WorldPosition, FlyDur));
        sequence.Insert(FlyDelay, textBg.TweenScale(FlyScale, FlyDur));
        sequence.OnComplete(() => base.QuitAnimation(destroy, force));
    }

    public override void OnHide()
    {
        var call = CloseCall;
        // Cleared before the call, so that the action runs once at most and a new one set during
        // the call is not wiped.
        CloseCall = null;
        call?.Invoke();
    }

    private void ShowNumber(int number)
    {
        guideText.Text = number.ToString(CultureInfo.CurrentCulture);
        guideText.Object.Active = number > 0;
        beginBgRect.Object.Active = number == 0;
    }
}
