namespace BrassKey.Game.Frame.Bases;

/// <summary>A part that also answers messages, such as all that stands in a case's scene.</summary>
public abstract class MonoCtrlBase : Component, ICtrlBase
{
    public RectTransform _RectTransform => Rect;

    public virtual void Invoke(int id, params object?[] objs) => Hearing.Tell(this, id, objs);

    public virtual void InitLayout()
    {
    }

    public virtual void OnAwake()
    {
    }

    public virtual void OnStart()
    {
    }

    public virtual void OnUpdate()
    {
    }

    public virtual void OnDestrory()
    {
    }

    /// <summary>Reads the texts again after a change of language.</summary>
    public virtual void OnRefreshText()
    {
    }
}
