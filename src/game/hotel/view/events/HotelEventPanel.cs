/*
 * Offers an event for the price of a video and starts it once the film has paid. Show stores the
 * offer and its EventLook before base.Show, as the panel's refresh and texts read both. Accept
 * activates the event and closes; any other way out leaves completed false, and OnHide then
 * releases the avatar that UpdatePanel focused.
 */
namespace BrassKey.Game.Hotel.View.Events;

/// <summary>What somebody offers, and the film for which it can be had. They wait as long as the player reads.</summary>
public sealed class HotelEventPanel : PopupPanel
{
    private const float MAX_SIZE = 340;

    private HotelEventData hotelEventData = null!;
    private EventLook look = null!;
    private bool completed;

    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public Image logoImg { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend backText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>
    /// Built anew at each read, so its label follows the present look: the coin look gives
    /// "金币_特殊事件".
    /// </summary>
    private VideoOffer Offer => new("ad_hotel_event", $"{look.Label}_特殊事件");

    public override void OnStart()
    {
        ADButton.OnStart();
        closeBtn.AddListener(Close);
    }

    [Shown]
    public void Show(HotelEventData offer)
    {
        hotelEventData = offer;
        look = EventLook.Of(hotelEventData.type);
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Each refresh starts undecided, or the answer to an earlier offer would block Accept for
        // this one.
        completed = false;
        if (HotelManagers.I.HotelResources.GetStampSpriteVisitor($"{look.Picture}_stamp") is { } picture) logoImg.Fit(picture, MAX_SIZE);
        ADButton.Init(look.Accept, "Case_text_adloading", () => Offer.Watch(Accept), withKey: true);
        Offer.Show();
        HotelManagers.I.HotelEventManager.FocusEventAvatar(true);
    }

    public override void UpdateText()
    {
        guideText.text = I18n.GetFormattedText(look.Offer, hotelEventData.value.incomeMultiple);
        backText.text = I18n.GetText(look.Refuse);
        ADButton.OnRefreshText();
    }

    public override void OnUpdate() => ADButton.OnUpdate();

    public override void OnHide()
    {
        base.OnHide();
        ADButton.OnHide();
        if (!completed) HotelManagers.I.HotelEventManager.FocusEventAvatar(false);
    }

    private void Accept()
    {
        // A repeated callback must not activate and report the event twice. The flag is set before
        // Close, because OnHide reads it.
        if (completed) return;
        completed = true;
        HotelManagers.I.HotelEventManager.ActivateEvent();
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token($"event_{hotelEventData.type}"));
        Close();
    }
}
