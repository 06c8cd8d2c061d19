namespace BrassKey.Game.Hotel.View.Services;

/// <summary>A service on its shelf: ready, resting, or still for sale.</summary>
public sealed class ServiceOption : MonoBase
{
    private const float MAX_SIZE = 150;

    private ServiceOptionState state;
    private int shownSeconds;

    /// <summary>The card without and with something to serve.</summary>
    [Authored] public Sprite[] bgSprites { get; set; } = [];
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>Runs down while it rests.</summary>
    [Authored] public Image timmerImg { get; set; } = null!;
    [Authored] public Label timmerText { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label starText { get; set; } = null!;
    [Authored] public ButtonPro button { get; set; } = null!;

    public Action<ServiceOption>? BtnClickCall { get; set; }

    public ServiceData ServiceData { get; private set; } = null!;

    public void Init(ServiceData data)
    {
        ServiceData = data;
        if (HotelManagers.I.HotelResources.GetServiceSprite(data.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        coinText.Text = $"<sprite=0>{new BigNum(data.cost)}";
        starText.Text = $"<sprite=0>+{data.starReward}";
        Object.Active = true;
        UpdateOptionState(HotelManagers.I.HotelDataManager.ServiceIsUnlock(data.ID) ? ServiceOptionState.unlock : ServiceOptionState.@lock);
    }

    public void UpdateOptionState(ServiceOptionState newState)
    {
        state = newState;
        shownSeconds = 0;
        var isLocked = state == ServiceOptionState.@lock;
        bgImg.Sprite = bgSprites[state == ServiceOptionState.unlock ? 1 : 0];
        detailImg.Look = detailImg.Look with { Grey = isLocked ? 1 : 0 };
        coinText.Object.Active = starText.Object.Active = isLocked;
        nameText.Object.Active = !isLocked;
        timmerImg.Object.Active = state == ServiceOptionState.timecold;
        OnRefreshText();
    }

    public override void OnRefreshText() =>
        nameText.text = I18n.GetText(state == ServiceOptionState.timecold ? "Hotel_service_text_cooling" : ServiceData.nameKey!);

    /// <summary>Shows how long it still rests.</summary>
    public void SetProcess(float value, int timmer)
    {
        var resting = value > 0 ? ServiceOptionState.timecold : ServiceOptionState.unlock;
        if (state != resting) UpdateOptionState(resting);
        if (resting == ServiceOptionState.unlock) return;
        timmerImg.Fill = value;
        if (timmer == shownSeconds) return;
        shownSeconds = timmer;
        timmerText.Text = timmer.ToString(CultureInfo.InvariantCulture);
    }

    protected override void Awake() => button.AddListener(() => BtnClickCall?.Invoke(this));
}
