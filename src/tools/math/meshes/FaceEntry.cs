using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>A face of a mesh under construction. Its vertices follow the outline and begin with the oldest.</summary>
internal sealed class FaceEntry : MeshElement, IReusable
{
    public List<VertexEntry> Vertices { get; } = [];

    public List<EdgeEntry> Edges { get; } = [];

    /// <summary>
    /// Whether the face has this outline, run through in either direction. It must begin with the oldest vertex.
    /// </summary>
    public bool HasOutline(VertexEntry[] outline)
    {
        var count = outline.Length;
        return Vertices.Count == count
            && (Vertices.SequenceEqual(outline) || Vertices.Index().All(x => x.Item == outline[(count - x.Index) % count]));
    }

    public void Reuse()
    {
        Id = 0;
        Vertices.Clear();
        Edges.Clear();
    }
}
