namespace BrassKey.Engine.Input;

/// <summary>Hears a finger that moves with the press held; one <see cref="OnDrag"/> a frame at most.</summary>
public interface IDragHandler
{
    void OnBeginDrag(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer);
}
