namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>A machine in the list of its room: what it makes, and how far it is.</summary>
public sealed class PlanterOption : MonoBase
{
    private const float MAX_SIZE = 150;

    private PlantOperateData order = null!;
    private int shownQueue;
    private int shownStock;
    private int shownSeconds;

    /// <summary>How much of its order is left. It shows while the machine works.</summary>
    [Authored] public SceneObject titleObj { get; set; } = null!;
    [Authored] public Label valueText { get; set; } = null!;

    /// <summary>What is in store. Without a machine nobody can change that.</summary>
    [Authored] public SceneObject botObj { get; set; } = null!;
    [Authored] public Label numText { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Image dBgImg { get; set; } = null!;

    // At work, waiting, and not bought yet.
    [Authored] public Sprite[] bgSprites { get; set; } = [];
    [Authored] public Rgba[] dBgCols { get; set; } = [];
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>Runs down until the next piece is made.</summary>
    [Authored] public Image timeColdImg { get; set; } = null!;
    [Authored] public Label timeColdText { get; set; } = null!;
    [Authored] public ButtonPro thisBtn { get; set; } = null!;

    public Action<PlanterOption>? ClickCall { get; set; }

    public ServiceData ServiceData { get; private set; } = null!;

    public PlanterState CurState { get; private set; } = PlanterState.none;

    public void Init(bool open, ServiceData service)
    {
        (ServiceData, order) = (service, HotelPlantManager.I.HotelPlantSaveData.GetOperateData(service.plantType));
        if (HotelManagers.I.HotelResources.GetServiceSprite(service.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        Object.Active = true;
        CurState = PlanterState.none;
        if (open) WorkState(order.queue > 0);
        else Change(PlanterState.@lock);
    }

    public override void OnRefreshText() => nameText.text = I18n.GetText(CurState switch
    {
        PlanterState.work => "Hotel_plant_text_working",
        PlanterState.@lock => "Hotel_plant_text_needmachine",
        _ => ServiceData.nameKey!,
    });

    public void WorkState(bool working) => Change(working ? PlanterState.work : PlanterState.open);

    /// <summary>Shows what is still to be made, and what is in store.</summary>
    public void RefreshQueue()
    {
        if (order.queue == shownQueue && order.count == shownStock) return;
        (shownQueue, shownStock) = (order.queue, order.count);
        valueText.Text = $"{order.queue}/{ServiceData.queueLimit}";
        numText.Text = $"<sprite=0>{order.count}";
    }

    /// <summary>Shows how long the next piece still takes.</summary>
    public void TimeCold(float seconds)
    {
        if (CurState != PlanterState.work) return;
        timeColdImg.Fill = seconds / ServiceData.cd;
        var whole = (int)MathF.Ceiling(seconds);
        if (whole == shownSeconds) return;
        shownSeconds = whole;
        timeColdText.Text = whole.ToString(CultureInfo.InvariantCulture);
    }

    protected override void Awake() => thisBtn.AddListener(() => ClickCall?.Invoke(this));

    private void Change(PlanterState state)
    {
        if (state == CurState) return;
        (CurState, shownQueue, shownSeconds) = (state, -1, 0);
        var look = state switch
        {
            PlanterState.work => 0,
            PlanterState.open => 1,
            _ => 2,
        };
        (bgImg.Sprite, dBgImg.Color) = (bgSprites[look], dBgCols[look]);
        detailImg.Look = detailImg.Look with { Grey = state == PlanterState.@lock ? 1 : 0 };
        titleObj.Active = timeColdImg.Object.Active = timeColdText.Object.Active = state == PlanterState.work;
        botObj.Active = state != PlanterState.@lock;
        OnRefreshText();
        RefreshQueue();
    }
}
