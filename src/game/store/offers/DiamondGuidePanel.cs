/*
 * Offers diamonds for a film, and beside it either the way to the store or the way back to the one
 * that opened the panel. Show stores which of the two applies, and UpdatePanel sets the buttons
 * and subscribes to film availability and to the diamond timer. Several sources write adText:
 * UpdateBtn, the timer and the daily wait in OnUpdate. OnHide takes back the three subscriptions.
 */
namespace BrassKey.Game.Store.Offers;

/// <summary>Helps a player who is short of diamonds: with a film, or the way to the store.</summary>
public sealed class DiamondGuidePanel : PopupPanel
{
    private static readonly VideoOffer Offer = VideoOffer.For(GoodsEnum.diamond_1, "钻石弹窗激励");

    /// <summary>
    /// Picks the button: true shows backBtn, which just closes, and false shows storeBtn.
    /// </summary>
    private bool inDecode;
    private string? adStr1;
    private string? adStr2;

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro storeBtn { get; set; } = null!;
    [Authored] public ButtonPro backBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend storeText { get; set; } = null!;
    [Authored] public TextBlend adText { get; set; } = null!;
    [Authored] public TextBlend closeText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        backBtn.AddListener(Close);
        storeBtn.AddListener(OpenStore);
        ADButton.OnStart();
    }

    /// <param name="inCase">Whether the store inside a case opened it, and is waiting behind it.</param>
    [Shown]
    public void Show(bool inCase = false)
    {
        inDecode = inCase;
        base.Show();
    }

    public override void UpdateText()
    {
        adStr1 = I18n.GetFormattedText("Case_button_diamondad2", Common.DIAMOND_PER_VIDEO);
        adStr2 = I18n.GetText("Case_text_adloading");
        guideText.text = I18n.GetText("Shop_text_noDiamond");
        storeText.text = I18n.GetText("Case_button_shop");
        closeText.text = I18n.GetText("Hotel_button_backto");
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        backBtn.Object.Active = inDecode;
        storeBtn.Object.Active = !inDecode;
        // The texts stay null because this panel writes adText itself.
        ADButton.Init(null, null, Watch, false);
        SDKManager.AddIncentiveListener(UpdateBtn, true);
        Offer.Show();
        StoreManager.AddDiamondPerTimmerAction(DiamondPerTimmer);
        StoreManager.AddDiamondPerReadyAction(DiamondReady);
        // Run at once, so that a daily wait stands on the button without waiting for the next
        // frame.
        OnUpdate();
    }

    public override void UpdateTextForce()
    {
        base.UpdateTextForce();
        // UpdateText renews adStr1 and adStr2 but doesn't write them to adText; running the
        // listeners again lets UpdateBtn do that in the new language.
        SDKManager.InvokeIncentiveListener();
    }

    public override void OnUpdate()
    {
        ADButton.OnUpdate();
        // A wait that isn't null replaces the button's text on each update, whatever UpdateBtn or
        // the timer wrote before.
        if (StoreManager.DiamondDayWait() is { } wait) adText.text = wait;
    }

    public override void OnHide()
    {
        ADButton.OnHide();
        SDKManager.RemoveIncentiveListener(UpdateBtn);
        StoreManager.RemoveDiamondPerTimmerAction(DiamondPerTimmer);
        StoreManager.RemoveDiamondPerReadyAction(DiamondReady);
    }

    /// <summary>
    /// While the diamond film is closed, the button's effect goes off and the text is left to the
    /// timer and the daily wait. Otherwise value chooses between the offer and the loading text.
    /// </summary>
    private void UpdateBtn(bool value)
    {
        if (StoreManager.DiamondVideoClosed()) ADButton.Effect(false);
        else adText.text = value ? StoreManager.DiamondVideoText(adStr1) : adStr2;
    }

    private void DiamondPerTimmer(string left) => adText.text = left;

    private void DiamondReady() => ADButton.Effect(true);

    private void Watch() => StoreManager.WatchFor(GoodsEnum.diamond_1, Offer, "shop");

    private void OpenStore()
    {
        Close();
        // StorePanel has no separate place for Diamond and opens at the top of its list for it.
        UIPanelManager._Instance.ShowStorePanel(StoreType.Diamond, intern: false, banner: false);
    }
}
