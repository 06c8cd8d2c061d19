using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>Whether a point lies in a ball or on its surface.</summary>
    public static bool IsPointInSphere(Vector3 itemPosition, Vector3 center, float radius) =>
        (itemPosition - center).LengthSquared() <= radius * radius;

    /// <summary>Whether two balls overlap; touching is not enough.</summary>
    public static bool IsIntersectingSphereSphere(Vector3 c0, float r0, Vector3 c1, float r1) =>
        (c1 - c0).LengthSquared() < (r0 + r1) * (r0 + r1);

    /// <summary>
    /// Whether three points lie on one line. The error is measured as twice the area between them, so it grows with their
    /// distance.
    /// </summary>
    public static bool IsLinearExtension(Vector3 v0, Vector3 v1, Vector3 v2, float maxError) =>
        Vector3.Cross(v1 - v0, v2 - v0).LengthSquared() <= maxError * maxError;

    /// <summary>
    /// The weights of a triangle's corners that give the point, which is first dropped onto the triangle's plane.
    /// </summary>
    public static Vector3 PointToBarycentric(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 point)
    {
        // In single precision nothing would be left of the weights in a sliver.
        Vector3d e0 = p1 - p0, e1 = p2 - p0, e2 = point - p0;
        var dot00 = Vector3d.Dot(e0, e0);
        var dot01 = Vector3d.Dot(e0, e1);
        var dot11 = Vector3d.Dot(e1, e1);
        var dot20 = Vector3d.Dot(e2, e0);
        var dot21 = Vector3d.Dot(e2, e1);
        var denominator = dot00 * dot11 - dot01 * dot01;
        var b = (dot11 * dot20 - dot01 * dot21) / denominator;
        var c = (dot00 * dot21 - dot01 * dot20) / denominator;
        return (Vector3)new Vector3d(1 - b - c, b, c);
    }

    /// <summary>
    /// Whether a point lies in a triangle. Of the boundary, the side from p0 to p1 with both its corners is outside, the rest
    /// inside, so that triangles side by side need not claim a point twice.
    /// </summary>
    public static bool IsPointInTriangle(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 point)
    {
        var weights = PointToBarycentric(p0, p1, p2, point);
        return weights.X >= 0 && weights.Y >= 0 && weights.X + weights.Y < 1;
    }
}
