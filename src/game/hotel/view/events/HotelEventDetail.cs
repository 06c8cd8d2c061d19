namespace BrassKey.Game.Hotel.View.Events;

/// <summary>Tells on the main screen who is there with an offer, and how much longer. It is hidden while nobody is.</summary>
public sealed class HotelEventDetail : MonoBase
{
    private const float GUIDE_WIDTH_OFFY = 60;

    /// <summary>Long enough to read it twice. After that it only lies over the wishes of the floor behind it.</summary>
    private const float GreetingSeconds = 8;

    private string? curGuideKey;
    private Tween? silence;

    [Authored] public Image headImg { get; set; } = null!;
    [Authored] public Label timmerText { get; set; } = null!;

    /// <summary>Says that an answer is wanted. The singer doesn't ask so loudly.</summary>
    [Authored] public SceneObject logoObj { get; set; } = null!;
    [Authored] public ButtonPro button { get; set; } = null!;

    /// <summary>The bubble with what they say.</summary>
    [Authored] public RectTransform guideRect { get; set; } = null!;
    [Authored] public ButtonPro guideBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    private static HotelEventManager Events => HotelManagers.I.HotelEventManager;

    /// <summary>The hotel opens.</summary>
    public override void OnStart() => Events.AddEventChangedCall(EventStatusChange, Timmer);

    public override void OnHide()
    {
        Events.RemoveEventChangedCall(EventStatusChange, Timmer);
        Object.Active = false;
    }

    /// <summary>Leads to whoever is there, and shows or hides what they say.</summary>
    public void GuideBtnClick()
    {
        Events.FocusEventRoom();
        var record = Events.HotelEventSaveData;
        ShowGreeting(record.status == HotelEventStatus.idle && !record.showDialog);
    }

    public void GuideHide() => ShowGreeting(false);

    public override void OnRefreshText()
    {
        if (curGuideKey is null) return;
        guideText.text = I18n.GetText(curGuideKey);
        guideRect.Height = guideText.preferredHeight + GUIDE_WIDTH_OFFY;
    }

    protected override void Awake()
    {
        base.Awake();
        button.AddListener(GuideBtnClick);
        guideBtn.AddListener(GuideBtnClick);
    }

    private void EventStatusChange()
    {
        var record = Events.HotelEventSaveData;
        var data = HotelManagers.I.HotelResources.GetEventData(record.curID);
        Object.Active = data is not null && record.status is HotelEventStatus.idle or HotelEventStatus.action;
        if (data is null || !Object.Active) return;
        var look = EventLook.Of(data.type);
        var isSinging = data.type == HotelEventType.speed && record.status == HotelEventStatus.action;
        if (HotelManagers.I.HotelResources.GetVisitorHeadSprite(isSinging ? "event_roof_head" : $"{look.Picture}_head") is { } picture) headImg.Sprite = picture;
        logoObj.Active = data.type != HotelEventType.speed && record.status == HotelEventStatus.idle;
        curGuideKey = look.Greeting;
        OnRefreshText();
        ShowGreeting(record.showDialog);
    }

    private void ShowGreeting(bool value)
    {
        guideRect.Object.Active = Events.HotelEventSaveData.showDialog = value;
        silence?.Kill();
        silence = value ? Tween.Wait(guideRect.Object, GreetingSeconds, GuideHide) : null;
    }

    private void Timmer(string timeStr) => timmerText.Text = timeStr;
}
