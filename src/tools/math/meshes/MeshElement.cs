namespace BrassKey.Tools.Math.Meshes;

/// <summary>
/// A part of a mesh under construction. Newer parts have higher numbers, so lists in order of age can be searched fast.
/// </summary>
internal abstract class MeshElement
{
    public uint Id { get; set; }
}
