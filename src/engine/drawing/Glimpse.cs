using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Tells whether a drawing shows anything at one point.</summary>
internal static class Glimpse
{
    /// <summary>Shadows and gleams lie below it.</summary>
    private const int Solid = 160;

    /// <param name="point">In the units of what is drawn, y down.</param>
    /// <param name="scale">How many pixels such a unit gets.</param>
    /// <param name="draw">Draws all of it.</param>
    public static bool Shows(Vector2 point, float scale, Action<SKCanvas> draw)
    {
        using var pixel = new SKBitmap(1, 1);
        pixel.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(pixel))
        {
            canvas.Translate(0.5f, 0.5f);
            canvas.Scale(scale);
            canvas.Translate(-point.X, -point.Y);
            draw(canvas);
        }

        return pixel.GetPixel(0, 0).Alpha >= Solid;
    }
}
