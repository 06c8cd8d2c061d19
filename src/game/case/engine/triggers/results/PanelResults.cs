/*
 * Turns a result into a call on the panel's adapter, chosen by the result's kind. Run deals with
 * sounds, dialogs, levels and the screen itself, and leaves what it doesn't match to RunPlayer for
 * the detective and RunMark for the marks. Nothing is kept between calls and nothing is returned,
 * so what a call brings about is up to the adapter. A kind that none of the switches knows passes
 * through without effect.
 */
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Results;

/// <summary>Hands results on to the panel: to the case screen, the detective, the inventory and so on.</summary>
internal static class PanelResults
{
    /// <summary>
    /// The result is only read here, so the same one can be run again at a later event.
    /// </summary>
    public static void Run(IVoTriggerAdapter window, TriggerResult result)
    {
        switch (result.resultType)
        {
            // The guard keeps a result without a clip away from RunSound. Such a result drops to
            // the default branch, where neither switch has a case for it, so nothing happens. The
            // other guards in this switch work the same way.
            case ResultType.PlaySound when result.soundClip is { } clip:
                RunSound(window, result, clip);
                break;
            case ResultType.IncentiveVideo:
                // The trigger goes on as it is, null included, unlike the dialog below, which has
                // to be there.
                window.OpenDecodeIncentiveVideo(result.incentiveTrigger);
                break;
            case ResultType.OpenDialog when result.dialogAsset is { } dialog:
                window.OpenDialog(dialog);
                break;
            // Both the anchor and the monolog have to be set; with only one of them no bubble is
            // asked for.
            case ResultType.OpenMonolog when result is { monoAnchorTri: { } anchor, monologAsset: { } monolog }:
                window.OpenMonolog(anchor, monolog);
                break;
            case ResultType.CloseMonolog:
                window.CloseMonolog();
                break;
            case ResultType.RefreshRoadBlock:
                window.RefreshRoadBlocks();
                break;
            case ResultType.LevelCompleted:
                window.LevelCompleted();
                break;
            case ResultType.SwitchLevels:
                // Holds -1 where the author has set no level, and that number is handed on as
                // well.
                window.SwitchLevels(result.switchLevelID);
                break;
            case ResultType.LevelFreeze:
                window.LevelFreeze();
                break;
            case ResultType.DisplayCtrlFadeImg:
                window.DisplayCtrlFadeImg(result.displayCtrlFadeImg);
                break;
            case ResultType.DramaFinish:
                window.DramaFinish();
                break;
            case ResultType.DramaCtrlMask:
                window.DramaCtrlMask(result.dramaShowCtrlMask);
                break;
            case ResultType.ComicsFinish:
                window.ComicFinish();
                break;
            case ResultType.PlayCapture:
                window.PlayCapture();
                break;
            // Tests for null only: an empty list still makes the call, with no tags in it.
            case ResultType.DeletePckItems when result.delete_pckItems is { } tags:
                window.DeletePckItems(tags);
                break;
            case ResultType.CtrlContent:
                window.CtrlContent(result.showCtrlContent);
                break;
            case ResultType.UnlockMap:
                window.UnlockMap(result.unlockMap);
                break;
            case ResultType.TutorialNextStep:
                window.TutorialNextStep(result.turMark);
                break;
            case ResultType.ChangeDoor:
                window.ChangeDoor(result.door_entrance, result.door_exit);
                break;
            case ResultType.ChangePass_Exit:
                window.ChangePassExit(result.pass_exit);
                break;
            // Both are called one after the other, but their switches share no kind, so at most
            // one of them acts. A new kind must go into just one of the three switches, or it
            // would either run twice or be caught above and never get here.
            default:
                RunPlayer(window, result);
                RunMark(window, result);
                break;
        }
    }

    private static void RunSound(IVoTriggerAdapter window, TriggerResult result, SoundClip clip)
    {
        // Only Play takes the loop and the volume. The other operations name the sound by its clip
        // alone, so they need the same clip that was played.
        switch (result.soundOpeType)
        {
            case AnimationOperationType.Play:
                window.PlaySound(clip, result.soundLoop, result.volume);
                break;
            case AnimationOperationType.Stop:
                window.StopSound(clip);
                break;
            case AnimationOperationType.Pause:
                window.PauseSound(clip);
                break;
            case AnimationOperationType.Resume:
                window.ResumeSound(clip);
                break;
            case AnimationOperationType.Kill:
                window.KillSound(clip);
                break;
        }
    }

    /// <summary>
    /// Reached from the default branch for marks and unknown kinds too, so a kind without a case
    /// here is normal and falls through quietly.
    /// </summary>
    private static void RunPlayer(IVoTriggerAdapter window, TriggerResult result)
    {
        switch (result.resultType)
        {
            case ResultType.PlayerComeIn:
                window.PlayerComeIn(result.playerScale, result.playerDir, result.playerColor);
                break;
            case ResultType.ChangeDetictiveSkin:
                window.ChangeDetectiveSkin(result.detectiveSkin);
                break;
            case ResultType.SwitchPlayerMove:
                window.SwitchPlayerMove(result.PlayerCanMove, result.killAction);
                break;
            case ResultType.PlayerMove:
                // The trigger to show on arrival is handed over with the goal, since this call
                // doesn't wait for the walk to end.
                window.PlayerMove(result.playerMovePos, result.moveCb);
                break;
            case ResultType.ChangePlayerScale:
                window.ChangePlayerScale(result.changePlayerScale, result.changePlayerAnim);
                break;
            case ResultType.PlayerAnimation:
                window.PlayerAnimation(result.playerState, result.playerAnimFilpX);
                break;
            case ResultType.PlayerPosition:
                window.PlayerPosition(result.playerPos, result.playerPosDir);
                break;
            case ResultType.PlayerAlphaTrans:
                window.PlayerAlphaTrans(result.playerAlphaTransDua);
                break;
        }
    }

    /// <summary>
    /// Runs after RunPlayer even when that has already acted; its kinds are different ones, so it
    /// then does nothing.
    /// </summary>
    private static void RunMark(IVoTriggerAdapter window, TriggerResult result)
    {
        switch (result.resultType)
        {
            // Without a key there is no mark to name, and the result is passed over.
            case ResultType.TipMark when result.tipMarkKey is { } key:
                window.TipMark(key);
                break;
            case ResultType.RemoveTipMark when result.tipMarkKey is { } key:
                window.RemoveTipMark(key);
                break;
            case ResultType.TipMarkStep when result.tipID is { } tip:
                window.TipMarkStep(tip, result.tipStep);
                break;
            case ResultType.DialogMarkCtrl:
                // One kind serves for showing and hiding, by the flag; the trigger may be null.
                window.DialogMarkCtrl(result.dialogMarkTrigger, result.dialogMarkShow);
                break;
            case ResultType.DoorMark:
                window.DoorMarkCtrl(result.doorMarkTrigger, result.doorOpen);
                break;
            case ResultType.FocusMarkHide:
                window.FocusMarkHide();
                break;
        }
    }
}
