namespace BrassKey.Game.Frame.Tutorial;

/// <summary>Where a bubble and the guide stand, from the middle of the screen's lower edge.</summary>
/// <param name="Bubble">The bubble's place.</param>
/// <param name="Pointer">The side of the bubble that points at the speaker.</param>
/// <param name="Guide">The guide's place; without it she isn't seen.</param>
internal sealed record LessonPlace(Vector2 Bubble, Direction Pointer, Vector2? Guide = null)
{
    /// <summary>The edge of the bubble that keeps its place, whatever the text's length.</summary>
    public SceneTargetDir Edge { get; init; } = SceneTargetDir.Down;

    /// <summary>Both are lifted when the banner at the bottom would cover them.</summary>
    public bool IsAboveBanner { get; init; }

    public static LessonPlace AtLeft(float height) => new(new Vector2(140, height + 30), Direction.Left, new Vector2(-352, height));

    public static LessonPlace AtRight(float height) => new(new Vector2(-140, height + 30), Direction.Right, new Vector2(352, height));
}
