namespace BrassKey.Game.Frame.Bases;

/// <summary>
/// A widget or other part of a screen. Its owner decides when these hooks run; the engine never calls them.
/// </summary>
public abstract class MonoBase : Component
{
    public RectTransform RectTransform => Rect;

    /// <summary>Takes a message; each subclass declares its own ids.</summary>
    public virtual void Invoke(int id, params object?[] objs)
    {
    }

    public virtual void InitLayout(Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
    {
        Rect.Scale = Vector2.One;
        Rect.AnchorMin = anchorMin;
        Rect.AnchorMax = anchorMax;
        Rect.OffsetMin = offsetMin;
        Rect.OffsetMax = offsetMax;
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

    public virtual void OnHide()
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
