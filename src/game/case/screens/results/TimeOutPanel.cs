/*
 * Leaves the player two ways on when the time has run out: back to the list or a restart of the
 * case. Either way closes this panel first and then hands over to UIPanelManager.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <summary>The time for a case is up.</summary>
public sealed class TimeOutPanel : PopupPanel
{
    [Authored] public ButtonPro backBtn { get; set; } = null!;
    [Authored] public ButtonPro restartBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend backText { get; set; } = null!;
    [Authored] public TextBlend restartText { get; set; } = null!;

    public override void OnStart()
    {
        backBtn.AddListener(Back);
        restartBtn.AddListener(() =>
        {
            Close();
            UIPanelManager._Instance.DecodeRestart(false);
        });
    }

    public override void UpdateText()
    {
        backText.text = I18n.GetText("Case_button_backtolist");
        restartText.text = I18n.GetText("Case_button_restart");
        guideText.text = I18n.GetText("Case_text_timeout");
    }

    /// <summary>
    /// Escape does the same as the back button, so the panel can't be dismissed with the player
    /// still in the case.
    /// </summary>
    public override bool Escape()
    {
        Back();
        return true;
    }

    private void Back()
    {
        Close();
        UIPanelManager._Instance.DecodeExit(true);
    }
}
