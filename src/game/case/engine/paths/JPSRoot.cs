/*
 * Finds a way from a start cell to endNode by opening only jump cells, not every cell passed.
 * Search closes one cell at a time and sends a scan in each direction its dir allows. Scan runs on
 * until JumpDirections names directions to go on in, and Open then records parent, cost and
 * directions for that cell. Links between distant cells are followed as extra exits beside the
 * ordinary floor.
 */
using static BrassKey.Game.Case.Engine.Paths.DirectionType;

namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>
/// Jump point search: runs over free floor in straight lines and stops only at cells where the shortest way may turn.
/// </summary>
public sealed class JPSRoot : PathFinder
{
    /// <summary>
    /// Needs endNode to be set. On success the gridParent chain leads back from endNode through
    /// jump cells only, so the cells between two of them are not in it.
    /// </summary>
    public override bool Search(Grid start)
    {
        start.g = 0;
        start.dir = All;
        for (var current = start; current != null; current = TryGetOpenNode())
        {
            current.status = NodeStatus.Close;
            closeGrid.Add(current);
            // Tested when the cell is taken, not when it is first seen, since a cheaper way to it
            // may turn up until then.
            if (current == endNode) return true;
            foreach (var direction in Neighbor.Directions)
                if ((current.dir & direction) != None) SearchDirection(current, direction);
        }
        return false;
    }

    private void SearchDirection(Grid from, DirectionType direction)
    {
        var beside = from.oriNeighbor[direction];
        var linked = from.neighbor[direction];
        // The linked cell has plLink set, so the scan stops on it at once if it is walkable and
        // not closed.
        if (linked != beside) Scan(linked, from, direction);
        // A link is one more way out: the floor behind its end stays within reach.
        Scan(beside, from, direction);
    }

    private void Scan(Grid? cell, Grid from, DirectionType direction)
    {
        for (; cell is { walkable: true } && cell.status != NodeStatus.Close; cell = cell.oriNeighbor[direction])
        {
            var jumpNodeDir = JumpDirections(cell, direction);
            if (jumpNodeDir == None) continue;
            Open(cell, from, jumpNodeDir);
            return;
        }
    }

    private void Open(Grid cell, Grid from, DirectionType jumpNodeDir)
    {
        // A scan runs in one line, so the estimate is its exact cost: three diagonal steps cost
        // 42. A link costs as much as the empty floor between its ends.
        var g = from.g + Grid.ComputeH(from, cell);
        var known = cell.status == NodeStatus.Open;
        if (known && g >= cell.g) return;
        cell.gridParent = from;
        cell.dir = jumpNodeDir;
        cell.SetFGH(g, Grid.ComputeH(cell, endNode!));
        cell.status = NodeStatus.Open;
        // The cost has just dropped, so a cell already in the heap must move up to keep the order.
        if (known) openHeap.TryUpAdjust(cell);
        else openHeap.Enqueue(cell);
    }

    /// <summary>Where a way that comes in the direction may go on from the cell; none when it can only run on.</summary>
    private DirectionType JumpDirections(Grid cell, DirectionType direction)
    {
        // A link can lead anywhere, so no direction may be ruled out here.
        if (cell.plLink) return All;
        var (vertical, horizontal) = Parts(direction);
        if (vertical == None || horizontal == None)
            return IsLineJumpNode(cell, direction) ? direction | ForcedDirections(cell, direction) : None;

        var turns = direction | ForcedDirections(cell, vertical) | ForcedDirections(cell, horizontal);
        // A diagonal scan must also stop where a straight run from the cell would meet a jump
        // cell, or that turn would be missed.
        var jumps = turns != direction || cell == endNode || SeesJumpNode(cell, vertical) || SeesJumpNode(cell, horizontal);
        return jumps ? turns | vertical | horizontal : None;
    }

    private bool SeesJumpNode(Grid cell, DirectionType direction)
    {
        for (var next = cell.oriNeighbor[direction]; next is { walkable: true }; next = next.oriNeighbor[direction])
            if (next.plLink || IsLineJumpNode(next, direction)) return true;
        return false;
    }

    private bool IsLineJumpNode(Grid cell, DirectionType direction) =>
        cell == endNode || ForcedDirections(cell, direction) != None;

    /// <summary>The ways round a corner beside the cell, which no shorter way reaches.</summary>
    private static DirectionType ForcedDirections(Grid cell, DirectionType direction)
    {
        ref readonly var around = ref cell.oriNeighbor;
        return direction switch
        {
            Right => Forced(around.top, around.topRight, TopRight) | Forced(around.bottom, around.bottomRight, BottomRight),
            Left => Forced(around.top, around.topLeft, TopLeft) | Forced(around.bottom, around.bottomLeft, BottomLeft),
            Top => Forced(around.left, around.topLeft, TopLeft) | Forced(around.right, around.topRight, TopRight),
            Bottom => Forced(around.left, around.bottomLeft, BottomLeft) | Forced(around.right, around.bottomRight, BottomRight),
            _ => None,
        };
    }

    /// <summary>
    /// Going right with the top cell blocked and the top right one free forces TopRight. Beyond the
    /// border the side is null, which does not count as blocked.
    /// </summary>
    private static DirectionType Forced(Grid? side, Grid? ahead, DirectionType direction) =>
        side is { walkable: false } && ahead is { walkable: true } ? direction : None;

    private static (DirectionType Vertical, DirectionType Horizontal) Parts(DirectionType direction) => direction switch
    {
        TopLeft => (Top, Left),
        TopRight => (Top, Right),
        BottomLeft => (Bottom, Left),
        BottomRight => (Bottom, Right),
        Top or Bottom => (direction, None),
        _ => (None, direction),
    };
}
