namespace BrassKey.Game.Store.Skins;

/// <summary>A drawing whose pictures are asked for by name.</summary>
internal sealed class SpriteAtlas(string key)
{
    private readonly Dictionary<string, Sprite?> sprites = [];
    private Drawing? drawing;

    public void Load(ResourcesType type, Action loaded) => AsyncAssetUtils.LoadAssetAsync<Drawing>(type, key, found =>
    {
        drawing = found;
        loaded();
    });

    /// <returns>Null while it isn't loaded, and for a name that it doesn't have.</returns>
    public Sprite? Get(string name)
    {
        if (drawing is null) return null;
        if (!sprites.TryGetValue(name, out var sprite)) sprites[name] = sprite = AssetLibrary.Current.Load<Sprite>($"{key}#{name}");
        return sprite;
    }
}
