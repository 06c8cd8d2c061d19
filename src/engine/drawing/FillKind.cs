namespace BrassKey.Engine.Drawing;

/// <summary>How a picture that is shown in part fills up.</summary>
public enum FillKind
{
    Whole,
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    Clockwise,
    CounterClockwise,
}
