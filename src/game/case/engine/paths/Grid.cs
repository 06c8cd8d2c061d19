namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>One square cell of a scene's floor, with what the running search knows about it.</summary>
public sealed class Grid(int id, int x, int y, Vector2 centre) : IComparable<Grid>
{
    /// <summary>Side of a cell in scene units.</summary>
    public const int Size = 30;

    /// <summary>What a straight step costs.</summary>
    public const int Line = 10;

    /// <summary>What a diagonal step costs.</summary>
    public const int Tilted = 14;

    public float FValue;
    public float g;
    public float h;
    public Grid? gridParent;
    public NodeStatus status;

    /// <summary>Where the search looks on from here.</summary>
    public DirectionType dir;

    /// <summary>The cell is one end of a path link, such as the foot of a staircase.</summary>
    public bool plLink;

    public Neighbor oriNeighbor;

    /// <summary>The neighbours with the link's other end in the place of one.</summary>
    public Neighbor plNeighbor;

    public int ID => id;
    public int GetX => x;
    public int GetY => y;
    public Vector2 position => centre;
    public ObstacleType Obstacle { get; set; }
    public bool walkable => Obstacle != ObstacleType.Obstacle;
    public ref readonly Neighbor neighbor => ref plLink ? ref plNeighbor : ref oriNeighbor;

    /// <summary>The shortest way between two cells on an empty floor.</summary>
    public static int ComputeH(Grid a, Grid b)
    {
        var across = Math.Abs(a.GetX - b.GetX);
        var up = Math.Abs(a.GetY - b.GetY);
        return Line * Math.Max(across, up) + (Tilted - Line) * Math.Min(across, up);
    }

    public void SetFGH(float g, float h)
    {
        this.g = g;
        this.h = h;
        FValue = g + h;
    }

    public void ResetPLinkNeighbor() => plNeighbor = oriNeighbor;

    /// <summary>Whether the step to the other cell leads over a link instead of the floor.</summary>
    public bool CrossesTo(Grid other) =>
        plLink && Neighbor.Directions.Any(way => plNeighbor[way] == other && oriNeighbor[way] != other);

    public void Clear()
    {
        gridParent = null;
        FValue = 0;
        status = NodeStatus.Untest;
        dir = DirectionType.None;
    }

    public int CompareTo(Grid? other) => other == null ? 1 : FValue.CompareTo(other.FValue);
}
