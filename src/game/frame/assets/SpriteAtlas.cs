namespace BrassKey.Game.Frame.Assets;

/// <summary>Pictures that are asked for by their own names, whichever drawing they lie in.</summary>
/// <param name="keyOrLabel">One drawing, or the label that several carry.</param>
internal sealed class SpriteAtlas(string keyOrLabel)
{
    private readonly Dictionary<string, Sprite?> sprites = [];

    // Holding them keeps them loaded.
    private IReadOnlyList<Drawing> drawings = [];

    public void Load(ResourcesType type, Action loaded) => AsyncAssetUtils.LoadAssetsAsync<Drawing>(type, keyOrLabel, found =>
    {
        drawings = found;
        loaded();
    });

    /// <returns>Null while it isn't loaded, and for a name that it doesn't have.</returns>
    public Sprite? Get(string name)
    {
        if (drawings.Count == 0) return null;
        if (!sprites.TryGetValue(name, out var sprite)) sprites[name] = sprite = Find(name);
        return sprite;
    }

    private Sprite? Find(string name) => AssetLibrary.Current.Content.Matching(keyOrLabel)
        .Where(entry => entry.Is(".svg"))
        .Select(entry => AssetLibrary.Current.Load<Sprite>($"{entry.Key}#{name}"))
        .FirstOrDefault(found => found is not null);
}
