/*
 * Plays one of two scenes, chosen by Show before the base class brings the panel up. For a loan,
 * the lent outfit stands there at once, with a title and a button that also tells the store panel
 * to leave. Otherwise the old outfit is shown first, and after half a second the smoke plays and
 * its callback swaps in the new one. The outfit table and figures must be loaded by then.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>How she looks in it: the outfit on loan, or the old one turning into the new.</summary>
public sealed class SkinStoreWearPanel : ClosablePanel
{
    private const float SMOG_ANIM_DELAY = 0.5f;

    private Tween? haloTween;
    private Tween? smogTimer;
    private bool isTrial;
    private int preSkinID;
    private int curSkinID;

    [Authored] public RectTransform top { get; set; } = null!;
    [Authored] public RectTransform halo { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public Skeleton previewSkeleton { get; set; } = null!;
    [Authored] public DressingScreen smoke { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        okBtn.AddListener(() =>
        {
            UIPanelManager._Instance.Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Leave);
            Close();
        });
    }

    public override void InitLayout()
    {
        base.InitLayout();
        top.AnchoredPosition = top.AnchoredPosition with { Y = -UIPanelManager._Instance.GetSafeAreaTop() };
    }

    /// <param name="isLoan">Whether it is the outfit on loan.</param>
    /// <param name="before">What she wore.</param>
    /// <param name="now">What she wears now.</param>
    [Shown]
    public void Show(bool isLoan, int before = 0, int? now = null)
    {
        isTrial = isLoan;
        (preSkinID, curSkinID) = (before, now ?? SkinStoreResources.TrialID);
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        titleText.Object.Active = okBtn.Object.Active = isTrial;
        // The panel can be shown again with smoke left from last time, so that is put away before
        // the old outfit appears.
        smoke.OnHide();
        haloTween = Halo.Spin(halo, haloTween);
        ChangePreview(isTrial ? curSkinID : preSkinID);
        // A timer still waiting from an earlier showing would start the smoke too soon, or start
        // it over a loan.
        smogTimer?.Kill();
        if (!isTrial) smogTimer = Tween.Wait(Object, SMOG_ANIM_DELAY, () => smoke.Play(DressingScreen.SMOG_ANIM_NAME, () => ChangePreview(curSkinID)));
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Skin_text_gettry");
        okText.text = I18n.GetText("Skin_button_gotoplay");
    }

    /// <summary>
    /// Without this the smoke could start on a panel that is already hidden.
    /// </summary>
    public override void OnHide() => smogTimer?.Kill();

    /// <summary>
    /// After a loan the panel is destroyed; after a change of outfit it is kept, so its fields
    /// outlive the hiding and UpdatePanel has to reset them.
    /// </summary>
    protected override void Close() => UIPanelManager._Instance.HidePanel(_PanelName, destroy: isTrial);

    private void ChangePreview(int skin)
    {
        previewSkeleton.Data = SkinStoreResources.GetSkeletonDataAsset(skin);
        previewSkeleton.Puppet.Play(SkinStoreManager.I.RandomIdleAnimName(previewSkeleton), loop: true);
    }
}
