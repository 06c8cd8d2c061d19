namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the guide can be told.</summary>
public enum TutorialPanelMessage
{
    /// <summary>The player did what was asked: [TutMode, ...]. Another lesson than the present one is ignored.</summary>
    Next = 1,
}
