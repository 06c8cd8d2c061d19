using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>Tells what shape a mesh has. Triangles are three vertex indices each, counter-clockwise seen from outside.</summary>
public static class MeshUtil
{
    /// <summary>How far a vertex may stand out, as a part of the mesh's size, before rounding can no longer explain it.</summary>
    private const float FlatnessTolerance = 1e-5f;

    /// <summary>The same as a part of the mesh's distance from the origin, where its vertices lie on a coarser grid.</summary>
    private const float PlaceTolerance = 5e-7f;

    /// <summary>Whether no vertex lies in front of any triangle.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The last triangle is incomplete.</exception>
    public static bool IsConvex(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        var bounds = VectorUtil.Bounds(vertices);
        var size = bounds.Size.Length();
        var rounding = (bounds.Center.Length() + size) * PlaceTolerance;
        for (var k = 0; k < triangles.Count; k += 3)
        {
            var (corner, second, third) = (vertices[triangles[k]], vertices[triangles[k + 1]], vertices[triangles[k + 2]]);
            var normal = Math3D.TriangleNormal(corner, second, third);

            // Rounding also tilts a triangle, the more the flatter it is, and across the mesh that adds up.
            var height = 2 * Math3D.TriangleArea(corner, second, third) / LongestSide(corner, second, third);
            var tolerance = size * FlatnessTolerance + rounding * (1 + size / height);
            if (vertices.Any(vertex => Vector3.Dot(normal, vertex - corner) > tolerance)) return false;
        }
        return true;
    }

    /// <summary>Whether a closed mesh fills its bounding box.</summary>
    /// <param name="vertices">The corners of the triangles.</param>
    /// <param name="triangles">Three vertex indices for each triangle.</param>
    /// <param name="precision">The part of the box that may be missing, such as 0.01.</param>
    public static bool IsCuboid(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles, float precision)
    {
        var size = VectorUtil.Bounds(vertices).Size;
        var boxVolume = size.X * size.Y * size.Z;
        return MathF.Abs(1 - Math3D.VolumeOfMesh(vertices, triangles) / boxVolume) < MathF.Abs(precision);
    }

    private static float LongestSide(Vector3 a, Vector3 b, Vector3 c) =>
        float.Max(Vector3.Distance(a, b), float.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
}
