/*
 * Shows one line of text and an exit button that closes the panel; the text is looked up anew with
 * each UpdateText.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>The group picture of the house's friends.</summary>
public sealed class WeChatPanel : PopupPanel
{
    [Authored] public ButtonPro exitBtn { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    public override void OnStart() => exitBtn.AddListener(Close);

    public override void UpdateText() => detailText.text = I18n.GetText("Social_text_picture");
}
