namespace BrassKey.Game.Frame.Assets;

/// <summary>Built-in resources, at hand at once by their path, and let go by the group that asked for them.</summary>
public static class ResourcesUtils
{
    private static Groups Held => GameRun.Current.Get<Groups>();

    /// <returns>Null when there is no such resource.</returns>
    public static T? Load<T>(ResourcesType type, string path)
        where T : class
    {
        var asset = AssetLibrary.Current.Load<T>(path);
        // Templates belong to no group: what was made of them must never lose them.
        if (asset is null or Template) return asset;
        if (!Held.ResourcesWithTypePair.TryGetValue(type, out var assets)) Held.ResourcesWithTypePair[type] = assets = [];
        // Signs and figures are asked for again and again for a whole evening, and held once.
        assets.Add(asset);
        return asset;
    }

    public static void UnloadAll(ResourcesType type) => Held.ResourcesWithTypePair.Remove(type);

    private sealed class Groups
    {
        public Dictionary<ResourcesType, HashSet<object>> ResourcesWithTypePair { get; } = [];
    }
}
