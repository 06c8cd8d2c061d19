namespace BrassKey.Engine.Input;

/// <summary>Hears a press and release on the same object without a drag in between.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}
