namespace BrassKey.Game.Frame.Assets;

/// <summary>Lends out what is made of many templates, and keeps what came back, out of sight, for the next one.</summary>
/// <param name="type">The group that the templates belong to.</param>
/// <param name="name">What the store is called in the scene.</param>
internal sealed class TemplatePools(ResourcesType type, string name)
{
    private readonly Dictionary<string, object> pools = [];
    private SceneObject? store;

    private SceneObject Store => store ??= new SceneObject(name, Stage.Current.Root) { Active = false };

    /// <param name="path">The template of which all in the pool are made.</param>
    public T Pop<T>(string path)
        where T : Component
    {
        if (!pools.TryGetValue(path, out var pool))
        {
            var template = ResourcesUtils.Load<Template>(type, path) ?? throw new InvalidOperationException($"The game lacks \"{path}\".");
            pools[path] = pool = new ObjPool<T>(template.Create(Store));
        }

        return ((ObjPool<T>)pool).PopOne();
    }

    /// <summary>Hides something and takes it back.</summary>
    public void Push<T>(string path, T item)
        where T : Component
    {
        // It may come late, from a screen that is closed.
        if (item.Object.IsDestroyed) return;
        item.Object.Active = false;
        item.Object.SetParent(Store, keepPlace: false);
        if (pools.GetValueOrDefault(path) is ObjPool<T> pool) pool.PushOne(item);
    }

    public void Clear()
    {
        store?.Destroy();
        store = null;
        pools.Clear();
    }
}
