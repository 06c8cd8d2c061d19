namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>What the pipe post can be told.</summary>
public enum TAVGPanelMessage
{
    /// <summary>The story starts anew; with whether it was won before.</summary>
    Restart = 0,

    /// <summary>Clears the story away for the screen that follows it.</summary>
    Hide = 6,
}
