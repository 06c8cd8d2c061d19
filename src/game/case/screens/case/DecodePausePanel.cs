/*
 * Gives a paused player six buttons: two close the popup, two switch a setting, one leads to the
 * restart question and one leaves the case. A switch goes through UserManager, after which
 * ShowSwitches reads the settings back, so the icons follow what is stored there. Leaving first
 * asks the case screen, then has it save, and only then exits.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Lets the player rest, change the sound, begin anew or leave. The case goes on behind it, its clock stands still.</summary>
public sealed class DecodePausePanel : PopupPanel
{
    [Authored] private ButtonPro continueBtn { get; set; } = null!;
    [Authored] private ButtonPro restartBtn { get; set; } = null!;
    [Authored] private ButtonPro closeBtn { get; set; } = null!;
    [Authored] private ButtonPro exitBtn { get; set; } = null!;
    [Authored] private ButtonPro vibrateBtn { get; set; } = null!;
    [Authored] private ButtonPro soundBtn { get; set; } = null!;
    [Authored] private Image vibrateImg { get; set; } = null!;
    [Authored] private Image soundImg { get; set; } = null!;
    [Authored] private TextBlend titleText { get; set; } = null!;
    [Authored] private TextBlend continueText { get; set; } = null!;
    [Authored] private TextBlend restartText { get; set; } = null!;
    [Authored] private TextBlend exitText { get; set; } = null!;

    /// <summary>Vibration on and off, sound on and off.</summary>
    [Authored] private Sprite[] sprites { get; set; } = null!;

    /// <summary>
    /// EnterAnimation reads this, so Show sets it before handing on to base.Show.
    /// </summary>
    private bool animation = true;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static UserData Settings => UserManager.UserData;

    /// <param name="popsIn">False when the player comes back to the game, and the popup is simply there.</param>
    [Shown]
    public void Show(bool popsIn = true)
    {
        animation = popsIn;
        base.Show();
    }

    /// <summary>
    /// Without the pop-in the scale is set outright, whatever an earlier animation left it at.
    /// </summary>
    public override void EnterAnimation()
    {
        if (animation) PopIn();
        else TweenTarget!.Scale = Vector2.One;
    }

    public override void OnStart()
    {
        continueBtn.AddListener(Close);
        closeBtn.AddListener(Close);
        restartBtn.AddListener(Restart);
        exitBtn.AddListener(Exit);
        vibrateBtn.AddListener(SwitchVibration);
        soundBtn.AddListener(SwitchSound);
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        ShowSwitches();
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Case_text_stop");
        continueText.text = I18n.GetText("Case_button_resume");
        restartText.text = I18n.GetText("Case_button_restart");
        exitText.text = I18n.GetText("Main_text_exit");
    }

    /// <summary>
    /// Vibration picks from sprites 0 and 1, sound from 2 and 3. With vibration off and music on,
    /// sprites 1 and 2 show.
    /// </summary>
    private void ShowSwitches()
    {
        vibrateImg.Sprite = sprites[Settings.vibrate ? 0 : 1];
        soundImg.Sprite = sprites[Settings.music ? 2 : 3];
    }

    private void SwitchVibration()
    {
        UserManager.SwitchVibration();
        ShowSwitches();
    }

    private void SwitchSound()
    {
        UserManager.SwitchSound();
        ShowSwitches();
    }

    /// <summary>
    /// Nothing of the case is reset here; that waits for the answer in the next popup.
    /// </summary>
    private void Restart()
    {
        Close();
        Panels.ShowPanel(UICommon.DECODE_RESTART_PANEL);
    }

    private void Exit()
    {
        // Only an explicit false keeps the player in the case; no answer at all counts as leave to
        // go. The popup closes either way.
        var leaves = Panels.NotificationFunc(UICommon.DECODE_PANEL, DecodePanelMessage.RecordExit) is not false;
        Close();
        if (!leaves) return;
        // Progress is saved before DecodeExit, while the case screen still holds the case.
        Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.SaveProgress);
        Panels.DecodeExit(true);
    }
}
