using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Math.Meshes;

/// <summary>An edge of a mesh under construction. Its first vertex is the older one, whichever way faces run along it.</summary>
internal sealed class EdgeEntry : MeshElement, IReusable
{
    public VertexEntry? V0 { get; set; }

    public VertexEntry? V1 { get; set; }

    public List<FaceEntry> Faces { get; } = [];

    public void Reuse()
    {
        Id = 0;
        V0 = null;
        V1 = null;
        Faces.Clear();
    }
}
