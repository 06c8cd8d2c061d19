using System.Numerics;

namespace BrassKey.Engine.Motion;

/// <summary>A hand-made curve through points (time, value), times rising, smooth in between and level beyond its ends.</summary>
public sealed class Curve(IReadOnlyList<Vector2> points)
{
    public IReadOnlyList<Vector2> Points { get; } = points.Count > 0 ? points : throw new ArgumentException("A curve needs a point.", nameof(points));

    public float At(float time)
    {
        if (time <= Points[0].X) return Points[0].Y;
        for (var i = 1; i < Points.Count; i++)
        {
            if (time > Points[i].X) continue;
            var (left, right) = (Points[i - 1], Points[i]);
            var span = right.X - left.X;
            var part = (time - left.X) / span;
            // A cubic with the slopes of the neighbours' chords goes through all points without a corner.
            var square = part * part;
            var cube = square * part;
            return (((2 * cube) - (3 * square) + 1) * left.Y)
                + ((cube - (2 * square) + part) * span * Slope(i - 1))
                + (((-2 * cube) + (3 * square)) * right.Y)
                + ((cube - square) * span * Slope(i));
        }

        return Points[^1].Y;
    }

    private float Slope(int index)
    {
        var (before, after) = (Points[Math.Max(index - 1, 0)], Points[Math.Min(index + 1, Points.Count - 1)]);
        return after.X == before.X ? 0 : (after.Y - before.Y) / (after.X - before.X);
    }
}
