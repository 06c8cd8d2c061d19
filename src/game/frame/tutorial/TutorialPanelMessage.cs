namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the lessons can be told.</summary>
public enum TutorialPanelMessage
{
    /// <summary>The player did what was asked. With a <see cref="TutMode"/> only that lesson goes on; the next step's targets follow it.</summary>
    Next = 1,

    /// <summary>True hides a lesson with the screen that it is about, false shows it again.</summary>
    Hide = 2,
}
