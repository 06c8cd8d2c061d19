using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Workbench.Bench;

/// <summary>A* from cell to cell without any short cut: what the game's own search is measured against.</summary>
public static class PlainSearch
{
    /// <summary>The cost of the shortest way, none when there is none, and the number of cells looked on from.</summary>
    public static (float? Length, int Visited) Run(Grid start, Grid end)
    {
        var lengths = new Dictionary<Grid, float> { [start] = 0 };
        var done = new HashSet<Grid>();
        var open = new PriorityQueue<Grid, float>();
        open.Enqueue(start, 0);
        while (open.TryDequeue(out var cell, out _))
        {
            if (!done.Add(cell)) continue;
            if (cell == end) return (lengths[cell], done.Count);
            foreach (var next in Around(cell))
            {
                var length = lengths[cell] + Distance(cell, next);
                if (!next.walkable || length >= lengths.GetValueOrDefault(next, float.MaxValue)) continue;
                lengths[next] = length;
                open.Enqueue(next, length + Distance(next, end));
            }
        }
        return (null, done.Count);
    }

    private static IEnumerable<Grid> Around(Grid cell) =>
        Neighbor.Directions.SelectMany(way => new[] { cell.oriNeighbor[way], cell.neighbor[way] }).OfType<Grid>();

    private static int Distance(Grid a, Grid b)
    {
        var (across, up) = (Math.Abs(a.GetX - b.GetX), Math.Abs(a.GetY - b.GetY));
        return across > up ? 10 * across + 4 * up : 10 * up + 4 * across;
    }
}
