namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What the case screen can be told.</summary>
public enum DecodePanelMessage
{
    /// <summary>With an item's tag: what it is.</summary>
    ShowTips = 1,
    CloseTips = 2,

    /// <summary>With the trigger it hangs at, the remark, and what happens when its suspect is noted down.</summary>
    OpenMonolog = 3,
    CloseMonolog = 4,

    /// <summary>With what begins a conversation: it waits until the player listens.</summary>
    AwaitTalk = 5,

    /// <summary>With the case's key and the scene: the inventory belongs to them now.</summary>
    InitPck = 6,

    /// <summary>With the conversation, the scene, its kind, and what hears of each effect's end.</summary>
    OpenDialog = 7,
    CloseDialog = 8,

    /// <summary>With a <see cref="Engine.Control.PckItemCommand"/> for the inventory.</summary>
    RefreshPck = 9,

    /// <summary>The camera flashes; with a <see cref="Engine.Control.PckItemCommand"/> if something was found.</summary>
    Capture = 10,
    LevelCompleted = 11,

    /// <summary>With the sub-scene to go to; -1 opens the map.</summary>
    SwitchLevel = 12,

    /// <summary>With the scene area and the control area: the masks follow them.</summary>
    RepairMask = 13,

    /// <summary>With whether the control area can be seen.</summary>
    CtrlContentFade = 14,

    /// <summary>The case is lost.</summary>
    FreezeLevel = 15,

    /// <summary>With a <see cref="Engine.Control.PckItemCommand"/>: shows the clue or suspect that was found.</summary>
    ShowFound = 16,
    DramaFinish = 17,
    DramaCtrlMask = 18,

    /// <summary>What was done wrong may be done again.</summary>
    ResetOperate = 19,

    /// <summary>With a hint's id and the step that is to be written.</summary>
    ShowTipText = 20,
    SaveProgress = 21,

    /// <summary>The case starts anew; with whether it was won before.</summary>
    Restart = 22,

    /// <summary>With whether the scene's own sounds rest.</summary>
    MuteSounds = 23,

    /// <summary>With whether there is a map now.</summary>
    UnlockMap = 24,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 25,

    /// <summary>Clears the screen's buttons away; with false the banner stays.</summary>
    HideHud = 26,

    /// <summary>With the word that a trigger gives to the lesson.</summary>
    TutorialNextStep = 27,

    /// <summary>The player gives the case up for now; answers whether she may. After its last words it is won instead.</summary>
    RecordExit = 28,

    /// <summary>A close-up costs stamina; with what opens it.</summary>
    ApGuide = 29,
    HideApGuide = 30,

    /// <summary>With the sub-scene that was chosen.</summary>
    EnterSubLevel = 32,

    /// <summary>Asks where the clock stands.</summary>
    ClockPlace = 34,

    /// <summary>The player got rid of the clock.</summary>
    TimeFree = 35,
    CloseTipText = 36,

    /// <summary>With a hint's id: its puzzle is skipped.</summary>
    HintSkip = 37,
}
