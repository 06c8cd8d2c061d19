/*
 * Carries out in the scene what the adapter's commands ask for; Hears ties each command to its
 * method, so many of these private methods have no direct caller. Some requests are passed on with
 * Tell, others go to the hints or the TriggerCtrl, and the rest act on the detective or the doors.
 * Whatever puts her somewhere at once goes through CutWalkShort first, while PauseDetective uses
 * Halt alone and shows nothing.
 */
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What triggers, scripts and the screen can ask of the scene.</summary>
public sealed partial class DecodeCtrl
{
    /// <summary>
    /// Must be set before ComeIn or ShowFocusMark runs; the null here only quiets the compiler.
    /// </summary>
    private SceneObject curSceneContent = null!;

    [Hears(DecodeCommand.SwitchLevel)]
    protected override void SwitchLevel(int room)
    {
        base.SwitchLevel(room);
        triggerEvent = false;
        eventTimmer = 0;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    [Hears(DecodeCommand.Capture)]
    private void Capture(PckItemCommand? found = null) => Tell(DecodePanelMessage.Capture, found);

    /// <summary>
    /// The suspect is recorded only when the receiver calls noted, which the adapter fills with
    /// NoteSuspect.
    /// </summary>
    [Hears(DecodeCommand.OpenMonolog)]
    private void OpenMonolog(VoTrigger anchor, MonologAsset remark, Action? noted) => Tell(DecodePanelMessage.OpenMonolog, anchor, remark, noted);

    [Hears(DecodeCommand.SuspectCollect)]
    private void CollectSuspect(MonologAsset remark)
    {
        // A missing key fails the pattern just as an empty one does.
        if (remark is { isSuspect: true, suspectKey.Length: > 0 }) remark.tarTrigger?.CheckAction_OnSuspectCollect();
    }

    [Hears(DecodeCommand.TutorialNextStep)]
    private void TutorialNextStep(string? word)
    {
        TutorialNextCallBack?.Invoke(word);
        Tell(DecodePanelMessage.TutorialNextStep, word);
    }

    [Hears(DecodeCommand.TipMark)]
    private void MarkTip(string key) => hints.Marked(key);

    [Hears(DecodeCommand.TipMarkStep)]
    private void MarkTipStep(string hint, int step) => hints.StepDone();

    [Hears(DecodeCommand.HintSkip)]
    private void SkipHint(string hint) => TriggerCtrl!.OnHintSkip(hint);

    [Hears(DecodeCommand.ChangePassExit)]
    private void ChangePassExit(VoTrigger? exit) => hints.ChangePassExit(exit);

    [Hears(DecodeCommand.DialogRead)]
    private void EndReading() => TriggerCtrl!.EndReading();

    [Hears(DecodeCommand.DetectiveSkin)]
    private void ChangeSkin(DetectiveSkin skin) => TargetCtrl.ChangeSkin(skin);

    [Hears(DecodeCommand.DetectivePause)]
    private void PauseDetective(bool canMove, bool kill = false)
    {
        CanMovePlayer = canMove;
        if (kill) Halt();
    }

    [Hears(DecodeCommand.DetectiveMove)]
    private void SendDetective(Vector3 place, VoTrigger? shown) =>
        Walk(GetSceneContent().ToWorld(Flat(place)), Vector2.Zero, SceneTargetDir.None, false, _ => shown?.ShowItem(), shown);

    [Hears(DecodeCommand.DetectiveScale)]
    private void ScaleDetective(float scale, bool anim) => TargetCtrl.PlayScaleAnim(scale, anim);

    [Hears(DecodeCommand.PlayerAnimation)]
    private void AnimateDetective(PlayerState state, bool mirrored) => TargetCtrl.PlayAnimation(state, mirrored, true);

    [Hears(DecodeCommand.PlayerPosition)]
    private void PlaceDetective(Vector3 place, SceneTargetDir dir)
    {
        // Ended before the figure is moved, or the walk could carry her away from the new place.
        CutWalkShort();
        TargetCtrl.Rect.AnchoredPosition = Flat(place);
        // Follows the move, because the layer depends on where she stands.
        PathFinder?.ChangePlayerLayer(TargetCtrl);
        TargetCtrl.Face(dir);
    }

    [Hears(DecodeCommand.PlayerAlphaTrans)]
    private void FadeDetective(float duration) => TargetCtrl.PlayAlphaAnim(duration);

    /// <summary>The detective steps in through the door.</summary>
    [Hears(DecodeCommand.DetectiveComeIn)]
    private void ComeIn(float scale, SceneTargetDir dir, Rgba color)
    {
        // Checked first, so that without an entrance neither her walk nor her figure is touched.
        if (doorTrigger_Entrance is not { } door)
        {
            Log.Error($"\"{curSceneContent.FullName}\" has no door through which the detective could come in.");
            return;
        }

        CutWalkShort();
        var figure = TargetCtrl.Object;
        figure.Active = true;
        // The parent comes first: sibling index and local position below both count within it.
        figure.SetParent(curSceneContent, keepPlace: false);
        // Directly after the door among its siblings: with the door at 4 she is given 5.
        figure.SiblingIndex = door.Object.SiblingIndex + 1;
        // The door may lie deeper in the tree, so its world place is converted to the content's
        // coordinates before the offset is added.
        figure.Rect.LocalPosition = curSceneContent.Rect.ToLocal(door.Rect.WorldPosition) + door.doorOffSet;
        figure.Rect.Scale = new Vector2(scale);
        // In front of the door is not yet in front of what stands beside it.
        PathFinder?.ChangePlayerLayer(TargetCtrl);
        TargetCtrl.ChangeColor(color);
        TargetCtrl.Face(dir);
        // Comes last, so that the door's actions find her in place, coloured and facing the right
        // way.
        door.CheckAction_OnPlayerComeIn();
    }

    /// <summary>Whoever is put somewhere doesn't walk on, but the case may wait for what she was sent to show.</summary>
    private void CutWalkShort()
    {
        // Asked before Halt ends the walk; if she stands still, shownOnArrival is left alone.
        if (PathFinder is not { Moving: true }) return;
        Halt();
        shownOnArrival?.ShowItem();
    }

    /// <summary>Ends the walk under way; without its end the figure would march on the spot.</summary>
    private void Halt()
    {
        // Checked here as well, since PauseDetective calls this without knowing whether she walks.
        if (PathFinder is not { Moving: true } floor) return;
        floor.KillAction();
        TargetCtrl.StopAnimation();
    }

    [Hears(DecodeCommand.ChangeDoor)]
    private void ChangeDoor(VoTrigger? entrance, VoTrigger? exit)
    {
        if (entrance is not null)
        {
            // The save data keeps the id, the field below keeps the trigger itself, from which
            // ComeIn takes the place.
            CurLevelSaveData.door_Entrance = entrance.id;
            doorTrigger_Entrance = entrance;
        }

        if (exit is not null) CurLevelSaveData.door_Exit = exit.id;
    }
}
