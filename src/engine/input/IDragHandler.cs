namespace BrassKey.Engine.Input;

/// <summary>Hears a finger that moves with the press held; one <see cref="OnDrag"/> a frame at most.</summary>
public interface IDragHandler
{
    /// <summary>Whether it runs by itself now. A finger that comes down on it then holds it, and clicks nothing.</summary>
    bool IsRunning => false;

    void OnBeginDrag(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer);
}
