namespace BrassKey.Tools.Math.Geometry;

/// <summary>A closed outline that can be cut into triangles.</summary>
/// <typeparam name="T">The type of its vertices.</typeparam>
public interface IPolygon<out T>
{
    /// <summary>The number of vertices.</summary>
    int VertexCount { get; }

    /// <summary>The vertex at an index, in boundary order.</summary>
    T this[int index] { get; }

    /// <summary>Appends three vertex indices for each triangle that the polygon consists of.</summary>
    void Triangulate(List<int> triangles);
}
