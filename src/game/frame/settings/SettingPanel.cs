/*
 * OnStart wires the buttons: some call SDKManager directly, two open other panels, and the two
 * switches change a setting through UserManager and redraw. The panel keeps no copy of those
 * settings; ShowSwitches reads them from UserData on each UpdatePanel and after each toggle.
 * UpdatePanel also fits the scroll content to its layout, while UpdateText fills the labels and
 * sets the rows' sides to the text direction.
 */
namespace BrassKey.Game.Frame.Settings;

/// <summary>The settings, and the ways out of the game: rating, letters, links.</summary>
public sealed class SettingPanel : ClosablePanel
{
    private LayoutGroup? layoutGroup;

    [Authored] public RectTransform topRect { get; set; } = null!;
    [Authored] public RectTransform viewRect { get; set; } = null!;
    [Authored] public ScrollView scrollRect { get; set; } = null!;

    /// <summary>The switches' faces: vibration on and off, music on and off.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image vibrateImg { get; set; } = null!;
    [Authored] public Image musicImg { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro lanBtn { get; set; } = null!;
    [Authored] public ButtonPro vibrateBtn { get; set; } = null!;
    [Authored] public ButtonPro musicBtn { get; set; } = null!;
    [Authored] public ButtonPro rateBtn { get; set; } = null!;
    [Authored] public ButtonPro fdBtn { get; set; } = null!;
    [Authored] public ButtonPro shareBtn { get; set; } = null!;
    [Authored] public ButtonPro ppBtn { get; set; } = null!;
    [Authored] public ButtonPro tsBtn { get; set; } = null!;
    [Authored] public ButtonPro recoverBtn { get; set; } = null!;
    [Authored] public ButtonPro socialBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend vibrateText { get; set; } = null!;
    [Authored] public TextBlend musicText { get; set; } = null!;
    [Authored] public TextBlend lanText { get; set; } = null!;
    [Authored] public TextBlend rateText { get; set; } = null!;
    [Authored] public TextBlend fdText { get; set; } = null!;
    [Authored] public TextBlend shareText { get; set; } = null!;
    [Authored] public TextBlend ppText { get; set; } = null!;
    [Authored] public TextBlend tsText { get; set; } = null!;
    [Authored] public TextBlend recoverText { get; set; } = null!;
    [Authored] public TextBlend socialText { get; set; } = null!;
    [Authored] public SceneObject revocerLine { get; set; } = null!;
    [Authored] public SceneObject sociakLine { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        musicBtn.AddListener(ToggleMusic);
        vibrateBtn.AddListener(ToggleVibration);
        lanBtn.AddListener(() => UIPanelManager._Instance.ShowPanel(UICommon.LANGUAGE_PANEL));
        rateBtn.AddListener(SDKManager.Rate);
        shareBtn.AddListener(SDKManager.Share);
        // Shows a tip only when the native side answers false; a missing answer shows nothing.
        fdBtn.AddListener(SDKManager.FeedBack);
        ppBtn.AddListener(SDKManager.PrivatePolicy);
        tsBtn.AddListener(SDKManager.TermsOfService);
        recoverBtn.AddListener(StoreManager.GetPurchases);
        socialBtn.AddListener(() => UIPanelManager._Instance.ShowPanel(UICommon.SOCIAL_PANEL));
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var safeTop = UIPanelManager._Instance.GetSafeAreaTop();
        // The header and the view's top edge move by the same amount: a safeTop of 60 takes 60
        // from both Y values, so the distance between them stays.
        topRect.AnchoredPosition = new Vector2(0, UICommon.TOP_POS_Y - safeTop);
        viewRect.OffsetMax = new Vector2(0, -UICommon.BOTTOM_POS_Y - safeTop);
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // The restore button and its line are switched off on each update, before the content is
        // measured below.
        recoverBtn.Object.Active = false;
        revocerLine.Active = false;
        ShowSwitches();
        layoutGroup ??= scrollRect.Content.Object.Need<LayoutGroup>();
        // The height is set before the position, because the position is a share of the scrollable
        // length, with 1 at the top.
        scrollRect.Content.Height = layoutGroup.PreferredSize.Y;
        scrollRect.VerticalPosition = 1;
    }

    public override void UpdateText()
    {
        guideText.text = I18n.GetText("Setting_text_main");
        vibrateText.text = I18n.GetText("Setting_text_shake");
        musicText.text = I18n.GetText("Setting_text_bgm");
        lanText.text = I18n.GetText("Setting_text_language");
        rateText.text = I18n.GetText("Setting_text_rate");
        fdText.text = I18n.GetText("Setting_text_feedback");
        shareText.text = I18n.GetText("Setting_text_shareApp");
        ppText.text = I18n.GetText("Setting_text_private");
        tsText.text = I18n.GetText("Setting_text_service");
        recoverText.text = I18n.GetText("Shop_restore");
        socialText.text = I18n.GetText("Setting_text_social");
        // Inactive rows are included, so one that is shown later already has its sides right.
        // Repeated calls do no harm: RowSides remembers whether it is swapped, so a child at X 120
        // goes to -120 on the change to right-to-left, stays there on the next call, and returns
        // to 120 on the change back.
        foreach (var row in Object.AllBelow<RowSides>(includeInactive: true)) row.OnRefreshText();
    }

    private void ToggleMusic()
    {
        // The switch comes first, since ShowSwitches draws whatever UserData holds at that moment.
        UserManager.SwitchSound();
        ShowSwitches();
    }

    private void ToggleVibration()
    {
        UserManager.SwitchVibration();
        ShowSwitches();
    }

    private void ShowSwitches()
    {
        // Relies on four sprites in their authored order: with vibration off and music on, the
        // faces are sprites 1 and 2.
        vibrateImg.Sprite = sprites[UserManager.UserData.vibrate ? 0 : 1];
        musicImg.Sprite = sprites[UserManager.UserData.music ? 2 : 3];
    }
}
