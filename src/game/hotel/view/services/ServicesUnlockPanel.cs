/*
 * Fills the buying panel of its base class with the texts, picture, stars and price of one
 * service. Show stores the service that the overrides read. Buy leaves the trade to HotelTrade and
 * returns its result; Bought refreshes the card on the shelf and opens the panel that presents the
 * service.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>Offers a service that the player hasn't learned yet.</summary>
public sealed class ServicesUnlockPanel : BuyPanel
{
    private ServiceData serviceData = null!;

    /// <summary>What the house says of it.</summary>
    [Authored] public TextBlend guideText { get; set; } = null!;

    [Authored] public TextBlend payText { get; set; } = null!;

    [Shown]
    public void Show(ServiceData service)
    {
        // Stored before base.Show, because UpdateText can't run without a service.
        serviceData = service;
        base.Show();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        titleText.text = I18n.GetFormattedText("Hotel_text_serviceBuy", I18n.GetText(serviceData.nameKey!));
        guideText.text = I18n.GetText(serviceData.detail!);
        payText.text = I18n.GetFormattedText("Hotel_text_servicePay", serviceData.profit);
        Offer(HotelManagers.I.HotelResources.GetServiceSprite(serviceData.texture!), serviceData.starReward, serviceData.cost);
    }

    protected override bool Buy() => HotelTrade.BuyService(serviceData.ID);

    protected override void Bought()
    {
        // The card is refreshed first, so it already looks unlocked when the picture flies to it.
        Panels.Notification(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.ServiceUnlocked, serviceData.ID);
        Panels.ShowPanel(UICommon.SERVICE_GET_PANEL, serviceData);
    }
}
