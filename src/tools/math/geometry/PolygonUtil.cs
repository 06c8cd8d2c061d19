using System.Numerics;
using BrassKey.Tools.Collections;
using BrassKey.Tools.Collections.Pools;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>Cuts polygons into triangles and makes meshes of them.</summary>
public static class PolygonUtil
{
    private const float AngleTolerance = 1e-5f;

    /// <summary>A vertex this close to a cut, as a part of the cut's length, lies on it: rounding may have moved it.</summary>
    private const float CutTolerance = 1e-4f;

    /// <inheritdoc cref="TriangulateWithCuttingEars(IReadOnlyList{Vector3}, Vector3, List{int})"/>
    /// <returns>Three vertex indices for each triangle.</returns>
    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices) =>
        TriangulateWithCuttingEars(vertices, Math3D.PlanarPolygonNormal(vertices, false));

    /// <inheritdoc cref="TriangulateWithCuttingEars(IReadOnlyList{Vector3}, Vector3, List{int})"/>
    /// <returns>Three vertex indices for each triangle.</returns>
    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal)
    {
        var triangles = GlobalListPool<int>.Get(int.Max(3 * vertices.Count - 2, 0));
        try
        {
            TriangulateWithCuttingEars(vertices, normal, triangles);
            return [.. triangles];
        }
        finally
        {
            GlobalListPool<int>.Put(triangles);
        }
    }

    /// <inheritdoc cref="TriangulateWithCuttingEars(IReadOnlyList{Vector3}, Vector3, List{int})"/>
    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, List<int> triangles) =>
        TriangulateWithCuttingEars(vertices, Math3D.PlanarPolygonNormal(vertices, false), triangles);

    /// <summary>
    /// Cuts a flat polygon into triangles that are wound like it. Of five or more corners, those at least as sharp as the mean
    /// are cut off first, which avoids slivers.
    /// </summary>
    /// <param name="vertices">The polygon in boundary order. Fewer than three vertices give no triangles.</param>
    /// <param name="normal">The normal from whose tip the polygon is seen counter-clockwise.</param>
    /// <param name="triangles">Gets three vertex indices for each triangle appended, also those found before a failure.</param>
    /// <exception cref="ArgumentException">No corner can be cut off, as in a polygon without area.</exception>
    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal, List<int> triangles)
    {
        switch (vertices.Count)
        {
            case < 3:
                return;
            case 3:
                triangles.AddRange([0, 1, 2]);
                return;
            case 4:
                triangles.AddRange(IsSplitFromFirstVertex(vertices) ? [0, 1, 2, 0, 2, 3] : [0, 1, 3, 1, 2, 3]);
                return;
        }

        var corners = new List<PolygonCorner>(vertices.Count);
        for (var i = 0; i < vertices.Count; i++)
        {
            // A vertex given twice is one corner.
            if (vertices[i] != vertices[(i + 1) % vertices.Count]) corners.Add(new PolygonCorner(vertices[i], 0, i));
        }
        for (var i = 0; i < corners.Count; i++) MeasureCorner(corners, i, normal);
        while (corners.Count > 3)
        {
            var ear = FindEar(corners);
            if (ear < 0) throw new ArgumentException("This polygon cannot be triangulated.");
            AppendCorner(corners, ear, triangles);
            corners.RemoveAt(ear);
            MeasureCorner(corners, CommonUtil.Mod(ear - 1, corners.Count), normal);
            MeasureCorner(corners, ear % corners.Count, normal);
        }
        if (corners.Count == 3) AppendCorner(corners, 1, triangles);
    }

    /// <summary>Makes one mesh of several polygons. No two triangles share a vertex.</summary>
    /// <exception cref="ArgumentException">There are no polygons.</exception>
    public static MeshData ToMesh(IReadOnlyCollection<IPolygon<Vector3>> polygons)
    {
        ArgumentNullException.ThrowIfNull(polygons);
        if (polygons.Count == 0)
            throw new ArgumentException("At least one polygon is required to build a mesh.", nameof(polygons));
        var corners = new List<Vector3>();
        var triangles = new List<int>();
        foreach (var polygon in polygons)
        {
            triangles.Clear();
            polygon.Triangulate(triangles);
            foreach (var index in triangles) corners.Add(polygon[index]);
        }
        return MeshData.FromCorners(corners, "Generated polygon mesh");
    }

    /// <summary>
    /// Whether a quadrilateral is cut from its first to its third vertex. That is the shorter way unless one of the two leaves
    /// the quadrilateral, as it does where a corner bends inwards.
    /// </summary>
    private static bool IsSplitFromFirstVertex(IReadOnlyList<Vector3> v)
    {
        var fromFirst = IsBetween(v[0], v[2], v[1], v[3]);
        var fromSecond = IsBetween(v[1], v[3], v[0], v[2]);
        if (fromFirst != fromSecond) return fromFirst;
        return Vector3.DistanceSquared(v[0], v[2]) <= Vector3.DistanceSquared(v[1], v[3]);

        static bool IsBetween(Vector3 start, Vector3 end, Vector3 left, Vector3 right) =>
            Vector3.Dot(Vector3.Cross(end - start, left - start), Vector3.Cross(end - start, right - start)) <= 0;
    }

    /// <summary>The first sharp corner that can be cut off, or else the first blunt one; -1 when there is none.</summary>
    private static int FindEar(List<PolygonCorner> corners)
    {
        var meanAngle = 180 - 360f / corners.Count;
        var bluntEar = -1;
        for (var i = 0; i < corners.Count; i++)
        {
            var angle = corners[i].Angle;
            var isSharp = angle <= meanAngle + AngleTolerance;
            if (IsDegenerate(angle) || (!isSharp && (angle >= 180 || bluntEar >= 0)) || !IsEar(corners, i)) continue;
            if (isSharp) return i;
            bluntEar = i;
        }
        return bluntEar;
    }

    /// <summary>Whether a corner has no area to cut off: its sides lie on each other or in one line.</summary>
    private static bool IsDegenerate(float angle) => MathF.Abs((angle - 0.001f) % 180) <= 0.001f;

    /// <summary>Whether nothing is in the way of cutting a corner off. A vertex on the cut itself is.</summary>
    private static bool IsEar(List<PolygonCorner> corners, int ear)
    {
        var (previous, current, next) = Around(corners, ear);
        var (start, tip, end) = (previous.Position, current.Position, next.Position);
        var sqTolerance = Vector3.DistanceSquared(start, end) * CutTolerance * CutTolerance;
        foreach (var (position, _, _) in corners)
        {
            if (IsNear(position, start) || IsNear(position, tip) || IsNear(position, end)) continue;
            if (IsNear(position, Math3D.ClosestPointOnLineSegment(position, start, end))) return false;
            if (Math3D.IsPointInTriangle(start, tip, end, position)) return false;
        }
        return true;

        bool IsNear(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) <= sqTolerance;
    }

    private static void MeasureCorner(List<PolygonCorner> corners, int index, Vector3 normal)
    {
        var (previous, current, next) = Around(corners, index);
        corners[index] = current with { Angle = Math3D.InnerAngle(previous.Position, current.Position, next.Position, normal) };
    }

    private static void AppendCorner(List<PolygonCorner> corners, int index, List<int> triangles)
    {
        var (previous, current, next) = Around(corners, index);
        triangles.AddRange([previous.Index, current.Index, next.Index]);
    }

    private static (PolygonCorner Previous, PolygonCorner Current, PolygonCorner Next) Around(
        List<PolygonCorner> corners, int index) =>
        (corners[CommonUtil.Mod(index - 1, corners.Count)], corners[index], corners[(index + 1) % corners.Count]);
}
