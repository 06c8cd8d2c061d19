/*
 * Presents an outfit that was just obtained, with its figure and attributes, and offers to wear or
 * to store it. Show takes the outfit and its cell in the wardrobe, and UpdatePanel fills the views
 * and undoes what an earlier flight left behind. Wear hands over to SkinStorePanel and closes at
 * once. Collect, which the close button and the escape key share, shrinks and fades the frame on
 * its way to the cell and closes when it arrives.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>A new outfit. She can put it on at once, or hang it up: then it flies to its place on the wardrobe's doors.</summary>
public sealed class SkinStoreNewPanel : PopupPanel
{
    private const float FRAME_SCALE_MIN = 0.1f;
    private const float COLLECT_ANIM_DUA = 0.5f;
    private const float ATTR_ITEM_WIDTH = 225;

    private PooledList<SkinAttribute> attributes = null!;
    private RectTransform? skinItem;
    private SkinData skinData = null!;
    private Tween? haloTween;
    /// <summary>
    /// Set while the frame flies to its cell; until then taps work, afterwards both Wear and
    /// Collect ignore them, so the flight can't start twice or be turned into wearing.
    /// </summary>
    private bool isLeaving;

    [Authored] public SceneObject dim { get; set; } = null!;
    [Authored] public Skeleton previewSkeleton { get; set; } = null!;
    [Authored] public RectTransform halo { get; set; } = null!;
    [Authored] public RectTransform frame { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro wearBtn { get; set; } = null!;
    [Authored] public ButtonPro collectBtn { get; set; } = null!;
    [Authored] public TextBlend newText { get; set; } = null!;
    [Authored] public TextBlend skinNameText { get; set; } = null!;
    [Authored] public TextBlend additionText { get; set; } = null!;
    [Authored] public TextBlend wearText { get; set; } = null!;
    [Authored] public TextBlend collectText { get; set; } = null!;
    [Authored] public SceneObject attributeTemplate { get; set; } = null!;
    [Authored] public RectTransform[] rows { get; set; } = [];

    /// <summary>Holds the views that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    public override void Initialized() => attributes = new(attributeTemplate, tempTran);

    public override void OnStart()
    {
        closeBtn.AddListener(Collect);
        collectBtn.AddListener(Collect);
        wearBtn.AddListener(Wear);
    }

    /// <param name="item">Where the outfit hangs.</param>
    /// <param name="skin">What it is.</param>
    [Shown]
    public void Show(RectTransform item, SkinData skin)
    {
        (skinItem, skinData) = (item, skin);
        // The cell and the outfit are stored first, because UpdatePanel and UpdateText read them.
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        isLeaving = false;
        ShowAttributes();
        previewSkeleton.Data = SkinStoreResources.GetSkeletonDataAsset(skinData.ID);
        previewSkeleton.Puppet.Play(SkinStoreManager.I.RandomIdleAnimName(previewSkeleton), loop: true);
        closeBtn.Object.Active = halo.Object.Active = true;
        // Collect leaves the dimmer and the frame at alpha 0 and the frame small and displaced, so
        // each is put back before the panel is seen again.
        dim.Alpha = frame.Object.Alpha = 1;
        frame.Scale = Vector2.One;
        frame.AnchoredPosition = Vector2.Zero;
        haloTween = Halo.Spin(halo, haloTween);
    }

    public override void UpdateText()
    {
        newText.text = I18n.GetText("Skin_text_get");
        skinNameText.text = I18n.GetText(skinData.skinName);
        additionText.text = I18n.GetText("Skin_text_update");
        wearText.text = I18n.GetText("Skin_button_getdress");
        collectText.text = I18n.GetText("Skin_button_store");
    }

    public override bool Escape()
    {
        Collect();
        return true;
    }

    private void ShowAttributes()
    {
        attributes.Clear();
        // Rows start hidden, so one that gets no attribute this time doesn't stay visible from the
        // last outfit.
        foreach (var row in rows) row.Object.Active = false;
        for (var i = 0; i < skinData.attributes.Length; i++)
        {
            var row = rows[(int)MathF.Round(i / 2f)];
            row.Object.Active = true;
            var view = attributes.Add(row.Object);
            view.Rect.Size = new Vector2(ATTR_ITEM_WIDTH, row.Height);
            view.Init(skinData.attributes[i]);
        }
    }

    private void Wear()
    {
        if (isLeaving) return;
        // The message names no outfit: SkinStorePanel puts on the one that is selected there,
        // which is the one just bought.
        UIPanelManager._Instance.Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Wear);
        Close();
    }

    private void Collect()
    {
        if (isLeaving) return;
        isLeaving = true;
        haloTween?.Kill();
        closeBtn.Object.Active = halo.Object.Active = false;
        // Stops the panel's own tween, which could otherwise pull against the ones started below.
        _Tweener?.Kill();
        frame.TweenScale(FRAME_SCALE_MIN, COLLECT_ANIM_DUA).SetEase(Ease.Linear);
        frame.Object.TweenAlpha(0, COLLECT_ANIM_DUA).SetEase(Ease.Linear);
        dim.TweenAlpha(0, COLLECT_ANIM_DUA).SetEase(Ease.Linear);
        // The middle of the cell in world space: corners (0, 0) and (160, 200) give the local
        // point (80, 100). If the cell is gone, the frame shrinks where it is.
        var goal = skinItem.Gone() ? frame.WorldPosition : skinItem.ToWorld((skinItem.LocalMin + skinItem.LocalMax) / 2);
        frame.TweenWorld(goal, COLLECT_ANIM_DUA).SetEase(Ease.Linear).OnComplete(Close);
        // Repaints the cells while the frame is still flying. That handler keeps the existing
        // views and doesn't rebuild the list, so the goal stays where it was measured.
        UIPanelManager._Instance.Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Refresh);
    }
}
