using System.Collections;
using System.Numerics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>
/// An editable list of points joined by straight lines. It remembers how far along the line each point lies, so points at a
/// position are found quickly however many there are.
/// </summary>
public sealed class LinearPolyline : IPolyline, IList<Vector3>, IReadOnlyList<Vector3>
{
    private const float ShortestSqMove = 1e-6f;

    private readonly List<Vector3> points;
    private readonly List<double> distances = [];

    /// <summary>A line without points.</summary>
    public LinearPolyline()
        : this([])
    {
    }

    /// <summary>The line through the points, which are copied.</summary>
    public LinearPolyline(IReadOnlyList<Vector3> points)
    {
        this.points = [.. points];
        RecalculateLength();
    }

    /// <inheritdoc/>
    public float Length => distances.Count == 0 ? 0 : (float)distances[^1];

    /// <summary>The number of points.</summary>
    public int Count => points.Count;

    /// <inheritdoc/>
    public bool IsReadOnly => false;

    /// <summary>The point at an index. Moving a point by less than a thousandth changes nothing.</summary>
    public Vector3 this[int index]
    {
        get => points[index];
        set
        {
            if (Vector3.DistanceSquared(points[index], value) < ShortestSqMove) return;
            points[index] = value;
            MeasureFrom(index);
        }
    }

    /// <summary>Measures the whole line anew. Edits keep the length right by themselves.</summary>
    public void RecalculateLength()
    {
        distances.Clear();
        distances.AddRange(new double[points.Count]);
        MeasureFrom(0);
    }

    /// <inheritdoc/>
    public void Add(Vector3 point) => Insert(points.Count, point);

    /// <inheritdoc/>
    public void Insert(int index, Vector3 point)
    {
        points.Insert(index, point);
        distances.Insert(index, 0);
        MeasureFrom(index);
    }

    /// <summary>Removes the first point that is exactly equal.</summary>
    /// <returns>Whether there was one.</returns>
    public bool Remove(Vector3 point)
    {
        var index = IndexOf(point);
        if (index < 0) return false;
        RemoveAt(index);
        return true;
    }

    /// <inheritdoc/>
    public void RemoveAt(int index)
    {
        points.RemoveAt(index);
        distances.RemoveAt(index);
        MeasureFrom(index);
    }

    /// <inheritdoc/>
    public void Clear()
    {
        points.Clear();
        distances.Clear();
    }

    /// <inheritdoc/>
    public bool Contains(Vector3 point) => points.Contains(point);

    /// <inheritdoc/>
    public int IndexOf(Vector3 point) => points.IndexOf(point);

    /// <inheritdoc/>
    public void CopyTo(Vector3[] array, int arrayIndex) => points.CopyTo(array, arrayIndex);

    /// <inheritdoc/>
    public IEnumerator<Vector3> GetEnumerator() => points.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <inheritdoc/>
    /// <exception cref="InvalidOperationException">The line has no points.</exception>
    public Vector3 ClosestPoint(Vector3 point) => FindClosest(point).Point;

    /// <inheritdoc/>
    /// <exception cref="InvalidOperationException">The line has no points.</exception>
    public float ClosestPosition(Vector3 point)
    {
        var (index, closest) = FindClosest(point);
        return float.Min((float)(distances[index] + Vector3.Distance(points[index], closest)), Length);
    }

    /// <inheritdoc/>
    /// <exception cref="InvalidOperationException">The line has no points.</exception>
    /// <exception cref="ArgumentOutOfRangeException">The position lies before the first point or beyond the last.</exception>
    public Vector3 GetPoint(float position)
    {
        CheckPosition(position);
        if (Length == 0) return points[0];
        var segment = FindSegment(position);
        var t = (position - distances[segment]) / (distances[segment + 1] - distances[segment]);
        return points[segment] + (points[segment + 1] - points[segment]) * (float)t;
    }

    /// <summary>The direction at a position, of length 1. A line without length looks along +z.</summary>
    /// <exception cref="InvalidOperationException">The line has no points.</exception>
    /// <exception cref="ArgumentOutOfRangeException">The position lies before the first point or beyond the last.</exception>
    public Vector3 GetTangent(float position)
    {
        CheckPosition(position);
        if (Length == 0) return Vector3.UnitZ;
        var segment = FindSegment(position);
        return (points[segment + 1] - points[segment]) / (float)(distances[segment + 1] - distances[segment]);
    }

    private void MeasureFrom(int index)
    {
        for (var i = index; i < points.Count; i++)
            distances[i] = i == 0 ? 0 : distances[i - 1] + VectorUtil.PreciseDistance(points[i - 1], points[i]);
    }

    /// <summary>The segment at a position. One without length, between equal points, has no place of its own.</summary>
    private int FindSegment(float position)
    {
        var segment = int.Min(CollectionUtil.BinarySearchLocation(distances, position), points.Count - 2);
        while (distances[segment] == distances[segment + 1]) segment--;
        return segment;
    }

    private (int Index, Vector3 Point) FindClosest(Vector3 point)
    {
        CheckNotEmpty();
        var best = (Index: 0, Point: points[0]);
        var bestSqDistance = float.PositiveInfinity;
        for (var i = 1; i < points.Count; i++)
        {
            var candidate = Math3D.ClosestPointOnLineSegment(point, points[i - 1], points[i]);
            var sqDistance = Vector3.DistanceSquared(candidate, point);
            if (!(sqDistance < bestSqDistance)) continue;
            best = (i - 1, candidate);
            bestSqDistance = sqDistance;
        }
        return best;
    }

    private void CheckPosition(float position)
    {
        CheckNotEmpty();
        if (!(position >= 0 && position <= Length)) throw new ArgumentOutOfRangeException(nameof(position));
    }

    private void CheckNotEmpty()
    {
        if (points.Count == 0)
            throw new InvalidOperationException("The polyline has no points, thus cannot get a point at a position.");
    }
}
