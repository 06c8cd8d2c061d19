namespace BrassKey.Game.Frame.Tutorial;

/// <summary>One step of a lesson.</summary>
/// <param name="Report">The step's name in the reports.</param>
/// <param name="Light">Shows what to touch, among the things that the lesson was given for this step.</param>
/// <param name="Text">What the guide says; without it she and her bubble stay as they are.</param>
/// <param name="Place">Where she says it.</param>
internal sealed record LessonStep(string? Report, Action<TutorialPanel, LessonThings> Light, string? Text = null, LessonPlace? Place = null)
{
    /// <summary>Moves the bubble to the things that it is about.</summary>
    public Action<TutorialPanel, LessonThings>? MoveBubble { get; init; }
}
