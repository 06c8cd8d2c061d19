using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>
/// A region of space that spatial collections can search. Boxes are given by their smallest and largest corner. The answers about
/// boxes may be cautious: a region may deny containing a box that it does contain, and claim to meet one that it just misses, but
/// never the other way round.
/// </summary>
public interface IVolume
{
    /// <summary>Whether the whole box lies in the region.</summary>
    bool ContainsAabb(Vector3 start, Vector3 end);

    /// <summary>Whether the point lies in the region.</summary>
    bool ContainsPoint(Vector3 point);

    /// <summary>Whether the box and the region share at least a point.</summary>
    bool IntersectsAabb(Vector3 start, Vector3 end);
}
