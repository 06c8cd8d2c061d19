using System.Numerics;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// The box of one part of an octree. Neighbours share their faces to the last bit, whatever rounding does; a point on the face
/// between them belongs to the lower one.
/// </summary>
internal readonly record struct OctreeCell(Vector3 Min, Vector3 Max, Vector3 HalfSize)
{
    /// <summary>For each child, all bits set on the axes where it is the upper half.</summary>
    private static readonly Vector3[] UpperHalves =
    [
        .. Enumerable.Range(0, 8).Select(slot => Vector3.GreaterThan(new Vector3(slot & 4, slot & 2, slot & 1), Vector3.Zero)),
    ];

    /// <summary>Which of the eight children holds a point: 4 for the upper half of x, 2 of y and 1 of z, added up.</summary>
    public int SlotOf(Vector3 position)
    {
        var middle = Min + HalfSize;
        return (position.X > middle.X ? 4 : 0) | (position.Y > middle.Y ? 2 : 0) | (position.Z > middle.Z ? 1 : 0);
    }

    public OctreeCell Child(int slot)
    {
        var middle = Min + HalfSize;
        var isUpper = UpperHalves[slot];
        return new OctreeCell(
            Vector3.ConditionalSelect(isUpper, middle, Min), Vector3.ConditionalSelect(isUpper, Max, middle), HalfSize * 0.5f);
    }
}
