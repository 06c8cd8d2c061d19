using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>Everything behind a plane, the plane included. A plane's normal points to its front.</summary>
public readonly struct VolumePlane : IVolume
{
    private readonly Vector3 negNormal;
    private readonly float distance;

    /// <summary>The space behind the plane of all x with normal · x + distance = 0.</summary>
    public VolumePlane(Vector3 normal, float distance)
    {
        negNormal = -VectorRules.Normalize(normal);
        this.distance = distance;
    }

    /// <summary>The space behind the plane through a point.</summary>
    public VolumePlane(Vector3 normal, Vector3 point)
    {
        negNormal = -VectorRules.Normalize(normal);
        distance = Vector3.Dot(negNormal, point);
    }

    /// <summary>The space behind the plane through three points, which are seen counter-clockwise from its front.</summary>
    public VolumePlane(Vector3 a, Vector3 b, Vector3 c)
        : this(Vector3.Cross(b - a, c - a), a)
    {
    }

    /// <summary>The space behind a plane whose normal has length 1.</summary>
    public VolumePlane(Plane plane)
    {
        negNormal = -plane.Normal;
        distance = plane.D;
    }

    /// <summary>The space behind a plane.</summary>
    public static implicit operator VolumePlane(Plane plane) => new(plane);

    /// <summary>The plane in front of the region.</summary>
    public static implicit operator Plane(VolumePlane volume) =>
        new(VectorRules.Normalize(-volume.negNormal), volume.distance);

    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end)
    {
        var (depth, reach) = Measure(start, end);
        return depth >= reach;
    }

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => Vector3.Dot(negNormal, point) >= distance;

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end)
    {
        if (ContainsPoint(start) || ContainsPoint(end)) return true;
        var (depth, reach) = Measure(start, end);
        return depth >= -reach;
    }

    /// <summary>
    /// How deep the box's centre lies behind the plane, and how far the box reaches from there towards the plane.
    /// </summary>
    private (float Depth, float Reach) Measure(Vector3 start, Vector3 end)
    {
        var center = (start + end) * 0.5f;
        return (Vector3.Dot(negNormal, center) - distance, Vector3.Dot(end - center, Vector3.Abs(negNormal)));
    }
}
