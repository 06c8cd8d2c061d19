using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>
    /// Where a line meets the plane of all x with normal · x = distance, as a multiple of the line's direction; nothing when they
    /// are parallel.
    /// </summary>
    /// <param name="start">A point of the line.</param>
    /// <param name="direction">The line's direction, of any length.</param>
    /// <param name="planeNormal">
    /// The plane's normal. It is normalised when needed; the distance is then <b>not</b> scaled.
    /// </param>
    /// <param name="planeDistance">The plane's distance from the origin along its unit normal.</param>
    public static float? LinePlaneIntersection(Vector3 start, Vector3 direction, Vector3 planeNormal, float planeDistance)
    {
        var isUnit = VectorRules.Approximately(planeNormal.LengthSquared(), 1);
        var normal = isUnit ? planeNormal : VectorRules.Normalize(planeNormal);
        var slope = Vector3.Dot(direction, normal);
        return VectorRules.Approximately(slope, 0) ? null : (planeDistance - Vector3.Dot(start, normal)) / slope;
    }

    /// <summary>Whether a ray meets the plane through a point.</summary>
    /// <param name="orig">The ray's start.</param>
    /// <param name="dir">The ray's direction, of any length.</param>
    /// <param name="normal">The plane's normal, of any length.</param>
    /// <param name="planeOrig">A point of the plane.</param>
    /// <param name="hit">
    /// The point where the ray's whole line meets the plane, also when that is behind the start; zero when they are parallel.
    /// </param>
    public static bool RayPlaneIntersection(Vector3 orig, Vector3 dir, Vector3 normal, Vector3 planeOrig, out Vector3 hit)
    {
        hit = Vector3.Zero;
        var slope = Vector3.Dot(dir, normal);
        if (VectorRules.Approximately(slope, 0)) return false;
        var t = Vector3.Dot(normal, planeOrig - orig) / slope;
        hit = orig + dir * t;
        return t >= 0;
    }

    /// <summary>
    /// Whether a ray meets a triangle from either side. The boundary counts as in <see cref="IsPointInTriangle"/>.
    /// </summary>
    public static bool RayTriangleIntersect(Vector3 orig, Vector3 dir, Vector3 v0, Vector3 v1, Vector3 v2, out Vector3 hit) =>
        RayPlaneIntersection(orig, dir, TriangleNormal(v0, v1, v2), v0, out hit) && IsPointInTriangle(v0, v1, v2, hit);
}
