namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>What the pipe post can be told.</summary>
public enum TAVGPanelMessage
{
    /// <summary>The story starts anew; with whether it was won before.</summary>
    Restart = 0,

    /// <summary>The story ended well; with false when the player skipped it.</summary>
    Complete = 1,

    /// <summary>A film paid for the rest of the story.</summary>
    Skip = 2,

    /// <summary>With a picture, its place and its size: the player wants to see it large.</summary>
    ShowImage = 3,

    /// <summary>The story ended badly.</summary>
    Fail = 4,

    /// <summary>The player has read the end and wants the reward.</summary>
    Continue = 5,

    /// <summary>Clears the story away for the screen that follows it.</summary>
    Hide = 6,
}
