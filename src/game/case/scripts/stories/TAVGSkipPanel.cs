/*
 * Puts up a popup with a portrait, an ad button and a resume button, and passes the panel's start,
 * update, text and hide calls on to the ad button. Resuming does nothing but close the panel. The
 * skip offer is armed with the ad button and the same Close on each UpdatePanel.
 */
namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Asks whether the player wants to skip a story.</summary>
public sealed class TAVGSkipPanel : PopupPanel
{
    private static readonly SkipOffer Offer = new("TAVG跳过弹窗");

    [Authored] private Image roleImg { get; set; } = null!;
    [Authored] private ADButton adBtn { get; set; } = null!;
    [Authored] private ButtonPro resumeBtn { get; set; } = null!;
    [Authored] private TextBlend detailText { get; set; } = null!;
    [Authored] private TextBlend resumeText { get; set; } = null!;

    public override void OnStart()
    {
        adBtn.OnStart();
        resumeBtn.AddListener(Close);
    }

    [Shown]
    public void Show(Sprite? writer)
    {
        base.Show();
        // Assigned even when null, so no portrait stays from an earlier call.
        roleImg.Sprite = writer;
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Offer.Show();
        Offer.Arm(adBtn, Close);
    }

    public override void UpdateText()
    {
        detailText.text = I18n.GetText("Casechat_text_skip");
        resumeText.text = I18n.GetText("Case_button_resume");
        adBtn.OnRefreshText();
    }

    public override void OnUpdate() => adBtn.OnUpdate();

    public override void OnHide() => adBtn.OnHide();
}
