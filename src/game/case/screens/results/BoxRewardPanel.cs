/*
 * Fills a progress bar up to a full box, then lets the player open one of three boxes, or all of
 * them after a film. UpdatePanel resets the state and starts FillBar, whose sequence swaps the bar
 * for the boxes. A tap, the close button and the back key lead to OpenOne, the film to AdBtnClick,
 * and both end in Open. There the reward is booked first; the opening animation, the reward popup
 * and CloseCall follow. The flag opened ties these paths together, so that one showing pays once.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Some solved cases earn a box. The player opens one of three, or all of them for a film.</summary>
public sealed class BoxRewardPanel : UIPanelBase
{
    private const float FILL_HEIGHT = 32;
    private const float FILL_WIDTH_MAX = 464;
    private const float SCALE = 0.5f;
    private const float FillTime = 0.5f;
    private const float BoxesAt = 1.15f;
    private const float OpenTime = 0.6f;
    private const string BOX_OPEN = "dakai2";

    private static readonly Vector2 OFF_POS = new(0, -74.6f);
    private static readonly VideoOffer Offer = new("ad_case_boxReward", "宝箱");

    private LevelRewardData LevelRewardData = null!;
    private Action? CloseCall;

    /// <summary>A box gives what it holds once, however often the player taps.</summary>
    private bool opened;
    private Sequence? sequence;
    private Tween? openTweener;

    [Authored] public Image[] boxImgs { get; set; } = [];

    /// <summary>The same boxes while they open.</summary>
    [Authored] public Skeleton[] boxSpine { get; set; } = [];
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public SceneObject processCon { get; set; } = null!;
    [Authored] public RectTransform fillRect { get; set; } = null!;

    /// <summary>Darkness over the box, which goes as the bar fills.</summary>
    [Authored] public Image boxMask { get; set; } = null!;
    [Authored] public Label processText { get; set; } = null!;
    [Authored] public TextBlend processTitleText { get; set; } = null!;
    [Authored] public RectTransform boxCon { get; set; } = null!;
    [Authored] public SceneObject btnCon { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend closeText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(OpenAny);
        // Each handler captures the index of its own box, which later picks both the closed
        // picture and its skeleton.
        foreach (var (box, picture) in boxImgs.Index()) picture.Object.Need<ButtonPro>().AddListener(() => OpenOne(box));
        ADButton.OnStart();
    }

    /// <param name="reward">What lies in the box.</param>
    /// <param name="seen">What follows when the player has seen it.</param>
    [Shown]
    public void Show(LevelRewardData reward, Action? seen = null)
    {
        LevelRewardData = reward;
        CloseCall = seen;
        base.Show();
    }

    public override void UpdateText()
    {
        closeText.text = I18n.GetText("Case_button_treasure1");
        processTitleText.text = I18n.GetText("Case_text_treasure");
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        opened = false;
        // A wait left over from an earlier opening would otherwise hide the panel that is now
        // being shown.
        openTweener?.Kill();
        foreach (var box in boxImgs) box.Object.Active = true;
        foreach (var box in boxSpine) box.Object.Active = false;
        ShowBoxes(false);
        FillBar();
        Offer.Show();
        ADButton.Init("Case_button_treasureAll", "Case_text_adloading", AdBtnClick, true);
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    /// <summary>
    /// Leaving this way still earns a reward: a random box is opened, and the panel goes once that
    /// has played.
    /// </summary>
    public override bool Escape()
    {
        OpenAny();
        return true;
    }

    public override void OnHide() => ADButton.OnHide();

    private void FillBar()
    {
        // The bar starts one case short of full, so the player sees the last case being added.
        // With levelNum 5 it runs from 0.8 to 1, with levelNum 1 from empty.
        var before = (LevelRewardData.levelNum - 1) / (float)LevelRewardData.levelNum;
        ShowPart(before);
        sequence?.Kill();
        TweenTarget!.Scale = boxCon.Scale = new Vector2(SCALE);
        const float popTime = CurvesManager.PANEL_ENTER_DURATION;
        sequence = Sequence.Create(Object)
            .Append(TweenTarget.TweenScale(1, popTime).SetEase(CurvesManager.PANEL_ENTER_EASE))
            .Append(Tween.Value(Object, before, 1, FillTime, ShowPart))
            .InsertCall(BoxesAt, () => ShowBoxes(true))
            .Insert(BoxesAt, boxCon.TweenScale(1, popTime).SetEase(CurvesManager.PANEL_ENTER_EASE));
    }

    /// <summary>
    /// Sets mask, text and bar from one share between 0 and 1. At 0.8 the mask covers 0.2, the
    /// number is 80 and the bar is 371.2 wide. The small addition keeps a product just under a
    /// whole number from being cut down to the one below.
    /// </summary>
    private void ShowPart(float part)
    {
        boxMask.Fill = 1 - part;
        processText.Text = string.Format(CultureInfo.InvariantCulture, Common.FORMAT_PERCENT, (int)((part * 100) + 0.001f));
        fillRect.Size = new Vector2(part * FILL_WIDTH_MAX, FILL_HEIGHT);
    }

    private void ShowBoxes(bool show)
    {
        processCon.Active = !show;
        boxCon.Object.Active = btnCon.Active = show;
    }

    private void OpenAny() => OpenOne(Dice.Current.Range(0, boxImgs.Length));

    private void OpenOne(int box)
    {
        if (opened) return;
        Dictionary<LevelRewardType, int>[] rewards = [LevelRewardData.reward1, LevelRewardData.reward2, LevelRewardData.reward3];
        // The tapped box decides only which one is seen opening. Its content is drawn separately
        // from the three rewards, or is reward1 when isLimit is set.
        var reward = rewards[LevelRewardData.isLimit ? 0 : Dice.Current.Range(0, rewards.Length)];
        Open([reward], [box], "case_boxReward");
    }

    private void AdBtnClick()
    {
        if (opened) return;
        Offer.Watch(() =>
        {
            // Asked again because a box may have been opened between the tap and the end of the
            // film.
            if (opened) return;
            ADButton.Active(false);
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("box_reward"));
            Open([LevelRewardData.reward1, LevelRewardData.reward2, LevelRewardData.reward3], Enumerable.Range(0, boxImgs.Length), Offer.AdID);
        });
    }

    private void Open(IEnumerable<Dictionary<LevelRewardType, int>> rewards, IEnumerable<int> boxes, string source)
    {
        // Set before anything is paid, so that a further tap during the opening finds the panel
        // already used.
        opened = true;
        // The back key may open a box before the bar is full.
        sequence?.Kill();
        // Both start at half size in FillBar, and the killed sequence can no longer bring them to
        // full size.
        boxCon.Scale = TweenTarget!.Scale = Vector2.One;
        ShowBoxes(true);

        // Adds up equal kinds, so each is paid and shown as one amount: 100 coins in one reward
        // and 50 in another become 150.
        var won = rewards.SelectMany(reward => reward).GroupBy(item => item.Key).ToDictionary(kind => kind.Key, kind => kind.Sum(item => item.Value));
        // Box and goods are booked before the animation starts, so the wait below delays only what
        // the player sees. SaveProperty follows the loop and runs once for all kinds.
        LevelManager.Instance.BoxRewardGet(LevelRewardData.id);
        foreach (var (kind, amount) in won) PropertyManager.UserAdd(kind, amount, false);
        PropertyManager.SaveProperty();
        foreach (var box in boxes) PlayOpening(box);
        // The panel stays until the boxes have had their 0.6 seconds. CloseCall travels with the
        // reward popup and is not called here.
        openTweener = Tween.Wait(Object, OpenTime, () =>
        {
            UIPanelManager._Instance.HidePanel(_PanelName);
            UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.none, GoodsEnum.none, null, won, CloseCall);
        });
        Report(won, source);
    }

    private void PlayOpening(int box)
    {
        var (closed, opening) = (boxImgs[box], boxSpine[box]);
        closed.Object.Active = false;
        opening.Object.Active = true;
        opening.Rect.AnchoredPosition = closed.Rect.AnchoredPosition + OFF_POS;
        opening.Puppet.Play(BOX_OPEN, loop: false);
    }

    private void Report(Dictionary<LevelRewardType, int> won, string source)
    {
        // Only these four kinds are reported; with none of them among the winnings no report is
        // sent. Coins go out as BigNum, the others as plain integers, hence the cast to object.
        var counted = won
            .Where(item => item.Key is LevelRewardType.coin or LevelRewardType.diamond or LevelRewardType.stamina or LevelRewardType.hint)
            .ToDictionary(item => item.Key, item => item.Key == LevelRewardType.coin ? (object)new BigNum(item.Value) : item.Value);
        if (counted.Count > 0) StoreManager.ReportGain(counted, source, LevelRewardData.id.ToString(CultureInfo.InvariantCulture), null);
    }
}
