namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What the case screen can be told.</summary>
public enum DecodePanelMessage
{
    /// <summary>The case starts anew; with whether it was won before.</summary>
    Restart = 22,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 25,
}
