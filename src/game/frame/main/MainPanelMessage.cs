namespace BrassKey.Game.Frame.Main;

/// <summary>What the main screen can be told.</summary>
public enum MainPanelMessage
{
    /// <summary>The wallet changed.</summary>
    RefreshProperty = 4,

    /// <summary>The stars changed.</summary>
    RefreshStar = 10,

    /// <summary>There is nothing new in the store.</summary>
    HideStoreMark = 18,

    /// <summary>The store opens over the current tab.</summary>
    StoreOpened = 20,

    /// <summary>The questionnaire needs no button of its own any more.</summary>
    HideQuestionButton = 22,

    /// <summary>The detective wears something else.</summary>
    RefreshSkinStoreBtn = 29,

    /// <summary>The wardrobe's button got or lost its mark.</summary>
    RefreshSkinStoreMark = 30,
}
