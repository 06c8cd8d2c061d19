using BrassKey.Engine.Scene;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Collections.Models;

/// <summary>Gives an object the shape of a mesh.</summary>
public sealed class MeshFilter : Component
{
    /// <summary>The parts of the mesh, one for each material. Objects may share them.</summary>
    public IReadOnlyList<MeshData> SharedMesh { get; set; } = [];
}
