namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Ways out of a cell; top is towards +y, right towards +x.</summary>
[Flags]
public enum DirectionType
{
    None = 0,
    Top = 1,
    Left = 2,
    Bottom = 4,
    Right = 8,
    TopLeft = 16,
    TopRight = 32,
    BottomLeft = 64,
    BottomRight = 128,
    All = 255,
}
