using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Drawing;

/// <summary>Reads whole drawings from the content folder.</summary>
public sealed class DrawingReader : IAssetReader<Drawing>
{
    public bool Reads(ContentEntry entry) => entry.Is(".svg");

    public Drawing Read(ContentEntry entry, string? part) => Drawing.Load(entry.File);
}
