namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The floor of a case scene as a grid of cells, and the ways over it.</summary>
public abstract partial class PathFinder
{
    public Grid? startNode;
    public Grid? endNode;

    /// <summary>The way last found, from start to end, cut wherever it crosses a path link; empty when there is none.</summary>
    public readonly List<List<Grid>> pathList = [];

    protected readonly FTBinaryHeap<Grid> openHeap = new();
    protected readonly List<Grid> closeGrid = [];

    /// <summary>How many cells the last search had to look on from.</summary>
    public int Visited => closeGrid.Count;

    /// <summary>Looks for the end cell; the way to it then stands in the cells' parents.</summary>
    public abstract bool Search(Grid start);

    public void FindPath()
    {
        Clear();
        if (startNode == null || endNode == null || !Search(startNode)) return;
        List<Grid> segment = [endNode];
        pathList.Add(segment);
        for (var cell = endNode; cell.gridParent is { } parent; cell = parent)
        {
            if (parent.CrossesTo(cell)) pathList.Add(segment = []);
            segment.Add(parent);
        }
        pathList.Reverse();
        pathList.ForEach(cells => cells.Reverse());
    }

    protected Grid? TryGetOpenNode() => openHeap.Count > 0 ? openHeap.Dequeue() : null;

    /// <summary>Forgets the last search.</summary>
    protected void Clear()
    {
        pathList.Clear();
        while (openHeap.Count > 0) openHeap.RemoveAtEnd().Clear();
        closeGrid.ForEach(cell => cell.Clear());
        closeGrid.Clear();
    }
}
