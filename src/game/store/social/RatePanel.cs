namespace BrassKey.Game.Store.Social;

/// <summary>Asks the player what she thinks of the house. It is shown once in all.</summary>
public sealed class RatePanel : PopupPanel
{
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro feedbackBtn { get; set; } = null!;
    [Authored] public ButtonPro rateBtn { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend feedbackText { get; set; } = null!;
    [Authored] public TextBlend rateText { get; set; } = null!;

    /// <summary>For whoever has a good moment to ask: only the first one does.</summary>
    /// <returns>Whether the player is asked now.</returns>
    public static bool AskOnce()
    {
        if (TutorialManager.TutorialData.showRatePanel) return false;
        UIPanelManager._Instance.ShowPanel(UICommon.RATE_PANEL);
        TutorialManager.TutorialData.showRatePanel = true;
        TutorialManager.SaveData();
        return true;
    }

    public override void OnStart()
    {
        closeBtn.AddListener(Leave);
        rateBtn.AddListener(() =>
        {
            Leave();
            SDKManager.Rate();
        });
        feedbackBtn.AddListener(() =>
        {
            Leave();
            SDKManager.FeedBack();
        });
    }

    public override void UpdateText()
    {
        detailText.text = I18n.GetText("Main_text_rate");
        feedbackText.text = I18n.GetText("Main_button_feedback");
        rateText.text = I18n.GetText("Main_button_rate");
    }

    public override bool Escape()
    {
        Leave();
        return true;
    }

    private void Leave() => UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);
}
