namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>
/// Lends out whatever moves in the hotel, and keeps what came back for the next one. Who borrows something shows it and puts
/// it where it belongs.
/// </summary>
public sealed partial class HotelDisplayManager : Manager
{
    private readonly Dictionary<string, object> pools = [];
    private SceneObject? poolP;

    /// <summary>What isn't needed waits here, out of sight.</summary>
    public SceneObject poolParent => poolP ??= new SceneObject("HotelPoolParent", Stage.Current.Root) { Active = false };

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
        if (!disposing) return;
        poolP?.Destroy();
        poolP = null;
        pools.Clear();
    }

    /// <param name="path">The template of which all in the pool are made.</param>
    private T Pop<T>(string path)
        where T : Component
    {
        if (!pools.TryGetValue(path, out var pool))
        {
            var template = ResourcesUtils.Load<Template>(ResourcesType.hotel, path) ?? throw new InvalidOperationException($"The hotel lacks \"{path}\".");
            pools[path] = pool = new ObjPool<T>(template.Create(poolParent));
        }

        return ((ObjPool<T>)pool).PopOne();
    }

    /// <summary>Hides something and takes it back.</summary>
    private void Push<T>(string path, T item)
        where T : Component
    {
        // It may come late, from a hotel that is closed.
        if (item.Object.IsDestroyed) return;
        item.Object.Active = false;
        item.Object.SetParent(poolParent, keepPlace: false);
        if (pools.GetValueOrDefault(path) is ObjPool<T> pool) pool.PushOne(item);
    }
}
