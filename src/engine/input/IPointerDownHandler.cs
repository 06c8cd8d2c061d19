namespace BrassKey.Engine.Input;

/// <summary>Hears presses on its object and on all below it that nobody nearer handles.</summary>
public interface IPointerDownHandler
{
    void OnPointerDown(PointerEvent pointer);
}
