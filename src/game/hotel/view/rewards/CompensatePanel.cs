/*
 * Pays out a one-time compensation of coins and diamonds. Show stores the amounts, UpdateText
 * writes them, and the OK button, the close button and Escape all end in Collect, which hides the
 * panel and pays.
 */
namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>Thanks players of the first hotel for their patience. However it is closed, it gives once.</summary>
public sealed class CompensatePanel : PopupPanel
{
    private CompensateData? compensateData;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label diamondText { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    public override void OnStart()
    {
        okBtn.AddListener(Collect);
        closeBtn.AddListener(Collect);
    }

    [Shown]
    public void Show(CompensateData data)
    {
        // Stored before the base shows the panel, because UpdateText reads the amounts from it.
        compensateData = data;
        base.Show();
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Extra_attention");
        okText.text = I18n.GetText("Main_button_getnow");
        coinText.Text = $"+{new BigNum(compensateData?.coin ?? 0)}";
        diamondText.Text = $"+{new BigNum(compensateData?.diamond ?? 0)}";
    }

    public override bool Escape()
    {
        Collect();
        return true;
    }

    private void Collect()
    {
        var given = compensateData;
        // Emptying the field before paying is what keeps the gift single: a second click, or
        // Escape after a click, finds null and leaves before any property changes.
        compensateData = null;
        UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);
        if (given is null) return;
        PropertyManager.UserAddProfit(new BigNum(given.coin), true);
        PropertyManager.UserAddDiamond(given.diamond, true);
        // The flag is cleared after both gifts are added, and then saved.
        UserManager.UserData.compensate = false;
        UserManager.SaveData();
        StoreManager.ReportGain(
            new() { [LevelRewardType.coin] = new BigNum(given.coin), [LevelRewardType.diamond] = given.diamond }, "hotel_compensate", null, null);
    }
}
