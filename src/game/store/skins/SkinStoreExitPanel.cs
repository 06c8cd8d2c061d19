/*
 * Shows the outfit that the player hasn't bought and lets her go back to the wardrobe or leave it.
 * Both buttons end by hiding and destroying this popup; leaving first sends a message that makes
 * SkinStorePanel close itself. The escape key counts as leaving.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>Asks whoever leaves the wardrobe with an eye on an outfit whether it may stay there.</summary>
public sealed class SkinStoreExitPanel : PopupPanel
{
    private int skinID;

    [Authored] public Skeleton previewSkeleton { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public ButtonPro backBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public TextBlend backText { get; set; } = null!;

    public override void OnStart()
    {
        okBtn.AddListener(Stay);
        backBtn.AddListener(Leave);
    }

    [Shown]
    public void Show(int outfit)
    {
        // Stored before the base call, because UpdatePanel reads it to pick the figure.
        skinID = outfit;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        previewSkeleton.Data = SkinStoreResources.GetSkeletonDataAsset(skinID);
        previewSkeleton.Puppet.Play(SkinStoreManager.I.RandomIdleAnimName(previewSkeleton), loop: true);
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Skin_text_unfinClose");
        okText.text = I18n.GetText("Hotel_button_create");
        backText.text = I18n.GetText("Hotel_button_backto");
    }

    /// <summary>Whoever goes back has asked for it twice by now.</summary>
    public override bool Escape()
    {
        Leave();
        return true;
    }

    private void Leave()
    {
        // SkinStorePanel answers by hiding itself and its other popups, but this one isn't among
        // them, so Stay has to follow.
        UIPanelManager._Instance.Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Leave);
        Stay();
    }

    private void Stay() => UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);
}
