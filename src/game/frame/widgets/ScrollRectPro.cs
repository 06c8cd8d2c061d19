/*
 * Passes pointer events on to eventHelper: drags scroll the list first and are then reported,
 * while presses, releases and clicks go straight to the helper.
 */
namespace BrassKey.Game.Frame.Widgets;

/// <summary>A list that tells its owner everything the fingers do on it.</summary>
public class ScrollRectPro : AutoVelocityScrollRect, IPointerClickHandler, IPointerUpHandler, IPointerDownHandler
{
    /// <summary>
    /// May be null; the list then scrolls as usual and nobody is told.
    /// </summary>
    public IEventSystemHelperPro? eventHelper { get; set; }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        eventHelper?.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        eventHelper?.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        // The base works out the flick's Velocity first, so the helper is told of the end only
        // after that.
        base.OnEndDrag(pointer);
        eventHelper?.OnEndDrag(pointer);
    }

    public void OnPointerClick(PointerEvent pointer) => eventHelper?.OnPointerClick(pointer);

    public void OnPointerUp(PointerEvent pointer) => eventHelper?.OnPointerUp(pointer);

    public void OnPointerDown(PointerEvent pointer) => eventHelper?.OnPointerDown(pointer);
}
