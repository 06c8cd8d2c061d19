/*
 * Shows the texts of a small panel and leads on to the group picture. OnStart wires both buttons,
 * and UpdateText fills the title, detail and button label from I18n.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>The friends of the house. It has no pages outside, and says so.</summary>
public sealed class SocialPanel : PopupPanel
{
    [Authored] public ButtonPro weChatBtn { get; set; } = null!;
    [Authored] public ButtonPro exitBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend weChatText { get; set; } = null!;

    public override void OnStart()
    {
        exitBtn.AddListener(Close);
        weChatBtn.AddListener(() =>
        {
            // Closes this panel before the manager is asked for the next, so the picture isn't
            // requested while this one is still open.
            Close();
            UIPanelManager._Instance.ShowPanel(UICommon.WECHAT_PANEL);
        });
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Setting_text_social");
        detailText.text = I18n.GetText("Social_text_friends");
        weChatText.text = I18n.GetText("Social_button_picture");
    }
}
