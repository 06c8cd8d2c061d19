namespace BrassKey.Engine.Text;

/// <summary>One glyph of a shaped text.</summary>
/// <param name="Id">Its number in the typeface.</param>
/// <param name="Look">Its typeface, size and colour.</param>
/// <param name="Letter">The first letter of the cluster that it draws.</param>
/// <param name="Line">The line it stands in.</param>
/// <param name="X">Its distance from the line's left end.</param>
/// <param name="Rise">How far below the baseline it is set.</param>
internal readonly record struct ShapedGlyph(ushort Id, GlyphLook Look, int Letter, int Line, float X, float Rise);
