using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>The scene of a case. It shows one of its sub-scenes at a time.</summary>
public sealed partial class DecodeCtrl : DecodeCtrlBase
{
    /// <summary>Seconds without a touch after which the scene may stir by itself.</summary>
    private const float eventTimeCold = 30;

    private readonly List<SceneObject> subLevelContents = [];
    private HintFlow hints = null!;
    private VoTrigger? doorTrigger_Entrance;
    private float eventTimmer;

    /// <summary>The scene has stirred already, or the player has found something to do.</summary>
    private bool triggerEvent;

    /// <summary>The detective's figure.</summary>
    public TargetCtrl TargetCtrl { get; private set; } = null!;

    /// <summary>Takes the fingers' events from the screen.</summary>
    public SceneTouches Touches { get; private set; } = null!;

    /// <summary>The close-up that is open.</summary>
    internal string? curFocusKey { get; private set; }

    internal int curSubIndex { get; private set; }

    public void Init(UIPanelBase panel, DecodeLevelCommand command, DecodeLevelSaveData progress, TargetCtrl detective, TipAsset? tips)
    {
        InitPanel(TriggerCtrlType.decode, panel, command, progress);
        TargetCtrl = detective;
        subLevelContents.AddRange(GetSceneContent().Object.Children);
        Touches = new SceneTouches(this);
        InitRect();
        Tell(DecodePanelMessage.InitPck, command.curLvConfigAsset.key, this);
        InitVoTrigger();
        hints = new HintFlow(this, tips, subLevelContents.Count, CurLevelCommand, CurLevelSaveData);
        TargetCtrl.Init();
        TargetCtrl.ChangeSkin(CurLevelSaveData.detectiveSkin);
        RestoreMarks();
        RecallTalk();
        if (CurLevelSaveData.freeze) ResetOperate();
    }

    /// <summary>Starts the sub-scene that the command names.</summary>
    public void SceneStart()
    {
        if (WinOnLeaving()) return;
        LeaveTalk();
        // Whoever left by the map would find the last remark still hanging there.
        Tell(DecodePanelMessage.CloseMonolog);
        var index = CurLevelCommand.subLevelIndex;
        subLevelContents.ForEach(content => content.Active = false);
        curSubIndex = CurLevelSaveData.curSubIndex = index;
        curSceneContent = subLevelContents[index];
        curSceneContent.Active = true;
        // Whatever held her stayed behind in the room that the player left by the map, and never lets go there.
        CanMovePlayer = true;
        // A riddle can be skipped only where it is.
        Tell(DecodePanelMessage.CloseTipText);
        var usual = InitAStar();
        var saved = GetVoTriggerByID(CurLevelSaveData.door_Entrance);
        // A door of another sub-scene is no way into this one.
        doorTrigger_Entrance = saved is not null && IsInside(saved.Object, curSceneContent) ? saved : usual;
        curFocusKey = null;
        coveredFocusKey = TriggerCtrl!.FindOpenFocus();
        TriggerCtrl.SceneStart();
        pause = false;
        eventTimmer = 0;
        lastTrigger = null;
        hints.SceneStarted();
    }

    /// <summary>Whoever leaves after the last words has read them, and nothing would lead her back to the applause.</summary>
    /// <returns>Whether the case is won now.</returns>
    public bool WinOnLeaving() => !pause && TriggerCtrl!.Triggers.Any(trigger => trigger.Object.ActiveInTree && trigger.EndReading());

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (pause || triggerEvent) return;
        eventTimmer += GameLoop.StepSeconds;
        // Sums of sixtieths miss the full second by a hair.
        if (eventTimmer < eventTimeCold - (GameLoop.StepSeconds / 2)) return;
        eventTimmer = 0;
        triggerEvent = true;
        TriggerCtrl!.TriggerEventTimeOut();
    }

    public VoTrigger? GetVoTriggerByID(int id) => triggerAdapter?.GetTriggerScriptByID(id);

    /// <summary>The next hint, for the hint button.</summary>
    /// <param name="result">Whether it has to be paid for.</param>
    public TipEntityAsset? CheckTip(out bool result) => hints.CheckTip(out result);

    public void OpenTip(TipEntityAsset? tipEntity) => hints.OpenTip(tipEntity);

    public void SaveLevelProgress()
    {
        CurLevelSaveData.detectiveSkin = TargetCtrl.CurSkin;
        CurLevelSaveData.clipDatas = TriggerCtrl!.GetCurrentClipDatas();
        DecodeUtils.SaveData(CurLevelSaveData, CurLevelCommand.curLvConfigAsset.key);
    }

    internal new void Tell(DecodePanelMessage message, params object?[] objs) => base.Tell(message, objs);

    /// <summary>The player is awake.</summary>
    internal void ResetEventTimer() => eventTimmer = 0;

    /// <summary>Lets an item from the inventory float over everything.</summary>
    internal void Carry(RectTransform item)
    {
        item.Object.SetParent(DecodePanel!.Object, keepPlace: false);
        item.Scale = Vector2.One;
    }

    internal VoTrigger? GetCurHintExitDoor(TipAsset tips, TipEntityAsset hint) => triggerAdapter!.GetCurHintExitDoor(tips, hint);

    /// <summary>Offers an item from the inventory to whatever lies under the finger.</summary>
    internal void DropItem(string tag, Vector2 place)
    {
        var taker = ItemTakers.Find(tag, place) ?? WhereSheStands(tag, place);
        // Nothing in a room stays silent: she goes there, as after a tap.
        if (taker is null && ItemTakers.Topmost(place) is { sceneTrigger: true } thing) Walk(thing, place);
        else if (taker?.TakesFromNear(tag) == true && !IsSeen(taker.focusTrigger)) Bring(taker, tag);
        else if (taker is not null) Give(taker, tag);
    }

    /// <summary>What is given to a close-up, or to the conversation in its place, is meant for the one that she has gone to, too.</summary>
    private VoTrigger? WhereSheStands(string tag, Vector2 place) =>
        GetCtrlContent().Contains(place) && (!ctrlContent.Active || IsSeen(lastTrigger?.focusTrigger)) && lastTrigger?.Answers(tag) == true ? lastTrigger : null;

    protected override void InitVoTrigger()
    {
        Mark(GetSceneContent().Object, DecodeCommon.SCENE_TAG);
        Mark(GetCtrlContent().Object, DecodeCommon.CTRL_TAG);
        Bind(CurLevelCommand, CurLevelSaveData);
    }

    private static void Mark(SceneObject item, string tag)
    {
        item.Tag = tag;
        foreach (var child in item.Children) Mark(child, tag);
    }

    internal static bool IsInside(SceneObject item, SceneObject content)
    {
        for (var above = item.Parent; above is not null; above = above.Parent)
        {
            if (above == content) return true;
        }

        return false;
    }
}
