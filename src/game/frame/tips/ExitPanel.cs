/*
 * Ties the leave button to SDKManager.Exit and the other two to the inherited Close, and fills the
 * title, question and button labels by text key.
 */
namespace BrassKey.Game.Frame.Tips;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ExitPanel : PopupPanel
{
    [Authored] public ButtonPro exitBtn { get; set; } = null!;
    [Authored] public ButtonPro backBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend exitText { get; set; } = null!;
    [Authored] public TextBlend backText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        backBtn.AddListener(Close);
        exitBtn.AddListener(SDKManager.Exit);
    }

    public override void UpdateText()
    {
        // The title and the leave button share this key, so a change to that text shows in both.
        titleText.text = I18n.GetText("Main_text_exit");
        detailText.text = I18n.GetText("Main_text_wantexit");
        backText.text = I18n.GetText("Main_button_continue");
        exitText.text = I18n.GetText("Main_text_exit");
    }
}
