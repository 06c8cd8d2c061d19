using SkiaSharp;

namespace BrassKey.Engine.Text;

/// <summary>What glyphs must have in common to be drawn in one go.</summary>
internal readonly record struct GlyphLook(SKTypeface Typeface, float Size, bool Italic, Rgba? Colour);
