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

    /// <summary>With the case's key and the scene: the inventory belongs to them now.</summary>
    InitPck = 6,

    /// <summary>With the conversation, the scene, its kind, and what hears of each effect's end.</summary>
    OpenDialog = 7,
    CloseDialog = 8,

    /// <summary>With a <see cref="PckItemCommand"/> for the inventory.</summary>
    RefreshPck = 9,

    /// <summary>The camera flashes; with a <see cref="PckItemCommand"/> if something was found.</summary>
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
    DramaFinish = 17,
    DramaCtrlMask = 18,

    /// <summary>With a hint's id and the step that is to be written.</summary>
    ShowTipText = 20,

    /// <summary>The case starts anew; with whether it was won before.</summary>
    Restart = 22,
    UnlockMap = 24,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 25,

    /// <summary>With the word that a trigger gives to the lesson.</summary>
    TutorialNextStep = 27,

    /// <summary>A close-up costs stamina; with what opens it.</summary>
    ApGuide = 29,
    HideApGuide = 30,
    HideTipMask = 31,
    CloseTipText = 36,
}
