using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Collections.Models;

/// <summary>A solid mesh.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>The parts of the mesh.</summary>
    public IReadOnlyList<MeshData> SharedMesh { get; set; } = [];

    /// <summary>Whether the mesh has no dents, which makes it much quicker to meet.</summary>
    public bool IsConvex { get; set; }
}
