using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>The straight line between two points.</summary>
public sealed class LineSegment : IPolyline
{
    private Vector3 start;
    private Vector3 end;

    /// <summary>A segment with both ends at zero.</summary>
    public LineSegment()
    {
    }

    /// <summary>The segment between two points.</summary>
    public LineSegment(in Vector3 start, in Vector3 end)
    {
        this.start = start;
        this.end = end;
        Measure();
    }

    /// <summary>The first point.</summary>
    public Vector3 Start
    {
        get => start;
        set
        {
            start = value;
            Measure();
        }
    }

    /// <summary>The last point.</summary>
    public Vector3 End
    {
        get => end;
        set
        {
            end = value;
            Measure();
        }
    }

    /// <inheritdoc/>
    public float Length { get; private set; }

    /// <inheritdoc/>
    public Vector3 ClosestPoint(Vector3 point) => Math3D.ClosestPointOnLineSegment(point, start, end);

    /// <inheritdoc/>
    public float ClosestPosition(Vector3 point) =>
        float.Min(Vector3.Distance(start, ClosestPoint(point)), Length);

    /// <inheritdoc/>
    /// <exception cref="ArgumentOutOfRangeException">The position lies before the start or beyond the end.</exception>
    public Vector3 GetPoint(float position)
    {
        CheckPosition(position);
        return Length == 0 ? start : start + (end - start) * (position / Length);
    }

    /// <inheritdoc/>
    /// <exception cref="ArgumentOutOfRangeException">The position lies before the start or beyond the end.</exception>
    public Vector3 GetTangent(float position)
    {
        CheckPosition(position);
        return (end - start) / Length;
    }

    private void Measure() => Length = Vector3.Distance(start, end);

    private void CheckPosition(float position)
    {
        if (position >= 0 && position <= Length) return;
        throw new ArgumentOutOfRangeException(
            nameof(position), "The position must be non-negative and less than or equal to the length.");
    }
}
