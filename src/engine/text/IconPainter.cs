using SkiaSharp;

namespace BrassKey.Engine.Text;

/// <summary>Draws an inline picture of a text into its place in the line.</summary>
/// <param name="canvas">The canvas that the text is drawn on.</param>
/// <param name="icon">The number that the tag names.</param>
/// <param name="place">A square as wide as the letters are high.</param>
/// <param name="alpha">The text's own.</param>
public delegate void IconPainter(SKCanvas canvas, int icon, SKRect place, float alpha);
