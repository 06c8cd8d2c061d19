namespace BrassKey.Game.Hotel.View.Services;

/// <summary>Offers a service that the player hasn't learned yet.</summary>
public sealed class ServicesUnlockPanel : PopupPanel
{
    private const float MAX_SIZE = 240;

    private ServiceData serviceData = null!;

    [Authored]
    public TextBlend titleText { get; set; } = null!;

    [Authored]
    public Image detailImg { get; set; } = null!;

    [Authored]
    public Label starText { get; set; } = null!;

    [Authored]
    public Label coinText { get; set; } = null!;

    [Authored]
    public TextBlend backText { get; set; } = null!;

    [Authored]
    public ButtonPro okBtn { get; set; } = null!;

    [Authored]
    public ButtonPro backBtn { get; set; } = null!;

    public override void OnStart()
    {
        okBtn.AddListener(OkBtnClick);
        backBtn.AddListener(Close);
    }

    /// <param name="para">The service.</param>
    public override void Show(params object?[] para)
    {
        serviceData = (ServiceData)para[0]!;
        base.Show(para);
    }

    public override void UpdateText()
    {
        backText.text = I18n.GetText("Hotel_button_backto");
        var service = serviceData;
        titleText.text = I18n.GetFormattedText("Hotel_text_serviceBuy", I18n.GetText(service.nameKey!));
        if (HotelManagers.I.HotelResources.GetServiceSprite(service.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        starText.Text = $"<sprite=0>+{service.starReward}";
        coinText.Text = $"<sprite=0>{new BigNum(service.cost)}";
    }

    private void OkBtnClick()
    {
        var (panels, service) = (UIPanelManager._Instance, serviceData);
        if (!HotelTrade.BuyService(service.ID))
        {
            panels.ShowTips(I18n.GetText("Hotel_text_nomoney"));
            AudioManager.Vibrate();
            AudioManager.PlayOnce(AudioCommon.sfx_noCoin);
            return;
        }

        Close();
        panels.Notification(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.ServiceUnlocked, service.ID);
        panels.ShowPanel(UICommon.SERVICE_GET_PANEL, service);
    }
}
