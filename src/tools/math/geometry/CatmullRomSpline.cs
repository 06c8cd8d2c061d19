using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>
/// A smooth curve through a fixed number of points, which can be moved. Positions on it are lengths measured from the first point.
/// The curve is computed when it is first asked for.
/// </summary>
public partial class CatmullRomSpline : IPolyline
{
    /// <summary>The number of chords that measure the curve from one point to the next.</summary>
    public const int Segmentation = 20;

    private readonly Vector3[] points;
    private readonly List<Vector3> tangents = [];
    private readonly List<Segment> segments = [];
    private readonly List<float> segmentLengths = [];

    private float alpha;
    private float tension;
    private float? length;

    /// <summary>The curve through the points with alpha 0.5 and full tension.</summary>
    /// <exception cref="ArgumentException">There are no points.</exception>
    public CatmullRomSpline(IReadOnlyList<Vector3> points)
        : this(points, 0.5f, 1)
    {
    }

    /// <summary>The curve through the points, which are copied.</summary>
    /// <exception cref="ArgumentException">There are no points.</exception>
    public CatmullRomSpline(IReadOnlyList<Vector3> points, float alpha, float tension)
    {
        ArgumentNullException.ThrowIfNull(points);
        if (points.Count == 0) throw new ArgumentException("The catmull rom spline needs at least one point.", nameof(points));
        this.points = [.. points];
        this.alpha = alpha;
        this.tension = tension;
    }

    /// <summary>The number of points.</summary>
    public int Count => points.Length;

    /// <summary>How much the distance of the points counts: 0 not at all, 0.5 avoids loops and cusps.</summary>
    public float Alpha
    {
        get => alpha;
        set => Change(ref alpha, value);
    }

    /// <summary>How far the curve swings out at its points: 1 fully, 0 makes it straight lines.</summary>
    public float Tension
    {
        get => tension;
        set => Change(ref tension, value);
    }

    /// <summary>The direction of the curve at each point, scaled by the tension. Empty until the curve is first computed.</summary>
    public IReadOnlyList<Vector3> Tangents => tangents;

    /// <summary>The length of the curve from each point to the next. Empty until the curve is first computed.</summary>
    public IReadOnlyList<float> SegmentLengths => segmentLengths;

    /// <inheritdoc/>
    public virtual float Length
    {
        get
        {
            Build();
            return length ??= segmentLengths.Sum();
        }
    }

    /// <summary>The point at an index. Moving it computes only the part of the curve anew that depends on it.</summary>
    public Vector3 this[int index]
    {
        get => points[index];
        set
        {
            if (VectorRules.Approximately(Vector3.DistanceSquared(points[index], value), 0)) return;
            points[index] = value;
            length = null;
            for (var k = int.Max(0, index - 2); k <= int.Min(segments.Count - 1, index + 1); k++) Compute(k);
        }
    }

    /// <inheritdoc/>
    public virtual Vector3 ClosestPoint(Vector3 point)
    {
        if (Count == 1) return points[0];
        var (segment, t) = FindClosest(point);
        return segments[segment].Point(t);
    }

    /// <inheritdoc/>
    public virtual float ClosestPosition(Vector3 point)
    {
        if (Count == 1) return 0;
        var (segment, t) = FindClosest(point);
        return segmentLengths.Take(segment).Sum() + (segmentLengths[segment] * t);
    }

    /// <summary>The point at a position; before the start the first point, past the end the last.</summary>
    public virtual Vector3 GetPoint(float position)
    {
        if (Count == 1 || position < 0) return points[0];
        if (position > Length) return points[^1];
        var (segment, t) = Locate(position);
        return segments[segment].Point(t);
    }

    /// <summary>The direction at a position, not normalised; past the ends that of the end. A single point looks along z.</summary>
    public virtual Vector3 GetTangent(float position)
    {
        if (Count == 1) return Vector3.UnitZ;
        var (segment, t) = Locate(float.Clamp(position, 0, Length));
        return segments[segment].Tangent(t);
    }

    /// <summary>How sharply the curve bends at a position: 1 divided by the radius of the bend. NaN for a single point.</summary>
    public float GetCurvature(float position)
    {
        if (Count == 1) return float.NaN;
        var (segment, t) = Locate(float.Clamp(position, 0, Length));
        var tangent = segments[segment].Tangent(t);
        var speed = tangent.Length();
        return Vector3.Cross(tangent, segments[segment].Bend(t)).Length() / (speed * speed * speed);
    }

    private void Change(ref float setting, float value)
    {
        if (VectorRules.Approximately(setting, value)) return;
        setting = value;
        segments.Clear();
        length = null;
    }

    private void Build()
    {
        if (segments.Count > 0 || Count == 1) return;
        Fill(tangents, Count);
        Fill(segments, Count - 1);
        Fill(segmentLengths, Count - 1);
        for (var k = 0; k < segments.Count; k++) Compute(k);
    }

    private static void Fill<T>(List<T> list, int count)
        where T : struct
    {
        list.Clear();
        list.AddRange(new T[count]);
    }

    private void Compute(int k)
    {
        var (from, to) = (points[k], points[k + 1]);
        var way = to - from;
        var knot = Knot(from, to);
        var (start, end) = (way, way);

        // A neighbour at the same place gives no direction: the curve begins anew there.
        if (k > 0 && Knot(points[k - 1], from) is var knotBefore and > 0)
        {
            var before = points[k - 1];
            start += knot * (((from - before) / knotBefore) - ((to - before) / (knotBefore + knot)));
        }
        if (k + 2 < Count && Knot(to, points[k + 2]) is var knotAfter and > 0)
        {
            var after = points[k + 2];
            end += knot * (((after - to) / knotAfter) - ((after - from) / (knot + knotAfter)));
        }
        start *= tension;
        end *= tension;
        tangents[k] = start;
        if (k + 2 == Count) tangents[k + 1] = end;
        segments[k] = new Segment(from, to, start, end);
        segmentLengths[k] = segments[k].Measure(to);
    }

    private float Knot(Vector3 from, Vector3 to) => float.Pow(Vector3.Distance(from, to), alpha);

    private (int Segment, float T) Locate(float position)
    {
        var last = 0;
        for (var k = 0; k < segments.Count; k++)
        {
            if (segmentLengths[k] == 0) continue;
            if (position <= segmentLengths[k]) return (k, position / segmentLengths[k]);
            position -= segmentLengths[k];
            last = k;
        }
        return (last, 1);
    }

    private (int Segment, float T) FindClosest(Vector3 point)
    {
        Build();
        var best = (Segment: 0, T: 0f);
        var shortest = float.PositiveInfinity;
        for (var k = 0; k < segments.Count; k++)
        {
            var sqDistance = segments[k].SqDistance(point, out var t);
            if (sqDistance >= shortest) continue;
            shortest = sqDistance;
            best = (k, t);
        }
        return best;
    }
}
