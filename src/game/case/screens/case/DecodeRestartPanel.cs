/*
 * Asks before a case is begun anew: only the restart button acts, while close and cancel merely
 * close the popup. The restart is the action given to Show or, without one,
 * UIPanelManager.DecodeRestart.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Asks whether the case shall really begin anew.</summary>
public sealed class DecodeRestartPanel : PopupPanel
{
    [Authored] private ButtonPro restartBtn { get; set; } = null!;
    [Authored] private ButtonPro closeBtn { get; set; } = null!;
    [Authored] private ButtonPro cancelBtn { get; set; } = null!;
    [Authored] private TextBlend titleText { get; set; } = null!;
    [Authored] private TextBlend guideText { get; set; } = null!;
    [Authored] private TextBlend restartText { get; set; } = null!;
    [Authored] private TextBlend cancelText { get; set; } = null!;

    /// <summary>
    /// Every Show overwrites this, with null too, so an action from an earlier opening can't run in
    /// a later one.
    /// </summary>
    private Action? call;

    /// <param name="restart">What restarts the case, for those who don't want the usual way.</param>
    [Shown]
    public void Show(Action? restart = null)
    {
        call = restart;
        base.Show();
    }

    public override void OnStart()
    {
        restartBtn.AddListener(Restart);
        closeBtn.AddListener(Close);
        cancelBtn.AddListener(Close);
    }

    public override void UpdateText()
    {
        titleText.text = restartText.text = I18n.GetText("Case_button_restart");
        guideText.text = I18n.GetText("Case_text_notice");
        cancelText.text = I18n.GetText("Case_button_cancel");
        guideText.SetLayout(horizontal: false);
    }

    private void Restart()
    {
        // The question is closed before the restart runs, whichever of the two ways is taken.
        Close();
        if (call is not null) call();
        else UIPanelManager._Instance.DecodeRestart(false);
    }
}
