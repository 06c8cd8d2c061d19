namespace BrassKey.Game.Hotel.Sim;

/// <summary>The hotel while it runs.</summary>
public sealed class HotelManagers : Manager
{
    public static HotelManagers I => GameRun.Current.Get<HotelManagers>();

    public HotelDataManager HotelDataManager { get; } = new();

    public HotelResources HotelResources { get; } = new();

    public HotelLogicManager HotelLogicManager { get; } = new();

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
    }
}
