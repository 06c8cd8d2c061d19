/*
 * Sells one action for stamina: Init shows the prompt and stores what is to run, and Pay takes the
 * stamina, runs it and hides the prompt. When the balance is too low, the store opens instead and
 * the prompt stays up with its callback, so the same button can be pressed again after a purchase.
 * Another Init replaces the stored callback.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Asks whether a closer look is worth its stamina.</summary>
public sealed class ApGuideCtrl : MonoCtrlBase
{
    [Authored] private TextBlend guideText { get; set; } = null!;
    [Authored] private TextBlend btnText { get; set; } = null!;
    [Authored] private TextBlend apText { get; set; } = null!;
    [Authored] private ButtonPro okBtn { get; set; } = null!;

    private Action? btnCall;

    public override void InitLayout() => Rect.Stretch();

    /// <param name="paid">What is paid for.</param>
    public void Init(Action? paid)
    {
        Object.Active = true;
        btnCall = paid;
        apText.text = string.Format(CultureInfo.InvariantCulture, Common.AP_FORMAT, Common.AP_ACTION_COST);
        guideText.text = I18n.GetText("Case_text_energyCU");
        btnText.text = I18n.GetText("Case_button_check");
        Teacher.Ask(TutMode.decode_apGuide, okBtn.Rect);
    }

    public void Hide() => Object.Active = false;

    protected override void Awake() => okBtn.AddListener(Pay);

    private void Pay()
    {
        var panels = UIPanelManager._Instance;
        // A balance that just equals the cost is enough.
        if (PropertyManager.UserGetAP() >= Common.AP_ACTION_COST)
        {
            PropertyManager.UserReduceAP(Common.AP_ACTION_COST, true);
            btnCall?.Invoke();
            Hide();
        }
        else
        {
            panels.ShowStorePanel(StoreType.Ap, intern: true, banner: true);
            panels.ShowTips(I18n.GetText("Case_text_energylack"));
        }

        // Reached on both branches, so the lesson moves on even when the store was opened instead
        // of paying.
        TutorialPanel.GoOn(TutMode.decode_apGuide);
    }
}
