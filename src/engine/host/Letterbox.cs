using System.Numerics;
using BrassKey.Engine.Scene;
using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>Where the canvas lies in a window of any shape: as large as it fits, in the middle.</summary>
/// <param name="PixelsPerUnit">How large a canvas unit is shown.</param>
/// <param name="Origin">The canvas's upper left corner in the window's pixels.</param>
internal readonly record struct Letterbox(float PixelsPerUnit, SKPoint Origin)
{
    public static Letterbox Of(int pixelWidth, int pixelHeight)
    {
        var scale = Math.Min(pixelWidth / Stage.Width, pixelHeight / Stage.Height);
        // On whole pixels, or every straight edge of the game would be blurred.
        var left = MathF.Floor((pixelWidth - (Stage.Width * scale)) / 2);
        var top = MathF.Floor((pixelHeight - (Stage.Height * scale)) / 2);
        return new Letterbox(scale, new SKPoint(left, top));
    }

    /// <summary>The canvas position, y up, of a pixel of the window.</summary>
    public Vector2 ToCanvas(float x, float y) =>
        new((x - Origin.X) / PixelsPerUnit, Stage.Height - ((y - Origin.Y) / PixelsPerUnit));

    /// <summary>The window's pixel at a canvas position.</summary>
    public Vector2 FromCanvas(Vector2 place) =>
        new(Origin.X + (place.X * PixelsPerUnit), Origin.Y + ((Stage.Height - place.Y) * PixelsPerUnit));
}
