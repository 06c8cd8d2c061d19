using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Drawing;

/// <summary>Gives the pictures of a drawing by keys such as "ui_kit#icon_coin".</summary>
public sealed class SpriteReader(AssetLibrary library) : IAssetReader<Sprite>
{
    public bool Reads(ContentEntry entry) => entry.Is(".svg");

    public Sprite? Read(ContentEntry entry, string? part) =>
        part is not null && library.Load<Drawing>(entry.Key)?.Find(part) is { } found ? new Sprite($"{entry.Key}#{part}", found) : null;
}
