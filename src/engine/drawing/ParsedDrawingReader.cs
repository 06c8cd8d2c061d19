using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Drawing;

/// <summary>Reads drawings for whoever takes them apart.</summary>
internal sealed class ParsedDrawingReader : IAssetReader<ParsedDrawing>
{
    public bool Reads(ContentEntry entry) => entry.Is(".svg");

    public ParsedDrawing Read(ContentEntry entry, string? part) => ParsedDrawing.Load(entry.File);
}
