/*
 * Sends six pieces from a point to a counter and tells the caller when the last has landed. Show
 * picks which of the panel's own counters are visible and starts Burst, which waits for the
 * layout, asks Target for the end point once, and launches the pieces. They come from a pool
 * created at the first Show and shared by later bursts; each returns to it on arrival. UpdateText
 * fills in the counters' figures separately.
 */
namespace BrassKey.Game.Frame.Tips;

/// <summary>Shows a reward being collected: coins or stars burst from a point and fly to the counter they belong to.</summary>
public sealed class TipsRewardPanel : UIPanelBase
{
    private const int NUM_MAX = 6;
    private const float RADIUS = 100;
    private const float FLY_DUATION = 0.5f;
    private const float DELAY_MIN = 0.05f;
    private const float DELAY_MAX = 0.12f;
    private const float starMin = 40;
    private const float starMax = 310;

    private ObjPool<CoinParticle>? coinPool;

    /// <summary>Where pieces that have arrived are parked.</summary>
    [Authored] public RectTransform tempTran { get; set; } = null!;
    [Authored] public RectTransform starRect { get; set; } = null!;
    [Authored] public SceneObject starObj { get; set; } = null!;
    [Authored] public SceneObject coinObj { get; set; } = null!;
    [Authored] public SceneObject diamondObj { get; set; } = null!;
    [Authored] public SceneObject apObj { get; set; } = null!;
    [Authored] public SceneObject coinTemplate { get; set; } = null!;
    [Authored] public TextBlend coinText { get; set; } = null!;
    [Authored] public TextBlend diamondText { get; set; } = null!;
    [Authored] public TextBlend apText { get; set; } = null!;
    [Authored] public TextBlend starLvText { get; set; } = null!;
    [Authored] public Label starValueText { get; set; } = null!;

    public override void UpdateText()
    {
        coinText.text = PropertyManager.ProfitText();
        diamondText.text = PropertyManager.DiamondText();
        apText.text = new BigNum(PropertyManager.UserGetAP()).ToString();
        // Without star progress the level, value and bar keep what they showed before.
        if (PropertyManager.StarProgress() is not var (level, stars, part)) return;
        starLvText.text = level;
        starValueText.Text = stars;
        starRect.Width = Tween.Mix(starMin, starMax, part);
    }

    [Shown]
    public void Show(TipsRewardData data)
    {
        base.Show();
        // With onlyFly set, or for another screen, all four counters are hidden and just the
        // pieces are seen.
        var ownCounters = !data.onlyFly && data.SCENE_PANEL == UICommon.HOTEL_PANEL;
        foreach (var (counter, mode) in (ReadOnlySpan<(SceneObject, TipsRewardMode)>)
                 [(coinObj, TipsRewardMode.coin), (starObj, TipsRewardMode.star), (diamondObj, TipsRewardMode.diamond), (apObj, TipsRewardMode.ap)])
            counter.Active = ownCounters && data.mode == mode;
        coinPool ??= new ObjPool<CoinParticle>(coinTemplate);
        // Whoever waits for the last piece goes on, though somebody else may close this panel before the first one flies.
        GameManager.MonoInstance.StartRoutine(Burst(data, coinPool));
    }

    private IEnumerator<Wait> Burst(TipsRewardData data, ObjPool<CoinParticle> pool)
    {
        // The counters stand where they belong only when the frame's layout is done.
        yield return Wait.EndOfFrame;
        var target = Target(data);
        // Each burst counts its own pieces, so that one that starts while another flies costs nobody the callback.
        var flying = NUM_MAX;
        for (var i = 0; i < NUM_MAX; i++)
        {
            var piece = pool.PopOne();
            piece.Object.SetParent(Object);
            // Coins have a type of their own, while ap, diamond and star rewards all fly as the
            // star type.
            piece.Init(data.mode == TipsRewardMode.coin ? OP_Type.coin : OP_Type.star);
            // The factor is drawn anew for each piece: the first has no delay, the sixth 5 * 0.05
            // = 0.25 to 5 * 0.12 = 0.6 seconds. Pieces can leave out of order, as 1 * 0.12 is more
            // than 2 * 0.05.
            piece.Fly(data.oriPos + (RADIUS * InsideCircle()), target, FLY_DUATION, i * Dice.Current.Range(DELAY_MIN, DELAY_MAX), () =>
            {
                piece.Object.SetParent(tempTran.Object);
                pool.PushOne(piece);
                // Counts arrivals, not launches, so whichever piece lands last runs the callback.
                if (--flying == 0) data.callBack?.Invoke();
            });
        }
    }

    private Vector2 Target(TipsRewardData data)
    {
        if (string.IsNullOrEmpty(data.SCENE_PANEL)) return data.tarPos;
        var panels = UIPanelManager._Instance;
        return data.mode switch
        {
            TipsRewardMode.coin => Counter(panels.CoinContainer, coinObj),
            TipsRewardMode.ap => Counter(panels.APContainer, apObj),
            TipsRewardMode.diamond => diamondObj.Rect.WorldPosition,
            TipsRewardMode.star => Counter(panels.StarContainer, starObj),
            _ => Vector2.Zero,
        };

        // The top bar's counter is the target when onlyFly is set and the counter isn't gone;
        // otherwise the panel's own is.
        Vector2 Counter(RectTransform? topBar, SceneObject own) =>
            (data.onlyFly && !topBar.Gone() ? topBar : own.Rect).WorldPosition;
    }

    private static Vector2 InsideCircle()
    {
        var (sin, cos) = MathF.SinCos(Dice.Current.Range(0, MathF.Tau));
        // The root spreads the points evenly over the disc: half the radius encloses a quarter of
        // the area, and a draw of 0.25 gives sqrt(0.25) = 0.5.
        return MathF.Sqrt(Dice.Current.Range(0f, 1f)) * new Vector2(cos, sin);
    }
}
