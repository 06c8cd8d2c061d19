/*
 * Puts each question to both shapes and joins the answers with &&, so a box counts as intersecting
 * even when the shapes meet it in different places.
 */
using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>The points that lie in both shapes.</summary>
public readonly struct VolumeIntersection<T1, T2>(T1 shape1, T2 shape2) : IVolume
    where T1 : IVolume
    where T2 : IVolume
{
    /// <summary>
    /// Asked first; when it answers false, shape2 is not asked at all.
    /// </summary>
    private readonly T1 shape1 = shape1;
    private readonly T2 shape2 = shape2;

    /// <inheritdoc/>
    public bool ContainsAabb(Vector3 start, Vector3 end) =>
        shape1.ContainsAabb(start, end) && shape2.ContainsAabb(start, end);

    /// <inheritdoc/>
    public bool ContainsPoint(Vector3 point) => shape1.ContainsPoint(point) && shape2.ContainsPoint(point);

    /// <inheritdoc/>
    public bool IntersectsAabb(Vector3 start, Vector3 end) =>
        shape1.IntersectsAabb(start, end) && shape2.IntersectsAabb(start, end);
}
