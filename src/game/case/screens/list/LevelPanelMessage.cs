namespace BrassKey.Game.Case.Screens.List;

/// <summary>What the case list can be told.</summary>
public enum LevelPanelMessage
{
    /// <summary>Shows the other kind of cases: [CaseKind].</summary>
    ChangeList = 1,

    /// <summary>Acts as a tap on a case: [its key].</summary>
    TapCase = 2,

    /// <summary>A chapter's ribbons come off: [its key].</summary>
    OpenChapter = 3,

    /// <summary>True hides the list under another screen, false shows it again.</summary>
    Hide = 4,

    /// <summary>Enters the next case as soon as nothing lies over the list any more.</summary>
    EnterNext = 5,
}
