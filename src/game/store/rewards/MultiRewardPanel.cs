namespace BrassKey.Game.Store.Rewards;

/// <summary>The coins of a solved case, to be taken as they are or doubled by a film.</summary>
public sealed class MultiRewardPanel : RewardPopup
{
    private const float BG_OFF = 100;

    private static readonly VideoOffer Offer = new("ad_case_moreReward", "通关双倍");

    private int curNum;
    private int curLvIndex;
    private string lvKey = string.Empty;

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend closeText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Collect);
        ADButton.OnStart();
    }

    /// <param name="coins">What the case pays.</param>
    /// <param name="place">Its place in the list.</param>
    /// <param name="key">Its key.</param>
    [Shown]
    public void Show(int coins, int place, string key)
    {
        (curNum, curLvIndex, lvKey) = (coins, place, key);
        base.Show();
    }

    public override void UpdateText()
    {
        closeText.text = I18n.GetText("Main_button_getnow");
        guideText.text = I18n.GetFormattedText("Main_text_coin", new BigNum(curNum));
        FitMessage(BG_OFF);
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        TurnLight();
        Offer.Show();
        ADButton.Init("Main_button_2reward", "Case_text_adloading", Double, true);
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    public override bool Escape()
    {
        Collect();
        return true;
    }

    public override void OnHide()
    {
        ADButton.OnHide();
        SDKManager.ShowInterstitialAds(curLvIndex);
    }

    private void Collect()
    {
        if (curNum > 0)
        {
            Pay(curNum, LevelManager.RewardSource);
            LetCoinsFly(bgRect);
        }

        Close();
    }

    private void Double()
    {
        if (curNum <= 0) return;
        Offer.Watch(() =>
        {
            // The film's end is told a moment later, in which the coins may have been collected.
            if (curNum <= 0) return;
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("multi_reward"));
            var coins = Pay(curNum * 2, Offer.AdID);
            Close();
            // Only the film has made it another sum than the one that she has read.
            UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.coin, GoodsEnum.none, coins);
        });
    }

    private BigNum Pay(int amount, string key)
    {
        curNum = 0;
        var coins = new BigNum(amount);
        PropertyManager.UserAddProfit(coins, true);
        LevelManager.Instance.SaveLevelDatas();
        StoreManager.ProfitDataEventAdd(coins, LevelRewardType.coin, key, null, lvKey);
        return coins;
    }
}
