/*
 * Walks the octree down from the root at 0, computing each child's box on the way; parts that miss
 * the shape are skipped, and leaves hand their entries to Gather.
 */
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>A search for the items of an octree that lie in a shape.</summary>
internal sealed class OctreeSearch<T, TShape>(PointOctree<T> octree, TShape shape, ChangeCounter changes)
    : TreeSearch<T, TShape, OctreeVisit>(shape, changes)
    where TShape : IVolume
{
    protected override OctreeVisit Begin()
    {
        var region = octree.Region;
        return new OctreeVisit(0, Shape.ContainsAabb(region.Min, region.Max), region);
    }

    protected override void Visit(OctreeVisit visit)
    {
        // Negative numbers stand for leaves, 0 and above for nodes.
        if (visit.Child < 0)
        {
            Gather(octree.GetEntries(visit.Child), visit.IsInside);
            return;
        }
        var children = octree.GetChildren(visit.Child);
        for (var slot = children.Length - 1; slot >= 0; slot--)
        {
            // In a slot, 0 means empty, though Begin uses it for the root.
            if (children[slot] == 0) continue;
            var cell = visit.Cell.Child(slot);
            // Children of a part wholly inside inherit that, which spares both shape tests.
            if (visit.IsInside || Shape.IntersectsAabb(cell.Min, cell.Max))
                Visits!.Add(new OctreeVisit(children[slot], visit.IsInside || Shape.ContainsAabb(cell.Min, cell.Max), cell));
        }
    }
}
