using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>The film with which a case may open. It runs by itself, from the beginning, and can only be watched.</summary>
public sealed class DramaCtrl : DecodeCtrlBase
{
    public void Init(UIPanelBase panel, DecodeLevelCommand command, DecodeLevelSaveData progress)
    {
        InitPanel(TriggerCtrlType.drama, panel, command, progress);
        ResourcesLoadCompleted();
    }

    public override void ResourcesLoadCompleted()
    {
        base.ResourcesLoadCompleted();
        pause = false;
    }
}
