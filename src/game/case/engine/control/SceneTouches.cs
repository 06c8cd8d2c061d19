using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>
/// Sorts out what a finger means: in the scene it sends the detective, in the control area it works on things, and from the
/// inventory it carries an item.
/// </summary>
public sealed class SceneTouches(DecodeCtrl scene) : IEventSystemHelperPro
{
    private PckGridOption? curSelectPckGridOption;
    private PckItem? curSelectPckItem;

    public void OnPointerDown(PointerEvent pointer)
    {
        scene.ResetEventTimer();
        var trigger = pointer.Pressed?.Get<VoTrigger>() ?? pointer.Pressed?.Get<DialogMarkCtrl>()?.Speaker;
        if (IsOn(pointer, DecodeCommon.CTRL_TAG) || trigger is { sceneMask: true }) scene.TriggerCtrl?.OnPointerDown(pointer);
        else if (IsOn(pointer, DecodeCommon.SCENE_TAG)) scene.Walk(trigger, pointer.Position);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnPointerUp(pointer);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (CellOf(pointer)?.Value is { Length: > 0 } tag) scene.Tell(DecodePanelMessage.ShowTips, tag);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnBeginDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnDrag(pointer);
        if (CellOf(pointer) is not { } cell) return;
        if (curSelectPckItem is null && pointer.Position.Y - pointer.PressPosition.Y > DecodeCommon.PCK_ITEM_SELECT_LIMIT_Y) Lift(cell);
        if (!curSelectPckItem.Gone()) curSelectPckItem.Rect.WorldPosition = pointer.Position;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (IsOn(pointer, DecodeCommon.CTRL_TAG)) scene.TriggerCtrl?.OnEndDrag(pointer);
        if (CellOf(pointer) is null || curSelectPckItem is not { Value: { } tag }) return;
        curSelectPckGridOption!.RecoveItem();
        curSelectPckItem = null;
        scene.DropItem(tag, pointer.Position);
    }

    private static bool IsOn(PointerEvent pointer, string tag) => pointer.Pressed?.Tag == tag;

    private static PckGridOption? CellOf(PointerEvent pointer) =>
        IsOn(pointer, DecodeCommon.PCK_ITEM_TAG) ? pointer.Pressed!.Get<PckGridOption>() : null;

    /// <summary>Takes an item out of the inventory. Clues can't be carried about.</summary>
    private void Lift(PckGridOption cell)
    {
        if (cell is not { Value.Length: > 0, curPckType: PckItemType.usable, curPckItem: { } item } || item.Gone()) return;
        scene.Tell(DecodePanelMessage.CloseTips);
        cell.ChangeMask(true);
        curSelectPckGridOption = cell;
        curSelectPckItem = item;
        item.Value = cell.Value;
        scene.Carry(item);
    }
}
