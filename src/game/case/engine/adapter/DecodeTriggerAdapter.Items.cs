/*
 * Keeps the record's lists of clues, carried items and suspects, and tells the panel when they
 * change. Taking a thing adds its tag and sends Capture for a clue or RefreshPck for a carried
 * item; using one up removes its tag. Suspects are noted by a callback that travels with
 * OpenMonolog. Without a record nothing is collected or sent.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>What the player collects and uses up.</summary>
public sealed partial class DecodeTriggerAdapter
{
    /// <summary>Shows what the player carried when the case was left.</summary>
    public void RestorePckItems()
    {
        if (record is not null) Send(DecodeCommand.RefreshPck, new PckItemCommand { initGrid = true, tagList = record.PckItemList });
    }

    public void ClickGoalItemHandle(VoTrigger trigger)
    {
        if (record is null || !(trigger.clueItem || trigger.packItem) || trigger.itemTag is not { } tag) return;
        // A trigger that is both counts as a clue, and the pack stays as it is.
        var tagList = trigger.clueItem ? record.ClueItemList : record.PckItemList;
        // A reusable item may enter the list again, so a tag can stand there twice.
        if (!trigger.reuseItem && tagList.Contains(tag)) return;
        tagList.Add(tag);
        if (trigger.clueItem)
        {
            Send(DecodeCommand.Capture, Found(PckItemType.clue, tag, record.SusprectItemList) with { trigger = trigger });
            return;
        }

        // Parent, place and touch are read before the command goes out, while the thing still lies
        // in the scene.
        trigger.packItemOriParent = trigger.Object.Parent;
        trigger.packItemOriPos = new Vector3(trigger.Rect.WorldPosition, 0);
        trigger.packItemRaycastTarget = trigger.thisGraphic?.Touch ?? false;
        ClipSnapshot.TakeHome(trigger);
        Send(DecodeCommand.RefreshPck, new PckItemCommand { ctrlType = PckItemCtrlType.add, tag = tag, tagList = tagList, trigger = trigger });
    }

    public void UsePckItem(string tag)
    {
        // Takes out one entry: a tag held twice is still carried once afterwards. A tag that isn't
        // carried sends nothing.
        if (record?.PckItemList.Remove(tag) == true)
            Send(DecodeCommand.RefreshPck, new PckItemCommand { tag = tag, tagList = record.PckItemList });
    }

    public void DeletePckItems(string[] tags) => Array.ForEach(tags, UsePckItem);

    public void OpenMonolog(VoTrigger trigger, MonologAsset asset)
    {
        if (record is not null) Send(DecodeCommand.OpenMonolog, trigger, asset, (Action)(() => NoteSuspect(asset)));
    }

    private void NoteSuspect(MonologAsset asset)
    {
        // The record is there, because OpenMonolog hands out this callback only when it has one.
        if (asset.suspectKey is not { } key || record!.SusprectItemList.Contains(key)) return;
        record.SusprectItemList.Add(key);
        Send(DecodeCommand.Capture, Found(PckItemType.suspect, key, record.SusprectItemList));
        Send(DecodeCommand.SuspectCollect, asset);
    }

    private PckItemCommand Found(PckItemType itemType, string tag, List<string> suspects) =>
        new() { ctrlType = PckItemCtrlType.add, itemType = itemType, tag = tag, tagList = record!.ClueItemList, suspectList = suspects };
}
