using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// One picture of all that stands still behind the first thing that moves. The processor copies it in a fraction of the time
/// that it takes to put a room together again behind everybody who breathes.
/// </summary>
internal sealed class Backdrop : IDisposable
{
    /// <summary>To make it takes as long as a whole frame, so it must be worth it.</summary>
    private const int LooksAtRest = 120;

    private readonly SKPaint copying = new() { BlendMode = SKBlendMode.Src };
    private SKImage? picture;
    private int looks;
    private int unmoved = int.MaxValue;
    private int wanted;

    /// <summary>How many parts of the frame it shows, from the hindmost on.</summary>
    public int Parts { get; private set; }

    /// <summary>Whether more stands still by now than it shows.</summary>
    public bool IsDue => wanted > Parts;

    /// <summary>Hears of each frame.</summary>
    /// <param name="firstChanged">The hindmost part that differs from the frame before.</param>
    public void Follow(int firstChanged)
    {
        if (firstChanged < Parts) Drop();
        if (firstChanged < wanted) wanted = 0;
        unmoved = Math.Min(unmoved, firstChanged);
        if (++looks < LooksAtRest) return;
        (wanted, unmoved, looks) = (unmoved, int.MaxValue, 0);
    }

    /// <param name="size">The frame's, in pixels.</param>
    /// <param name="draw">Draws so many parts of the frame.</param>
    public void Renew(SKSizeI size, Action<SKCanvas, int> draw)
    {
        Drop();
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        draw(surface.Canvas, wanted);
        (picture, Parts) = (surface.Snapshot(), wanted);
    }

    public void Draw(SKCanvas canvas) => canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, copying);

    public void Dispose()
    {
        Drop();
        copying.Dispose();
    }

    public void Drop()
    {
        picture?.Dispose();
        (picture, Parts) = (null, 0);
    }
}
