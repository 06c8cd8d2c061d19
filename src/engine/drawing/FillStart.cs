namespace BrassKey.Engine.Drawing;

/// <summary>The side at which a round fill begins.</summary>
public enum FillStart
{
    Top,
    Right,
    Bottom,
    Left,
}
