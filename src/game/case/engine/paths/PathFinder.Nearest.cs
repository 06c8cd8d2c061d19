namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The way out of a blocked cell.</summary>
public abstract partial class PathFinder
{
    /// <summary>The free cell nearest to the given one, of several the one nearest to the target; none when all are blocked.</summary>
    /// <param name="wanted">Only these cells count, if given.</param>
    public Grid? FindNearest(Grid from, Grid target, HashSet<Grid>? wanted = null) =>
        _Grids.Cast<Grid>()
            .Where(cell => cell.walkable && wanted?.Contains(cell) != false)
            .MinBy(cell => (SquaredDistance(cell, from), SquaredDistance(cell, target)));

    /// <summary>Every cell to which a way leads, the first one included.</summary>
    public static HashSet<Grid> ReachedFrom(Grid first)
    {
        HashSet<Grid> known = [first];
        var open = new Queue<Grid>(known);
        while (open.TryDequeue(out var cell))
        {
            foreach (var direction in Neighbor.Directions)
            {
                Look(cell.oriNeighbor[direction]);
                Look(cell.neighbor[direction]);
            }
        }

        return known;

        void Look(Grid? next)
        {
            if (next is { walkable: true } && known.Add(next)) open.Enqueue(next);
        }
    }

    private static int SquaredDistance(Grid a, Grid b) => ((a.GetX - b.GetX) * (a.GetX - b.GetX)) + ((a.GetY - b.GetY) * (a.GetY - b.GetY));
}
