/*
 * Slides a bubble in from the side, swings its clock for a while and then folds it down to a small
 * remnant; a tap opens TIME_FREE_PANEL. Show takes the height and UpdatePanel places the bubble
 * with it. UpdatePanel also starts the three tweens, each kept in a field so that the next run can
 * stop it.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Comes in from the side when little time is left, and can be tapped for more of it.</summary>
public sealed class TimeBubblePanel : UIPanelBase
{
    private const float X_ORI = 228;
    private const float X_TAR = -115;
    private const float X_HIDE = 44;
    private const float CLOCK_ROTATE = 8;
    private const float SlideTime = 0.3f;
    private const float SwingTime = 0.1f;
    private const int Swings = 6;
    private const float ShakePause = 0.6f;
    private const int Shakes = 3;
    private const float FoldAfter = 7.2f;
    private const float FoldTime = 0.2f;

    private float tarY;
    private Tween? shakeSequence;
    private Tween? sequence;
    private Tween? tweener;

    /// <summary>The bubble.</summary>
    [Authored] public RectTransform btnRect { get; set; } = null!;

    /// <summary>What is left of it at the side later on.</summary>
    [Authored] public SceneObject clockLogo { get; set; } = null!;
    [Authored] public SceneObject adLogo { get; set; } = null!;
    [Authored] public RectTransform clockShake { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public ButtonPro bubbleBtn { get; set; } = null!;

    /// <summary>Two colours wander over it.</summary>
    [Authored] public Image gradient { get; set; } = null!;

    public override void OnStart() => bubbleBtn.AddListener(() => UIPanelManager._Instance.ShowPanel(UICommon.TIME_FREE_PANEL));

    [Shown]
    public void Show(float height)
    {
        // Stored before base.Show, because UpdatePanel reads it for the starting position.
        tarY = height;
        base.Show();
    }

    public override void UpdateText() => guideText.text = I18n.GetText("Case_text_unlimited");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // A tween left from an earlier run would go on moving the same rects, and its late fold
        // would hit the new bubble.
        foreach (var running in (ReadOnlySpan<Tween?>)[shakeSequence, sequence, tweener]) running?.Kill();
        Fold(false);
        clockShake.Rotation = 0;
        btnRect.AnchoredPosition = new Vector2(X_ORI, tarY);
        tweener = btnRect.TweenX(X_TAR, SlideTime).SetEase(Ease.OutBack);
        // One round is a swing, a pause and a swing of 0.6 s each; three rounds make 5.4 s, so the
        // shaking is over before the fold at 7.2 s.
        shakeSequence = Sequence.Create(Object).Append(Swing()).AppendWait(ShakePause).Append(Swing()).SetLoops(Shakes).SetDelay(SlideTime);
        sequence = Sequence.Create(Object)
            .InsertCall(FoldAfter, () => Fold(true))
            .Insert(FoldAfter, btnRect.TweenX(X_HIDE, FoldTime).SetEase(Ease.Flash));
    }

    public override void OnUpdate() => ADButton.TurnGradient(gradient);

    /// <summary>
    /// Six turns of 0.1 s, there and back: an even number leaves the clock at the angle where it
    /// began.
    /// </summary>
    private Tween Swing() => clockShake.TweenRotation(CLOCK_ROTATE, SwingTime).SetEase(Ease.Flash).SetLoops(Swings, LoopType.Yoyo);

    private void Fold(bool folded)
    {
        clockLogo.Active = folded;
        adLogo.Active = clockShake.Object.Active = guideText.Object.Active = !folded;
    }
}
