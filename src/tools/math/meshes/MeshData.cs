using System.Numerics;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>A surface made of triangles.</summary>
/// <param name="vertices">The corners of the triangles.</param>
/// <param name="triangles">Three vertex indices for each triangle, counter-clockwise seen from outside.</param>
/// <param name="name">What the mesh is called where people see it.</param>
public sealed class MeshData(Vector3[] vertices, int[] triangles, string name = "")
{
    /// <summary>The corners of the triangles.</summary>
    public Vector3[] Vertices { get; } = vertices;

    /// <summary>Three vertex indices for each triangle.</summary>
    public int[] Triangles { get; } = triangles;

    /// <summary>What the mesh is called where people see it.</summary>
    public string Name { get; } = name;

    /// <summary>The mesh whose triangles have three vertices of their own each, in this order.</summary>
    public static MeshData FromCorners(IReadOnlyCollection<Vector3> corners, string name = "") =>
        new([.. corners], [.. Enumerable.Range(0, corners.Count)], name);
}
