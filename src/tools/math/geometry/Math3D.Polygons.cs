using System.Numerics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>How far a corner may bend inwards, as a sine, before rounding can no longer explain it.</summary>
    private const float StraightCornerTolerance = 1e-5f;

    private const float ShortestSqSide = VectorRules.ShortestDirection * VectorRules.ShortestDirection;

    /// <summary>The unit normal from whose tip the triangle is seen counter-clockwise.</summary>
    public static Vector3 TriangleNormal(Vector3 p0, Vector3 p1, Vector3 p2) =>
        NormalOf(Vector3.Cross(p1 - p0, p2 - p1), float.Max(Vector3.DistanceSquared(p0, p1), Vector3.DistanceSquared(p1, p2)));

    /// <summary>The area of a triangle.</summary>
    public static float TriangleArea(Vector3 p0, Vector3 p1, Vector3 p2) => Vector3.Cross(p0 - p1, p2 - p1).Length() * 0.5f;

    /// <summary>The centroid of a triangle.</summary>
    public static Vector3 TriangleCenter(Vector3 p0, Vector3 p1, Vector3 p2) => (p0 + p1 + p2) * (1f / 3);

    /// <summary>The area of a planar quadrilateral, convex or not.</summary>
    public static float QuadrilateralArea(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        Vector3.Cross(p2 - p0, p3 - p1).Length() * 0.5f;

    /// <summary>The area of a planar polygon, 0 for fewer than three vertices.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The list is empty.</exception>
    public static float PlanarPolygonArea(IReadOnlyList<Vector3> v) => DoubledAreaVector(v).Length() * 0.5f;

    /// <inheritdoc cref="PlanarPolygonNormal(IReadOnlyList{Vector3}, bool)"/>
    public static Vector3 PlanarPolygonNormal(Vector3[] v) => PlanarPolygonNormal(v, false);

    /// <summary>
    /// The unit normal from whose tip a planar polygon is seen counter-clockwise; zero for fewer than three vertices.
    /// </summary>
    /// <param name="v">The vertices in boundary order.</param>
    /// <param name="isConvex">Whether the first three vertices are enough to tell.</param>
    public static Vector3 PlanarPolygonNormal(IReadOnlyList<Vector3> v, bool isConvex) => v.Count switch
    {
        < 3 => Vector3.Zero,
        3 => TriangleNormal(v[0], v[1], v[2]),
        _ when isConvex => TriangleNormal(v[0], v[1], v[2]),
        // The area decides, not the count of corners: a polygon may have more corners that bend inwards than outwards.
        _ => NormalOf(DoubledAreaVector(v), v.Max(vertex => Vector3.DistanceSquared(v[0], vertex))),
    };

    /// <inheritdoc cref="ExactAveragedPolygonNormal(IReadOnlyList{Vector3})"/>
    public static Vector3 ExactAveragedPolygonNormal(Vector3[] v) => ExactAveragedPolygonNormal((IReadOnlyList<Vector3>)v);

    /// <summary>
    /// The mean of the unit normals at all corners, not normalised, so that its length tells how flat the polygon is. It points
    /// <b>against</b> <see cref="PlanarPolygonNormal(IReadOnlyList{Vector3}, bool)"/>.
    /// </summary>
    public static Vector3 ExactAveragedPolygonNormal(IReadOnlyList<Vector3> v)
    {
        if (v.Count < 3) return Vector3.Zero;
        var sum = Vector3.Zero;
        for (var i = 0; i < v.Count; i++)
        {
            var previous = v[CommonUtil.Mod(i - 1, v.Count)];
            var next = v[CommonUtil.Mod(i + 1, v.Count)];
            sum -= TriangleNormal(previous, v[i], next);
        }
        return sum / v.Count;
    }

    /// <summary>
    /// The angle inside a polygon at one of its corners: above 180 where the boundary bends inwards, 0 where a side has no
    /// length.
    /// </summary>
    /// <param name="prev">The vertex before the corner.</param>
    /// <param name="current">The corner.</param>
    /// <param name="next">The vertex after the corner.</param>
    /// <param name="normal">The polygon's normal, from whose tip it is seen counter-clockwise.</param>
    public static float InnerAngle(Vector3 prev, Vector3 current, Vector3 next, Vector3 normal)
    {
        var angle = VectorRules.Angle(next - current, prev - current);
        var bendsInwards = Vector3.Dot(Vector3.Cross(current - prev, next - current), normal) < 0;
        return bendsInwards ? 360 - angle : angle;
    }

    /// <summary>Whether a planar polygon is convex. Corners of 180 degrees are allowed.</summary>
    /// <exception cref="ArgumentException">There are fewer than three vertices.</exception>
    public static bool IsPolygonConvex(IReadOnlyList<Vector3> polygon) => IsPolygonConvex(polygon.Count, i => polygon[i]);

    /// <summary>Whether the planar polygon through the vertices with these indices is convex.</summary>
    /// <exception cref="ArgumentException">There are fewer than three indices.</exception>
    public static bool IsPolygonConvex(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> indices) =>
        IsPolygonConvex(indices.Count, i => vertices[indices[i]]);

    private static bool IsPolygonConvex(int count, Func<int, Vector3> vertex)
    {
        if (count < 3) throw new ArgumentException("A polygon cannot have less than 3 vertices.");
        var sides = new List<Vector3>(count);
        for (var i = 0; i < count; i++)
        {
            var side = vertex((i + 1) % count) - vertex(i);
            if (side != Vector3.Zero) sides.Add(Vector3.Normalize(side));
        }
        return TurnsOneWay(sides) && TurnsOnce(sides);
    }

    private static bool TurnsOneWay(List<Vector3> sides)
    {
        var axis = Vector3.Zero;
        for (var i = 0; i < sides.Count; i++)
        {
            var turn = Vector3.Cross(sides[i], sides[(i + 1) % sides.Count]);
            if (turn.Length() <= StraightCornerTolerance) continue;
            if (axis == Vector3.Zero) axis = turn;
            else if (Vector3.Dot(turn, axis) < 0) return false;
        }
        return true;
    }

    /// <summary>A boundary that goes round once runs forth and back once along every axis; a star's runs more often.</summary>
    private static bool TurnsOnce(List<Vector3> sides)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            var reversals = 0;
            var heading = 0;
            var firstHeading = 0;
            foreach (var side in sides)
            {
                var sign = MathF.Abs(side[axis]) <= StraightCornerTolerance ? 0 : MathF.Sign(side[axis]);
                if (sign == 0) continue;
                if (firstHeading == 0) firstHeading = sign;
                else if (sign != heading) reversals++;
                heading = sign;
            }
            if (heading != firstHeading) reversals++;
            if (reversals > 2) return false;
        }
        return true;
    }

    /// <summary>A small shape has a normal as well as a large one: its area counts in proportion to its sides.</summary>
    private static Vector3 NormalOf(Vector3 area, float sqSide) =>
        VectorRules.Normalize(sqSide is > ShortestSqSide and < 1 ? area / sqSide : area);

    private static Vector3 DoubledAreaVector(IReadOnlyList<Vector3> v)
    {
        var origin = v[0];
        var sum = Vector3.Zero;
        for (var i = 1; i < v.Count - 1; i++) sum += Vector3.Cross(v[i] - origin, v[i + 1] - origin);
        return sum;
    }
}
