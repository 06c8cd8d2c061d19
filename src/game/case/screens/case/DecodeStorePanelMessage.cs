namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What the store inside a case can be told.</summary>
public enum DecodeStorePanelMessage
{
    /// <summary>The wallet changed.</summary>
    RefreshProperty = 1,
}
