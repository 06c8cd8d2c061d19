using BrassKey.Engine.Motion;

namespace BrassKey.Engine.Widgets;

/// <summary>How one object below the player changes. What has no curve stays as it is.</summary>
public sealed class MovePart
{
    /// <summary>The object's path below the player; empty for the player's own object.</summary>
    public string Item { get; init; } = string.Empty;

    /// <summary>The anchored position.</summary>
    public Curve? X { get; init; }

    public Curve? Y { get; init; }

    /// <summary>In degrees, counter-clockwise.</summary>
    public Curve? Rotation { get; init; }

    public Curve? ScaleX { get; init; }

    public Curve? ScaleY { get; init; }

    public Curve? Alpha { get; init; }
}
