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

    public PathFinder? PathFinder { get; private set; }

    public RectTransform GetSceneContent() => sceneRect;

    public RectTransform GetCtrlContent() => ctrlRect;

    public override void ResourcesLoadCompleted()
    {
        InitRect();
        Tell(DecodePanelMessage.InitPck, CurLevelCommand.curLvConfigAsset.key, this);
        InitVoTrigger();
    }

    /// <summary>Puts a part of the screen into the control area, hidden until it is needed.</summary>
    public void InCtrlContent(MonoCtrlBase ctrlBase)
    {
        ctrlBase.Object.SetParent(ctrlRect.Object, keepPlace: false);
        ctrlBase.Rect.Scale = Vector2.One;
        ctrlBase.Object.Active = false;
        ctrlBase.InitLayout();
    }

    public override void Invoke(int id, params object?[] objs)
    {
        switch ((DecodeCommand)id)
        {
            case DecodeCommand.RefreshPck:
                Tell(DecodePanelMessage.RefreshPck, objs);
                break;
            case DecodeCommand.LevelFinish:
                Tell(DecodePanelMessage.LevelCompleted);
                break;
            case DecodeCommand.SwitchLevel:
                Tell(DecodePanelMessage.SwitchLevel, objs);
                break;
            case DecodeCommand.CloseMonolog:
                Tell(DecodePanelMessage.CloseMonolog);
                break;
            case DecodeCommand.RefreshRoadBlock:
                PathFinder?.RefreshRoadBlocks();
                break;
            case DecodeCommand.FreezeLevel:
                Tell(DecodePanelMessage.FreezeLevel);
                break;
            case DecodeCommand.CtrlMask:
                Tell(DecodePanelMessage.CtrlContentFade, objs);
                break;
            case DecodeCommand.DramaFinish:
                Tell(DecodePanelMessage.DramaFinish);
                break;
            case DecodeCommand.DramaCtrlMask:
                Tell(DecodePanelMessage.DramaCtrlMask, objs);
                break;
            case DecodeCommand.OperateReset:
                TriggerCtrl?.ResetOperate();
                break;
            case DecodeCommand.ShowCtrlContent:
                ctrlContent.Active = (bool)objs[0]!;
                break;
            case DecodeCommand.UnlockMap:
                Tell(DecodePanelMessage.UnlockMap, objs);
                break;
        }
    }

    public override void OnUpdate()
    {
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

    /// <param name="ctrlType">What kind of panel it is.</param>
    /// <param name="objs">The case screen, the command that opened it, and the case's progress.</param>
    protected void InitPanel(TriggerCtrlType ctrlType, object?[] objs)
    {
        InitPanel(ctrlType);
        sceneRect = Object.Children[0].Rect;
        ctrlRect = Object.Children[1].Rect;
        ctrlContent = ctrlRect.Object.Children[0];
        DecodePanel = objs[0] as UIPanelBase;
        CurLevelCommand = (DecodeLevelCommand)objs[1]!;
        CurLevelSaveData = (DecodeLevelSaveData)objs[2]!;
    }

    protected override void InitRect()
    {
        base.InitRect();
        Tell(DecodePanelMessage.RepairMask, sceneRect, ctrlRect);
    }

    /// <summary>Reads the floor of the sub-scene that shows.</summary>
    /// <returns>Its usual way in.</returns>
    protected VoTrigger? InitAStar() => (PathFinder ??= new JPSRoot()).Init(sceneRect);

    protected void Tell(DecodePanelMessage message, params object?[] objs) => DecodePanel?.Invoke((int)message, objs);
}
