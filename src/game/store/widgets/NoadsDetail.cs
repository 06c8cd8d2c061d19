/*
 * Offers diamonds for a film and hands the tap to its owner through BtnClickCall. Init fills the
 * texts, starts the inner ADButton and registers for film and diamond-timer news; OnHide takes
 * these registrations back. The card writes adText itself, from film news, the timer or the day's
 * wait, while ADButton handles light and taps.
 */
namespace BrassKey.Game.Store.Widgets;

/// <summary>The large card that offers diamonds for a film.</summary>
public sealed class NoadsDetail : MonoBase
{
    private static readonly VideoOffer Offer = VideoOffer.For(GoodsEnum.diamond_1, StoreManager.MainPlace);

    private string? adStr1;
    private string? adStr2;

    /// <summary>Goods, whether it is the main store, price, coins in the pack, and what to do when diamonds run short.</summary>
    public Action<GoodsEnum, bool, int, BigNum, Action?>? BtnClickCall { get; set; }

    /// <summary>Mark the card's upper and lower edge.</summary>
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public TextBlend adText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend numText { get; set; } = null!;

    public void Init()
    {
        numText.text = string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, Common.DIAMOND_PER_VIDEO);
        OnRefreshText();
        // Null keys make ADButton leave its label alone, so only this card decides the words. The
        // labels must be loaded by then, since UpdateBtn reads them.
        ADButton.Init(null, null, () => BtnClickCall?.Invoke(GoodsEnum.diamond_1, true, 0, BigNum.Zero, null), false);
        Offer.Show();
        StoreManager.AddDiamondPerTimmerAction(DiamondPerTimmer);
        StoreManager.AddDiamondPerReadyAction(DiamondReady);
        SDKManager.AddIncentiveListener(UpdateBtn, true);
    }

    public void UpdateBtn(bool value)
    {
        // While diamond films are closed only the light goes; the label is left to the timer and
        // the day's wait.
        if (StoreManager.DiamondVideoClosed()) ADButton.Effect(false);
        else adText.text = value ? adStr1 : adStr2;
    }

    public void DiamondPerTimmer(string value) => adText.text = value;

    public void DiamondReady() => ADButton.Effect(true);

    /// <summary>
    /// Changes only the alpha, so a hidden card stays active and keeps its listeners.
    /// </summary>
    public void Visible(RectTransform tAn, RectTransform bAn) => Object.Alpha = Utils.Overlap(tAnchor, bAnchor, tAn, bAn) ? 1 : 0;

    public override void OnStart() => ADButton.OnStart();

    public override void OnUpdate()
    {
        ADButton.OnUpdate();
        // Runs each frame, so a day's wait overwrites whatever UpdateBtn or the timer last wrote;
        // null leaves the label as it is.
        if (StoreManager.DiamondDayWait() is { } wait) adText.text = wait;
    }

    public override void OnRefreshText()
    {
        titleText.text = I18n.GetText("Shop_text_freeDiamond");
        guideText.text = I18n.GetFormattedText(
            "Shop_text_limited", Common.ADTIMES_PER_DAY, StoreManager.PurchasesTokenData.adTimes, Common.ADTIMES_PER_DAY);
        adStr1 = I18n.GetText("Shop_button_get");
        adStr2 = I18n.GetText("Case_text_adloading");
    }

    public override void OnHide()
    {
        ADButton.OnHide();
        SDKManager.RemoveIncentiveListener(UpdateBtn);
        StoreManager.RemoveDiamondPerTimmerAction(DiamondPerTimmer);
        StoreManager.RemoveDiamondPerReadyAction(DiamondReady);
    }
}
