namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the lessons can be told.</summary>
public enum TutorialPanelMessage
{
    /// <summary>The player did what was asked. With a <see cref="TutMode"/> only that lesson goes on; the next step's targets follow it.</summary>
    Next = 1,
}
