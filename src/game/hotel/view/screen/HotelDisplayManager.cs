namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>
/// Lends out whatever moves in the hotel, and keeps what came back for the next one. Who borrows something shows it and puts
/// it where it belongs.
/// </summary>
public sealed partial class HotelDisplayManager : Manager
{
    private readonly TemplatePools pools = new(ResourcesType.hotel, "HotelPoolParent");

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
        if (disposing) pools.Clear();
    }

    private T Pop<T>(string path)
        where T : Component => pools.Pop<T>(path);

    private void Push<T>(string path, T item)
        where T : Component => pools.Push(path, item);
}
