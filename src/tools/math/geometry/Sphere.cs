using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>A ball, its surface included. The sign of the radius does not matter.</summary>
public readonly struct Sphere(Vector3 center, float radius) : IVolume
{
    private readonly Vector3 center = center;
    private readonly float squareRadius = radius * radius;

    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) =>
        Vector3.Max(Vector3.Abs(start - center), Vector3.Abs(end - center)).LengthSquared() <= squareRadius;

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => (point - center).LengthSquared() <= squareRadius;

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => ContainsPoint(Vector3.Clamp(center, start, end));
}
