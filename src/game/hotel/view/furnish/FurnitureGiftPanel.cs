/*
 * Gives the player the tutorial's piece of furniture with its stars, then sends her on to
 * decorate. The gift is made in UpdatePanel, when the panel is filled, so the button only has to
 * close it. OnHide then lets the hotel panel end its mode before the main panel begins its
 * guidance.
 */
namespace BrassKey.Game.Hotel.View.Furnish;

/// <summary>The first furnished room brings a better bed, and with it the wish to decorate.</summary>
public sealed class FurnitureGiftPanel : PopupPanel
{
    private const float MAX_SIZE = 320;

    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;

    public override void OnStart() => okBtn.AddListener(Close);

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Hotel_guide_text_gift");
        guideText.text = I18n.GetText("Hotel_guide_desc_gift");
        okText.text = I18n.GetText("Hotel_guide_button_gift");
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        var (data, resources) = (HotelManagers.I.HotelDataManager, HotelManagers.I.HotelResources);
        if (resources.GetFurnitureDisplayData(TutorialManager.TUT_FURNITURE_ID)?.stamp is { } stamp && resources.GetStampSpriteFurniture(stamp) is { } picture)
            detailImg.Fit(picture, MAX_SIZE);
        // UpdatePanel may run again, and the unlock itself is the record that the gift was made:
        // once it is set, no more stars are added.
        if (data.FurnitureIsUnlock(TutorialManager.TUT_FURNITURE_ID)) return;
        data.FurnitureUnlock(TutorialManager.TUT_FURNITURE_ID);
        // Without unlock data the gift brings 0 stars.
        PropertyManager.UserAddStar(resources.GetFurnitureUnLockData(TutorialManager.TUT_FURNITURE_ID)?.starReward ?? 0, false);
    }

    public override void OnHide()
    {
        var panels = UIPanelManager._Instance;
        panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndMode);
        panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.GuideDecoration);
    }
}
