using System.Numerics;
using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>A vertex of a mesh under construction, with everything that ends or turns there.</summary>
internal sealed class VertexEntry : MeshElement, IReusable
{
    public Vector3 Vertex { get; set; }

    public List<EdgeEntry> Edges { get; } = [];

    public List<FaceEntry> Faces { get; } = [];

    public void Reuse()
    {
        Id = 0;
        Vertex = default;
        Edges.Clear();
        Faces.Clear();
    }
}
