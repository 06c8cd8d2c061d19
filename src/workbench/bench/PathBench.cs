/*
 * Checks the game's path search for correctness first and for thrift second. On 1,000 floors with
 * random obstacles and links, the length of the way found by JPSRoot must equal that of
 * PlainSearch between the same two cells. On the cleared floor, both then search 1,000 more pairs,
 * and their visited cells are summed and compared. One finder and its grid serve all searches, so
 * the floor must be cleared before it is laid out anew.
 */
using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Workbench.Bench;

/// <summary>The detective's search for a way against plain A*, on floors as large as a case scene.</summary>
public static class PathBench
{
    private const int Floors = 1000;
    private static readonly Quad Scene = new(-491, -463, 491, 463);

    /// <summary>What was measured and what it may be at most.</summary>
    public static IReadOnlyList<(string Name, double Value, double Goal)> Run()
    {
        var dice = new Random(7);
        var finder = new JPSRoot();
        finder.CreatGrid(Scene);

        var wrong = 0;
        for (var floor = 0; floor < Floors; floor++)
        {
            Scatter(finder, dice, share: dice.NextDouble() * 0.65, links: floor % 4);
            var (start, end) = (FreeCell(finder, dice), FreeCell(finder, dice));
            // Two nulls are equal, so a floor on which neither search finds a way counts as right.
            // NaN equals nothing, so a broken way always counts as wrong.
            if (WalkedLength(finder, start, end) != PlainSearch.Run(start, end).Length) wrong++;
        }

        finder.ClearFloor();
        double visited = 0, plainVisited = 0;
        for (var walk = 0; walk < Floors; walk++)
        {
            var (start, end) = (FreeCell(finder, dice), FreeCell(finder, dice));
            // Called for the search it runs, which Visited is read from; the length is not needed
            // here.
            WalkedLength(finder, start, end);
            visited += finder.Visited;
            plainVisited += PlainSearch.Run(start, end).Visited;
        }

        return
        [
            ($"paths: ways of another length than A*'s on {Floors} random floors", wrong, 0),
            ("paths: cells visited on open floors, as a share of A*'s", visited / plainVisited, 0.2),
        ];
    }

    private static void Scatter(PathFinder finder, Random dice, double share, int links)
    {
        finder.ClearFloor();
        foreach (var cell in finder._Grids)
            if (dice.NextDouble() < share) cell.Obstacle = ObstacleType.Obstacle;
        // Obstacles come first, because the ends of a link are drawn from the cells still free.
        // Both ends share a name: with two links, "0" and "1" are each given twice.
        for (var link = 0; link < links; link++)
        {
            finder.LinkFloor($"{link}", FreeCell(finder, dice).position);
            finder.LinkFloor($"{link}", FreeCell(finder, dice).position);
        }
    }

    /// <summary>
    /// Draws until it hits a walkable cell, so it would never return on a full floor. Scatter's
    /// share below 0.65 leaves each cell a chance of more than a third to stay free.
    /// </summary>
    private static Grid FreeCell(PathFinder finder, Random dice)
    {
        while (true)
        {
            var cell = finder._Grids[dice.Next(finder.width), dice.Next(finder.height)];
            if (cell.walkable) return cell;
        }
    }

    /// <summary>Walks the found way cell by cell; not a number when it leads through a wall or off the lines.</summary>
    private static float? WalkedLength(PathFinder finder, Grid start, Grid end)
    {
        finder.startNode = start;
        finder.endNode = end;
        finder.FindPath();
        if (finder.pathList.Count == 0) return null;
        var length = 0f;
        var last = start;
        foreach (var segment in finder.pathList)
        {
            // Getting from the end of one segment to the start of the next is charged by ComputeH
            // and not walked cell by cell.
            length += Grid.ComputeH(last, segment[0]);
            last = segment[0];
            foreach (var corner in segment.Skip(1))
            {
                var (x, y) = (corner.GetX - last.GetX, corner.GetY - last.GetY);
                // A leg must be straight or exactly diagonal: 3 across and 3 up passes, 3 across
                // and 1 up doesn't. Without this the loop below would step past the corner and
                // never meet it.
                if (x != 0 && y != 0 && Math.Abs(x) != Math.Abs(y)) return float.NaN;
                for (; last != corner; last = finder._Grids[last.GetX + Math.Sign(x), last.GetY + Math.Sign(y)])
                {
                    if (!last.walkable) return float.NaN;
                    length += x != 0 && y != 0 ? Grid.Tilted : Grid.Line;
                }
            }
        }
        return last == end ? length : float.NaN;
    }
}
