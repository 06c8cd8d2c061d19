namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The way out of a blocked cell.</summary>
public abstract partial class PathFinder
{
    private readonly List<Grid> openGrid = [];

    /// <summary>The free cell nearest to the given one, leaning towards the target; none when all are blocked.</summary>
    /// <param name="wanted">Only these cells count, if given.</param>
    public Grid? FindNearest(Grid from, Grid target, HashSet<Grid>? wanted = null)
    {
        Clear();
        openGrid.Add(from);
        while (openGrid.MinBy(cell => cell.FValue) is { } cell)
        {
            if (cell.walkable && wanted?.Contains(cell) != false) return cell;
            openGrid.Remove(cell);
            cell.status = NodeStatus.Close;
            closeGrid.Add(cell);
            StartFind(cell, target);
        }
        return null;
    }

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

    private void StartFind(Grid cell, Grid target)
    {
        var across = Grid.Line + Math.Sign(target.GetX - cell.GetX);
        var up = Grid.Line + Math.Sign(target.GetY - cell.GetY);
        var around = cell.oriNeighbor;
        AddOpenList(around.topLeft, Grid.Tilted, target);
        AddOpenList(around.left, across, target);
        AddOpenList(around.bottomLeft, Grid.Tilted, target);
        AddOpenList(around.top, up, target);
        AddOpenList(around.bottom, up, target);
        AddOpenList(around.topRight, Grid.Tilted, target);
        AddOpenList(around.right, across, target);
        AddOpenList(around.bottomRight, Grid.Tilted, target);
    }

    private void AddOpenList(Grid? cell, int step, Grid target)
    {
        if (cell == null || cell.status == NodeStatus.Close) return;
        var distance = new Vector2(cell.GetX - target.GetX, cell.GetY - target.GetY).Length();
        cell.FValue = step + Grid.Line * distance;
        if (cell.status == NodeStatus.Open) return;
        cell.status = NodeStatus.Open;
        openGrid.Add(cell);
    }
}
