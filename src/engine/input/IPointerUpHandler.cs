namespace BrassKey.Engine.Input;

/// <summary>Hears the release of a finger that was pressed here, wherever it is lifted.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEvent pointer);
}
