/*
 * Shows marks for the scene's triggers and keeps speech and door marks in the save data.
 * MarkDialog and MarkDoor answer commands and note the change, while RestoreMarks goes straight to
 * the Show methods, which only build what was noted. Speech marks that are put away wait in a pool
 * for the next trigger; door marks stay and change their state. One focus pointer serves all
 * triggers and is not saved.
 */
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Speech marks, locks, and the pointer at the thing that is seen from close by.</summary>
public sealed partial class DecodeCtrl
{
    /// <summary>
    /// Holds a trigger just as long as its speech mark is out, which is how MarkDialog recognises a
    /// repeated request.
    /// </summary>
    private readonly Dictionary<VoTrigger, DialogMarkCtrl> dialogMarkPair = [];
    private readonly Dictionary<VoTrigger, DoorMarkCtrl> doorMarkPair = [];
    private readonly Queue<DialogMarkCtrl> dialogMarkPool = [];
    private FocusMarkCtrl? focusMarkCtrl;

    /// <summary>Draws the player's eye to whoever has something to say.</summary>
    internal void NudgeSpeechMarks()
    {
        foreach (var mark in dialogMarkPair.Values) mark.Nudge();
    }

    private void RestoreMarks()
    {
        // Ids without a trigger are passed over. ShowDialogMark must not add to DialogMark, since
        // the list is still being walked through here.
        foreach (var trigger in CurLevelSaveData.DialogMark.Select(GetVoTriggerByID).OfType<VoTrigger>()) ShowDialogMark(trigger);
        foreach (var (id, open) in CurLevelSaveData.DoorOpenMarkPair)
        {
            if (GetVoTriggerByID(id) is { } trigger) ShowDoorMark(trigger, open);
        }
    }

    [Hears(DecodeCommand.DialogMarkCtrl)]
    private void MarkDialog(VoTrigger? trigger, bool show)
    {
        // Nothing to do when a mark to show is already there or one to hide is not. Past this
        // check, hiding is sure to find its mark below.
        if (trigger is null || show == dialogMarkPair.ContainsKey(trigger)) return;
        if (show)
        {
            CurLevelSaveData.DialogMark.Add(trigger.id);
            ShowDialogMark(trigger);
            return;
        }

        // Who speaks has put it away for as long as the player listens.
        if (isListening) speaker ??= trigger;
        CurLevelSaveData.DialogMark.Remove(trigger.id);
        dialogMarkPair.Remove(trigger, out var mark);
        mark!.Hide();
        // Back under the panel itself, so that a pooled mark doesn't depend on the trigger it
        // served.
        mark.Object.SetParent(Object, keepPlace: false);
        dialogMarkPool.Enqueue(mark);
    }

    [Hears(DecodeCommand.OpenDoor)]
    private void MarkDoor(VoTrigger? trigger, bool open)
    {
        if (trigger is not { doorMark: true }) return;
        // Noted whether or not a mark exists yet, so the last state is what RestoreMarks brings
        // back.
        CurLevelSaveData.DoorOpenMarkPair[trigger.id] = open;
        if (doorMarkPair.TryGetValue(trigger, out var mark)) mark.ChangeState(open);
        else ShowDoorMark(trigger, open);
    }

    private void ShowDialogMark(VoTrigger trigger)
    {
        if (!dialogMarkPool.TryDequeue(out var mark))
            mark = DecodeResources.Create<DialogMarkCtrl>(DecodeCommon.ADDRESS_DIALOGMARKCTRL, Object);
        dialogMarkPair[trigger] = mark;
        mark.Init(trigger);
    }

    private void ShowDoorMark(VoTrigger trigger, bool open)
    {
        // Replaces the entry without putting an older mark away, so MarkDoor looks for one first.
        var mark = doorMarkPair[trigger] = DecodeResources.Create<DoorMarkCtrl>(DecodeCommon.ADDRESS_DOORMARKCTRL, Object);
        mark.Init(trigger, open);
    }

    private void ShowFocusMark(VoTrigger trigger)
    {
        // Made on first use and then only pointed at the next trigger.
        focusMarkCtrl ??= DecodeResources.Create<FocusMarkCtrl>(DecodeCommon.ADDRESS_FOCUSMARKCTRL, Object);
        focusMarkCtrl.Init(trigger, curSceneContent);
    }

    [Hears(DecodeCommand.FocusMarkHide)]
    private void HideFocusMark() => focusMarkCtrl?.Hide();
}
