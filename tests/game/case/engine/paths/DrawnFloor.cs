using System.Numerics;
using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Game.Tests.Case.Engine.Paths;

/// <summary>
/// A floor from a drawing, top row first, rows parted by "/": S start, E end, X both, # blocked, equal small letters are linked.
/// The closed outermost cells are not drawn, so the lower left character is cell 1,1.
/// </summary>
internal static class DrawnFloor
{
    public static JPSRoot Read(string drawing)
    {
        var rows = drawing.Split('/').Reverse().ToArray();
        var finder = new JPSRoot();
        finder.CreatGrid(Quad.Around(Vector2.Zero, new Vector2(rows[0].Length + 2, rows.Length + 2) * Grid.Size / 2));
        for (var y = 1; y <= rows.Length; y++)
            for (var x = 1; x <= rows[0].Length; x++)
            {
                var (sign, cell) = (rows[y - 1][x - 1], finder._Grids[x, y]);
                if (sign is 'S' or 'X') finder.startNode = cell;
                if (sign is 'E' or 'X') finder.endNode = cell;
                if (sign is '#') finder.BlockFloor(Quad.Around(cell.position, new Vector2(Grid.Size) / 2));
                if (char.IsLower(sign)) finder.LinkFloor($"{sign}", cell.position);
            }
        return finder;
    }

    public static string Name(Grid? cell) => cell == null ? "" : $"{cell.GetX},{cell.GetY}";
}
