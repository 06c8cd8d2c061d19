using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>
    /// Where the foot of the perpendicular from <paramref name="p"/> lies on the line through two points: 0 at
    /// <paramref name="a"/>, 1 at <paramref name="b"/>, beyond them outside that range.
    /// </summary>
    public static float RelativeClosestPositionToLine(Vector3 p, Vector3 a, Vector3 b) =>
        Vector3.Dot(p - a, b - a) / (b - a).LengthSquared();

    /// <summary>The point nearest to <paramref name="p"/> on the endless line through two points.</summary>
    public static Vector3 ClosestPointOnLine(Vector3 p, Vector3 a, Vector3 b) =>
        a + (b - a) * RelativeClosestPositionToLine(p, a, b);

    /// <summary>The point nearest to <paramref name="p"/> between two points, which may be the same.</summary>
    public static Vector3 ClosestPointOnLineSegment(Vector3 p, Vector3 start, Vector3 end) =>
        Vector3.DistanceSquared(start, end) == 0 ? start : start + (end - start) * float.Clamp(RelativeClosestPositionToLine(p, start, end), 0, 1);

    /// <summary>The point nearest to <paramref name="p"/> on a ray, whose direction may have any length.</summary>
    public static Vector3 ClosestPointOnRay(Vector3 p, Vector3 start, Vector3 direction) =>
        start + direction * float.Max(0, RelativeClosestPositionToLine(p, start, start + direction));

    /// <summary>The point nearest to <paramref name="p"/> in a box.</summary>
    public static Vector3 ClosestPointInAabb(Vector3 p, Vector3 min, Vector3 max) => VectorUtil.ClampComponents(p, min, max);

    /// <summary>
    /// The point nearest to <paramref name="p"/> in a ball, <b>measured from the ball's centre</b>: add <paramref name="c"/> to
    /// get a position.
    /// </summary>
    public static Vector3 ClosestPointInSphere(Vector3 p, Vector3 c, float r)
    {
        var offset = p - c;
        var length = offset.Length();
        return length > r ? offset * (r / length) : offset;
    }

    /// <summary>The corner of a box that is furthest from <paramref name="p"/>.</summary>
    public static Vector3 FurthestPositionInAabb(Vector3 p, Vector3 min, Vector3 max)
    {
        return new Vector3(Further(p.X, min.X, max.X), Further(p.Y, min.Y, max.Y), Further(p.Z, min.Z, max.Z));

        static float Further(float p, float min, float max) => MathF.Abs(min - p) > MathF.Abs(max - p) ? min : max;
    }
}
