/*
 * Stands between a case's scene and the panel that shows it. Most methods marked with Hears turn a
 * DecodeCommand into a DecodePanelMessage and pass it on through Tell, while a few act here on the
 * path finder, the close-ups or the saved progress. InitPanel has to come first, since the rects,
 * the command and the progress that the rest relies on are set there; InitRect and InitAStar then
 * work with those rects. OnUpdate drives the path finder until OnDestrory drops it.
 */
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>
/// A panel of the case screen: above the scene with its sub-scenes, below the control area, in which things are seen from
/// close by.
/// </summary>
public abstract class DecodeCtrlBase : CtrlPanelBase
{
    private RectTransform sceneRect = null!;
    private RectTransform ctrlRect = null!;

    /// <summary>Holds the close-ups.</summary>
    protected SceneObject ctrlContent { get; private set; } = null!;

    protected UIPanelBase? DecodePanel { get; private set; }

    protected DecodeLevelCommand CurLevelCommand { get; private set; } = null!;

    protected DecodeLevelSaveData CurLevelSaveData { get; private set; } = null!;

    /// <summary>
    /// Null until InitAStar first runs. The same finder is then kept and initialised again for each
    /// sub-scene that starts, until OnDestrory clears it.
    /// </summary>
    public PathFinder? PathFinder { get; private set; }

    public RectTransform GetSceneContent() => sceneRect;

    public RectTransform GetCtrlContent() => ctrlRect;

    /// <summary>Puts a part of the screen into the control area, hidden until it is needed.</summary>
    public void InCtrlContent(MonoCtrlBase ctrlBase)
    {
        // The new parent is the area itself, not ctrlContent, so ShowCtrlContent doesn't switch
        // this part on or off.
        ctrlBase.Object.SetParent(ctrlRect.Object, keepPlace: false);
        ctrlBase.Rect.Scale = Vector2.One;
        ctrlBase.Object.Active = false;
        ctrlBase.InitLayout();
    }

    public override void OnUpdate()
    {
        // This leaves only this method: an override that calls it goes on afterwards and has to
        // check pause itself, as DecodeCtrl does.
        if (pause) return;
        base.OnUpdate();
        PathFinder?.OnUpdate();
    }

    public override void OnDestrory()
    {
        base.OnDestrory();
        PathFinder?.KillAction();
        PathFinder = null;
    }

    [Hears(DecodeCommand.SwitchLevel)]
    protected virtual void SwitchLevel(int room) => Tell(DecodePanelMessage.SwitchLevel, room);

    protected void InitPanel(TriggerCtrlType ctrlType, UIPanelBase panel, DecodeLevelCommand command, DecodeLevelSaveData progress)
    {
        InitPanel(ctrlType);
        // Children are found by position: first the scene, second the control area, whose own
        // first child holds the close-ups. Reordering them in the layout breaks this.
        sceneRect = Object.Children[0].Rect;
        ctrlRect = Object.Children[1].Rect;
        ctrlContent = ctrlRect.Object.Children[0];
        (DecodePanel, CurLevelCommand, CurLevelSaveData) = (panel, command, progress);
    }

    protected override void InitRect()
    {
        base.InitRect();
        Tell(DecodePanelMessage.RepairMask, sceneRect, ctrlRect);
    }

    /// <summary>Reads the floor of the sub-scene that shows.</summary>
    /// <returns>Its usual way in.</returns>
    protected VoTrigger? InitAStar() => (PathFinder ??= new JPSRoot()).Init(sceneRect);

    /// <summary>
    /// Without a panel the message is dropped silently. The panel gets the message as its number.
    /// </summary>
    protected void Tell(DecodePanelMessage message, params object?[] objs) => DecodePanel?.Invoke((int)message, objs);

    [Hears(DecodeCommand.RefreshPck)]
    private void RefreshPck(PckItemCommand change) => Tell(DecodePanelMessage.RefreshPck, change);

    [Hears(DecodeCommand.LevelFinish)]
    private void FinishLevel() => Tell(DecodePanelMessage.LevelCompleted);

    [Hears(DecodeCommand.CloseMonolog)]
    private void CloseMonolog(bool byScene = false) => Tell(DecodePanelMessage.CloseMonolog, byScene);

    [Hears(DecodeCommand.RefreshRoadBlock)]
    private void RefreshRoadBlocks() => PathFinder?.RefreshRoadBlocks();

    [Hears(DecodeCommand.FreezeLevel)]
    private void FreezeLevel() => Tell(DecodePanelMessage.FreezeLevel);

    [Hears(DecodeCommand.CtrlMask)]
    private void FadeCtrlArea(bool reveal) => Tell(DecodePanelMessage.CtrlContentFade, reveal);

    [Hears(DecodeCommand.DramaFinish)]
    private void FinishDrama() => Tell(DecodePanelMessage.DramaFinish);

    [Hears(DecodeCommand.DramaCtrlMask)]
    private void MaskDrama(bool show) => Tell(DecodePanelMessage.DramaCtrlMask, show);

    /// <summary>The case was lost: what led to it is put back, once, before it goes on.</summary>
    [Hears(DecodeCommand.OperateReset)]
    protected void ResetOperate()
    {
        // DecodeCtrl.Init calls this when the loaded progress still has the flag set, after the
        // triggers are bound.
        CurLevelSaveData.freeze = false;
        TriggerCtrl?.ResetOperate();
    }

    [Hears(DecodeCommand.ShowCtrlContent)]
    private void ShowCtrlContent(bool show) => ctrlContent.Active = show;

    [Hears(DecodeCommand.UnlockMap)]
    private void UnlockMap(bool unlock) => Tell(DecodePanelMessage.UnlockMap, unlock);
}
