/*
 * Turns the wishes of triggers into numbered commands, which Send passes to the panel's Invoke
 * together with their arguments. The arguments travel as plain objects, so the compiler does not
 * check that their order and types fit the method that hears the command, such as those marked
 * with Hears in DecodeCtrl. Hint marks go through the case's record first and are sent only when
 * they are new, so without a record none are sent.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>What the panel does for the triggers.</summary>
public sealed partial class DecodeTriggerAdapter
{
    public void OpenDialog(DialogAsset asset) => Send(DecodeCommand.OpenDialog, asset);

    public void CloseMonolog() => Send(DecodeCommand.CloseMonolog, true);

    public void RefreshRoadBlocks() => Send(DecodeCommand.RefreshRoadBlock);

    public void LevelCompleted() => Send(DecodeCommand.LevelFinish);

    public void SwitchLevels(int subLevelID) => Send(DecodeCommand.SwitchLevel, subLevelID);

    public void LevelFreeze() => Send(DecodeCommand.FreezeLevel);

    public void PlayerComeIn(float scale, SceneTargetDir playerDir, Rgba color) =>
        Send(DecodeCommand.DetectiveComeIn, scale, playerDir, color);

    public void ChangeDetectiveSkin(DetectiveSkin skin) => Send(DecodeCommand.DetectiveSkin, skin);

    /// <summary>
    /// In DecodeCtrl, kill also halts the walk under way; without it only CanMovePlayer is set.
    /// </summary>
    public void SwitchPlayerMove(bool canMove, bool kill) => Send(DecodeCommand.DetectivePause, canMove, kill);

    /// <summary>
    /// DecodeCtrl takes pos as a place within the scene's content and drops its Z; a null trigger
    /// means that nothing is shown on arrival.
    /// </summary>
    public void PlayerMove(Vector3 pos, VoTrigger? trigger) => Send(DecodeCommand.DetectiveMove, pos, trigger);

    public void ChangePlayerScale(float scale, bool anim) => Send(DecodeCommand.DetectiveScale, scale, anim);

    public void PlayerAnimation(PlayerState state, bool filpX) => Send(DecodeCommand.PlayerAnimation, state, filpX);

    public void PlayerPosition(Vector3 pos, SceneTargetDir playerDir) => Send(DecodeCommand.PlayerPosition, pos, playerDir);

    public void PlayerAlphaTrans(float duration) => Send(DecodeCommand.PlayerAlphaTrans, duration);

    public void DisplayCtrlFadeImg(bool display) => Send(DecodeCommand.CtrlMask, display);

    public void DramaFinish() => Send(DecodeCommand.DramaFinish);

    public void DramaCtrlMask(bool value) => Send(DecodeCommand.DramaCtrlMask, value);

    public void ComicFinish() => Send(DecodeCommand.ComicFinish);

    public void TipMark(string key)
    {
        if (record is null || record.TipMarks.Contains(key)) return;
        // Noted before it is sent, so that whoever hears the command already finds the key in the
        // record.
        record.TipMarks.Add(key);
        Send(DecodeCommand.TipMark, key);
    }

    /// <summary>
    /// Sends nothing; the record forgets the key, after which TipMark can send it anew.
    /// </summary>
    public void RemoveTipMark(string key) => record?.TipMarks.Remove(key);

    public void TipMarkStep(string tipID, int step)
    {
        if (record is null) return;
        // Each hint has its own list, made on first use: step 2 of one hint does not keep step 2
        // of another from being sent.
        if (!record.TipStepMarksWithIDPair.TryGetValue(tipID, out var steps)) record.TipStepMarksWithIDPair[tipID] = steps = [];
        if (steps.Contains(step)) return;
        steps.Add(step);
        Send(DecodeCommand.TipMarkStep, tipID, step);
    }

    public void PlayCapture() => Send(DecodeCommand.Capture);

    public void CtrlContent(bool show) => Send(DecodeCommand.ShowCtrlContent, show);

    public void UnlockMap(bool unlock) => Send(DecodeCommand.UnlockMap, unlock);

    public void DialogMarkCtrl(VoTrigger? trigger, bool show) => Send(DecodeCommand.DialogMarkCtrl, trigger, show);

    public void DoorMarkCtrl(VoTrigger? trigger, bool open) => Send(DecodeCommand.OpenDoor, trigger, open);

    public void FocusMarkHide() => Send(DecodeCommand.FocusMarkHide);

    public void TutorialNextStep(string? value) => Send(DecodeCommand.TutorialNextStep, value);

    /// <summary>
    /// A null leaves that door as it is.
    /// </summary>
    public void ChangeDoor(VoTrigger? entrance, VoTrigger? exit) => Send(DecodeCommand.ChangeDoor, entrance, exit);

    public void ChangePassExit(VoTrigger? trigger) => Send(DecodeCommand.ChangePassExit, trigger);

    public void PlayVibrate() => AudioManager.Vibrate();

    /// <summary>
    /// A single null argument, such as TutorialNextStep's value, still fills its place: being typed
    /// as a string, it arrives as an array with one null. A command without arguments sends an
    /// empty array.
    /// </summary>
    private void Send(DecodeCommand command, params object?[] objs) => panel.Invoke((int)command, objs);
}
