using SkiaSharp;

namespace BrassKey.Game.Frame.Widgets;

/// <summary>
/// Darkens everything but a hole, and lets fingers through inside a target alone, so that a guided player can touch just
/// what the hole shows.
/// </summary>
public sealed class HollowOutImage : Graphic, IPointerDownHandler
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private SKPath? shape;
    private (Vector2 Origin, float Radius, Vector2 Corner, int Precision, Vector2 Size, bool Round, bool Reverse, Vector2 Area, Vector2 Scale, SKRect? Open) drawn;
    private Vector2 corner;

    /// <summary>The only area where fingers pass. Without one everything is blocked.</summary>
    [Authored] public RectTransform? targetRect { get; set; }

    /// <summary>Stays light as a whole, and lets fingers pass as well.</summary>
    [Authored] public RectTransform? openRect { get; set; }

    /// <summary>A circle or a rectangle with round corners; else a plain rectangle.</summary>
    [Authored] public bool HollowCircle { get; set; } = true;

    /// <summary>Fills the hole's shape and leaves the rest.</summary>
    [Authored] public bool Reverse { get; set; }

    /// <summary>The hole's middle, as seen from the pivot.</summary>
    [Authored] public Vector2 origin { get; set; }
    [Authored] public float radius { get; set; } = 300;

    /// <summary>Half the straight edges between round corners; none makes a circle.</summary>
    [Authored] public Vector2 cornerSize
    {
        get => corner;
        set => corner = Vector2.Max(value, Vector2.Zero);
    }

    /// <summary>Points between the ends of each quarter of the circle.</summary>
    [Authored] public int precision { get; set; } = 25;

    /// <summary>Half the size of a rectangular hole.</summary>
    [Authored] public Vector2 size { get; set; }

    /// <summary>Hears of every finger that is kept back.</summary>
    public Action? Refused { get; set; }

    public void OnPointerDown(PointerEvent pointer) => Refused?.Invoke();

    public void SetTarget(Vector2 origin, float radius, int precision = 25) => (this.origin, this.radius, this.precision) = (origin, radius, precision);

    protected override void Draw(Painter painter)
    {
        var open = OpenArea();
        var now = (origin, radius, corner, precision, size, HollowCircle, Reverse, Rect.Size, Rect.Scale, open);
        if (shape is null || now != drawn)
        {
            shape?.Dispose();
            shape = MakeShape(open);
            drawn = now;
        }

        paint.ColorF = new SKColorF(Color.R, Color.G, Color.B, Color.A * painter.Alpha);
        painter.Raw().DrawPath(shape, paint);
        painter.Tell(new Trace(HashCode.Combine(shape, paint.ColorF), shape.Bounds));
    }

    protected override void Destroyed()
    {
        shape?.Dispose();
        paint.Dispose();
    }

    protected override bool Catches(Vector2 worldPoint) => !IsIn(targetRect, worldPoint) && !IsIn(openRect, worldPoint);

    private static bool IsIn(RectTransform? area, Vector2 worldPoint) => !area.Gone() && area.Contains(worldPoint);

    private SKRect? OpenArea()
    {
        if (openRect.Gone()) return null;
        var (low, high) = (Rect.ToLocal(openRect.ToWorld(openRect.LocalMin)), Rect.ToLocal(openRect.ToWorld(openRect.LocalMax)));
        return new SKRect(low.X, -high.Y, high.X, -low.Y);
    }

    private SKPath MakeShape(SKRect? open)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        if (!Reverse) builder.AddRect(Area);
        if (open is { } area) builder.AddRect(area);
        builder.AddPoly([.. (HollowCircle ? RoundHole() : SquareHole()).Select(point => new SKPoint(point.X, -point.Y))], close: true);
        return builder.Detach();
    }

    /// <summary>The hole keeps its size whatever the mask's own scale.</summary>
    private IEnumerable<Vector2> SquareHole()
    {
        var half = size / Rect.Scale;
        yield return origin + new Vector2(-half.X, half.Y);
        yield return origin + half;
        yield return origin + new Vector2(half.X, -half.Y);
        yield return origin - half;
    }

    private IEnumerable<Vector2> RoundHole()
    {
        for (var quarter = 0; quarter < 4; quarter++)
        {
            // Clockwise from the top: each quarter turns round its own corner.
            var middle = origin + (corner * new Vector2(quarter < 2 ? 1 : -1, quarter is 0 or 3 ? 1 : -1));
            for (var point = 0; point <= precision + 1; point++)
            {
                var (sin, cos) = MathF.SinCos((quarter + (point / (precision + 1f))) * MathF.PI / 2);
                yield return middle + (radius * new Vector2(sin, cos));
            }
        }
    }
}
