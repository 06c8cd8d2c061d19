/*
 * Offers a film in return for playing without a time limit. UpdatePanel pauses the case's clock
 * and OnHide lets it run again, so the two must stay paired. AdBtnClick passes Offer.Watch a
 * callback that reports the event, tells DECODE_PANEL and closes the panel.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Offers to take the clock away. It stands still while the player thinks about it.</summary>
public sealed class TimeFreePanel : PopupPanel
{
    private static readonly VideoOffer Offer = new("ad_case_timeFree", "无限时间");

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>Runs below the words that turn the offer down.</summary>
    [Authored] public RectTransform lineRect { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend closeText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        ADButton.OnStart();
    }

    public override void UpdateText()
    {
        detailText.text = I18n.GetText("Case_text_timeOut");
        closeText.text = I18n.GetText("Case_text_giveUp");
        // Measured only after closeText is set, so that the line is as long as the words in the
        // current language.
        lineRect.Width = closeText.preferredWidth;
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        LevelManager.Instance.TimeLimitPause(true);
        Offer.Show();
        ADButton.Init("Case_text_unlimited", "Case_text_adloading", AdBtnClick, true);
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    public override void OnHide()
    {
        ADButton.OnHide();
        LevelManager.Instance.TimeLimitPause(false);
    }

    private void AdBtnClick() => Offer.Watch(() =>
    {
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("case_free_time"));
        // Sent before Close, so that the case screen knows of the free time before OnHide ends the
        // pause.
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.TimeFree);
        Close();
    });
}
