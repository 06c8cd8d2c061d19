namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The cells around a cell, blocked ones included; none beyond the border.</summary>
public record struct Neighbor(
    Grid? top, Grid? bottom, Grid? left, Grid? right,
    Grid? topLeft, Grid? topRight, Grid? bottomLeft, Grid? bottomRight)
{
    /// <summary>The single directions, in the order in which a search tries them.</summary>
    public static readonly IReadOnlyList<DirectionType> Directions =
    [
        DirectionType.Top, DirectionType.Right, DirectionType.Left, DirectionType.Bottom,
        DirectionType.TopRight, DirectionType.TopLeft, DirectionType.BottomRight, DirectionType.BottomLeft,
    ];

    public readonly Grid? this[DirectionType direction] => direction switch
    {
        DirectionType.Top => top,
        DirectionType.Bottom => bottom,
        DirectionType.Left => left,
        DirectionType.Right => right,
        DirectionType.TopLeft => topLeft,
        DirectionType.TopRight => topRight,
        DirectionType.BottomLeft => bottomLeft,
        DirectionType.BottomRight => bottomRight,
        _ => null,
    };
}
