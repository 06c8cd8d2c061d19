using System.Numerics;
using BrassKey.Tools.Collections;
using BrassKey.Tools.Collections.Pools;
using BrassKey.Tools.Collections.Spatial;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>
/// Builds a mesh from vertices, edges and faces of any number of corners, which know each other. Vertices that lie next to each
/// other become one. All parts are named by their index, which drops by one when an earlier part of the same kind is removed. All
/// builders share their spare parts, so they belong to one thread.
/// </summary>
public sealed class MeshBuilder
{
    private const float DefaultWeldingDistance = 1e-6f;

    private readonly List<VertexEntry> vertices = [];
    private readonly List<EdgeEntry> edges = [];
    private readonly List<FaceEntry> faces = [];
    private readonly Spatial3DTree<VertexEntry> spatialTree = new(false);
    private readonly float maxDistForVertEq;

    /// <summary>A builder that joins vertices closer together than a millionth.</summary>
    public MeshBuilder()
        : this(DefaultWeldingDistance)
    {
    }

    /// <summary>A builder that joins vertices up to a distance, whose sign does not matter.</summary>
    public MeshBuilder(float maxDistanceForVertexEquality) => maxDistForVertEq = MathF.Abs(maxDistanceForVertexEquality);

    /// <summary>Adds a vertex unless there is one next to the position.</summary>
    /// <returns>The index of the new or the present vertex.</returns>
    /// <exception cref="ArgumentOutOfRangeException">The position is not finite.</exception>
    public int AddVertex(Vector3 vertex)
    {
        if (FindVertex(vertex) is { } present) return IndexOf(vertices, present);
        var entry = GlobalPool<VertexEntry>.Get();
        entry.Vertex = vertex;
        spatialTree.Add(entry, vertex);
        return Append(vertices, entry);
    }

    /// <summary>The position of a vertex.</summary>
    public Vector3 GetVertex(int index) => vertices[index].Vertex;

    /// <summary>The index of the vertex next to a position, or -1.</summary>
    public int GetVertexIndex(Vector3 vertex) => IndexOf(vertices, FindVertex(vertex));

    /// <summary>Removes a vertex.</summary>
    /// <param name="index">The vertex.</param>
    /// <param name="cascade">Whether to remove its edges and faces, too.</param>
    /// <exception cref="InvalidOperationException">Edges or faces still need the vertex.</exception>
    public void RemoveVertex(int index, bool cascade)
    {
        var vertex = vertices[index];
        if (!cascade && vertex.Edges.Count > 0) throw new InvalidOperationException("The vertex is still part of some edges.");
        if (!cascade && vertex.Faces.Count > 0) throw new InvalidOperationException("The vertex is still part of some faces.");
        while (vertex.Faces.Count > 0) Remove(vertex.Faces[^1]);
        while (vertex.Edges.Count > 0) Remove(vertex.Edges[^1]);
        spatialTree.Remove(vertex, vertex.Vertex);
        vertices.RemoveAt(index);
        GlobalPool<VertexEntry>.Put(vertex);
    }

    /// <summary>Removes the vertex next to a position.</summary>
    /// <param name="vertex">The position.</param>
    /// <param name="cascade">Whether to remove its edges and faces, too.</param>
    /// <exception cref="ArgumentException">There is no such vertex.</exception>
    /// <exception cref="InvalidOperationException">Edges or faces still need the vertex.</exception>
    public void RemoveVertex(Vector3 vertex, bool cascade)
    {
        var index = GetVertexIndex(vertex);
        if (index < 0)
            throw new ArgumentException("The mesh doesn't have a vertex that is equal to the provided vertex.", nameof(vertex));
        RemoveVertex(index, cascade);
    }

    /// <summary>Adds an edge between two vertices unless there is one.</summary>
    /// <returns>The index of the new or the present edge.</returns>
    public int AddEdge(int v0, int v1) => IndexOf(edges, GetOrAddEdge(vertices[v0], vertices[v1]));

    /// <summary>The vertices of an edge, the lower index first.</summary>
    public (int V0, int V1) GetEdge(int index) => (IndexOf(vertices, edges[index].V0), IndexOf(vertices, edges[index].V1));

    /// <summary>The index of the edge between two vertices, or -1.</summary>
    public int GetEdgeIndex(int v0, int v1) => IndexOf(edges, FindEdge(vertices[v0], vertices[v1]));

    /// <summary>Removes an edge. Its vertices stay.</summary>
    /// <param name="index">The edge.</param>
    /// <param name="cascade">Whether to remove its faces, too.</param>
    /// <exception cref="InvalidOperationException">Faces still need the edge.</exception>
    public void RemoveEdge(int index, bool cascade)
    {
        var edge = edges[index];
        if (!cascade && edge.Faces.Count > 0) throw new InvalidOperationException("Some faces still depend on this edge.");
        while (edge.Faces.Count > 0) Remove(edge.Faces[^1]);
        Remove(edge);
    }

    /// <summary>Removes the edge between two vertices, which stay.</summary>
    /// <param name="v0">One vertex.</param>
    /// <param name="v1">The other vertex.</param>
    /// <param name="cascade">Whether to remove the edge's faces, too.</param>
    /// <exception cref="ArgumentException">There is no such edge.</exception>
    /// <exception cref="InvalidOperationException">Faces still need the edge.</exception>
    public void RemoveEdge(int v0, int v1, bool cascade)
    {
        var index = GetEdgeIndex(v0, v1);
        if (index < 0) throw new ArgumentException("No edge between vertices v0 and v1 exists.");
        RemoveEdge(index, cascade);
    }

    /// <inheritdoc cref="AddFace(int[])"/>
    public int AddFace(int v0, int v1, int v2) => AddFace([v0, v1, v2]);

    /// <inheritdoc cref="AddFace(int[])"/>
    public int AddFace(int v0, int v1, int v2, int v3) => AddFace([v0, v1, v2, v3]);

    /// <summary>
    /// Adds a face, and the edges that it lacks, unless there is one with the same outline in either direction.
    /// </summary>
    /// <param name="vertexIndices">
    /// The outline, counter-clockwise seen from outside. It is turned in place so that it begins with the lowest index.
    /// </param>
    /// <returns>The index of the new or the present face.</returns>
    /// <exception cref="ArgumentException">The outline has fewer than three vertices, or one of them twice.</exception>
    public int AddFace(int[] vertexIndices)
    {
        var outline = GetOutline(vertexIndices);
        if (FindFace(outline) is { } present) return IndexOf(faces, present);
        var face = GlobalPool<FaceEntry>.Get();
        for (var i = 0; i < outline.Length; i++)
        {
            var edge = GetOrAddEdge(outline[i], outline[(i + 1) % outline.Length]);
            edge.Faces.Add(face);
            face.Edges.Add(edge);
            outline[i].Faces.Add(face);
            face.Vertices.Add(outline[i]);
        }
        return Append(faces, face);
    }

    /// <summary>The outline of a face, beginning with the lowest vertex index.</summary>
    public int[] GetFace(int index) => [.. faces[index].Vertices.Select(vertex => IndexOf(vertices, vertex))];

    /// <inheritdoc cref="GetFaceIndex(int[])"/>
    public int GetFaceIndex(int v0, int v1, int v2) => GetFaceIndex([v0, v1, v2]);

    /// <inheritdoc cref="GetFaceIndex(int[])"/>
    public int GetFaceIndex(int v0, int v1, int v2, int v3) => GetFaceIndex([v0, v1, v2, v3]);

    /// <summary>The index of the face with an outline, in either direction, or -1.</summary>
    /// <param name="vertexIndices">The outline. It is turned in place so that it begins with the lowest index.</param>
    /// <exception cref="ArgumentException">The outline has fewer than three vertices, or one of them twice.</exception>
    public int GetFaceIndex(int[] vertexIndices) => IndexOf(faces, FindFace(GetOutline(vertexIndices)));

    /// <summary>Removes a face. Its vertices and edges stay.</summary>
    public void RemoveFace(int index) => Remove(faces[index]);

    /// <inheritdoc cref="RemoveFace(int[])"/>
    public void RemoveFace(int v0, int v1, int v2) =>
        RemoveFace(GetFaceIndex(v0, v1, v2), "No faces between vertices v0, v1 and v2 exists.");

    /// <inheritdoc cref="RemoveFace(int[])"/>
    public void RemoveFace(int v0, int v1, int v2, int v3) =>
        RemoveFace(GetFaceIndex(v0, v1, v2, v3), "No faces between vertices v0, v1, v2 and v3 exists.");

    /// <summary>Removes the face with an outline, in either direction. Its vertices and edges stay.</summary>
    /// <exception cref="ArgumentException">There is no such face, or the outline is none.</exception>
    public void RemoveFace(int[] vertexIndices) =>
        RemoveFace(GetFaceIndex(vertexIndices), "No faces between the given vertices exists.");

    /// <summary>Whether the surface is closed: every edge joins exactly two faces.</summary>
    public bool IsTwoManifold() => edges.TrueForAll(edge => edge.Faces.Count == 2);

    /// <summary>Cuts all faces into triangles, wound like the faces. No two triangles share a vertex.</summary>
    /// <exception cref="ArgumentException">A face of five or more vertices cannot be cut into triangles.</exception>
    public MeshData ToMesh()
    {
        var corners = new List<Vector3>(3 * vertices.Count);
        var outline = new List<Vector3>();
        var triangles = new List<int>();
        foreach (var face in faces)
        {
            outline.Clear();
            outline.AddRange(face.Vertices.Select(vertex => vertex.Vertex));
            triangles.Clear();
            PolygonUtil.TriangulateWithCuttingEars(outline, triangles);
            corners.AddRange(triangles.Select(index => outline[index]));
        }
        return MeshData.FromCorners(corners);
    }

    private static int Append<T>(List<T> elements, T element)
        where T : MeshElement
    {
        element.Id = elements.Count == 0 ? 1 : elements[^1].Id + 1;
        elements.Add(element);
        return elements.Count - 1;
    }

    private static int IndexOf<T>(List<T> elements, T? element)
        where T : MeshElement =>
        element is null ? -1 : CollectionUtil.BinarySearchLocation(elements, element.Id, (other, id) => other.Id.CompareTo(id));

    private static EdgeEntry? FindEdge(VertexEntry a, VertexEntry b) =>
        a.Edges.Find(edge => (edge.V0 == a && edge.V1 == b) || (edge.V0 == b && edge.V1 == a));

    private static FaceEntry? FindFace(VertexEntry[] outline) => outline[0].Faces.Find(face => face.HasOutline(outline));

    private VertexEntry? FindVertex(Vector3 position) =>
        spatialTree.ShapeCast(new Sphere(position, maxDistForVertEq)).FirstOrDefault();

    private EdgeEntry GetOrAddEdge(VertexEntry a, VertexEntry b)
    {
        if (FindEdge(a, b) is { } present) return present;
        var edge = GlobalPool<EdgeEntry>.Get();
        (edge.V0, edge.V1) = a.Id < b.Id ? (a, b) : (b, a);
        a.Edges.Add(edge);
        b.Edges.Add(edge);
        Append(edges, edge);
        return edge;
    }

    private VertexEntry[] GetOutline(int[] vertexIndices)
    {
        if (vertexIndices.Length < 3) throw new ArgumentException("A face needs at least 3 vertices.");
        if (vertexIndices.Distinct().Count() < vertexIndices.Length)
            throw new ArgumentException("A face cannot have duplicate vertices.");
        var first = Array.IndexOf(vertexIndices, vertexIndices.Min());
        int[] turned = [.. vertexIndices[first..], .. vertexIndices[..first]];
        turned.CopyTo(vertexIndices, 0);
        return Array.ConvertAll(vertexIndices, index => vertices[index]);
    }

    private void RemoveFace(int index, string messageWhenMissing)
    {
        if (index < 0) throw new ArgumentException(messageWhenMissing);
        RemoveFace(index);
    }

    private void Remove(FaceEntry face)
    {
        foreach (var vertex in face.Vertices) vertex.Faces.Remove(face);
        foreach (var edge in face.Edges) edge.Faces.Remove(face);
        faces.RemoveAt(IndexOf(faces, face));
        GlobalPool<FaceEntry>.Put(face);
    }

    private void Remove(EdgeEntry edge)
    {
        edge.V0!.Edges.Remove(edge);
        edge.V1!.Edges.Remove(edge);
        edges.RemoveAt(IndexOf(edges, edge));
        GlobalPool<EdgeEntry>.Put(edge);
    }
}
