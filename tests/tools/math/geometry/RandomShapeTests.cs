using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

/// <summary>Laws that hold for every shape, tried on shapes that nobody chose.</summary>
public class RandomShapeTests
{
    [Fact]
    public void Triangles_cover_their_polygon_exactly()
    {
        var random = new Random(11);
        for (var round = 0; round < 3000; round++)
        {
            var outline = round % 2 == 0 ? NextPolygon(random, 3 + round % 12) : NextSkyline(random, 1 + round % 7);
            var normal = Math3D.PlanarPolygonNormal(outline);
            var area = Math3D.PlanarPolygonArea(outline);
            var triangles = PolygonUtil.TriangulateWithCuttingEars(outline);
            Assert.Equal(3 * (outline.Distinct().Count() - 2), triangles.Length);

            // Every triangle is wound like the polygon and together they are as large, so none overlaps and nothing is left out.
            var parts = triangles.Chunk(3).Select(t => (A: outline[t[0]], B: outline[t[1]], C: outline[t[2]])).ToArray();
            Assert.All(parts, t => Assert.True(Vector3.Dot(Vector3.Cross(t.B - t.A, t.C - t.A), normal) > -1e-3f));
            Assert.Equal(area, parts.Sum(t => Math3D.TriangleArea(t.A, t.B, t.C)), area * 1e-3f);
            Assert.Equal(area, Polygon.PolygonizeTriangles(outline, triangles).Sum(polygon => polygon.Area), area * 1e-3f);
        }
    }

    [Fact]
    public void Nearest_points_are_nearer_than_any_other()
    {
        var random = new Random(12);
        for (var round = 0; round < 2000; round++)
        {
            var (p, a, b) = (NextPoint(random), NextPoint(random), NextPoint(random));
            var (min, max) = (Vector3.Min(a, b), Vector3.Max(a, b));
            var t = random.NextSingle();
            var line = new LinearPolyline([a, b, NextPoint(random)]);
            AssertNearest(Math3D.ClosestPointOnLineSegment(p, a, b), Vector3.Lerp(a, b, t));
            AssertNearest(Math3D.ClosestPointOnLine(p, a, b), Vector3.Lerp(a, b, t * 9 - 4));
            AssertNearest(Math3D.ClosestPointInAabb(p, min, max), Vector3.Lerp(min, max, t));
            AssertNearest(line.ClosestPoint(p), line.GetPoint(t * line.Length));
            Near.Equal(line.ClosestPoint(p), line.GetPoint(line.ClosestPosition(p)), 1e-3f);

            void AssertNearest(Vector3 nearest, Vector3 other) =>
                Assert.True(Vector3.Distance(p, nearest) <= Vector3.Distance(p, other) + 1e-4f);
        }
    }

    /// <summary>A polygon without crossings somewhere in space: its corners go round a centre at any distance from it.</summary>
    private static Vector3[] NextPolygon(Random random, int count)
    {
        var placement = Cube.Turn(random) * Matrix4x4.CreateTranslation(NextPoint(random));
        return
        [
            .. Enumerable.Range(0, count).Select(i =>
            {
                var (sin, cos) = MathF.SinCos((i + random.NextSingle() * 0.8f) / count * MathF.Tau);
                return Vector3.Transform(new Vector3(cos, sin, 0) * (0.5f + random.NextSingle() * 4), placement);
            }),
        ];
    }

    /// <summary>
    /// Houses side by side: many corners lie in one line, and where neighbours are equally high their common corner comes twice.
    /// </summary>
    private static Vector3[] NextSkyline(Random random, int count)
    {
        var placement = Cube.Turn(random);
        var tops = Enumerable.Range(0, count).SelectMany(i =>
        {
            var height = random.Next(1, 4);
            return new Vector3[] { new(i, height, 0), new(i + 1, height, 0) };
        });
        var outline = tops.Append(new(count, 0, 0)).Append(Vector3.Zero).Reverse();
        return [.. outline.Select(corner => Vector3.Transform(corner, placement))];
    }

    private static Vector3 NextPoint(Random random) =>
        new(random.NextSingle() * 10 - 5, random.NextSingle() * 10 - 5, random.NextSingle() * 10 - 5);
}
