using BrassKey.Game.Case.Engine.Detective;

namespace BrassKey.Game.Case.Engine.Record;

/// <summary>How far the player is in one case. Older saves may lack a list, so everybody asks for it by its property.</summary>
public sealed class DecodeLevelSaveData
{
    /// <summary>The door by which the detective comes in; -1 until a scene names one. The other doors likewise.</summary>
    public int door_Entrance;
    public int door_Exit;
    public int pass_Exit;

    /// <summary>How far the deduction of a murder case is.</summary>
    public int clueStep;
    public List<string>? pckItemList;
    public List<string>? clueItemList;
    public List<string>? suspectItemList;
    public List<string>? tipMarks;
    public Dictionary<string, List<int>>? tipStepMarksWithIDPair;
    public List<DecodeClipData>? clipDatas;

    /// <summary>The player was told what the case is about.</summary>
    public bool showGuide;

    /// <summary>The film before the case was played.</summary>
    public bool showDrama;

    /// <summary>The sub-scene that was started last; -1 for none.</summary>
    public int curSubIndex;
    public DetectiveSkin detectiveSkin;

    /// <summary>The case was lost.</summary>
    public bool freeze;
    public bool showMap;
    public List<int>? dialogMark;
    public Dictionary<int, bool>? doorOpenMarkPair;

    /// <summary>The conversation that the player has turned away from, or left the case over, and that the case depends on.</summary>
    public string? unheardTalk;

    public DecodeLevelSaveData() => ClearData();

    public List<string> PckItemList => pckItemList ??= [];

    public List<string> ClueItemList => clueItemList ??= [];

    public List<string> SusprectItemList => suspectItemList ??= [];

    /// <summary>What was reached of that which hints lead to.</summary>
    public List<string> TipMarks => tipMarks ??= [];

    /// <summary>The steps that are done, by hint.</summary>
    public Dictionary<string, List<int>> TipStepMarksWithIDPair => tipStepMarksWithIDPair ??= [];

    /// <summary>The triggers that bear a speech mark.</summary>
    public List<int> DialogMark => dialogMark ??= [];

    /// <summary>The triggers that bear a lock, and whether it is open.</summary>
    public Dictionary<int, bool> DoorOpenMarkPair => doorOpenMarkPair ??= [];

    public void ClearData()
    {
        door_Entrance = door_Exit = pass_Exit = curSubIndex = -1;
        clueStep = 0;
        detectiveSkin = DetectiveSkin.normal;
        showGuide = showDrama = freeze = showMap = false;
        unheardTalk = null;
        (pckItemList, clueItemList, suspectItemList, tipMarks) = ([], [], [], []);
        (tipStepMarksWithIDPair, clipDatas, dialogMark, doorOpenMarkPair) = ([], [], [], []);
    }
}
