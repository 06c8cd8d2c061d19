namespace BrassKey.Engine.Text;

/// <summary>A text in lines, before it is set into its box.</summary>
internal sealed class ShapedText
{
    public List<ShapedLine> Lines { get; } = [];

    public List<ShapedGlyph> Glyphs { get; } = [];

    /// <summary>The width of the longest paragraph if it were not broken into lines.</summary>
    public float UnbrokenWidth { get; set; }
}
