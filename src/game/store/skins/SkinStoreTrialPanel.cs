/*
 * Shows the outfit on loan with texts that depend on isTrial. Show stores that mode before the
 * base class brings the panel up, because UpdateText, Accept and Leave branch on it. UpdatePanel
 * dresses the figure; UpdateText fills the texts and then stretches the popup around them. The
 * close and cancel buttons, Escape and Accept all end in Leave. The outfit table and its figures
 * must be loaded beforehand, since the lookup throws without them.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>Offers the detective an outfit on loan, or tells that it was given back.</summary>
public sealed class SkinStoreTrialPanel : PopupPanel
{
    private const float TEXT_MAX_WIDTH = 688;
    private const float TITLE_TEXT_DEFAULT_HEIGHT = 200;
    private const float DESCR_TEXT_DEFAULT_HEIGHT = 50;
    private const float DESCR_TITLE_TOP_OFF = 20;
    private const float TextMargin = 10;

    /// <summary>
    /// Frame and content grow by the same surplus, so the frame stays 542 higher than the content
    /// (1287 - 745) however long the texts are.
    /// </summary>
    private static readonly Vector2 FRAME_DEFAULT_SIZE = new(898, 1287);
    private static readonly Vector2 CONTENT_DEFAULT_SIZE = new(748, 745);

    private bool isTrial;
    private Tween? haloTween;

    [Authored] public Skeleton previewSkeleton { get; set; } = null!;
    [Authored] public RectTransform top { get; set; } = null!;
    [Authored] public RectTransform halo { get; set; } = null!;
    [Authored] public RectTransform frame { get; set; } = null!;
    [Authored] public RectTransform content { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public ButtonPro cancelBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend descrText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public TextBlend cancelText { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Leave);
        cancelBtn.AddListener(Leave);
        okBtn.AddListener(Accept);
    }

    public override void InitLayout()
    {
        base.InitLayout();
        top.AnchoredPosition = top.AnchoredPosition with { Y = -UIPanelManager._Instance.GetSafeAreaTop() };
    }

    /// <param name="isOffer">Else the loan is over.</param>
    [Shown]
    public void Show(bool isOffer)
    {
        isTrial = isOffer;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        previewSkeleton.Data = SkinStoreResources.GetSkeletonDataAsset(SkinStoreResources.TrialID);
        previewSkeleton.Puppet.Play(SkinStoreManager.I.RandomIdleAnimName(previewSkeleton), loop: true);
        haloTween = Halo.Spin(halo, haloTween);
    }

    public override void UpdateText()
    {
        okText.text = I18n.GetText(isTrial ? "Skin_button_try" : "Skin_button_tobuy");
        cancelText.text = I18n.GetText("Case_button_cancel");
        titleText.text = isTrial
            ? I18n.GetFormattedText("Skin_text_try", I18n.GetText(SkinStoreResources.GetTrialSkinData().skinName))
            : I18n.GetText("Skin_text_tryfin");
        descrText.text = I18n.GetText("Skin_text_explain");
        descrText.Object.Active = isTrial;
        // The title's height must be settled before the description is placed under it. Heights
        // are subtracted because Y grows upwards: a title at Y -100 that is 240 high puts the
        // description at -100 - 240 - 20 = -360.
        var more = Fit(titleText, TITLE_TEXT_DEFAULT_HEIGHT);
        var below = titleText.Rect.AnchoredPosition.Y - titleText.Rect.Height - DESCR_TITLE_TOP_OFF;
        descrText.Rect.AnchoredPosition = descrText.Rect.AnchoredPosition with { Y = below };
        more += Fit(descrText, DESCR_TEXT_DEFAULT_HEIGHT);
        // Reckoned from the default sizes and not from the present ones, so that a repeated call
        // doesn't make the popup grow again.
        content.Size = CONTENT_DEFAULT_SIZE + new Vector2(0, more);
        frame.Size = FRAME_DEFAULT_SIZE + new Vector2(0, more);
    }

    public override bool Escape()
    {
        Leave();
        return true;
    }

    /// <returns>How much higher than usual the text has become.</returns>
    private static float Fit(TextBlend text, float height)
    {
        // With a usual height of 200, a text that prefers 230 gets 230 + 10 = 240 and returns 40;
        // one that prefers 195 keeps 200 and returns 0.
        text.Rect.Width = TEXT_MAX_WIDTH;
        text.Rect.Height = text.preferredHeight > height ? text.preferredHeight + TextMargin : height;
        return text.Rect.Height - height;
    }

    /// <summary>
    /// After a loan this opens the store with the lent outfit's id. Leave follows in both modes, so
    /// the store's red mark is set even when the player goes straight there.
    /// </summary>
    private void Accept()
    {
        if (isTrial) SkinStoreManager.I.ChangeTrialSkin();
        else UIPanelManager._Instance.ShowPanel(UICommon.SKIN_STORE_PANEL, SkinStoreResources.TrialID);
        Leave();
    }

    private void Leave()
    {
        if (!isTrial)
        {
            SkinStoreManager.I.MainSkinStoreRedMark(true);
            UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshSkinStoreMark);
        }

        UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);
    }
}
