namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>Which side of a caption its author decides; the other one follows the text.</summary>
public enum CaptionAxis
{
    /// <summary>The width is fixed.</summary>
    Horizontal = 0,

    /// <summary>The height is fixed.</summary>
    Vertical = 1,
}
