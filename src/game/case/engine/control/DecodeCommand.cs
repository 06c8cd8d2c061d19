namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What triggers, scripts and screens can ask of the panel that the triggers belong to.</summary>
public enum DecodeCommand
{
    RefreshPck = 1,
    Capture = 2,
    LevelFinish = 3,
    SwitchLevel = 4,
    OpenDialog = 5,
    OpenMonolog = 6,
    CloseMonolog = 7,
    RefreshRoadBlock = 8,

    /// <summary>With her size, where she looks, and the light she stands in.</summary>
    DetectiveComeIn = 9,
    FreezeLevel = 10,
    DetectiveSkin = 11,
    CtrlMask = 12,

    /// <summary>With whether the detective may walk, and whether her present walk ends.</summary>
    DetectivePause = 13,

    /// <summary>With a place in the scene, and what is shown when she is there.</summary>
    DetectiveMove = 14,
    DetectiveScale = 15,
    DramaFinish = 16,
    DramaCtrlMask = 17,
    OperateReset = 18,
    TipMark = 19,
    TipMarkStep = 21,
    ShowCtrlContent = 22,
    UnlockMap = 23,
    DialogMarkCtrl = 24,
    TutorialNextStep = 25,
    PlayerAnimation = 26,
    OpenDoor = 27,
    FocusMarkHide = 28,
    ChangeDoor = 29,
    PlayerPosition = 30,
    PlayerAlphaTrans = 31,
    SuspectCollect = 32,
    HintSkip = 33,
    ChangePassExit = 34,
    ComicFinish = 35,

    /// <summary>The next one speaks.</summary>
    DialogFocusChanged = 36,

    /// <summary>A comic's caption was typed to its end: with its key.</summary>
    CaptionEnd = 37,

    /// <summary>The player taps a conversation of which nothing is left to come.</summary>
    DialogRead = 38,
}
