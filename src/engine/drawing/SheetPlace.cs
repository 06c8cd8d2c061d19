using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Where a picture's pixels lie.</summary>
/// <param name="sheet">The sheet that holds them.</param>
/// <param name="area">What is taken up on it, the doubled edges included.</param>
/// <param name="raster">The pixels as they were made.</param>
internal sealed class SheetPlace(Sheet sheet, SKRectI area, SpriteRaster raster)
{
    public Sheet Sheet => sheet;

    public SKRectI Area => area;

    public bool IsOpaque { get; } = raster.IsOpaque;

    public bool IsHollow { get; } = raster.IsHollow;

    public IReadOnlyList<(Vector2 Min, Vector2 Max)>? Filled { get; } = raster.Filled;

    /// <summary>The picture itself.</summary>
    public SKRect Source { get; } = SKRect.Inflate(area, -SpriteRaster.Edge, -SpriteRaster.Edge);

    public long LastShown { get; set; }
}
