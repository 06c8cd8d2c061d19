using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Where a picture's pixels lie.</summary>
/// <param name="sheet">The sheet that holds them.</param>
/// <param name="area">What is taken up on it, the doubled edges included.</param>
/// <param name="isOpaque">Whether nothing can be seen through the picture.</param>
internal sealed class SheetPlace(Sheet sheet, SKRectI area, bool isOpaque)
{
    public Sheet Sheet => sheet;

    public SKRectI Area => area;

    public bool IsOpaque => isOpaque;

    /// <summary>The picture itself.</summary>
    public SKRect Source { get; } = SKRect.Inflate(area, -SpriteRaster.Edge, -SpriteRaster.Edge);

    public long LastShown { get; set; }
}
