/*
 * Plays the celebration of a new star level as one timed sequence, with the old level in lastLv
 * and the new one in the save data. Show stores the old level, Prepare resets the stage, and the
 * sequence calls Gather, Pulse, ShowLevel and at last Rest. Rest shows the gifts, starts the
 * endless ripples and allows closing. Tweens started here go through Play into running, so that
 * the next opening can stop them. The save data must hold the new level before the number turns
 * over.
 */
namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>Celebrates a new star level: sparks gather in the star, its number turns over, and what it brings is told.</summary>
public sealed class StarLevelUpPanel : UIPanelBase
{
    private const float CIRCLE_MIN = 0.2f;
    private const float CIRCLE_MAX = 2;
    private const float Y_LOGO_UP = 115;
    private const float FlightTime = 1.2f;
    private const float GatherAt = 0.25f;
    private const float PulseTime = 0.6f;
    private const float RippleTime = 1.2f;
    private const float RippleFade = 0.2f;
    private const float GiftTime = 0.3f;
    private const float HoloSpeed = -180;

    private static readonly Vector2 SCALE_LOGO_ORI = new(0.7f, 1);
    private static readonly Vector2 SCALE_LOGO_MAX = new(1, 0.8f);
    private static readonly Vector2 SCALE_LVT_MIN = new(1, 0);
    private static readonly Vector2 SCALE_GIFTS_MIN = new(0.5f);

    private readonly List<Tween> running = [];
    private int lastLv;
    /// <summary>
    /// False from Prepare until Rest, so the panel cannot be closed while the sequence runs.
    /// </summary>
    private bool canClose;

    /// <summary>The light behind the star.</summary>
    [Authored] public RectTransform holoRect { get; set; } = null!;
    [Authored] public RectTransform logoRect { get; set; } = null!;
    [Authored] public Image circleRect1 { get; set; } = null!;
    [Authored] public Image circleRect2 { get; set; } = null!;
    [Authored] public Image[] particleRects { get; set; } = [];
    [Authored] public Label lvText { get; set; } = null!;
    [Authored] public RectTransform gifts { get; set; } = null!;

    /// <summary>More coins, then the rooms that can be opened now.</summary>
    [Authored] public StarDetailOption[] options { get; set; } = [];
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    public override void OnStart() => okBtn.AddListener(() => Escape());

    [Shown]
    public void Show(int levelBefore)
    {
        // Set before the base shows the panel, since Prepare writes this level and ShowGifts
        // compares it with the new one.
        lastLv = levelBefore;
        base.Show();
    }

    public override void UpdateText() => guideText.text = I18n.GetText("Case_button_continue");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Prepare();
        var star = Play(Sequence.Create(Object));
        // Times are in seconds from the start. The star lands by 0.2, sparks and rings gather from
        // 0.25, it jumps at 1.25, the number turns at 1.55 and Rest follows at 1.65. The longest
        // spark flight takes 1.2 and so ends at 1.45, just before the number changes. Moving one
        // step means moving those that lean on it.
        star.Insert(0, logoRect.TweenScale(1, 0.2f))
            .Insert(0, logoRect.TweenRotation(0, 0.2f).SetEase(Ease.OutBack))
            .InsertCall(0.1f, () => lvText.Object.Active = true)
            .Insert(0.1f, lvText.Rect.TweenRotation(0, 0.1f))
            .InsertCall(GatherAt, Gather)
            .InsertCall(GatherAt, () => Pulse(circleRect1, 2))
            .InsertCall(0.55f, () => Pulse(circleRect2, 1))
            .Insert(1.25f, logoRect.TweenY(Y_LOGO_UP, 0.1f))
            .Insert(1.25f, logoRect.TweenScale(SCALE_LOGO_ORI, 0.1f))
            .InsertCall(1.35f, () =>
            {
                holoRect.Object.Active = true;
                Play(Halo.Spin(holoRect, null, HoloSpeed));
            })
            .Insert(1.35f, logoRect.TweenY(0, 0.1f))
            .Insert(1.45f, lvText.Rect.TweenScale(SCALE_LVT_MIN, 0.1f))
            .Insert(1.45f, logoRect.TweenScale(SCALE_LOGO_MAX, 0.1f))
            .InsertCall(1.55f, () => ShowLevel(PropertyManager.PropertySaveData.starLevel))
            .Insert(1.55f, lvText.Rect.TweenScale(1, 0.1f))
            .Insert(1.55f, logoRect.TweenScale(1, 0.1f))
            .InsertCall(1.65f, Rest);
    }

    /// <summary>The old level is no news: it waits until the new one has shown.</summary>
    public override bool Escape()
    {
        if (canClose) UIPanelManager._Instance.HidePanel(_PanelName);
        return true;
    }

    private void Prepare()
    {
        // The ripples have no end of their own. Left alive, they would go on writing scale and
        // colour to rings that the new sequence uses.
        foreach (var tween in running) tween.Kill();
        running.Clear();
        canClose = false;
        guideText.Object.Active = gifts.Object.Active = holoRect.Object.Active = lvText.Object.Active = false;
        foreach (var image in particleRects.Append(circleRect1).Append(circleRect2))
        {
            // Sparks and rings fade out in use, so their full colour has to be given back.
            image.Color = Rgba.White;
            image.Object.Active = false;
        }

        (logoRect.Scale, logoRect.Rotation, logoRect.AnchoredPosition) = (SCALE_LOGO_ORI, 20, Vector2.Zero);
        (lvText.Rect.Scale, lvText.Rect.Rotation) = (Vector2.One, 15);
        ShowLevel(lastLv);
    }

    private void ShowLevel(int level) => lvText.Text = $"Lv.{level}";

    /// <summary>The sparks come from all sides, each in its own time.</summary>
    private void Gather()
    {
        foreach (var spark in particleRects)
        {
            var (sin, cos) = MathF.SinCos(Dice.Current.Range(0, MathF.Tau));
            // The square root spreads the sparks evenly over the disc; without it they would crowd
            // near the middle.
            var part = MathF.Sqrt(Dice.Current.Range(0f, 1f));
            // Time grows with distance, so all sparks have the same average speed. A roll of 0.25
            // gives part 0.5: half the panel's width away and 0.6 seconds of flight.
            var seconds = FlightTime * part;
            var wait = Math.Max(0, seconds - 0.15f);
            spark.Rect.LocalPosition = Rect.Width * part * new Vector2(cos, sin);
            spark.Object.Active = true;
            Play(spark.Rect.TweenLocal(Vector2.Zero, seconds)).OnComplete(() => spark.Object.Active = false);
            // The fade fills the last moment and ends just before arrival. A flight of 0.6 waits
            // 0.45 and fades for 0.12, so it is gone at 0.57. Flights under 0.15 fade from the
            // start.
            Play(spark.TweenAlpha(0, 0.8f * (seconds - wait))).SetDelay(wait);
        }
    }

    private void Pulse(Image ring, int times)
    {
        ring.Object.Active = true;
        // The ring shrinks towards the star. The first starts at 0.25 and runs twice, the second
        // at 0.55, half a pulse later, so they alternate.
        Play(Tween.Value(ring.Object, CIRCLE_MAX, CIRCLE_MIN, PulseTime, size => ring.Rect.Scale = new Vector2(size))).SetEase(Ease.Linear).SetLoops(times);
    }

    private void Rest()
    {
        canClose = true;
        guideText.Object.Active = true;
        ShowGifts();
        Ripple(circleRect1, 0);
        // PulseTime is half of RippleTime, so the second ring sets out when the first is halfway.
        Ripple(circleRect2, PulseTime);
    }

    private void ShowGifts()
    {
        StarDetailOption.Fill(options, lastLv, PropertyManager.PropertySaveData.starLevel);
        gifts.Object.Active = true;
        gifts.Scale = SCALE_GIFTS_MIN;
        Play(gifts.TweenScale(1, GiftTime)).SetEase(Ease.OutBack);
    }

    private void Ripple(Image ring, float delay)
    {
        ring.Object.Active = true;
        ring.Rect.Scale = new Vector2(CIRCLE_MIN);
        Play(Tween.Value(ring.Object, 0, RippleTime, RippleTime, Show)).SetEase(Ease.Linear).SetDelay(delay).SetLoops(-1);

        void Show(float time)
        {
            ring.Rect.Scale = new Vector2(Tween.Mix(CIRCLE_MIN, CIRCLE_MAX, time / RippleTime));
            // Full until 1.0 of the 1.2 seconds, then fading: 0.5 at 1.1 and 0 at the end, which
            // hides the jump back to the small size.
            ring.Color = Rgba.White.WithAlpha(Math.Min(1, (RippleTime - time) / RippleFade));
        }
    }

    /// <summary>Keeps it, so that another level stops it.</summary>
    private T Play<T>(T tween)
        where T : Tween
    {
        running.Add(tween);
        return tween;
    }
}
