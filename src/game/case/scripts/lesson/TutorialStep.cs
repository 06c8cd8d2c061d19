namespace BrassKey.Game.Case.Scripts.Lesson;

/// <summary>What the player sees of one step of the first case's lesson.</summary>
public sealed class TutorialStep : Component
{
    [Authored] public TutorialTextCtrl tutText { get; set; } = null!;

    /// <summary>Leaves one thing of the scene to the player, and nothing else.</summary>
    [Authored] public HollowOutImage? hollowOutMask { get; set; }
}
