using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>No point at all.</summary>
public readonly struct VolumeEmpty : IVolume
{
    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) => false;

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => false;

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => false;
}
