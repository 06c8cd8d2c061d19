namespace BrassKey.Game.Case.Screens.List;

/// <summary>What the case list can be told.</summary>
public enum LevelPanelMessage
{
    /// <summary>True hides the list under another screen, false shows it again.</summary>
    Hide = 4,
}
