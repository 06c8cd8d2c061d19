namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The cells, and what a scene puts on them.</summary>
public abstract partial class PathFinder
{
    public int width;
    public int height;

    /// <summary>The cells by column and row.</summary>
    public Grid[,] _Grids = new Grid[0, 0];

    /// <summary>Every cell by its square. A point between two cells belongs to the lower column, then the lower row.</summary>
    public QuadTree<Grid> quadTree = new(0, 0, default);

    private readonly List<Grid> plinkList = [];
    private readonly Dictionary<string, Grid> linkCells = [];
    private readonly List<Grid> coveredCells = [];

    /// <summary>Lays the cells over the scene's rectangle, centred on its origin.</summary>
    public void CreatGrid(Quad scene)
    {
        width = (int)MathF.Ceiling((scene.MaxX - scene.MinX) / Grid.Size);
        height = (int)MathF.Ceiling((scene.MaxY - scene.MinY) / Grid.Size);
        _Grids = new Grid[width, height];
        quadTree = new QuadTree<Grid>(width * height, 0, scene);
        var gridBeginPos = new Vector2(Grid.Size - Grid.Size * width, Grid.Size - Grid.Size * height) / 2;
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
            {
                var cell = new Grid(x * height + y, x, y, gridBeginPos + new Vector2(x, y) * Grid.Size);
                _Grids[x, y] = cell;
                quadTree.Insert(cell, Quad.Around(cell.position, new Vector2(Grid.Size / 2f)));
            }
        foreach (var cell in _Grids) cell.oriNeighbor = GetNeighbor(cell.GetX, cell.GetY);
        ClearFloor();
    }

    /// <summary>Takes every road block and link away. The outermost cells stay closed: nobody walks along the frame.</summary>
    public void ClearFloor()
    {
        Clear();
        plinkList.ForEach(cell => cell.plLink = false);
        plinkList.Clear();
        linkCells.Clear();
        foreach (var cell in _Grids)
        {
            var outermost = cell.GetX == 0 || cell.GetX == width - 1 || cell.GetY == 0 || cell.GetY == height - 1;
            cell.Obstacle = outermost ? ObstacleType.Obstacle : ObstacleType.Default;
        }
    }

    /// <summary>Closes every cell that the area reaches into.</summary>
    public void BlockFloor(Quad area)
    {
        quadTree.SearchArea(area, coveredCells);
        coveredCells.ForEach(cell => cell.Obstacle = ObstacleType.Obstacle);
    }

    /// <summary>Joins the cell at the point with the one that first came with the same key.</summary>
    public void LinkFloor(string key, Vector2 point)
    {
        if (quadTree.SearchPoint(point) is not { } cell || linkCells.TryAdd(key, cell)) return;
        var other = linkCells[key];
        MakeLinkEnd(cell);
        MakeLinkEnd(other);
        if (cell.GetY != other.GetY)
        {
            var (lower, upper) = cell.GetY < other.GetY ? (cell, other) : (other, cell);
            lower.plNeighbor.top = upper;
            upper.plNeighbor.bottom = lower;
        }
        else
        {
            var (first, last) = cell.GetX < other.GetX ? (cell, other) : (other, cell);
            first.plNeighbor.right = last;
            last.plNeighbor.left = first;
        }
    }

    private void MakeLinkEnd(Grid cell)
    {
        plinkList.Add(cell);
        cell.ResetPLinkNeighbor();
        cell.plLink = true;
    }

    private Neighbor GetNeighbor(int x, int y) => new(
        top: CellAt(x, y + 1), bottom: CellAt(x, y - 1), left: CellAt(x - 1, y), right: CellAt(x + 1, y),
        topLeft: CellAt(x - 1, y + 1), topRight: CellAt(x + 1, y + 1),
        bottomLeft: CellAt(x - 1, y - 1), bottomRight: CellAt(x + 1, y - 1));

    private Grid? CellAt(int x, int y) => x >= 0 && x < width && y >= 0 && y < height ? _Grids[x, y] : null;
}
