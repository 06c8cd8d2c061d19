/*
 * Draws into a bitmap with one alpha byte per pixel and returns the bytes, so that tests can
 * compare drawings exactly.
 */
using System.Numerics;
using BrassKey.Engine.Text;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Text;

/// <summary>How dark a drawn text makes each pixel.</summary>
internal static class TextPicture
{
    public const int Width = 400;
    public const int Height = 300;

    public static byte[] Of(Action<SKCanvas, Vector2> draw)
    {
        using var picture = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Alpha8));
        using var canvas = new SKCanvas(picture);
        // The margin keeps strokes that reach left of or above the corner inside the picture.
        draw(canvas, new Vector2(20, 20));
        canvas.Flush();
        return picture.Bytes;
    }

    public static byte[] Of(TextBlock text, int shownUnits = int.MaxValue) =>
        Of((canvas, corner) => text.Draw(canvas, corner, shownUnits));
}
