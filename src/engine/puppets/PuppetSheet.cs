using System.Numerics;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Puppets;

/// <summary>
/// All pieces of a figure on one picture, so that one call draws the figure. The picture lies in memory; the graphics card
/// keeps its own copy as long as it is shown.
/// </summary>
internal sealed class PuppetSheet
{
    /// <summary>Keeps neighbours out of each other's edges, on the smallest picture as well.</summary>
    private const int Gap = 1 << MostHalvings;

    private const int MostHalvings = 2;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly float density;

    /// <summary>All pieces, then the same in half the size and in a quarter, for figures that are shown that small.</summary>
    private readonly List<SKImage> images = [];
    private readonly SKRect[] sources;
    private readonly SKRect[] drawn;
    private readonly SKRect clear;
    private readonly SKRotationScaleMatrix[] places;
    private readonly SKColor[] colours;
    private readonly Trace[] traces;
    private readonly SKPaint layer = new();

    public PuppetSheet(PuppetFigure figure, float pixelsPerUnit, int growth)
    {
        PixelsPerUnit = pixelsPerUnit;
        Growth = growth;
        // Turned pieces lie between the pixels; in a small window finer ones keep their lines clear.
        density = pixelsPerUnit * Math.Clamp(1 / pixelsPerUnit, 1, 1.8f) * (1 << growth);
        sources = new SKRect[figure.Pieces.Length];
        drawn = new SKRect[sources.Length];
        places = new SKRotationScaleMatrix[sources.Length];
        colours = new SKColor[sources.Length];
        traces = new Trace[sources.Length];
        var size = Arrange(figure.Pieces);
        clear = SKRect.Create(0, size.Height - 1, 1, 1);
        using var bitmap = new SKBitmap(size.Width, size.Height);
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            for (var i = 0; i < sources.Length; i++)
            {
                canvas.Save();
                canvas.ClipRect(sources[i]);
                canvas.Translate(sources[i].Left, sources[i].Top);
                canvas.Scale(density);
                canvas.Translate(-Left(figure.Pieces[i]), -Top(figure.Pieces[i]));
                figure.Pieces[i].Draw(canvas);
                canvas.Restore();
            }
        }

        bitmap.SetImmutable();
        images.Add(SKImage.FromBitmap(bitmap));
    }

    public float PixelsPerUnit { get; }

    /// <summary>How often the pixels were doubled for figures that are shown larger than drawn.</summary>
    public int Growth { get; }

    /// <returns>What each piece has left; holds until the next drawing.</returns>
    public ReadOnlySpan<Trace> Draw(SKCanvas canvas, FigurePose pose, Rgba colour, bool flip, float shownDensity)
    {
        var halvings = 0;
        while (halvings < MostHalvings && density / (1 << halvings) > 2 * shownDensity) halvings++;
        var reach = Place(pose, 1 << halvings);
        if (reach.IsEmpty || colour.A <= 0) return default;
        var saves = canvas.Save();
        if (flip) canvas.Scale(-1, 1);
        if (!canvas.QuickReject(reach))
        {
            // The pieces overlap at the joints, so the figure fades as a whole.
            if (colour.A < 1)
            {
                layer.ColorF = new SKColorF(1, 1, 1, colour.A);
                canvas.SaveLayer(reach, layer);
            }

            var tinted = pose.IsFaded || colour.WithAlpha(1) != Rgba.White;
            if (tinted) Tint(pose, colour);
            while (images.Count <= halvings) images.Add(Halve(images[^1]));
            canvas.DrawAtlas(images[halvings], drawn, places, tinted ? colours : null, SKBlendMode.Modulate, Smooth, null);
        }

        canvas.RestoreToCount(saves);
        Mark(pose, colour, flip);
        return traces;
    }

    private static SKImage Halve(SKImage image)
    {
        using var bitmap = new SKBitmap(image.Width / 2, image.Height / 2);
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap)) canvas.DrawImage(image, bitmap.Info.Rect, Smooth);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private void Mark(FigurePose pose, Rgba colour, bool flip)
    {
        for (var i = 0; i < traces.Length; i++)
        {
            var reach = drawn[i] == clear ? SKRect.Empty : Box(i);
            if (flip) reach = new SKRect(-reach.Right, reach.Top, -reach.Left, reach.Bottom);
            var place = places[i];
            var look = HashCode.Combine(this, colour, flip, i, pose.AlphaOf(pose.Figure.Pieces[i].Bone), new Vector4(place.SCos, place.SSin, place.TX, place.TY));
            traces[i] = new Trace(look, reach);
        }
    }

    /// <summary>What a piece covers.</summary>
    private SKRect Box(int piece)
    {
        var place = places[piece];
        var across = new Vector2(place.SCos, place.SSin) * drawn[piece].Width;
        var down = new Vector2(-place.SSin, place.SCos) * drawn[piece].Height;
        return new SKRect(
            place.TX + Math.Min(across.X, 0) + Math.Min(down.X, 0),
            place.TY + Math.Min(across.Y, 0) + Math.Min(down.Y, 0),
            place.TX + Math.Max(across.X, 0) + Math.Max(down.X, 0),
            place.TY + Math.Max(across.Y, 0) + Math.Max(down.Y, 0));
    }

    private float Left(FigurePiece piece) => piece.Box.Left - (1 / density);

    private float Top(FigurePiece piece) => piece.Box.Top - (1 / density);

    /// <summary>Lays the pieces out in rows, the high ones first.</summary>
    private SKSizeI Arrange(FigurePiece[] pieces)
    {
        // One pixel around each piece is left for its soft edge.
        var sizes = pieces.Select(piece => new SKSizeI(
            (int)MathF.Ceiling(piece.Box.Width * density) + 2, (int)MathF.Ceiling(piece.Box.Height * density) + 2)).ToArray();
        var side = MathF.Sqrt(1.2f * sizes.Sum(size => (float)size.Width * size.Height));
        var width = Math.Max(sizes.Max(size => size.Width), (int)side) + Gap;
        var (x, y, row) = (0, 0, 0);
        foreach (var i in Enumerable.Range(0, sizes.Length).OrderByDescending(i => sizes[i].Height))
        {
            if (x + sizes[i].Width > width) (x, y, row) = (0, y + row, 0);
            sources[i] = SKRect.Create(x, y, sizes[i].Width, sizes[i].Height);
            x += sizes[i].Width + Gap;
            row = Math.Max(row, sizes[i].Height + Gap);
        }

        return new SKSizeI(Even(width), Even(y + row));

        // Halved, each pixel is the mean of four.
        static int Even(int length) => (length + Gap - 1) / Gap * Gap;
    }

    /// <summary>Puts every piece where its bone is.</summary>
    /// <param name="pose">Where the bones are.</param>
    /// <param name="shrink">How much smaller the picture is that the pieces are taken from.</param>
    /// <returns>What the whole figure covers.</returns>
    private SKRect Place(FigurePose pose, int shrink)
    {
        var pieces = pose.Figure.Pieces;
        var reach = SKRect.Empty;
        for (var i = 0; i < pieces.Length; i++)
        {
            var piece = pieces[i];
            var turn = pose.TurnOf(piece.Bone) / density * shrink;
            if (!pose.Motion.Worn[i] || pose.AlphaOf(piece.Bone) <= 0 || turn == default)
            {
                // Nothing may have no size at all: the call would leave out whatever follows.
                (drawn[i], places[i]) = (clear, SKRotationScaleMatrix.Identity);
                continue;
            }

            var source = sources[i];
            drawn[i] = SKRect.Create(source.Left / shrink, source.Top / shrink, source.Width / shrink, source.Height / shrink);
            var corner = pose.Place(piece.Bone, new(Left(piece), Top(piece)));
            places[i] = new SKRotationScaleMatrix(turn.X, turn.Y, corner.X, corner.Y);
            var box = Box(i);
            reach = reach.IsEmpty ? box : SKRect.Union(reach, box);
        }

        return reach;
    }

    private void Tint(FigurePose pose, Rgba colour)
    {
        for (var i = 0; i < colours.Length; i++)
        {
            var alpha = pose.AlphaOf(pose.Figure.Pieces[i].Bone);
            colours[i] = (SKColor)new SKColorF(colour.R, colour.G, colour.B, alpha);
        }
    }
}
