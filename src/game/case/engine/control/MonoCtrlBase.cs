namespace BrassKey.Game.Case.Engine.Control;

/// <summary>A part of a case's screen or scene. Its owner decides when the hooks run; the engine never calls them.</summary>
public abstract class MonoCtrlBase : MonoBase, ICtrlBase
{
    public RectTransform _RectTransform => Rect;

    /// <summary>Takes its place under a new parent.</summary>
    public virtual void InitLayout()
    {
    }
}
