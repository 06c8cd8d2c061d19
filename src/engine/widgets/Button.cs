using BrassKey.Engine.Input;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Widgets;

/// <summary>Something to tap. Its listeners run in the order they were added; one may remove another meanwhile.</summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    private readonly List<Action> listeners = [];

    /// <summary>Whether taps count. The look is the owner's affair.</summary>
    [Authored] public bool Interactable { get; set; } = true;

    /// <summary>
    /// Spends something without asking, or lies where other screens have their cross, so it takes no hasty click that may have
    /// been meant for another thing.
    /// </summary>
    [Authored] public bool IsCareful { get; set; }

    public void AddListener(Action listener) => listeners.Add(listener);

    public void RemoveListener(Action listener) => listeners.Remove(listener);

    public void RemoveAllListeners() => listeners.Clear();

    public virtual void OnPointerDown(PointerEvent pointer)
    {
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!Interactable || (IsCareful && pointer.IsHasty)) return;
        foreach (var listener in listeners.ToArray())
        {
            if (listeners.Contains(listener)) listener();
        }
    }
}
