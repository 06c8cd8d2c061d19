/*
 * Shows the coins earned since the last collection and pays them, either as they are or raised by
 * a film. UpdatePanel sets the limits and the first offer, and UpdateProcess then renews time, bar
 * and amount about once a second. The film first offers the fixed baseNum, and from OFFLINE_MAX on
 * twice what has gathered. Both ways of taking coins meet in Pay, which starts the count anew.
 * Escape pays nothing.
 */
namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>
/// What the hotel earned since the player collected last. She takes it, or watches a film for more. Who only closes it finds
/// everything there the next time.
/// </summary>
public sealed class OfflinePanel : PopupPanel
{
    private const float FILL_WIDTH_MIN = 56;
    private const float FILL_WIDTH_MAX = 677;
    private const float timeCold = 1;

    private static readonly Vector2 POS_AD_TEXT = new(34, 30);
    private static readonly Vector2 POS_AD_TEXT_NORMAL = new(34, 6);
    private static readonly VideoOffer Offer = new("ad_hotel_moreReward", "累积双倍");

    /// <summary>
    /// The amount last shown, which is also what Collect pays. It can be up to a tick old.
    /// </summary>
    private BigNum tempNum;

    /// <summary>What a film brings at least.</summary>
    private BigNum baseNum;
    /// <summary>
    /// Time at which the bar is full. It comes from the player's star level, apart from
    /// OFFLINE_MAX, which decides the offer.
    /// </summary>
    private TimeSpan maxHour;
    /// <summary>
    /// Seconds since the last UpdateProcess, which sets it back to 0.
    /// </summary>
    private float timmer;

    /// <summary>So much time has passed that doubling is worth more.</summary>
    private bool changeState;

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public RectTransform adTextRect { get; set; } = null!;
    [Authored] public SceneObject baseCoinCon { get; set; } = null!;
    [Authored] public Label baseCoinText { get; set; } = null!;
    [Authored] public Label timeText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label maxText { get; set; } = null!;
    [Authored] public RectTransform fillRect { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend timeGuideText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static TimeSpan Elapsed => Clock.Now - PropertyManager.PropertySaveData.GetOfflineDTMark();

    /// <summary>Writes small amounts without the fractions in which they grow.</summary>
    public static string Text(BigNum coins) => coins.Unit > 0 ? $"{coins}" : $"{(int)coins.TempValue}";

    public override void OnStart()
    {
        ADButton.OnStart();
        okBtn.AddListener(Collect);
        closeBtn.AddListener(() => Escape());
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Hotel_text_offearning");
        timeGuideText.text = I18n.GetText("Hotel_text_offlineTime");
        okText.text = I18n.GetText("Main_button_getnow");
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // The income of OFFLINE_MAX seconds, worked out once for each opening, so the offer does
        // not change while the player looks at it.
        baseNum = PropertyManager.GetOfflineProfitWithSecond((int)HotelCommon.OFFLINE_MAX.TotalSeconds);
        baseCoinText.Text = $"<sprite=0>+{baseNum}";
        maxHour = TimeSpan.FromSeconds(HotelCrossResources.StarDatas![PropertyManager.UserStarLv()].offlineTime);
        maxText.Text = string.Format(CultureInfo.InvariantCulture, HotelCommon.OFFLINE_MAX_HOUR_FORMAT, maxHour.TotalHours);
        // Puts changeState back from an earlier opening. UpdateProcess below may turn it on again
        // at once.
        ShowOffer(doubled: false);
        TutorialPanel.GoOn(TutMode.hotel_offline);
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
        UpdateProcess();
        // Asked only after UpdateProcess, which decides whether the button is there, so an offer
        // nobody can see is not reported as shown.
        if (ADButton.Object.Active) Offer.Show();
    }

    public override void OnUpdate()
    {
        ADButton.OnUpdate();
        timmer += GameLoop.StepSeconds;
        if (timmer >= timeCold) UpdateProcess();
    }

    public override void OnHide()
    {
        ADButton.OnHide();
        if (TutorialManager.ShowTutorial) Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideStranger);
    }

    private void ShowOffer(bool doubled)
    {
        changeState = doubled;
        baseCoinCon.Active = !doubled;
        adTextRect.AnchoredPosition = doubled ? POS_AD_TEXT_NORMAL : POS_AD_TEXT;
        ADButton.Init(doubled ? "Hotel_button_offlineDouble" : "Hotel_button_offlineAD", "Case_text_adloading", WatchFilm, true);
    }

    private void UpdateProcess()
    {
        timmer = 0;
        var elapsed = Elapsed;
        // Two hours of income for each film would be more than the whole house earns.
        ADButton.Object.Active = elapsed >= HotelCommon.OFFLINE_MIN;
        // changeState keeps this to one switch for each opening. Otherwise the button would be set
        // up again at every tick.
        if (elapsed >= HotelCommon.OFFLINE_MAX && !changeState) ShowOffer(doubled: true);
        // The ratio is clamped, so 12 hours against a limit of 8 count as 1 and the bar stays
        // within its frame.
        fillRect.Width = Tween.Mix(FILL_WIDTH_MIN, FILL_WIDTH_MAX, (float)Math.Clamp(elapsed / maxHour, 0, 1));
        // Hours are counted in total and not wrapped into days: 26 hours, 5 minutes and 9 seconds
        // read 26:05:09.
        timeText.Text = $"<sprite=0>{(int)elapsed.TotalHours:00}:{elapsed:mm\\:ss}";
        tempNum = PropertyManager.GetOfflineProfit(false);
        coinText.Text = $"<sprite=0>{Text(tempNum)}";
    }

    private void Collect()
    {
        // Parts of a coin stay, and grow.
        if (tempNum >= new BigNum(1)) Pay(tempNum, "hotel_offline");
        else Close();
    }

    private void WatchFilm() => Offer.Watch(() =>
    {
        // The film's end is told a moment later, in which the coins may have been collected.
        if (Elapsed < HotelCommon.OFFLINE_MIN) return;
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("offline_double"));
        // The doubled amount is worked out now, not taken from the last tick, and before Pay
        // clears the earnings it is based on.
        Pay(changeState ? PropertyManager.GetOfflineProfit(false) * 2 : baseNum, Offer.AdID);
    });

    private void Pay(BigNum coins, string source)
    {
        PropertyManager.ClearOffline();
        PropertyManager.UserAddProfit(coins, true);
        TaskManager.Check_CollectCoin(coins);
        // Until the next tick a further click on OK finds less than one coin and only closes the
        // panel.
        tempNum = BigNum.Zero;
        Close();
        Panels.ShowTipsReward(new TipsRewardData
        {
            mode = TipsRewardMode.coin,
            oriPos = Rect.WorldPosition,
            SCENE_PANEL = UICommon.HOTEL_PANEL,
            onlyFly = true,
            callBack = () => Panels.HidePanel(UICommon.TIPS_REWARD_PANEL),
        });
        AudioManager.PlayCollectCoin();
        StoreManager.ProfitDataEventAdd(coins, LevelRewardType.coin, source, null, null);
    }
}
