namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>A place that offers the rest of a story for a film.</summary>
/// <param name="label">The place, as analytics know it.</param>
internal sealed class SkipOffer(string label)
{
    private readonly VideoOffer offer = new("ad_case_tavgSkip", label);

    public void Show() => offer.Show();

    /// <param name="button">The button that plays the film.</param>
    /// <param name="close">Takes the place away when the story was skipped.</param>
    public void Arm(ADButton button, Action close) => button.Init("Hotel_guide_button_skip", "Case_text_adloading", () => Watch(close), true);

    private void Watch(Action close) => offer.Watch(() =>
    {
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("case_skip_chat"));
        UIPanelManager._Instance.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Skip);
        close();
    });
}
