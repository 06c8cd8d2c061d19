namespace BrassKey.Game.Frame.Shared;

/// <summary>Where a finger goes, or where a bubble points.</summary>
public enum Direction
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
    UpperRight = 4,
    UpperLeft = 5,
    LowerRight = 6,
    LowerLeft = 7,
    None = 8,
}
