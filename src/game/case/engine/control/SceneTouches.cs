using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>
/// Sorts out what a finger means: in the scene it sends the detective, in the control area it works on things, and from the
/// inventory it carries an item.
/// </summary>
public sealed class SceneTouches(DecodeCtrl scene) : IEventSystemHelperPro
{
    /// <summary>What is being carried, and where it was taken from.</summary>
    private (IItemPlace Place, string Tag, RectTransform Item)? carried;

    public void OnPointerDown(PointerEvent pointer)
    {
        scene.ResetEventTimer();
        var trigger = TriggerCtrl.PressedBy(pointer);
        if (IsOn(pointer, DecodeCommon.CTRL_TAG) || trigger is { sceneMask: true }) scene.TriggerCtrl?.OnPointerDown(pointer);
        // A double click on the map, or on a popup, doesn't mean what the room has there.
        else if (IsOn(pointer, DecodeCommon.SCENE_TAG) && !pointer.IsUnseen) scene.Walk(trigger, pointer.Position);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnPointerUp(pointer);
        // Nothing in a room waits for a release, but nobody rubs or turns it any longer.
        else TriggerCtrl.PressedBy(pointer)?.LetGo();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (PlaceOf(pointer)?.Value is { Length: > 0 } tag) scene.Tell(DecodePanelMessage.ShowTips, tag);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnBeginDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnDrag(pointer);
        if (PlaceOf(pointer) is not { } place) return;
        if (carried is null && pointer.Position.Y - pointer.PressPosition.Y > DecodeCommon.PCK_ITEM_SELECT_LIMIT_Y) Lift(place);
        if (carried is var (from, _, item) && from == place && !item.Gone()) item.WorldPosition = pointer.Position;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnEndDrag(pointer);
        // Another finger may have tried a place of its own.
        if (carried is not var (place, tag, item) || place != PlaceOf(pointer)) return;
        carried = null;
        // What was used up on its way can't be given to anybody.
        if (item.Gone()) return;
        place.RecoveItem();
        if (!pointer.IsTakenAway) scene.DropItem(tag, pointer.Position);
    }

    private static bool IsOn(PointerEvent pointer, string tag) => pointer.Pressed?.Tag == tag;

    private static IItemPlace? PlaceOf(PointerEvent pointer) =>
        IsOn(pointer, DecodeCommon.PCK_ITEM_TAG) ? pointer.Pressed!.Get<IItemPlace>() : null;

    private void Lift(IItemPlace place)
    {
        if (place is not { Value: { Length: > 0 } tag, Portable: { } item }) return;
        scene.Tell(DecodePanelMessage.CloseTips);
        place.ChangeMask(true);
        carried = (place, tag, item);
        scene.Carry(item);
    }
}
