/*
 * Forwards pointer events to the scene's own handler through Touches, which is null outside
 * SceneStatus.decode or without a scene, so the events are then dropped.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <content>Hands the fingers on to the scene. A film can only be watched.</content>
public sealed partial class DecodePanel : IEventSystemHelperPro
{
    private IEventSystemHelperPro? Touches => SceneStatus == SceneStatus.decode ? DecodeCtrl?.Touches : null;

    /// <summary>
    /// Closing the inventory's options and moving a remark on don't depend on SceneStatus, unlike
    /// the forwarded press.
    /// </summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        TellPck(PckOptionViewMessage.Close);
        if (!MonologCtrl.Gone()) MonologCtrl.GoOn();
        Touches?.OnPointerDown(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Touches?.OnPointerUp(pointer);

    public void OnPointerClick(PointerEvent pointer) => Touches?.OnPointerClick(pointer);

    public void OnBeginDrag(PointerEvent pointer) => Touches?.OnBeginDrag(pointer);

    public void OnDrag(PointerEvent pointer) => Touches?.OnDrag(pointer);

    public void OnEndDrag(PointerEvent pointer) => Touches?.OnEndDrag(pointer);
}
