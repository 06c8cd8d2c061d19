namespace BrassKey.Engine.Widgets;

/// <summary>Objects that move, turn, grow and fade together.</summary>
public sealed class MoveClip : TimedClip
{
    public MovePart[] Parts { get; init; } = [];

    public float Seconds { get; init; }

    public override float Length => Seconds;
}
