using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>The film with which a case may open. It runs by itself, from the beginning, and can only be watched.</summary>
public sealed class DramaCtrl : DecodeCtrlBase
{
    /// <param name="objs">The case screen, the command that opened it, and the case's progress.</param>
    public override void Init(params object?[] objs)
    {
        InitPanel(TriggerCtrlType.drama, objs);
        ResourcesLoadCompleted();
    }

    public override void ResourcesLoadCompleted()
    {
        // The bag is the case's own affair.
        InitRect();
        InitVoTrigger();
        pause = false;
    }
}
