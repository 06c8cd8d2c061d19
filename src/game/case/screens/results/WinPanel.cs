using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Closes a solved case: it celebrates, pays, and leads on.</summary>
public sealed partial class WinPanel : ClosablePanel
{
    private static readonly VideoOffer Offer = new("ad_case_moreReward", "通关界面_通关双倍");

    private DecodeLevelCommand levelCommand = null!;
    private StaminaClock staminaClock = null!;

    /// <summary>How often the case's coins are paid; a film doubles them.</summary>
    private int coinReward = 1;

    /// <summary>The first solution of a case brings coins.</summary>
    private bool pays;

    /// <summary>The player is on the way out. Coins fly meanwhile, and no other button may lead elsewhere.</summary>
    private bool leaving;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend coinTitleText { get; set; } = null!;
    [Authored] public Label coinValueText { get; set; } = null!;
    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform viewConRect { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label apText { get; set; } = null!;
    [Authored] public SceneObject apTimmerObj { get; set; } = null!;
    [Authored] public Label apTimmerText { get; set; } = null!;

    /// <summary>Where the coins fly.</summary>
    [Authored] public RectTransform topCoinDis { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro restartBtn { get; set; } = null!;

    /// <summary>The way to the next case, beside the film and alone.</summary>
    [Authored] public ButtonPro nextBtn { get; set; } = null!;
    [Authored] public ButtonPro nextBtnNormal { get; set; } = null!;
    [Authored] public TextBlend[] nextText { get; set; } = [];
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ApReduceGuide apReduceGuide { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static LevelManager Cases => LevelManager.Instance;

    private LevelConfigAssetData Config => levelCommand.curLvConfigAsset;

    public override void Initialized() => staminaClock = new StaminaClock(apTimmerObj, text => apTimmerText.Text = text);

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        restartBtn.AddListener(Restart);
        nextBtn.AddListener(Next);
        nextBtnNormal.AddListener(Next);
        ADButton.OnStart();
        skeleton_particle1.Puppet.Completed += _ => ParticleEnded(skeleton_particle1, ref particle_Count_1);
        skeleton_particle2.Puppet.Completed += _ => ParticleEnded(skeleton_particle2, ref particle_Count_2);
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var top = Panels.GetSafeAreaTop();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - top);
        viewConRect.OffsetMax = new Vector2(0, -UICommon.BOTTOM_POS_Y_2 - top);
    }

    [Shown]
    public void Show(DecodeLevelCommand command)
    {
        levelCommand = command;
        base.Show();
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Case_text_testfin");
        coinTitleText.text = I18n.GetText("Hotel_text_taskreward");
        foreach (var text in nextText) text.text = I18n.GetText("Case_text_nextcase");
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        leaving = false;
        coinReward = 1;
        pays = !Cases.GotLevelReward(Config);
        RefreshProperty();
        staminaClock.Run();
        apReduceGuide.Hide();
        AudioManager.PlayOnce(DecodeResources.GetAudioClip("sfx_succeed"), AudioType.decode);
        Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.MuteSounds, true);
        (_, curLvIndex, boxLV, LevelRewardData) = Cases.GetCurrentRewardData();
        // A case that is won once more while its end is celebrated is settled once.
        Application.Current.Quitting -= SettleOnQuitting;
        Application.Current.Quitting += SettleOnQuitting;
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    public override void OnHide()
    {
        Application.Current.Quitting -= SettleOnQuitting;
        staminaClock.Stop();
        ADButton.OnHide();
    }

    /// <summary>Before there are buttons, nobody has seen yet what the case has brought.</summary>
    public override bool Escape()
    {
        if (btnGroup.Active) Close();
        return true;
    }

    [Hears(WinPanelMessage.RefreshProperty)]
    private void RefreshProperty()
    {
        coinText.Text = PropertyManager.ProfitText();
        apText.Text = new BigNum(PropertyManager.UserGetAP()).ToString();
    }

    private void AdBtnClick()
    {
        if (leaving) return;
        Offer.Watch(() =>
        {
            // The film's end is told a moment later, in which the coins may have set out.
            if (leaving) return;
            coinReward = 2;
            // The film was seen, whatever happens before the player goes on.
            Pay();
            ShowCoins();
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("case_double_reward"));
            ADButton.Active(false);
        });
    }

    private void ShowCoins() =>
        coinValueText.Text = string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, new BigNum(Config.coin * coinReward));

    protected override void Close()
    {
        if (!Leave()) return;
        Cases.ChapterUnlock(false);
        Exit(() => Panels.DecodeExit(true), showAds: true);
    }

    private void Restart() => Panels.ShowPanel(UICommon.DECODE_RESTART_PANEL, () =>
    {
        if (!Leave()) return;
        // What the case has opened is shown as soon as the player comes back to the list.
        Cases.ChapterUnlock(false);
        Exit(() => Panels.DecodeRestart(false), showAds: false);
    });

    private void Next()
    {
        if (Leave()) Exit(GoOn, showAds: true);
    }

    private void GoOn()
    {
        var (blocked, cost) = Cases.DecodeNextReady(false);
        if (blocked)
        {
            Panels.DecodeExit(true);
        }
        else if (SkinStoreManager.I.ShowLevelListMark())
        {
            Panels.DecodeExit(true);
            Panels.Notification(UICommon.LEVEL_PANEL, LevelPanelMessage.EnterNext);
        }
        else if (cost > 0) apReduceGuide.Play(string.Format(CultureInfo.InvariantCulture, Common.AP_REDUCE_TEXT_FORMAT, cost), EnterNext);
        else EnterNext();

        static void EnterNext() => Cases.DecodeNextEnter(false);
    }

    private bool Leave()
    {
        if (leaving) return false;
        return leaving = true;
    }

    /// <summary>Whoever closes the window instead of leaving has earned the coins as well.</summary>
    private void SettleOnQuitting()
    {
        if (!leaving) Settle();
    }

    /// <summary>Pays the case's coins, and counts it for a borrowed outfit.</summary>
    private void Settle()
    {
        Pay();
        SkinStoreManager.I.SetTrialMark();
    }

    private void Pay() => Cases.PayWin(Config, coinReward, coinReward > 1 ? Offer.AdID : LevelManager.RewardSource);

    /// <summary>Goes on when the coins have arrived.</summary>
    private void Exit(Action action, bool showAds)
    {
        var index = levelCommand.LevelListData.index;
        Settle();
        if (!pays)
        {
            Go();
            return;
        }

        Panels.ShowTipsReward(new TipsRewardData
        {
            mode = TipsRewardMode.coin,
            oriPos = coinCon.Rect.WorldPosition,
            onlyFly = true,
            tarPos = topCoinDis.WorldPosition,
            callBack = Go,
        });

        void Go()
        {
            action();
            if (showAds) SDKManager.ShowInterstitialAds(index);
        }
    }
}
