using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>The points that do not lie in a shape.</summary>
public readonly struct VolumeInverse<T>(T shape) : IVolume
    where T : IVolume
{
    private readonly T shape = shape;

    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) => !shape.IntersectsAabb(start, end);

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => !shape.ContainsPoint(point);

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => !shape.ContainsAabb(start, end);
}
