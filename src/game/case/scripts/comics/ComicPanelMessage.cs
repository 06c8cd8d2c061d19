namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>What the comic screen can be told.</summary>
public enum ComicPanelMessage
{
    /// <summary>A caption was typed to its end: [its key].</summary>
    CaptionEnd = 1,

    /// <summary>[DialogAsset, the comic, its TriggerCtrlType, what hears the conversation's key at its end].</summary>
    OpenDialog = 7,

    /// <summary>The comic was watched to its end.</summary>
    Finish = 33,
}
