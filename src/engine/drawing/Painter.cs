using System.Numerics;
using BrassKey.Engine.Scene;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// Draws one frame. Everything counts in canvas units with y down. What follows each other from the same sheet is drawn with
/// one call.
/// </summary>
public sealed partial class Painter : IDisposable
{
    /// <summary>Far more repetitions than a picture can show; a wrong number must not stop the game.</summary>
    private const int MostTiles = 4096;

    private readonly SpriteSheets sheets;
    private readonly SheetBatch batch = new();
    private readonly LookFilters filters = new();
    private readonly SpriteShapes shapes;
    private SKCanvas? canvas;
    private int outerSaves;
    private Matrix3x2 window = Matrix3x2.Identity;
    private Matrix3x2 toPixels = Matrix3x2.Identity;
    private SKRectI visible;

    public Painter(SpriteSheets sheets)
    {
        this.sheets = sheets;
        shapes = new SpriteShapes(batch);
    }

    /// <summary>The alpha of all groups around what is drawn now.</summary>
    public float Alpha { get; private set; } = 1;

    /// <param name="canvas">Takes the frame.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <param name="originInPixels">Where the upper left corner of the game lies.</param>
    /// <param name="card">The graphics card, for canvases that only write down what one of its own is to show later.</param>
    public void Begin(SKCanvas canvas, float pixelsPerUnit, SKPoint originInPixels, GRRecordingContext? card = null)
    {
        sheets.Begin(card ?? canvas.Context, pixelsPerUnit);
        Open(canvas, pixelsPerUnit, originInPixels);
    }

    public void End()
    {
        batch.Flush();
        canvas!.RestoreToCount(outerSaves);
        canvas = null;
    }

    /// <summary>Where the following calls draw, and how much of their colour shows.</summary>
    /// <returns>False when nothing of them will be seen, so that they can be left out.</returns>
    public bool Place(in Matrix3x2 localToCanvas, float alpha)
    {
        if (changes is not null) EndPart();
        toPixels = localToCanvas * window;
        shapes.ToPixels = toPixels;
        Alpha = alpha;
        return ++part >= firstPart && part < endPart && (redrawn is not { } area || lastPicture.Reaches(part, area));
    }

    /// <summary>Keeps what follows inside a rectangle of the present place, which may be turned.</summary>
    public void PushClip(SKRect local)
    {
        var raw = Bare();
        raw.Save();
        raw.ClipRect(local);
        visible = raw.DeviceClipBounds;
        changes?.Add(HashCode.Combine(toPixels, local), visible);
    }

    public void PopClip()
    {
        batch.Flush();
        canvas!.Restore();
        visible = canvas.DeviceClipBounds;
    }

    /// <summary>Whether anything of a rectangle can be seen, so that the work for the rest is spared.</summary>
    public bool Sees(SKRect local) => Sees(local, 0);

    private bool Sees(SKRect local, float around)
    {
        var middle = Vector2.Transform(new Vector2(local.MidX, local.MidY), toPixels);
        var (width, height) = (Math.Abs(local.Width) / 2, Math.Abs(local.Height) / 2);
        var reachX = (Math.Abs(toPixels.M11) * width) + (Math.Abs(toPixels.M21) * height);
        var reachY = (Math.Abs(toPixels.M12) * width) + (Math.Abs(toPixels.M22) * height);
        return middle.X + reachX > visible.Left - around && middle.X - reachX < visible.Right + around
            && middle.Y + reachY > visible.Top - around && middle.Y - reachY < visible.Bottom + around;
    }

    public void Draw(Sprite sprite, SKRect place, Rgba tint) => Draw(sprite, place, tint, default);

    /// <summary>Shows a picture in a rectangle. Its sliced borders keep their size.</summary>
    public void Draw(Sprite sprite, SKRect place, Rgba tint, in SpriteLook look)
    {
        var colour = tint.WithAlpha(tint.A * Alpha);
        var (outX, outY) = (Math.Abs(look.OutlineDistance.X), Math.Abs(look.OutlineDistance.Y));
        if (colour.A <= 0 || place.Width == 0 || place.Height == 0) return;
        if (!Sees(SKRect.Inflate(place, outX, outY)))
        {
            // Whoever scrolls must not wait for it.
            if (changes is not null && Sees(place, visible.Height / 2f)) sheets.Expect(sprite);
            return;
        }

        var pixels = FindPixels(sprite, place, sprite.Slice is not null);
        var grid = new SpriteGrid(place, pixels.Source, sprite.Size, sprite.Slice);
        if (look == default)
        {
            batch.Use(pixels.Sheet, SKBlendMode.Modulate, null);
            if (pixels.Filled is { } parts && !grid.IsSliced) shapes.Parts(parts, grid, place, ColourRamp.Pack(colour));
            else shapes.Cells(grid, place, ColourRamp.Pack(colour), pixels.IsHollow);
            if (pixels.IsOpaque && colour.A >= 1) Cover(place);
            return;
        }

        if (look.OutlineColour.A > 0)
        {
            var outline = ColourRamp.Plain(look.OutlineColour.WithAlpha(look.OutlineColour.A * colour.A));
            batch.Use(pixels.Sheet, SKBlendMode.DstIn, null);
            for (var side = 0; side < 9; side++)
            {
                if (side == 4) continue;
                var moved = place;
                moved.Offset(((side % 3) - 1) * outX, ((side / 3) - 1) * outY);
                shapes.Filled(grid, moved, outline, look);
            }
        }

        batch.Use(pixels.Sheet, SKBlendMode.Modulate, filters.Find(look));
        var ramp = look.Gradient is { } gradient
            ? ColourRamp.Across(Multiply(gradient.From, colour), Multiply(gradient.To, colour), gradient.Degrees)
            : ColourRamp.Plain(colour);
        shapes.Filled(grid, place, ramp, look);
        if (look.Shine is > 0 and < 1)
        {
            batch.Use(pixels.Sheet, SKBlendMode.DstIn, null);
            shapes.Shine(grid, place, look.Shine, colour.A);
        }
    }

    public void Fill(SKRect place, Rgba colour)
    {
        if (colour.A * Alpha <= 0 || !Sees(place)) return;
        var white = UseWhite();
        shapes.Quad(
            new Vector2(place.Left, place.Top),
            new Vector2(place.Right, place.Bottom),
            white,
            white,
            ColourRamp.Pack(colour.WithAlpha(colour.A * Alpha)));
        if (colour.A * Alpha >= 1) Cover(place);
    }

    /// <summary>Shows a part of the picture: 0 to 1 is the whole of it, and beyond that it repeats.</summary>
    public void Texture(Sprite sprite, SKRect place, SKRect uv, Rgba tint)
    {
        var (left, top) = (MathF.Floor(uv.Left), MathF.Floor(uv.Top));
        var (columns, rows) = (MathF.Ceiling(uv.Right) - left, MathF.Ceiling(uv.Bottom) - top);
        if (!(columns * rows is > 0 and < MostTiles) || columns < 0 || tint.A * Alpha <= 0 || !Sees(place)) return;
        var unit = new Vector2(place.Width / uv.Width, place.Height / uv.Height);
        var pixels = FindPixels(sprite, SKRect.Create(unit.X, unit.Y), false);
        batch.Use(pixels.Sheet, SKBlendMode.Modulate, null);
        var colour = ColourRamp.Pack(tint.WithAlpha(tint.A * Alpha));
        var (origin, source) = (new Vector2(place.Left, place.Top), pixels.Source);
        var (pixelOrigin, pixelSize) = (new Vector2(source.Left, source.Top), new Vector2(source.Width, source.Height));
        for (var tile = 0; tile < columns * rows; tile++)
        {
            var corner = new Vector2(left + (tile % (int)columns), top + (tile / (int)columns));
            var min = Vector2.Max(corner, new Vector2(uv.Left, uv.Top));
            var max = Vector2.Min(corner + Vector2.One, new Vector2(uv.Right, uv.Bottom));
            shapes.Quad(
                origin + ((min - new Vector2(uv.Left, uv.Top)) * unit),
                origin + ((max - new Vector2(uv.Left, uv.Top)) * unit),
                pixelOrigin + ((min - corner) * pixelSize),
                pixelOrigin + ((max - corner) * pixelSize),
                colour);
        }
    }

    /// <summary>
    /// For texts and puppets: the canvas with the present place and clip. They multiply <see cref="Alpha"/> in themselves, and
    /// leave matrix and clip as they found them. Without a word from <see cref="Tell"/> they are drawn in every frame.
    /// </summary>
    public SKCanvas Raw()
    {
        isUntold = true;
        return Bare();
    }

    public void Dispose()
    {
        blind?.Dispose();
        backdrop.Dispose();
        batch.Dispose();
        filters.Dispose();
    }

    private static Rgba Multiply(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    private void Open(SKCanvas canvas, float pixelsPerUnit, SKPoint originInPixels)
    {
        this.canvas = canvas;
        batch.Begin(canvas, changes);
        window = Matrix3x2.CreateScale(pixelsPerUnit) * Matrix3x2.CreateTranslation(originInPixels.X, originInPixels.Y);
        outerSaves = canvas.Save();
        (part, isUntold) = (0, false);
        Place(Matrix3x2.Identity, 1);
        PushClip(new SKRect(0, 0, Stage.Width, Stage.Height));
    }

    private SKCanvas Bare()
    {
        batch.Flush();
        canvas!.SetMatrix(Matrix());
        return canvas;
    }

    private SKMatrix Matrix() => new(toPixels.M11, toPixels.M21, toPixels.M31, toPixels.M12, toPixels.M22, toPixels.M32, 0, 0, 1);

    private SheetPlace FindPixels(Sprite sprite, SKRect place, bool keepsSize)
    {
        var (right, down) = (new Vector2(toPixels.M11, toPixels.M12), new Vector2(toPixels.M21, toPixels.M22));
        var density = new Vector2(right.Length(), down.Length());
        if (!keepsSize) density *= new Vector2(Math.Abs(place.Width), Math.Abs(place.Height)) / sprite.Size;
        return sheets.Find(sprite, Math.Max(density.X, density.Y));
    }

    private Vector2 UseWhite()
    {
        var sheet = batch.Sheet ?? sheets.AnySheet();
        batch.Use(sheet, SKBlendMode.Modulate, null);
        return Sheet.White;
    }
}
