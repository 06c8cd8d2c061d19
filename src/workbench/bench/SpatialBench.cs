using System.Diagnostics;
using System.Numerics;
using BrassKey.Tools.Collections.Spatial;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Workbench.Bench;

/// <summary>
/// Measures the search for points in a ball: both trees against the plain list, with the same work in the same run.
/// </summary>
public static class SpatialBench
{
    private const int PointCount = 100_000;
    private const int CastCount = 500;
    private const int Rounds = 9;
    private const double Goal = 0.05;

    /// <summary>The radius of a ball that fills a hundredth of the cube from -1 to 1.</summary>
    private static readonly float Radius = MathF.Cbrt(0.08f * 3 / (4 * MathF.PI));

    /// <summary>Lines of name, measured value and goal; smaller is better.</summary>
    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        var size = new Vector3(2);
        var list = new Simple3DCollection<int>(PointCount, true);
        var octree = new PointOctree<int>(Vector3.Zero, size, true);
        var tree = new Spatial3DTree<int>(true);
        var random = new Random(1);
        for (var i = 0; i < PointCount; i++)
        {
            var position = NextPosition(random, 1);
            list.Add(i, position);
            octree.Add(i, position);
            tree.Add(i, position);
        }

        var shapes = new Sphere[CastCount];
        for (var i = 0; i < shapes.Length; i++) shapes[i] = new Sphere(NextPosition(random, 1 - Radius), Radius);
        var (listTime, octreeTime, treeTime) = (double.MaxValue, double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            // One loop for each collection: shared, it could not be compiled for any of them, and its cost would hide theirs.
            listTime = Math.Min(listTime, Measure(shapes, shape =>
            {
                foreach (var _ in list.ShapeCast(shape)) continue;
            }));
            octreeTime = Math.Min(octreeTime, Measure(shapes, shape =>
            {
                foreach (var _ in octree.ShapeCast(shape)) continue;
            }));
            treeTime = Math.Min(treeTime, Measure(shapes, shape =>
            {
                foreach (var _ in tree.ShapeCast(shape)) continue;
            }));
        }

        yield return ("PointOctree, ball around 1 % of 100,000 points, times Simple3DCollection", octreeTime / listTime, Goal);
        yield return ("Spatial3DTree, ball around 1 % of 100,000 points, times Simple3DCollection", treeTime / listTime, Goal);
    }

    private static Vector3 NextPosition(Random random, float reach) =>
        new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * (2 * reach) - new Vector3(reach);

    private static double Measure(Sphere[] shapes, Action<Sphere> cast)
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var shape in shapes) cast(shape);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
