namespace BrassKey.Game.Case.Screens.Results;

/// <summary>What the screen of a won case can be told.</summary>
public enum WinPanelMessage
{
    /// <summary>The wallet changed.</summary>
    RefreshProperty = 1,
}
