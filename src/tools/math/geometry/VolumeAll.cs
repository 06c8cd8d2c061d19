using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>All of space.</summary>
public readonly struct VolumeAll : IVolume
{
    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) => true;

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => true;

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => true;
}
