using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>A box along the axes, its surface included.</summary>
public readonly struct Aabb : IVolume
{
    private readonly Vector3 min;
    private readonly Vector3 max;

    /// <summary>The box around a centre. The signs of the size do not matter.</summary>
    public Aabb(Vector3 center, Vector3 size)
    {
        var half = VectorUtil.AbsComponents(size) * 0.5f;
        min = center - half;
        max = center + half;
    }

    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) =>
        Vector3.GreaterThanOrEqualAll(start, min) && Vector3.LessThanOrEqualAll(end, max);

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => ContainsAabb(point, point);

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) =>
        Vector3.GreaterThanOrEqualAll(end, min) && Vector3.LessThanOrEqualAll(start, max);
}
