namespace BrassKey.Game.Frame.Tutorial;

/// <summary>A speech bubble that is as high as its text, which is typed.</summary>
public sealed class TutorialTextCtrl : MonoCtrlBase
{
    private const float frameOFF_W = 100;
    private const float frameOFF_H_LR = 207;
    private const float frameOFF_H_LR_NOR = 140;
    private const float frameOFF_H_UD = 207;
    private const float frameOFF_H_UD_NOR = 160;

    private static readonly Vector2 frameOFF_POS_LR = new(-12, 30);
    private static readonly Vector2 frameOFF_POS_LR_NOR = new(-12, 12);
    private static readonly Vector2 frameOFF_POS_UD = new(0, 60);
    private static readonly Vector2 frameOFF_POS_UD_NOR = new(0, 24);
    private static readonly Vector2 nextBtnOFF_LR = new(-21, 16);
    private static readonly Vector2 nextBtnOFF_UD_R = new(0.5f, 47);
    private static readonly Vector2 nextBtnOFF_UD_L = new(-0.5f, 47);

    private bool effectShow;
    private Action? next;

    [Authored] public ButtonPro nextBtn { get; set; } = null!;
    [Authored] public RectTransform nextBtnRect { get; set; } = null!;
    [Authored] public ButtonPro frameBtn { get; set; } = null!;
    [Authored] public Image bgFrame { get; set; } = null!;

    /// <summary>The frames with their pointer at the side and below.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public TextBlend tipText { get; set; } = null!;

    /// <summary>The side that points at the speaker.</summary>
    [Authored] public Direction dir { get; set; }

    /// <param name="value">What is said.</param>
    /// <param name="nextAction">Runs at a tap on the button; without one there is no button.</param>
    /// <param name="pivot">The edge of the bubble that keeps its place, whatever the text's length.</param>
    public void Init(string? value, Action? nextAction, SceneTargetDir pivot)
    {
        Object.Active = true;
        Rect.Pivot = pivot switch
        {
            SceneTargetDir.None or SceneTargetDir.Down => new Vector2(0.5f, 0),
            SceneTargetDir.Left => new Vector2(0, 0.5f),
            SceneTargetDir.Right => new Vector2(1, 0),
            SceneTargetDir.Up => new Vector2(0.5f, 1),
            _ => Rect.Pivot,
        };
        next = nextAction;
        nextBtn.RemoveAllListeners();
        nextBtn.Object.Active = nextAction is not null;
        if (nextAction is not null) nextBtn.AddListener(nextAction);
        tipText.Rect.Width = Rect.Width - frameOFF_W;
        tipText.text = value;
        tipText.SetLayout(horizontal: false);
        Fit(nextAction is not null);
        effectShow = true;
        tipText.PlayEffect(EffectCompleted);
    }

    /// <summary>Shows the whole text to a player who can't wait.</summary>
    public void EffectEnd()
    {
        if (effectShow) tipText.EffectEnd();
    }

    public void Hide() => Object.Active = false;

    protected override void Start() => frameBtn.AddListener(Read);

    /// <summary>Whoever taps the bubble itself wants the rest of it first, and then to go on.</summary>
    private void Read()
    {
        if (effectShow) tipText.EffectEnd();
        else next?.Invoke();
    }

    private void EffectCompleted() => effectShow = false;

    private void Fit(bool hasNext)
    {
        var (extra, text, next) = dir switch
        {
            Direction.Left or Direction.Right => hasNext
                ? (frameOFF_H_LR, frameOFF_POS_LR, nextBtnOFF_LR)
                : (frameOFF_H_LR_NOR, frameOFF_POS_LR_NOR, nextBtnOFF_LR),
            Direction.LowerRight or Direction.LowerLeft => (
                hasNext ? frameOFF_H_UD : frameOFF_H_UD_NOR,
                hasNext ? frameOFF_POS_UD : frameOFF_POS_UD_NOR,
                dir == Direction.LowerRight ? nextBtnOFF_UD_R : nextBtnOFF_UD_L),
            _ => (0, Vector2.Zero, Vector2.Zero),
        };
        var nextAtLeft = dir == Direction.LowerRight;
        switch (dir)
        {
            case Direction.Left or Direction.Right:
                Frame(sprites[0], dir == Direction.Left);
                // It lies where the text ends, and points the way that the text runs.
                nextAtLeft = UserManager.RTL();
                if (nextAtLeft) next.X = -next.X;
                break;
            case Direction.LowerRight or Direction.LowerLeft:
                Frame(sprites[1], dir == Direction.LowerRight);
                break;
        }
        nextBtnRect.AnchorMin = nextBtnRect.AnchorMax = new Vector2(nextAtLeft ? 0 : 1, 0);
        nextBtnRect.Scale = new Vector2(nextAtLeft ? -1 : 1, 1);

        Rect.Height = extra + tipText.preferredHeight;
        tipText.Rect.AnchoredPosition = text;
        // On whichever side it points, the frame's middle stays behind the text.
        bgFrame.Rect.AnchoredPosition = text with { Y = 0 };
        nextBtnRect.AnchoredPosition = next;
    }

    private void Frame(Sprite frame, bool mirrored)
    {
        bgFrame.Sprite = frame;
        bgFrame.Rect.Scale = new Vector2(mirrored ? -1 : 1, 1);
    }
}
