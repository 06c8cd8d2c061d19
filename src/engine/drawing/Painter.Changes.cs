using SkiaSharp;

namespace BrassKey.Engine.Drawing;

// Most of the time little moves on a screen. What stays as it was isn't drawn again.
public sealed partial class Painter
{
    private readonly PictureChanges lastPicture = new();
    private readonly Backdrop backdrop = new();
    private SKNoDrawCanvas? blind;
    private SKSizeI blindSize;
    private int part;
    private int firstPart;
    private int endPart = int.MaxValue;

    /// <summary>Set while only an area is drawn.</summary>
    private SKRectI? redrawn;

    /// <summary>Set while the frame is only looked at.</summary>
    private PictureChanges? changes;

    /// <summary>Something was drawn on the bare canvas, and nobody said what.</summary>
    private bool isUntold;

    private int untold;

    /// <summary>Looks at a frame without drawing it.</summary>
    /// <param name="size">The canvas's, in pixels.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <param name="originInPixels">Where the upper left corner of the game lies.</param>
    /// <param name="card">The graphics card that will draw it, if there is one.</param>
    /// <param name="draw">Draws the frame.</param>
    /// <returns>Where it differs from the frame that was looked at before; holds until the next look.</returns>
    public IReadOnlyList<SKRectI> Look(SKSizeI size, float pixelsPerUnit, SKPoint originInPixels, GRRecordingContext? card, Action draw)
    {
        if (blind is null || blindSize != size)
        {
            blind?.Dispose();
            (blind, blindSize) = (new SKNoDrawCanvas(size.Width, size.Height), size);
            backdrop.Drop();
        }

        sheets.Begin(card, pixelsPerUnit);
        changes = lastPicture;
        Open(blind, pixelsPerUnit, originInPixels);
        draw();
        EndPart();
        End();
        changes = null;
        lastPicture.End();
        // A card is as quick with the parts themselves.
        backdrop.Follow(card is null ? lastPicture.FirstChanged : 0);
        return lastPicture.Areas;
    }

    /// <summary>Draws an area of the frame that was looked at.</summary>
    /// <param name="canvas">Keeps what it shows outside of the area.</param>
    /// <param name="area">In pixels.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <param name="originInPixels">Where the upper left corner of the game lies.</param>
    /// <param name="ground">What is seen where the game isn't.</param>
    /// <param name="draw">Draws the frame.</param>
    public void Redraw(SKCanvas canvas, SKRectI area, float pixelsPerUnit, SKPoint originInPixels, SKColor ground, Action draw)
    {
        if (backdrop.IsDue) RenewBackdrop(pixelsPerUnit, originInPixels, ground, draw);
        var saves = canvas.Save();
        canvas.ClipRect(area);
        canvas.Clear(ground);
        (firstPart, redrawn) = (lastPicture.FirstSeen(area), area);
        if (backdrop.Parts > firstPart)
        {
            backdrop.Draw(canvas);
            firstPart = backdrop.Parts;
        }

        Open(canvas, pixelsPerUnit, originInPixels);
        draw();
        End();
        (firstPart, redrawn) = (0, null);
        canvas.RestoreToCount(saves);
    }

    private void RenewBackdrop(float pixelsPerUnit, SKPoint originInPixels, SKColor ground, Action draw) =>
        backdrop.Renew(blindSize, (still, parts) =>
        {
            endPart = parts;
            still.Clear(ground);
            Open(still, pixelsPerUnit, originInPixels);
            draw();
            End();
            endPart = int.MaxValue;
        });

    /// <summary>Describes what was just drawn on <see cref="Raw"/>.</summary>
    public void Tell(in Trace trace) => Tell(new ReadOnlySpan<Trace>(in trace));

    /// <summary>Describes it piece by piece, so that only those are drawn again that look different.</summary>
    public void Tell(ReadOnlySpan<Trace> traces)
    {
        isUntold = false;
        if (changes is null) return;
        foreach (ref readonly var trace in traces)
        {
            // Soft edges take up one more pixel.
            var area = SKRectI.Inflate(SKRectI.Ceiling(Matrix().MapRect(trace.Reach), outwards: true), 1, 1);
            changes.Add(HashCode.Combine(trace.Look, toPixels), trace.Reach.IsEmpty ? SKRectI.Empty : SKRectI.Intersect(visible, area));
        }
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
