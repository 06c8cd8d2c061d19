using BrassKey.Game.Case.Engine.Adapter;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>A panel that lives by its triggers.</summary>
public abstract class CtrlPanelBase : MonoCtrlBase
{
    private float offScale = 1;
    private float offY;

    public TriggerCtrlType CtrlType { get; private set; }

    /// <summary>The rules that belong to this case alone.</summary>
    public DecodeLevelBase? LevelBase { get; private set; }

    public TriggerCtrl? TriggerCtrl { get; private set; }

    protected IVoTriggerAdapter? triggerAdapter { get; private set; }

    /// <summary>While it is set, nothing in the panel moves on.</summary>
    protected bool pause { get; set; } = true;

    /// <summary>How the screen fits the panel in.</summary>
    public void SetOffSet(float scale, float offposy) => (offScale, offY) = (scale, offposy);

    /// <summary>Everything that the panel needs was loaded.</summary>
    public virtual void ResourcesLoadCompleted()
    {
        InitRect();
        InitVoTrigger();
    }

    public override void OnUpdate()
    {
        if (pause) return;
        LevelBase?.Update();
        TriggerCtrl?.OnUpdate();
    }

    public override void OnDestrory()
    {
        AsyncAssetUtils.ReleaseInstance(Object);
        LevelBase = null;
        triggerAdapter = null;
        TriggerCtrl = null;
    }

    protected void InitPanel(TriggerCtrlType ctrlType) => (CtrlType, pause) = (ctrlType, true);

    protected virtual void InitRect()
    {
        Rect.Stretch();
        Rect.Scale = new Vector2(offScale);
        Rect.AnchoredPosition = new Vector2(0, -offY);
    }

    protected virtual void InitVoTrigger() => Bind(null, null);

    /// <summary>
    /// Brings the panel to life. The script comes before the triggers: it can't look them up yet, but finds the things that
    /// its author grouped.
    /// </summary>
    protected void Bind(DecodeLevelCommand? command, DecodeLevelSaveData? record)
    {
        var adapter = new DecodeTriggerAdapter(this, record, command?.LevelListData);
        triggerAdapter = adapter;
        adapter.RestorePckItems();
        LevelBase = ActionMessageBase.GetDecodeLevelBaseWithName(CtrlType, command?.curLvConfigAsset.key);
        LevelBase?.Init(adapter);
        TriggerCtrl = new TriggerCtrl(LevelBase, adapter, record?.clipDatas);
    }
}
