/*
 * Checks a spline that is addressed by the distance travelled along it. Expected values come from
 * straight lines, from the spline's own segment lengths, or from a second spline built afresh with
 * the same points and settings. Bend supplies six points that do not lie in one line, and tests
 * that move a point work on a copy of it.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class CatmullRomSplineTests
{
    private static readonly Vector3[] Bend = [new(0, 0, 0), new(1, 2, 0), new(3, 2, 1), new(4, 0, 0), new(6, 1, 0), new(8, 1, 2)];

    [Fact]
    public void Points_in_a_row_give_a_straight_line()
    {
        var line = new CatmullRomSpline([new(0, 0, 0), new(1, 0, 0), new(2, 0, 0)]);
        Assert.Equal(2, line.Length, 1e-5);
        AssertNear(new Vector3(1, 0, 0), line.GetPoint(1));
        // Positions outside the curve are clamped to its ends instead of being refused: -1 gives
        // the start, 5 and 9 the end.
        AssertNear(new Vector3(0, 0, 0), line.GetPoint(-1));
        AssertNear(new Vector3(2, 0, 0), line.GetPoint(5));
        AssertNear(new Vector3(1, 0, 0), line.GetTangent(9));
        Assert.Equal(0, line.GetCurvature(0.7f), 1e-5);
        // With a tension of 0 the curve runs straight from point to point, so its length is the
        // sum of the distances between neighbours.
        var corners = new CatmullRomSpline(Bend, 0.5f, 0);
        Assert.Equal(Bend.Zip(Bend.Skip(1), Vector3.Distance).Sum(), corners.Length, 1e-4);
    }

    [Fact]
    public void The_curve_is_found_at_its_own_points()
    {
        var curve = new CatmullRomSpline(Bend);
        for (var k = 1; k < Bend.Length - 1; k++)
        {
            var position = curve.ClosestPosition(Bend[k]);
            // Point k lies at the end of the first k segments, so its position is the sum of their
            // lengths.
            Assert.Equal(curve.SegmentLengths.Take(k).Sum(), position, 1e-4);
            AssertNear(Bend[k], curve.ClosestPoint(Bend[k]));
            AssertNear(Bend[k], curve.GetPoint(position));
        }
        var length = curve.Length;
        Assert.True(length > Vector3.Distance(Bend[0], Bend[^1]) && curve.GetCurvature(length / 2) > 0);
    }

    [Fact]
    public void A_moved_point_gives_the_curve_that_a_new_one_would_have()
    {
        for (var moved = 0; moved < Bend.Length; moved++)
        {
            Vector3[] points = [.. Bend];
            points[moved] += new Vector3(0.3f, -0.4f, 0.5f);
            var fresh = new CatmullRomSpline(points, 0.7f, 0.8f);
            var edited = new CatmullRomSpline(Bend);
            // The settings and the moved point must matter, or the equalities below would prove
            // nothing.
            Assert.NotEqual(fresh.Length, edited.Length);
            edited.Alpha = 0.7f;
            edited.Tension = 0.8f;
            // A query before the edit lets the curve work out its values for the old points; any
            // that outlived the edit would show up below. The comparisons are exact, so an edit
            // must repeat the same arithmetic as a new curve. Moving each point in turn covers the
            // ends, which have a neighbour on one side only.
            edited.ClosestPoint(default);
            edited[moved] = points[moved];
            Assert.Equal(fresh.Length, edited.Length);
            Assert.Equal(fresh.SegmentLengths, edited.SegmentLengths);
            Assert.Equal(fresh.Tangents, edited.Tangents);
        }
    }

    [Fact]
    public void A_single_point_is_a_curve_without_length()
    {
        var dot = new CatmullRomSpline([Vector3.One]);
        Assert.Equal((0, Vector3.One, Vector3.One, 0), (dot.Length, dot.GetPoint(3), dot.ClosestPoint(default), dot.ClosestPosition(default)));
        // One point has no direction, so the tangent falls back to Z, while the curvature is NaN.
        // Assert.Equal takes two NaN values as equal.
        Assert.Equal(Vector3.UnitZ, dot.GetTangent(0));
        Assert.Equal(float.NaN, dot.GetCurvature(0));
        Assert.Throws<ArgumentException>("points", () => new CatmullRomSpline([]));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"Expected {expected}, but it is {actual}.");
}
