using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// A picture's pixels in memory, ready to be put on a sheet. The outermost pixels are there twice, so that sampling at the
/// edge meets the picture's own colours and never a neighbour's.
/// </summary>
/// <param name="Image">The pixels. Above those of a large picture lie rows for a sheet's white spot.</param>
/// <param name="Area">Where the picture lies on them.</param>
/// <param name="Density">How many of them make a canvas unit.</param>
/// <param name="IsOpaque">Whether nothing can be seen through the picture.</param>
/// <param name="IsHollow">Whether it is a frame: nothing is seen between its sliced borders.</param>
/// <param name="Filled">Where a large picture shows anything; null if everywhere.</param>
internal sealed record SpriteRaster(
    SKImage Image, SKRectI Area, float Density, bool IsOpaque, bool IsHollow, IReadOnlyList<(Vector2 Min, Vector2 Max)>? Filled) : IDisposable
{
    public const int Edge = 1;

    /// <summary>Larger pictures get a sheet for themselves: beside each other they would leave much of one empty.</summary>
    private const int LargestShared = 512;

    /// <summary>What every graphics card can hold.</summary>
    private const int LongestSide = 4096 - 16;

    public bool IsLarge => Area.Top > 0;

    /// <param name="part">The picture. Several threads may work at once.</param>
    /// <param name="density">Pixels for each canvas unit.</param>
    public static SpriteRaster Make(DrawingPart part, float density)
    {
        var bounds = part.Bounds;
        var drawn = Math.Min(density, LongestSide / Math.Max(bounds.Width, bounds.Height));
        // The picture fills its pixels to the brim: edges stay hard where pictures stand side by side.
        var width = Math.Max(1, (int)MathF.Ceiling((bounds.Width * drawn) - 0.01f));
        var height = Math.Max(1, (int)MathF.Ceiling((bounds.Height * drawn) - 0.01f));
        var isLarge = int.Max(width, height) + (2 * Edge) > LargestShared;
        var area = SKRectI.Create(0, isLarge ? Sheet.WhiteSize : 0, width + (2 * Edge), height + (2 * Edge));
        using var bitmap = new SKBitmap(area.Right, area.Bottom);
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(area.Left + Edge, area.Top + Edge);
            canvas.ClipRect(SKRect.Create(width, height));
            canvas.Scale(width / bounds.Width, height / bounds.Height);
            canvas.Translate(-bounds.Left, -bounds.Top);
            canvas.DrawPicture(part.Picture);
        }

        var pixels = Pixels(bitmap);
        pixels[..(area.Top * area.Width)].Fill(uint.MaxValue);
        pixels = pixels[(area.Top * area.Width)..];
        DoubleEdges(pixels, area.Width, area.Height);
        var isOpaque = !pixels.ContainsAnyInRange(0u, 0xfeff_ffffu);
        var isHollow = part.Slice is { } slice && HasEmptyMiddle(pixels, area.Width, slice, width / bounds.Width, height / bounds.Height);
        var filled = isLarge && !isOpaque ? FilledParts.Find(pixels, area.Width, area.Height, Edge) : null;
        bitmap.SetImmutable();
        return new SpriteRaster(SKImage.FromBitmap(bitmap), area, density, isOpaque, isHollow, filled);
    }

    public void Dispose() => Image.Dispose();

    private static unsafe Span<uint> Pixels(SKBitmap bitmap) => new((void*)bitmap.GetPixels(), bitmap.Width * bitmap.Height);

    private static bool HasEmptyMiddle(ReadOnlySpan<uint> pixels, int width, Borders slice, float across, float down)
    {
        var height = pixels.Length / width;
        // One pixel more on each side, for what is mixed with its neighbours.
        var (left, right) = ((int)(slice.Left * across), width - (int)(slice.Right * across));
        var (top, bottom) = ((int)(slice.Top * down), height - (int)(slice.Bottom * down));
        for (var row = top; row < bottom; row++)
        {
            if (left < right && pixels[((row * width) + left)..((row * width) + right)].ContainsAnyExcept(0u)) return false;
        }

        return true;
    }

    private static void DoubleEdges(Span<uint> pixels, int width, int height)
    {
        for (var row = Edge; row < height - Edge; row++)
        {
            pixels[row * width] = pixels[(row * width) + 1];
            pixels[(row * width) + width - 1] = pixels[(row * width) + width - 2];
        }

        pixels.Slice(width, width).CopyTo(pixels);
        pixels.Slice((height - 2) * width, width).CopyTo(pixels[((height - 1) * width)..]);
    }
}
