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
        : this(Math3D.TriangleNormal(a, b, c), a)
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
    public bool ContainsAabb(Vector3 start, Vector3 end) => ContainsPoint(Corner(end, start));

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => Vector3.Dot(negNormal, point) >= distance;

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => ContainsPoint(Corner(start, end));

    /// <summary>
    /// The corner furthest behind the plane; with start and end exchanged, the one furthest in front. Asking about a corner
    /// instead of measuring the box gives the same answer for a point and the boxes round it, however it is rounded.
    /// </summary>
    private Vector3 Corner(Vector3 start, Vector3 end) =>
        Vector3.ConditionalSelect(Vector3.GreaterThan(negNormal, Vector3.Zero), end, start);
}
