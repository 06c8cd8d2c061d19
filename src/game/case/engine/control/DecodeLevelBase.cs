using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>The rules of one case that its scene's triggers alone can't express.</summary>
public abstract class DecodeLevelBase
{
    protected IVoTriggerAdapter adapter = null!;

    /// <summary>Until the script is initialised, frames pass it by.</summary>
    protected bool mask = true;

    /// <summary>Runs before the triggers are bound: only the scene's object groups can be asked for yet.</summary>
    public virtual void Init(IVoTriggerAdapter obj)
    {
        adapter = obj;
        mask = false;
    }

    public virtual void Hide()
    {
    }

    public virtual void OnUpdate()
    {
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
    }

    public virtual void OnDrag(PointerEvent eventData)
    {
    }

    public virtual void OnEndDrag(PointerEvent eventData)
    {
    }

    public void Update()
    {
        if (!mask) OnUpdate();
    }
}
