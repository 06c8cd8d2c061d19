namespace BrassKey.Game.Hotel.Sim;

/// <summary>The hotel while it runs. Closing it throws it away; whoever asks for it then gets a new one.</summary>
public sealed class HotelManagers : Manager
{
    private HotelDataManager? hotelDataManager;
    private HotelResources? hotelResources;
    private HotelLogicManager? hotelLogicManager;
    private WaiterManager? waiterManager;
    private HotelEventManager? hotelEventManager;
    private HotelPlantManager? hotelPlantManager;
    private HotelDisplayManager? hotelDisplayManager;
    private IHotelStage? stage;

    public static HotelManagers I => GameRun.Current.Get<Place>().Managers ??= new HotelManagers();

    public HotelDataManager HotelDataManager => hotelDataManager ??= new HotelDataManager();

    public HotelResources HotelResources => hotelResources ??= new HotelResources();

    public HotelLogicManager HotelLogicManager => hotelLogicManager ??= new HotelLogicManager();

    public WaiterManager WaiterManager => waiterManager ??= new WaiterManager();

    public HotelEventManager HotelEventManager => hotelEventManager ??= new HotelEventManager();

    /// <summary>Also keeps what a house without a plant may get for later.</summary>
    public HotelPlantManager HotelPlantManager => hotelPlantManager ??= new HotelPlantManager();

    /// <summary>What the stage lends from; the rules never ask for it.</summary>
    public HotelDisplayManager HotelDisplayManager => hotelDisplayManager ??= new HotelDisplayManager();

    /// <summary>Where the hotel is played; whoever opens it sets the stage before anything else.</summary>
    public IHotelStage Stage
    {
        get => stage ?? throw new InvalidOperationException("The hotel isn't open.");
        set => stage = value;
    }

    /// <summary>How much time each update stands for. Whoever lets a week pass takes larger steps than the screen.</summary>
    public float StepSeconds { get; set; } = GameLoop.StepSeconds;

    public override void Init()
    {
    }

    /// <summary>The tables are there; the rooms come next.</summary>
    public override void OnStart()
    {
        HotelDataManager.OnStart();
        WaiterManager.OnStart();
        HotelLogicManager.OnStart();
    }

    public override void OnUpdate()
    {
        waiterManager?.OnUpdate();
        hotelDataManager?.OnUpdate();
        hotelLogicManager?.OnUpdate();
        hotelEventManager?.OnUpdate();
        if (ABTestManager.PlantMode) hotelPlantManager?.OnUpdate();
    }

    public override void Disposeable(bool disposing)
    {
        if (!disposing) return;
        waiterManager?.Dispose();
        hotelDataManager?.Dispose();
        hotelLogicManager?.Dispose();
        hotelEventManager?.Dispose();
        hotelPlantManager?.Dispose();
        hotelDisplayManager?.Dispose();
        hotelResources?.Dispose();
        (waiterManager, hotelDataManager, hotelLogicManager, hotelEventManager) = (null, null, null, null);
        (hotelPlantManager, hotelDisplayManager, hotelResources, stage) = (null, null, null, null);
        var place = GameRun.Current.Get<Place>();
        if (place.Managers == this) place.Managers = null;
    }

    public bool HaveFreeRoom() => HotelDataManager.FreeRoom.Count > 0;

    private sealed class Place
    {
        public HotelManagers? Managers { get; set; }
    }
}
