namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Finds values by the place of their rectangles, in the order in which they came.</summary>
/// <param name="splitCount">A branch with this many leaves hands later ones on to its quarters.</param>
/// <param name="depthLimit">Branches this deep never split; with 0 the tree is one plain list.</param>
public sealed partial class QuadTree<T>(int splitCount, int depthLimit, Quad region) where T : class
{
    private readonly Branch root = new(region, 0);
    private readonly Dictionary<T, Leaf> leafLookup = [];

    /// <summary>A value that comes again keeps its first rectangle.</summary>
    public void Insert(T value, Quad quad)
    {
        if (!leafLookup.TryGetValue(value, out var leaf))
            leafLookup[value] = leaf = new Leaf(value, quad);
        var branch = root;
        while (branch.Split && branch.QuarterFor(leaf.Quad) is { } quarter) branch = quarter;
        branch.Leaves.Add(leaf);
        branch.Split |= branch.Leaves.Count >= splitCount && branch.Depth < depthLimit;
    }

    /// <summary>Fills the list with everything that overlaps the area.</summary>
    public bool SearchArea(Quad area, List<T> found)
    {
        found.Clear();
        found.AddRange(root.Find(leaf => leaf.Intersects(area)));
        return found.Count > 0;
    }

    /// <summary>Fills the list with everything that lies under the point, edges included.</summary>
    public bool SearchPoint(Vector2 point, List<T> found)
    {
        found.Clear();
        found.AddRange(root.Find(leaf => leaf.Contains(point.X, point.Y)));
        return found.Count > 0;
    }

    public T? SearchPoint(Vector2 point) => root.Find(leaf => leaf.Contains(point.X, point.Y)).FirstOrDefault();
}
