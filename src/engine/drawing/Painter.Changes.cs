using SkiaSharp;

namespace BrassKey.Engine.Drawing;

// Most of the time little moves on a screen. What stays as it was isn't drawn again.
public sealed partial class Painter
{
    private readonly PictureChanges lastPicture = new();
    private SKNoDrawCanvas? blind;
    private int part;
    private int firstPart;

    /// <summary>Set while the frame is only looked at.</summary>
    private PictureChanges? changes;

    /// <summary>Something was drawn on the bare canvas, and nobody said what.</summary>
    private bool isUntold;

    private int untold;

    /// <summary>Brings a canvas that shows the last frame up to date: only what differs is drawn.</summary>
    /// <param name="canvas">What this method drew on before, or a new canvas.</param>
    /// <param name="isNew">Whether the canvas shows nothing yet.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <param name="originInPixels">Where the upper left corner of the game lies.</param>
    /// <param name="ground">What is seen where the game isn't.</param>
    /// <param name="draw">Draws the frame. It is called twice, the first time only to look.</param>
    /// <returns>The area that was drawn.</returns>
    public SKRectI Update(SKCanvas canvas, bool isNew, float pixelsPerUnit, SKPoint originInPixels, SKColor ground, Action draw)
    {
        var whole = canvas.DeviceClipBounds;
        if (blind is null || isNew)
        {
            blind?.Dispose();
            blind = new SKNoDrawCanvas(whole.Width, whole.Height);
        }

        sheets.Begin(canvas.Context, pixelsPerUnit);
        changes = lastPicture;
        Open(blind, pixelsPerUnit, originInPixels);
        draw();
        EndPart();
        End();
        changes = null;
        lastPicture.End(isNew ? whole : SKRectI.Empty);
        if (lastPicture.Area.IsEmpty) return SKRectI.Empty;

        var saves = canvas.Save();
        canvas.ClipRect(lastPicture.Area);
        canvas.Clear(ground);
        firstPart = lastPicture.FirstSeen;
        Open(canvas, pixelsPerUnit, originInPixels);
        draw();
        End();
        firstPart = 0;
        canvas.RestoreToCount(saves);
        return lastPicture.Area;
    }

    /// <summary>Describes what was just drawn on <see cref="Raw"/>.</summary>
    public void Tell(in Trace trace)
    {
        isUntold = false;
        if (changes is null) return;
        // Soft edges take up one more pixel.
        var area = SKRectI.Inflate(SKRectI.Ceiling(Matrix().MapRect(trace.Reach), outwards: true), 1, 1);
        changes.Add(HashCode.Combine(trace.Look, toPixels), SKRectI.Intersect(visible, area));
    }

    private void EndPart()
    {
        batch.Flush();
        if (isUntold) changes!.Add(untold++, visible);
        isUntold = false;
        changes!.EndPart();
    }

    /// <summary>What is drawn there hides all that lies behind it.</summary>
    private void Cover(SKRect place)
    {
        if (changes is null || toPixels.M12 != 0 || toPixels.M21 != 0 || !canvas!.IsClipRect) return;
        var pixels = Matrix().MapRect(place);
        // A pixel belongs to the picture when its middle does.
        const float half = 0.49f;
        var (left, top) = ((int)MathF.Ceiling(pixels.Left - half), (int)MathF.Ceiling(pixels.Top - half));
        var (right, bottom) = ((int)MathF.Floor(pixels.Right + half), (int)MathF.Floor(pixels.Bottom + half));
        changes.Cover(SKRectI.Intersect(visible, new SKRectI(left, top, right, bottom)));
    }
}
