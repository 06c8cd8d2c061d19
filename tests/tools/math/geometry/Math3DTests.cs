/*
 * Checks the geometry functions of Math3D, mostly through tables of calls paired with expected
 * results. Points, Numbers and Answers call the functions while the table is built, so an
 * exception there stops the whole table and not one row. Outlines and the inline data carry only
 * input, and their tests make the calls. X, Y, Z and the unit Square, which runs counter-clockwise
 * seen from +Z, are shared by the tables so that results can be worked out by hand.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class Math3DTests
{
    private static readonly Vector3 X = Vector3.UnitX;
    private static readonly Vector3 Y = Vector3.UnitY;
    private static readonly Vector3 Z = Vector3.UnitZ;
    private static readonly Vector3[] Square = [new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(0, 1, 0)];

    /// <summary>
    /// Some rows fix conventions. The closest point in a sphere is given as an offset from its
    /// centre: for (10, 0, 0), centre (5, 0, 0) and radius 1 it is (1, 0, 0). The furthest position
    /// in a box is chosen axis by axis, and a tie such as 0.5 goes to the maximum.
    /// PlanarPolygonNormal gives Z for the square, but ExactAveragedPolygonNormal gives -Z for the
    /// same order of corners. Barycentric weights follow the order of the corners, and the height
    /// of 7 above the triangle does not count.
    /// </summary>
    public static TheoryData<Vector3, Vector3> Points => new()
    {
        { Math3D.ClosestPointOnLine(new(5, 3, 0), Vector3.Zero, X), new(5, 0, 0) },
        { Math3D.ClosestPointOnLineSegment(new(5, 3, 0), Vector3.Zero, X), X },
        { Math3D.ClosestPointOnRay(new(5, 3, 0), Vector3.Zero, X * 2), new(5, 0, 0) },
        { Math3D.ClosestPointOnRay(new(-5, 3, 0), Vector3.Zero, X), Vector3.Zero },
        { Math3D.ClosestPointInAabb(new(5, 0.5f, -3), Vector3.Zero, Vector3.One), new(1, 0.5f, 0) },
        { Math3D.ClosestPointInSphere(new(10, 0, 0), new(5, 0, 0), 1), X },
        { Math3D.ClosestPointInSphere(new(5.5f, 0, 0), new(5, 0, 0), 1), X / 2 },
        { Math3D.FurthestPositionInAabb(new(0.2f, 0.9f, 0.5f), Vector3.Zero, Vector3.One), new(1, 0, 1) },
        { Math3D.TriangleCenter(Vector3.Zero, X * 3, Y * 3), new(1, 1, 0) },
        { Math3D.PlanarPolygonNormal(Square), Z },
        { Math3D.PlanarPolygonNormal(Square, true), Z },
        { Math3D.PlanarPolygonNormal(Square[..2]), Vector3.Zero },
        { Math3D.ExactAveragedPolygonNormal(Square), -Z },
        { Math3D.PointToBarycentric(Vector3.Zero, X, Y, new(0.2f, 0.3f, 7)), new(0.5f, 0.2f, 0.3f) },
        { Math3D.SphericalToCartesian(90, 0), Z },
        { Math3D.SphericalToCartesian(12, 90), Y },
    };

    /// <summary>
    /// An inner angle depends on the normal: the same corner has 90 degrees seen from Z and 270
    /// from -Z, and 0 if two of its points coincide. The clamped segment takes a height of 10 in a
    /// sphere of radius 2 as the whole sphere, and a radius of -2 like 2. For the line and the
    /// plane, doubling the second argument halves the answer from 3 to 1.5, while doubling the
    /// third changes nothing. A parallel line gives null, turned into NaN here so that it fits the
    /// table.
    /// </summary>
    private static (float Actual, float Expected)[] Numbers =>
    [
        (Math3D.TriangleArea(Vector3.Zero, X * 2, Y * 3), 3),
        (Math3D.QuadrilateralArea(Square[0], Square[1], Square[2], Square[3]), 1),
        (Math3D.PlanarPolygonArea(Square), 1),
        (Math3D.PlanarPolygonArea(Square[..2]), 0),
        (Math3D.InnerAngle(Square[3], Square[0], Square[1], Z), 90),
        (Math3D.InnerAngle(Square[3], Square[0], Square[1], -Z), 270),
        (Math3D.InnerAngle(Square[0], Square[0], Square[1], Z), 0),
        (Math3D.SphereSegmentVolumeClamped(2, 10), 4f / 3 * MathF.PI * 8),
        (Math3D.SphereSegmentVolumeClamped(-2, 10), 4f / 3 * MathF.PI * 8),
        (Math3D.SphereSegmentVolume(1, 1), 2f / 3 * MathF.PI),
        (Math3D.SignedVolumeOfTetrahedron(X, Y, Z), 1f / 6),
        (Math3D.LinePlaneIntersection(Vector3.Zero, Z * 2, Z, 3) ?? float.NaN, 1.5f),
        (Math3D.LinePlaneIntersection(Vector3.Zero, Z, Z * 2, 3) ?? float.NaN, 3),
        (Math3D.LinePlaneIntersection(Vector3.Zero, X, Z, 3) ?? float.NaN, float.NaN),
    ];

    /// <summary>
    /// Borders are not treated alike. A point on a sphere is inside, but two spheres that only
    /// touch do not intersect. In a triangle a, b, c the side from a to b is outside, along with
    /// both its ends, while c and the other two sides are inside. The last row is the middle of a
    /// sliver, 20 long and only 0.01 high, whose corners run clockwise.
    /// </summary>
    private static (bool Actual, bool Expected)[] Answers =>
    [
        (Math3D.IsPointInSphere(X, Vector3.Zero, 1), true),
        (Math3D.IsIntersectingSphereSphere(Vector3.Zero, 1, X * 2, 1), false),
        (Math3D.IsIntersectingSphereSphere(Vector3.Zero, 1, X * 1.9f, 1), true),
        (Math3D.IsLinearExtension(Vector3.Zero, X, X * 3, 1e-5f), true),
        (Math3D.IsLinearExtension(Vector3.Zero, X, Y, 0.9f), false),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, Y), true),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, Vector3.Zero), false),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, X), false),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, X / 2), false),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, Y / 2), true),
        (Math3D.IsPointInTriangle(Vector3.Zero, X, Y, (X + Y) / 2), true),
        (Math3D.IsPointInTriangle(Vector3.Zero, new(20, 0.01f, 0), X * 5, new(8.333f, 0.0033f, 0)), true),
    ];

    /// <summary>Outlines in the plane, as x and y in turn.</summary>
    public static TheoryData<bool, float[]> Outlines => new()
    {
        { true, [0, 0, 1, 0, 1, 1, 0, 1] },
        { true, [0, 0, 1, 0, 2, 0, 2, 2, 0, 2] },
        { true, [0, 0, 0, 3, 5, 0] },
        { false, [0, 0, 4, 1, 1.1f, 1.2f, 1, 4] },
        { false, [0, 0, 3, 0, 3, 3, 2, 3, 2, 1, 0, 1] },
        { false, [0, 1, 0.59f, -0.81f, -0.95f, 0.31f, 0.95f, 0.31f, -0.59f, -0.81f] }, // a star that turns twice
    };

    [Theory]
    [MemberData(nameof(Points))]
    public void Points_and_directions(Vector3 actual, Vector3 expected) => Near.Equal(expected, actual);

    [Fact]
    public void Measures() => Assert.All(Numbers, number => Assert.Equal(number.Expected, number.Actual, 1e-4f));

    [Fact]
    public void Borders_belong_where_they_are_said_to() => Assert.All(Answers, answer => Assert.Equal(answer.Expected, answer.Actual));

    /// <summary>
    /// Convexity must not depend on the plane, the winding or the order of the indices, so each
    /// outline is also tried tilted and backwards. A corner in the middle of a straight side is
    /// allowed. The star bends the same way at all five corners, so comparing the signs of the
    /// bends is not enough to reject it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Outlines))]
    public void Convex_outlines_are_told_from_others(bool expected, float[] outline)
    {
        var tilt = Quaternion.CreateFromYawPitchRoll(0.3f, 0.8f, 1.2f);
        var flat = outline.Chunk(2).Select(xy => new Vector3(xy[0], xy[1], 0)).ToArray();
        Assert.Equal(expected, Math3D.IsPolygonConvex(flat));
        Assert.Equal(expected, Math3D.IsPolygonConvex(flat.Select(point => Vector3.Transform(point, tilt)).ToArray()));
        Assert.Equal(expected, Math3D.IsPolygonConvex(flat, Enumerable.Range(0, flat.Length).Reverse().ToArray()));
        var error = Assert.Throws<ArgumentException>(() => Math3D.IsPolygonConvex(flat[..2]));
        Assert.Equal("A polygon cannot have less than 3 vertices.", error.Message);
    }

    /// <summary>
    /// Six of the nine corners bend inwards here, so a normal chosen by the majority of the corners
    /// would point to -Z. The outline as a whole runs counter-clockwise, which makes Z the right
    /// answer.
    /// </summary>
    [Fact]
    public void The_normal_follows_the_area_where_most_corners_bend_inwards()
    {
        Vector3[] threePointedStar =
        [
            new(0, 9, 0), new(-1, 2, 0), new(-1.5f, 1, 0), new(-8, -5, 0), new(-1, -1.5f, 0), new(1, -1.5f, 0), new(8, -5, 0),
            new(1.5f, 1, 0), new(1, 2, 0),
        ];
        Near.Equal(Z, Math3D.PlanarPolygonNormal(threePointedStar));
    }

    /// <summary>
    /// Angles are in degrees. The azimuth turns from X towards Z, so -Z is at -90, and the
    /// elevation rises towards Y. Straight up has no azimuth of its own and gets 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0, 0, 1)]
    [InlineData(0, 0, -2, -90, 0, 2)]
    [InlineData(-1, 0, 0, 180, 0, 1)]
    [InlineData(-1, 1, 0, 180, 45, 1.4142f)]
    [InlineData(0, 3, 0, 0, 90, 3)]
    public void Directions_turn_into_angles(float x, float y, float z, float azimuth, float elevation, float radius)
    {
        Math3D.CartesianToSpherical(new Vector3(x, y, z), out var actualAzimuth, out var actualElevation, out var actualRadius);
        Near.Equal(new Vector3(azimuth, elevation, radius), new Vector3(actualAzimuth, actualElevation, actualRadius), 1e-3f);
    }

    [Fact]
    public void A_ray_meets_only_what_lies_before_it()
    {
        Assert.False(Math3D.RayPlaneIntersection(Vector3.Zero, Z, Z, new(0, 0, -2), out var behind));
        // The point is filled in even though the plane lies behind the ray and the answer is
        // false. Only a parallel ray, as in the next case, leaves it at zero.
        Near.Equal(new(0, 0, -2), behind);
        Assert.False(Math3D.RayPlaneIntersection(Vector3.Zero, X, Z, Z, out var never));
        Near.Equal(Vector3.Zero, never);
        // The direction is three units long: it need not be normalized.
        Assert.True(Math3D.RayTriangleIntersect(new(0.2f, 0.2f, 5), -Z * 3, Vector3.Zero, X, Y, out var hit));
        Near.Equal(new(0.2f, 0.2f, 0), hit);
        // The ray passes the plane of the triangle at (0.8, 0.8), beyond the slanted side where x
        // + y is 1.
        Assert.False(Math3D.RayTriangleIntersect(new(0.8f, 0.8f, 5), -Z, Vector3.Zero, X, Y, out _));
    }

    /// <summary>
    /// The line has corners at x = 0, 1 and 3, and its attribute is ten times x, which shows that
    /// cut ends are interpolated: from 0.5 with size 1 come 0.5, the corner 1, and 1.5. A piece
    /// that is too long stops at the end of the line. A start beyond the end or a negative size
    /// gives nothing, but a negative start throws.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1, new[] { 0.5f, 1, 1.5f })]
    [InlineData(0, 3, new[] { 0f, 1, 3 })]
    [InlineData(2, 9, new[] { 2f, 3 })]
    [InlineData(4, 1, new float[0])]
    [InlineData(0, -1, new float[0])]
    public void A_piece_is_cut_out_of_a_line(float start, float size, float[] expected)
    {
        (Vector3, Vector3)[] line = [(Vector3.Zero, Y * 0), (X, Y * 10), (X * 3, Y * 30)];
        Assert.Equal(3, Math3D.PolylineLength(line));
        var piece = Math3D.PolylineSegment(line, start, size);
        Assert.Equal(expected, piece.Select(pair => pair.Position.X));
        Assert.All(piece, pair => Assert.Equal(pair.Position.X * 10, pair.Attribute.Y, 1e-4f));
        Assert.Throws<ArgumentOutOfRangeException>("start", () => Math3D.PolylineSegment(line, -1, 1));
    }

    /// <summary>
    /// The count is that of different roots, with -1 if every x solves the equation. Leading zeros
    /// turn the cubic into a quadratic or linear equation. Spare results repeat a root: x² - 1
    /// gives -1, 1, 1. For (x - 4)(x - 1)² the single root comes first and the double one fills the
    /// other two. The order is not sorted, as 3, 1, 2 shows, so callers must not rely on it.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, -1, new float[0])]
    [InlineData(0, 0, 0, 1, 0, new float[0])]
    [InlineData(0, 0, 2, 1, 1, new[] { -0.5f, -0.5f, -0.5f })]
    [InlineData(0, 1, 0, 0, 1, new[] { 0f, 0, 0 })]
    [InlineData(0, 1, 0, 1, 0, new float[0])]
    [InlineData(0, 1, 0, -1, 2, new[] { -1f, 1, 1 })]
    [InlineData(1, -6, 9, -4, 2, new[] { 4f, 1, 1 })]
    [InlineData(1, -4, 5, -2, 2, new[] { 2f, 1, 1 })]
    [InlineData(0, 1, -1e6f, 1e4f, 2, new[] { 0.01f, 1e6f, 1e6f })]
    [InlineData(1, -6, 11, -6, 3, new[] { 3f, 1, 2 })]
    [InlineData(2, 0, 0, -16, 1, new[] { 2f })]
    [InlineData(1, -3, 2, 0, 3, new[] { 0f, 1, 2 })]
    public void Roots_are_found_and_counted(float a, float b, float c, float d, int expectedCount, float[] expected)
    {
        Assert.Equal(expectedCount, Math3D.SolveCubic(a, b, c, d, out var x1, out var x2, out var x3));
        // Zip stops at the shorter list, so a row checks only as many results as it names.
        Assert.All(expected.Zip([x1, x2, x3]), pair => Assert.Equal(pair.First, pair.Second, 1e-4f));
    }

    [Fact]
    public void A_small_root_is_found_beside_a_huge_one()
    {
        // In float the root of b² - 4ac is exactly 4 here, so the usual formula would give -4 + 4
        // = 0 for the small root. The right value is about -c / b = -0.5, and the huge one is -b /
        // a = -4e18.
        Assert.Equal(2, Math3D.SolveQuadratic(1e-18f, 4, 2, out var low, out var high));
        Assert.Equal((-4e18f, -0.5f), (low, high));
    }
}
