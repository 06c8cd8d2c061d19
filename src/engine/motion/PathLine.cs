using System.Numerics;

namespace BrassKey.Engine.Motion;

/// <summary>A way through points that can be walked by length, so that the speed is the same everywhere.</summary>
public sealed class PathLine
{
    private readonly Vector2[] dots;
    private readonly float[] lengths;
    private readonly float[] pointLengths;

    /// <param name="points">The points, the place to start from included.</param>
    /// <param name="kind">Straight or smooth.</param>
    /// <param name="closed">Whether it returns to the first point.</param>
    /// <param name="resolution">Straight pieces that stand for the curve between two points.</param>
    public PathLine(IReadOnlyList<Vector2> points, PathKind kind = PathKind.Linear, bool closed = false, int resolution = 10)
    {
        if (points.Count == 0) throw new ArgumentException("A path needs a point.", nameof(points));
        var legs = closed && points.Count > 1 ? points.Count : points.Count - 1;
        var pieces = kind == PathKind.Linear ? 1 : Math.Max(1, resolution);
        dots = new Vector2[(legs * pieces) + 1];
        lengths = new float[dots.Length];
        pointLengths = new float[legs + 1];
        dots[0] = points[0];
        for (var i = 1; i < dots.Length; i++)
        {
            var leg = (i - 1) / pieces;
            dots[i] = Between(points, leg, (i - (leg * pieces)) / (float)pieces, kind, closed);
            lengths[i] = lengths[i - 1] + Vector2.Distance(dots[i - 1], dots[i]);
            if (i % pieces == 0) pointLengths[i / pieces] = lengths[i];
        }
    }

    public float Length => lengths[^1];

    /// <summary>How far along the way each point stands.</summary>
    public IReadOnlyList<float> PointLengths => pointLengths;

    /// <param name="length">How far along the way; beyond the ends it stays at them.</param>
    public Vector2 At(float length)
    {
        if (length <= 0) return dots[0];
        if (length >= Length) return dots[^1];
        var found = Array.BinarySearch(lengths, length);
        if (found >= 0) return dots[found];
        var next = ~found;
        var part = (length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]);
        return Vector2.Lerp(dots[next - 1], dots[next], part);
    }

    private static Vector2 Between(IReadOnlyList<Vector2> points, int leg, float part, PathKind kind, bool closed)
    {
        var (from, to) = (Point(leg), Point(leg + 1));
        if (kind == PathKind.Linear) return Vector2.Lerp(from, to, part);
        var (before, after) = (Point(leg - 1), Point(leg + 2));
        var (square, cube) = (part * part, part * part * part);
        return 0.5f * ((2 * from) + ((to - before) * part)
            + (((2 * before) - (5 * from) + (4 * to) - after) * square)
            + (((3 * from) - before - (3 * to) + after) * cube));

        Vector2 Point(int index) => closed
            ? points[(index + points.Count) % points.Count]
            : points[Math.Clamp(index, 0, points.Count - 1)];
    }
}
