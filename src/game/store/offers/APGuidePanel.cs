/*
 * Shows how long stamina takes to recover and offers a film or the store as quicker ways.
 * UpdatePanel reports the offer and subscribes ShowWait, which writes the countdown until the
 * timer stops or the panel hides. UpdateText prepares the film button, whose click runs Watch, and
 * OnUpdate and OnHide pass the panel's life on to that button.
 */
namespace BrassKey.Game.Store.Offers;

/// <summary>Helps a player who is short of stamina: with patience, a film, or the way to the store.</summary>
public sealed class APGuidePanel : PopupPanel
{
    private const string NoWait = "--:--";
    private const int SecondsPerMinute = 60;

    private static readonly VideoOffer Offer = VideoOffer.For(GoodsEnum.ap_30, "体力,等待恢复");

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro moreBtn { get; set; } = null!;

    /// <summary>How long the next point of stamina takes.</summary>
    [Authored] public TextBlend timmerText { get; set; } = null!;
    [Authored] public TextBlend timmerGuideText { get; set; } = null!;
    [Authored] public TextBlend moreText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        moreBtn.AddListener(OpenStore);
        ADButton.OnStart();
    }

    public override void UpdateText()
    {
        moreText.text = I18n.GetText("Case_button_more");
        // The first text takes the recovery time as it stands and the second takes it in minutes,
        // so a value of 300 would be shown as 300 or as 5.
        timmerGuideText.text = ABTestManager.LooksCost
            ? I18n.GetFormattedText("Case_text_energyrecoversecond", Common.AP_RECOVER_TIMECOLD, Common.AP_RECOVE_COUNT)
            : I18n.GetFormattedText("Case_text_energyrecover", Common.AP_RECOVER_TIMECOLD / SecondsPerMinute, Common.AP_RECOVE_COUNT);
        var ready = I18n.GetFormattedText("Case_button_energyad2", Common.REWARD_AP);
        // The amount is filled in beforehand, so the button gets finished texts and has to be set
        // up again whenever the texts change.
        ADButton.Init(ready, I18n.GetText("Case_text_adloading"), Watch, false);
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Offer.Show();
        PropertyManager.AddApCallBack(ShowWait);
        // With no countdown running, no tick may come to write the label, and it would keep what
        // it showed last.
        if (!PropertyManager.PropertySaveData.showTimmer) timmerText.text = NoWait;
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    public override void OnHide()
    {
        ADButton.OnHide();
        // ShowWait may have unsubscribed itself already, so this can be the second removal.
        PropertyManager.RemoveApCallBack(ShowWait);
    }

    /// <summary>
    /// Once the timer is off, it unsubscribes itself and puts the placeholder back; UpdatePanel
    /// subscribes it again.
    /// </summary>
    private void ShowWait(TimeSpan left)
    {
        if (PropertyManager.PropertySaveData.showTimmer)
        {
            timmerText.text = Utils.ToStringFormat(left, Common.DT_FORMAT_MINUTE);
            return;
        }

        PropertyManager.RemoveApCallBack(ShowWait);
        timmerText.text = NoWait;
    }

    private void Watch() => StoreManager.WatchFor(GoodsEnum.ap_30, Offer, null, Close);

    private void OpenStore()
    {
        Close();
        var panels = UIPanelManager._Instance;
        // From a case no way leads to the full store, which would open behind it.
        panels.ShowPanel(UICommon.DECODE_STORE_PANEL, StoreType.Ap, panels.IsInStory);
    }
}
