namespace BrassKey.Tools.Collections.Spatial;

/// <summary>A part of an octree that a search has yet to look into.</summary>
/// <param name="Child">The node or leaf, written as in the slots of the nodes.</param>
/// <param name="IsInside">Whether the whole part lies in the searched shape.</param>
/// <param name="Cell">The part's box.</param>
internal readonly record struct OctreeVisit(int Child, bool IsInside, OctreeCell Cell);
