/*
 * Leaves the player nothing to do but dismiss it: OnStart ties both buttons to the inherited
 * Close, and UpdateText fills the three labels.
 */
namespace BrassKey.Game.Frame.Tips;

/// <summary>Tells the player that something is not open yet.</summary>
public sealed class NotOpenPanel : PopupPanel
{
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        okBtn.AddListener(Close);
    }

    /// <summary>
    /// Keeps no text of its own, so running it again is enough to renew the labels.
    /// </summary>
    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Main_text_unfin");
        detailText.text = I18n.GetText("Main_text_unfindesc2");
        okText.text = I18n.GetText("Hotel_btn_iknow");
    }
}
