/*
 * Shows the selected outfit: RefreshSkinDetail fills the text, attributes and buttons, and
 * ChangeSkeletonData swaps the figure. The two are separate because the smoke delays the swap,
 * while the words change at once. Both read curSelectSkinId, so it has to be set before either is
 * called.
 */
namespace BrassKey.Game.Store.Skins;

/// <content>The outfit that the player looks at: on the detective, and in words beside her.</content>
public sealed partial class SkinStorePanel
{
    private const float SKIN_DETAIL_DEFAULT_HEIGHT = 418;
    private const float SKIN_DETAIL_OTHER_HEIGHT = 555;

    private Tween? detailTween;
    /// <summary>
    /// The motion that the next tap plays. With three motions the order is 0, 1, 2, 1, 2 and so on;
    /// 0 comes first only after a change of figure. With a single motion it rests at 1, which
    /// GetIdleAnimName clamps back to 0.
    /// </summary>
    private int idleAnimIndex;

    [Authored] public Skeleton preview { get; set; } = null!;

    /// <summary>Lies over the figure.</summary>
    [Authored] public ButtonPro previewBtn { get; set; } = null!;
    [Authored] public DressingScreen smoke { get; set; } = null!;
    [Authored] public RectTransform detailRect { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend defaultText { get; set; } = null!;
    [Authored] public SceneObject attributeCon { get; set; } = null!;
    [Authored] public SceneObject attributeTemplate { get; set; } = null!;
    [Authored] public ButtonPro wearBtn { get; set; } = null!;
    [Authored] public TextBlend wearText { get; set; } = null!;
    [Authored] public ButtonPro buyBtn { get; set; } = null!;
    [Authored] public TextBlend buyText { get; set; } = null!;
    [Authored] public ButtonPro trialBtn { get; set; } = null!;
    [Authored] public TextBlend trialText { get; set; } = null!;
    [Authored] public TextBlend wearingText { get; set; } = null!;
    [Authored] public TextBlend signText { get; set; } = null!;

    private void RefreshSkinDetail(bool anim)
    {
        var skin = SkinStoreResources.GetSkinData(curSelectSkinId);
        var status = Wardrobe.GetSkinStatus(curSelectSkinId);
        // A status matches one of these five lines, so a single button or label is visible at a
        // time.
        buyBtn.Object.Active = status == SkinStatus.noBuy;
        wearBtn.Object.Active = status == SkinStatus.owned;
        trialBtn.Object.Active = status == SkinStatus.trial;
        wearingText.Object.Active = status == SkinStatus.wear;
        signText.Object.Active = status == SkinStatus.sign;
        attributeCon.Active = !skin.isDefault;
        defaultText.Object.Active = skin.isDefault;
        attributes.Clear();
        foreach (var attribute in skin.attributes) attributes.Add(attributeCon).Init(attribute);
        buyText.text = skin.FormatPrice();
        detailText.text = I18n.GetText(skin.skinName);
        var height = skin.isDefault ? SKIN_DETAIL_DEFAULT_HEIGHT : SKIN_DETAIL_OTHER_HEIGHT;
        // Stopped even when no new tween follows, or the old one would go on overwriting the
        // height that is set here.
        detailTween?.Kill();
        if (anim) detailTween = Tween.Value(Object, detailRect.Height, height, OPTION_MOVE_DUA, now => detailRect.Height = now);
        else detailRect.Height = height;
    }

    private void ChangeSkeletonData()
    {
        // Reset before playing, since the index belongs to the motions of the previous figure.
        idleAnimIndex = 0;
        preview.Data = SkinStoreResources.GetSkeletonDataAsset(curSelectSkinId);
        PreviewIdleAnim();
    }

    /// <summary>She does the next thing that she can do, then stands again.</summary>
    private void PreviewIdleAnim()
    {
        var (count, next) = Wardrobe.GetIdleAnimName(preview, idleAnimIndex);
        // A figure without motions plays nothing. Past this check at least one motion exists, so
        // the name at index 0 below can't be null.
        if (next is null) return;
        preview.Puppet.Play(next, loop: false);
        preview.Puppet.Queue(Wardrobe.GetIdleAnimName(preview, 0).Name!, loop: true);
        // To stand still is no answer to a tap.
        idleAnimIndex = idleAnimIndex + 1 < count ? idleAnimIndex + 1 : 1;
    }

    /// <summary>
    /// ChangeSkeletonData is handed to the smoke as a callback and reads the selection when it
    /// runs, so after quick taps it shows the latest choice.
    /// </summary>
    private void PlaySwitchSmoke() => smoke.Play(DressingScreen.SMOG_ANIM_NAME2, ChangeSkeletonData);
}
