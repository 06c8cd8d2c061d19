namespace BrassKey.Engine.Input;

/// <summary>Hears a finger that moves with the press held; one <see cref="OnDrag"/> a frame at most.</summary>
public interface IDragHandler
{
    /// <summary>Whether it runs by itself now. A finger that comes down on it then holds it, and clicks nothing.</summary>
    bool IsRunning => false;

    /// <summary>Whether the wheel of a mouse moves it too. It hears of the wheel as of a finger that pressed nothing.</summary>
    bool IsRolled => false;

    void OnBeginDrag(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer);
}
