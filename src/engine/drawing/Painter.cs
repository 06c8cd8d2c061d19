using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// Draws one frame. Everything counts in canvas units with y down. What follows each other from the same sheet is drawn with
/// one call.
/// </summary>
public sealed class Painter(SpriteSheets sheets) : IDisposable
{
    public const float CanvasWidth = 1080;
    public const float CanvasHeight = 1920;

    /// <summary>Far more repetitions than a picture can show; a wrong number must not stop the game.</summary>
    private const int MostTiles = 4096;

    private readonly SheetBatch batch = new();
    private readonly LookFilters filters = new();
    private SKCanvas? canvas;
    private int outerSaves;
    private Matrix3x2 window = Matrix3x2.Identity;
    private Matrix3x2 toPixels = Matrix3x2.Identity;
    private SKRectI visible;

    /// <summary>The alpha of all groups around what is drawn now.</summary>
    public float Alpha { get; private set; } = 1;

    public void Begin(SKCanvas canvas, float pixelsPerUnit, SKPoint originInPixels)
    {
        sheets.Begin(canvas.Context, pixelsPerUnit);
        this.canvas = canvas;
        batch.Begin(canvas);
        window = Matrix3x2.CreateScale(pixelsPerUnit) * Matrix3x2.CreateTranslation(originInPixels.X, originInPixels.Y);
        outerSaves = canvas.SaveCount;
        Place(Matrix3x2.Identity, 1);
        PushClip(new SKRect(0, 0, CanvasWidth, CanvasHeight));
    }

    public void End()
    {
        batch.Flush();
        canvas!.RestoreToCount(outerSaves);
        canvas = null;
    }

    /// <summary>Where the following calls draw, and how much of their colour shows.</summary>
    public void Place(in Matrix3x2 localToCanvas, float alpha)
    {
        toPixels = localToCanvas * window;
        Alpha = alpha;
    }

    /// <summary>Keeps what follows inside a rectangle of the present place, which may be turned.</summary>
    public void PushClip(SKRect local)
    {
        var raw = Raw();
        raw.Save();
        raw.ClipRect(local);
        visible = raw.DeviceClipBounds;
    }

    public void PopClip()
    {
        batch.Flush();
        canvas!.Restore();
        visible = canvas.DeviceClipBounds;
    }

    /// <summary>Whether anything of a rectangle can be seen, so that the work for the rest is spared.</summary>
    public bool Sees(SKRect local)
    {
        var middle = Vector2.Transform(new Vector2(local.MidX, local.MidY), toPixels);
        var (width, height) = (Math.Abs(local.Width) / 2, Math.Abs(local.Height) / 2);
        var reachX = (Math.Abs(toPixels.M11) * width) + (Math.Abs(toPixels.M21) * height);
        var reachY = (Math.Abs(toPixels.M12) * width) + (Math.Abs(toPixels.M22) * height);
        return middle.X + reachX > visible.Left && middle.X - reachX < visible.Right
            && middle.Y + reachY > visible.Top && middle.Y - reachY < visible.Bottom;
    }

    public void Draw(Sprite sprite, SKRect place, Rgba tint) => Draw(sprite, place, tint, default);

    /// <summary>Shows a picture in a rectangle. Its sliced borders keep their size.</summary>
    public void Draw(Sprite sprite, SKRect place, Rgba tint, in SpriteLook look)
    {
        var colour = tint.WithAlpha(tint.A * Alpha);
        var (outX, outY) = (Math.Abs(look.OutlineDistance.X), Math.Abs(look.OutlineDistance.Y));
        if (colour.A <= 0 || !Sees(SKRect.Inflate(place, outX, outY))) return;
        var pixels = FindPixels(sprite, place, sprite.Slice is not null);
        var grid = new SpriteGrid(place, pixels.Source, sprite.Size, sprite.Slice);
        if (look == default)
        {
            batch.Use(pixels.Sheet, SKBlendMode.Modulate, null);
            Cells(grid, place, ColourRamp.Pack(colour));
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
                Filled(grid, moved, outline, look);
            }
        }

        batch.Use(pixels.Sheet, SKBlendMode.Modulate, filters.Find(look));
        var ramp = look.Gradient is { } gradient
            ? ColourRamp.Across(Multiply(gradient.From, colour), Multiply(gradient.To, colour), gradient.Degrees)
            : ColourRamp.Plain(colour);
        Filled(grid, place, ramp, look);
        if (look.Shine is > 0 and < 1)
        {
            batch.Use(pixels.Sheet, SKBlendMode.DstIn, null);
            Shine(grid, place, look.Shine, colour.A);
        }
    }

    public void Fill(SKRect place, Rgba colour)
    {
        if (colour.A * Alpha <= 0 || !Sees(place)) return;
        var white = UseWhite();
        Quad(
            new Vector2(place.Left, place.Top),
            new Vector2(place.Right, place.Bottom),
            white,
            white,
            ColourRamp.Pack(colour.WithAlpha(colour.A * Alpha)));
    }

    /// <summary>Draws triangles of one colour, three indices each.</summary>
    public void Mesh(ReadOnlySpan<Vector2> points, ReadOnlySpan<ushort> triangles, Rgba colour)
    {
        var white = UseWhite();
        var packed = ColourRamp.Pack(colour.WithAlpha(colour.A * Alpha));
        var first = batch.Reserve(points.Length, triangles.Length);
        foreach (var point in points) batch.Point(Vector2.Transform(point, toPixels), white, packed);
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            batch.Triangle(first + triangles[i], first + triangles[i + 1], first + triangles[i + 2]);
    }

    /// <summary>Shows the part <paramref name="uv"/> of the picture, where 0 to 1 is the whole of it; beyond that it repeats.</summary>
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
            Quad(
                origin + ((min - new Vector2(uv.Left, uv.Top)) * unit),
                origin + ((max - new Vector2(uv.Left, uv.Top)) * unit),
                pixelOrigin + ((min - corner) * pixelSize),
                pixelOrigin + ((max - corner) * pixelSize),
                colour);
        }
    }

    /// <summary>
    /// For texts and puppets: the canvas with the present place and clip. They multiply <see cref="Alpha"/> in themselves, and
    /// leave matrix and clip as they found them.
    /// </summary>
    public SKCanvas Raw()
    {
        batch.Flush();
        var m = toPixels;
        canvas!.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        return canvas;
    }

    public void Dispose()
    {
        batch.Dispose();
        filters.Dispose();
    }

    private static Rgba Multiply(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    private SheetPlace FindPixels(Sprite sprite, SKRect place, bool keepsSize)
    {
        var density = new Vector2(new Vector2(toPixels.M11, toPixels.M12).Length(), new Vector2(toPixels.M21, toPixels.M22).Length());
        if (!keepsSize) density *= new Vector2(Math.Abs(place.Width), Math.Abs(place.Height)) / sprite.Size;
        return sheets.Find(sprite, Math.Max(density.X, density.Y));
    }

    private Vector2 UseWhite()
    {
        var sheet = batch.Sheet ?? sheets.AnySheet();
        batch.Use(sheet, SKBlendMode.Modulate, null);
        return sheet.White;
    }

    private void Quad(Vector2 min, Vector2 max, Vector2 pixelMin, Vector2 pixelMax, uint colour)
    {
        var first = batch.Reserve(4, 6);
        batch.Point(Vector2.Transform(min, toPixels), pixelMin, colour);
        batch.Point(Vector2.Transform(new Vector2(max.X, min.Y), toPixels), new Vector2(pixelMax.X, pixelMin.Y), colour);
        batch.Point(Vector2.Transform(max, toPixels), pixelMax, colour);
        batch.Point(Vector2.Transform(new Vector2(min.X, max.Y), toPixels), new Vector2(pixelMin.X, pixelMax.Y), colour);
        batch.Triangle(first, first + 1, first + 2);
        batch.Triangle(first, first + 2, first + 3);
    }

    private void Cells(in SpriteGrid grid, SKRect place, uint colour)
    {
        var (origin, size) = (new Vector2(place.Left, place.Top), new Vector2(place.Width, place.Height));
        for (var i = 0; i < grid.Count; i++)
        {
            var (min, max, pixelMin, pixelMax) = grid[i];
            if (min.X < max.X && min.Y < max.Y) Quad(origin + (min * size), origin + (max * size), pixelMin, pixelMax, colour);
        }
    }

    private void Filled(in SpriteGrid grid, SKRect place, in ColourRamp ramp, in SpriteLook look)
    {
        Span<Vector2> shape = stackalloc Vector2[ConvexShape.Capacity];
        var fill = Math.Clamp(look.FillAmount, 0, 1);
        if (look.Fill is FillKind.Clockwise or FillKind.CounterClockwise)
        {
            for (var quarter = 0; quarter < fill * 4; quarter++)
                Piece(grid, place, shape, Quarter(shape, look, quarter, (fill * 4) - quarter), ramp);
            return;
        }

        var (min, max) = look.Fill switch
        {
            FillKind.FromLeft => (Vector2.Zero, new Vector2(fill, 1)),
            FillKind.FromRight => (new Vector2(1 - fill, 0), Vector2.One),
            FillKind.FromTop => (Vector2.Zero, new Vector2(1, fill)),
            FillKind.FromBottom => (new Vector2(0, 1 - fill), Vector2.One),
            _ => (Vector2.Zero, Vector2.One),
        };
        if (min.X < max.X && min.Y < max.Y) Piece(grid, place, shape, ConvexShape.Box(shape, min, max), ramp);
    }

    /// <summary>One of the four quarters of a round fill, and of the last one only the part that is reached.</summary>
    private static int Quarter(Span<Vector2> shape, in SpriteLook look, int quarter, float part)
    {
        var turn = look.Fill == FillKind.Clockwise ? 1 : -1;
        var from = ((int)look.FillStart + (turn * quarter)) * MathF.PI / 2;
        var middle = new Vector2(0.5f);
        var corner = middle + ((Towards(from) + Towards(from + (turn * MathF.PI / 2))) / 2);
        var count = ConvexShape.Box(shape, Vector2.Min(middle, corner), Vector2.Max(middle, corner));
        if (part >= 1) return count;
        var hand = from + (turn * part * MathF.PI / 2);
        var behind = -turn * new Vector2(MathF.Cos(hand), MathF.Sin(hand));
        return ConvexShape.Cut(shape, count, behind, Vector2.Dot(middle, behind));
    }

    /// <summary>The direction of a clock's hand.</summary>
    private static Vector2 Towards(float angle) => new(MathF.Sin(angle), -MathF.Cos(angle));

    private void Shine(in SpriteGrid grid, SKRect place, float position, float alpha)
    {
        const float slant = 0.35f, half = 0.16f;
        var across = new Vector2(1, slant);
        var centre = -half + (position * (1 + slant + (2 * half)));
        var (clear, light) = (Rgba.White.WithAlpha(0), Rgba.White.WithAlpha(0.75f * alpha));
        Span<Vector2> shape = stackalloc Vector2[ConvexShape.Capacity];
        for (var side = 0; side < 2; side++)
        {
            var start = centre - half + (side * half);
            var count = ConvexShape.Box(shape, Vector2.Zero, Vector2.One);
            count = ConvexShape.Cut(shape, count, across, start);
            count = ConvexShape.Cut(shape, count, -across, -start - half);
            var ramp = new ColourRamp(side == 0 ? clear : light, side == 0 ? light : clear, across / half, -start / half);
            Piece(grid, place, shape, count, ramp);
        }
    }

    /// <summary>Draws of each cell what lies inside a shape.</summary>
    private void Piece(in SpriteGrid grid, SKRect place, ReadOnlySpan<Vector2> shape, int count, in ColourRamp ramp)
    {
        var (origin, size) = (new Vector2(place.Left, place.Top), new Vector2(place.Width, place.Height));
        Span<Vector2> corners = stackalloc Vector2[ConvexShape.Capacity];
        for (var i = 0; i < grid.Count; i++)
        {
            var (min, max, pixelMin, pixelMax) = grid[i];
            if (min.X >= max.X || min.Y >= max.Y) continue;
            shape[..count].CopyTo(corners);
            var left = count;
            if (grid.IsSliced)
            {
                left = ConvexShape.Cut(corners, left, Vector2.UnitX, min.X);
                left = ConvexShape.Cut(corners, left, -Vector2.UnitX, -max.X);
                left = ConvexShape.Cut(corners, left, Vector2.UnitY, min.Y);
                left = ConvexShape.Cut(corners, left, -Vector2.UnitY, -max.Y);
            }

            if (left < 3) continue;
            var first = batch.Reserve(left, (left - 2) * 3);
            foreach (var corner in corners[..left])
            {
                var pixel = pixelMin + ((corner - min) / (max - min) * (pixelMax - pixelMin));
                batch.Point(Vector2.Transform(origin + (corner * size), toPixels), pixel, ramp.At(corner));
            }

            for (var corner = 2; corner < left; corner++) batch.Triangle(first, first + corner - 1, first + corner);
        }
    }
}
