using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Drawing;

/// <summary>Finds single pictures, "drawing#id", in the drawings of the content folder.</summary>
internal sealed class SpriteReader(AssetLibrary assets) : IAssetReader<Sprite>
{
    public bool Reads(ContentEntry entry) => entry.Is(".svg");

    public Sprite? Read(ContentEntry entry, string? part) =>
        part is not null && assets.Load<Drawing>(entry.Key)?.Find(part) is { } found
            ? new Sprite($"{entry.Key}#{part}", found)
            : null;
}
