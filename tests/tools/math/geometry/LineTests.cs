/*
 * Checks straight lines, segments and polylines, which are addressed by the distance from their
 * start. Corner is an L with sides of 1 and 2, so expected positions can be added up by hand.
 * Polylines are edited in place, and the last test compares the length kept through the edits with
 * that of a new polyline made from the same points. Degenerate input, such as no points, one point
 * or the same point twice, has its own tests.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class LineTests
{
    private static readonly Vector3[] Corner = [new(0, 0, 0), new(1, 0, 0), new(1, 2, 0)];

    [Fact]
    public void A_segment_is_measured_from_its_start()
    {
        var segment = new LineSegment(Vector3.One, new(1, 1, 5));
        Near.Equal(new(1, 1, 3), segment.GetPoint(2));
        Near.Equal(Vector3.UnitZ, segment.GetTangent(2));
        Assert.Equal(3, segment.ClosestPosition(new(0, 0, 4)));
        // The foot of (0, 0, 9) would be at 8, beyond the end, so the position stops at the length
        // of 4.
        Assert.Equal(4, segment.ClosestPosition(new(0, 0, 9)));
        // The nearest point is the end (1, 1, 5), which is 3 away in x and 4 in z: the distance is
        // 5 and its square 25.
        Assert.Equal(5, PolylineUtil.Distance(segment, new(4, 1, 9)));
        Assert.Equal(25, PolylineUtil.SqrDistance(segment, new(4, 1, 9)));
        // NaN must be refused as well, which a check of the form "below 0 or above the length"
        // would let through, since both comparisons are false.
        Assert.All([-1, 4.1f, float.NaN], position =>
        {
            var error = Assert.Throws<ArgumentOutOfRangeException>("position", () => segment.GetPoint(position));
            Assert.StartsWith("The position must be non-negative and less than or equal to the length.", error.Message);
        });
        segment.End = new(1, 1, 2);
        Assert.Equal(1, segment.Length);
        // A Line has no ends: the answer (3, 3, 0) lies beyond its second point (2, 2, 0).
        Near.Equal(new(3, 3, 0), new Line(Vector3.Zero, new(2, 2, 0)).ClosestPoint(new(6, 0, 1)));
    }

    [Fact]
    public void A_polyline_is_measured_round_its_corners()
    {
        var line = new LinearPolyline(Corner);
        Assert.Equal(3, line.Length);
        Near.Equal(new(1, 1, 0), line.GetPoint(2));
        Near.Equal(Vector3.UnitY, line.GetTangent(2));
        Near.Equal(Corner[2], line.GetPoint(3));
        Near.Equal(new(1, 1.5f, 0), line.ClosestPoint(new(4, 1.5f, 0)));
        // The first side adds 1 and the second 1.5, up to the foot of the point.
        Assert.Equal(2.5f, line.ClosestPosition(new(4, 1.5f, 0)));
        // Unlike the spline, a polyline refuses positions outside its length.
        Assert.Throws<ArgumentOutOfRangeException>("position", () => line.GetPoint(3.5f));
        Assert.Throws<ArgumentOutOfRangeException>("position", () => line.GetTangent(-0.1f));
    }

    [Fact]
    public void A_polyline_needs_a_point_to_answer()
    {
        var line = new LinearPolyline();
        Assert.Equal(0, line.Length);
        // The length of an empty polyline is 0, but a query for a point has no answer and throws.
        var error = Assert.Throws<InvalidOperationException>(() => line.ClosestPoint(Vector3.One));
        Assert.Equal("The polyline has no points, thus cannot get a point at a position.", error.Message);
        line.Add(Vector3.One);
        Assert.Equal(Vector3.One, line.GetPoint(0));
        Assert.Equal(Vector3.UnitZ, line.GetTangent(0));
        Assert.Equal(0, line.ClosestPosition(Vector3.Zero));
        line.Clear();
        line.Add(Vector3.Zero);
        line.Add(Vector3.UnitX * 4);
        Assert.Equal(4, line.Length);
    }

    [Fact]
    public void A_point_given_twice_does_no_harm()
    {
        // Each corner is doubled in turn, which puts a side of length 0 at the start, in the
        // middle or at the end. Steps of 0.5 are exact in binary, so the loop meets the corner at
        // 1 and the end at 3 precisely.
        foreach (var doubled in Corner)
        {
            Vector3[] points = [.. Corner.SelectMany(point => point == doubled ? new[] { point, point } : [point])];
            var line = new LinearPolyline(points);
            for (var at = 0f; at <= 3; at += 0.5f)
            {
                Near.Equal(new LinearPolyline(Corner).GetPoint(at), line.GetPoint(at));
                Near.Equal(new LinearPolyline(Corner).GetTangent(at), line.GetTangent(at));
            }
            // A division by the length of an empty first side would give NaN here, and Near.Equal
            // fails on NaN.
            Near.Equal(Corner[0], Math3D.PolylineSegment([.. points.Select(point => (point, point))], 0, 1)[0].Position);

            var curve = new CatmullRomSpline(points);
            Assert.All(Corner, corner => Near.Equal(corner, curve.GetPoint(curve.ClosestPosition(corner))));
            Assert.All([0, curve.Length], at => Assert.True(curve.GetTangent(at).Length() > 0.5f));
        }
        var dot = new LineSegment(Corner[2], Corner[2]);
        Assert.Equal((Corner[2], Corner[2], 0), (dot.GetPoint(0), dot.ClosestPoint(Corner[0]), dot.ClosestPosition(Corner[0])));
    }

    [Fact]
    public void Every_edit_keeps_the_length_right()
    {
        var line = new LinearPolyline(Corner);
        // The setter ignores a move as small as 0.0005, so the old corner is still there
        // afterwards.
        line[1] = new(1, 0.0005f, 0);
        Assert.Equal(Corner[1], line[1]);
        line.RemoveAt(1);
        Assert.Equal(MathF.Sqrt(5), line.Length, 1e-6f);

        var random = new Random(3);
        for (var step = 0; step < 300; step++)
        {
            var point = new Vector3(random.Next(9), random.Next(9), random.Next(9));
            var index = random.Next(line.Count);
            // A removal drawn while one point is left falls through to the insertion. The line is
            // therefore never empty, and index is valid for the next step. Insertion may also take
            // the index Count, which appends.
            switch (random.Next(4))
            {
                case 0 when line.Count > 1: line.RemoveAt(index); break;
                case 1: line[index] = point; break;
                default: line.Insert(random.Next(line.Count + 1), point); break;
            }
            // Lengths that are adjusted edit by edit gather rounding errors, hence the wider
            // tolerance.
            Assert.Equal(new LinearPolyline(line).Length, line.Length, 1e-3f);
        }
        Assert.Throws<ArgumentOutOfRangeException>(() => line.RemoveAt(line.Count));
        // A refused removal must leave the length as it was.
        Assert.Equal(new LinearPolyline(line).Length, line.Length, 1e-3f);
    }
}
