using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Models;

/// <summary>Says how the mesh of an object looks.</summary>
public sealed class MeshRenderer : Component
{
    /// <summary>The materials of the mesh's parts, in their order; null where one is missing. Objects may share them.</summary>
    public IReadOnlyList<Material?> SharedMaterials { get; set; } = [];
}
