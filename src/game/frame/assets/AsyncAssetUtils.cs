namespace BrassKey.Game.Frame.Assets;

/// <summary>
/// Assets that answer on a later frame, each recorded under the group that asked for it. A group that is released gets no
/// more answers.
/// </summary>
public static class AsyncAssetUtils
{
    private static Groups Held => GameRun.Current.Get<Groups>();

    public static void LoadAssetAsync<T>(ResourcesType type, string key, Action<T?>? completedCall)
        where T : class => Record(type, AssetLibrary.Current.LoadAsync(key, completedCall));

    /// <summary>Loads everything under a key or label. Templates can be had by name afterwards; the first of a name counts.</summary>
    public static void LoadAssetsAsync<T>(ResourcesType type, string key, Action<IReadOnlyList<T>> completedCall)
        where T : class =>
        Record(type, AssetLibrary.Current.LoadAllAsync<T>(key, assets =>
        {
            foreach (var template in assets.OfType<Template>()) Names(type).TryAdd(template.Name, template);
            completedCall(assets);
        }));

    public static void LoadResourceLocationsAsync<T>(ResourcesType type, string key, Action<bool>? completedCall)
        where T : class => Record(type, AssetLibrary.Current.ExistsAsync<T>(key, completedCall));

    /// <summary>Makes a new object of the template under the key. It has no parent yet.</summary>
    public static void InstantiateAsync(ResourcesType type, string key, Action<SceneObject?>? call) =>
        Record(type, AssetLibrary.Current.LoadAsync<Template>(key, template => call?.Invoke(template?.Create().AsCopy())));

    public static Template? GetTemplateWithPair(ResourcesType type, string name) =>
        Held.TemplatePairWithType.GetValueOrDefault(type)?.GetValueOrDefault(name);

    public static void ReleaseInstance(SceneObject obj) => obj.Destroy();

    public static void ReleaseAll(ResourcesType type)
    {
        if (Held.AssetsHandlesWithType.Remove(type, out var handles)) handles.ForEach(handle => handle.Release());
        Held.TemplatePairWithType.Remove(type);
    }

    /// <summary>Scripts tell a scene's own objects from made ones by this ending.</summary>
    private static SceneObject AsCopy(this SceneObject made)
    {
        made.Name += "(Clone)";
        return made;
    }

    private static void Record(ResourcesType type, AssetHandle handle)
    {
        if (!Held.AssetsHandlesWithType.TryGetValue(type, out var handles)) Held.AssetsHandlesWithType[type] = handles = [];
        handles.Add(handle);
    }

    private static Dictionary<string, Template> Names(ResourcesType type)
    {
        if (!Held.TemplatePairWithType.TryGetValue(type, out var names)) Held.TemplatePairWithType[type] = names = [];
        return names;
    }

    private sealed class Groups
    {
        public Dictionary<ResourcesType, List<AssetHandle>> AssetsHandlesWithType { get; } = [];

        public Dictionary<ResourcesType, Dictionary<string, Template>> TemplatePairWithType { get; } = [];
    }
}
