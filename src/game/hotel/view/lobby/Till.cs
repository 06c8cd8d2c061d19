/*
 * Asks for the offline profit at the start, about once a second and on RefreshOffline, and shows
 * it on the flag. A click on the button opens the offline panel.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <summary>The till at the desk. Its flag tells what the house earned while nobody looked.</summary>
public sealed class Till : Component
{
    private const float olTimeCold = 1;

    private float olTimmer;
    /// <summary>
    /// The sum the label was last written for; it spares writing the same text again.
    /// </summary>
    private BigNum shown;

    [Authored] public ButtonPro offlineBtn { get; set; } = null!;

    /// <summary>The flag.</summary>
    [Authored] public SceneObject offlineLogo { get; set; } = null!;
    [Authored] public Label offLineText { get; set; } = null!;

    protected override void Start()
    {
        offlineBtn.AddListener(() => UIPanelManager._Instance.ShowPanel(UICommon.OFFLINE_PANEL));
        RefreshOffline();
    }

    protected override void Update()
    {
        olTimmer += GameLoop.StepSeconds;
        if (olTimmer < olTimeCold) return;
        olTimmer = 0;
        RefreshOffline();
    }

    [Hears(BaseHallMessage.RefreshOffline)]
    private void RefreshOffline()
    {
        var coins = PropertyManager.GetOfflineProfit(false);
        // Set before the return below: at the first call the sum may equal the initial value of
        // shown, and the flag must be right even then.
        offlineLogo.Active = coins >= new BigNum(1);
        if (coins == shown) return;
        shown = coins;
        offLineText.Text = OfflinePanel.Text(coins);
    }

    [Hears(BaseHallMessage.GuideOfflineIncome)]
    private void GuideOfflineIncome() => Teacher.Lead(TutMode.hotel_offline, offlineBtn.Rect);
}
