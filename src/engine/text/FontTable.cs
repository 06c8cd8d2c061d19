namespace BrassKey.Engine.Text;

/// <summary>The content of "fonts.json": the faces, and the order in which each language asks them.</summary>
internal sealed record FontTable(
    IReadOnlyDictionary<string, FontEntry> Faces,
    IReadOnlyList<string> Order,
    IReadOnlyDictionary<string, IReadOnlyList<string>> First,
    IReadOnlyList<string> OnlyBold);
