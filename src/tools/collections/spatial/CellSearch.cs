using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>A search for the items of a spatial tree that lie in a shape.</summary>
internal sealed class CellSearch<T, TShape>(Spatial3DTree<T> tree, TShape shape, ChangeCounter changes)
    : TreeSearch<T, TShape, CellVisit<T>>(shape, changes)
    where TShape : IVolume
{
    protected override CellVisit<T> Begin() => new(tree.Root, Shape.ContainsAabb(tree.Root.Start, tree.Root.End));

    protected override void Visit(CellVisit<T> visit)
    {
        if (visit.Cell.Children is null) Gather(visit.Cell.Entries, visit.IsInside);
        else visit.Cell.VisitChildren(Shape, visit.IsInside, Visits!);
    }
}
