using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Dialogs;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What triggers, scripts and the screen can ask of the scene.</summary>
public sealed partial class DecodeCtrl
{
    private SceneObject curSceneContent = null!;

    public override void Invoke(int id, params object?[] objs)
    {
        base.Invoke(id, objs);
        switch ((DecodeCommand)id)
        {
            case DecodeCommand.Capture:
                Tell(DecodePanelMessage.Capture, objs);
                break;
            case DecodeCommand.SwitchLevel:
                triggerEvent = false;
                eventTimmer = 0;
                curFocusKey = null;
                break;
            case DecodeCommand.OpenDialog:
                HideLastFocus();
                ctrlContent.Active = false;
                Tell(DecodePanelMessage.OpenDialog, objs[0], this, CtrlType, (Action<string?>)TriggerCtrl!.DialogEffectEnd);
                break;
            case DecodeCommand.OpenMonolog:
                Tell(DecodePanelMessage.OpenMonolog, objs);
                break;
            case DecodeCommand.SuspectCollect:
                if (objs[0] is MonologAsset { isSuspect: true, suspectKey.Length: > 0 } monolog)
                    monolog.tarTrigger?.CheckAction_OnSuspectCollect();
                break;
            case DecodeCommand.TutorialNextStep:
                TutorialNextCallBack?.Invoke(objs[0] as string);
                Tell(DecodePanelMessage.TutorialNextStep, objs);
                break;
            case DecodeCommand.DialogMarkCtrl when objs[0] is VoTrigger speaker:
                MarkDialog(speaker, (bool)objs[1]!);
                break;
            case DecodeCommand.OpenDoor when objs[0] is VoTrigger door:
                MarkDoor(door, (bool)objs[1]!);
                break;
            case DecodeCommand.FocusMarkHide:
                HideFocusMark();
                break;
            case DecodeCommand.ChangeDoor:
                ChangeDoor(objs[0] as VoTrigger, objs[1] as VoTrigger);
                break;
            case DecodeCommand.TipMark:
                hints.Marked((string)objs[0]!);
                break;
            case DecodeCommand.TipMarkStep:
                hints.StepDone();
                break;
            case DecodeCommand.HintSkip:
                TriggerCtrl!.OnHintSkip((string)objs[0]!);
                break;
            case DecodeCommand.ChangePassExit:
                hints.ChangePassExit(objs[0] as VoTrigger);
                break;
            default:
                DirectDetective((DecodeCommand)id, objs);
                break;
        }
    }

    private void DirectDetective(DecodeCommand command, object?[] objs)
    {
        switch (command)
        {
            case DecodeCommand.DetectiveComeIn:
                ComeIn((float)objs[0]!, (SceneTargetDir)objs[1]!, (Rgba)objs[2]!);
                break;
            case DecodeCommand.DetectiveSkin:
                TargetCtrl.ChangeSkin((DetectiveSkin)objs[0]!);
                break;
            case DecodeCommand.DetectivePause:
                CanMovePlayer = (bool)objs[0]!;
                if (objs is [_, true, ..]) Halt();
                break;
            case DecodeCommand.DetectiveMove:
                var shown = objs[1] as VoTrigger;
                Walk(GetSceneContent().ToWorld(Flat(objs[0])), Vector2.Zero, SceneTargetDir.None, false, _ => shown?.ShowItem());
                break;
            case DecodeCommand.DetectiveScale:
                TargetCtrl.PlayScaleAnim((float)objs[0]!, (bool)objs[1]!);
                break;
            case DecodeCommand.PlayerAnimation:
                TargetCtrl.PlayAnimation((PlayerState)objs[0]!, (bool)objs[1]!, true);
                break;
            case DecodeCommand.PlayerPosition:
                TargetCtrl.Rect.AnchoredPosition = Flat(objs[0]);
                TargetCtrl.Face((SceneTargetDir)objs[1]!);
                break;
            case DecodeCommand.PlayerAlphaTrans:
                TargetCtrl.PlayAlphaAnim((float)objs[0]!);
                break;
        }
    }

    private static Vector2 Flat(object? place) => place is Vector3 point ? new Vector2(point.X, point.Y) : default;

    /// <summary>The detective steps in through the door.</summary>
    private void ComeIn(float scale, SceneTargetDir dir, Rgba color)
    {
        if (doorTrigger_Entrance is not { } door)
        {
            Log.Error($"\"{curSceneContent.FullName}\" has no door through which the detective could come in.");
            return;
        }

        var figure = TargetCtrl.Object;
        figure.Active = true;
        figure.SetParent(curSceneContent, keepPlace: false);
        figure.SiblingIndex = door.Object.SiblingIndex + 1;
        figure.Rect.LocalPosition = curSceneContent.Rect.ToLocal(door.Rect.WorldPosition) + door.doorOffSet;
        figure.Rect.Scale = new Vector2(scale);
        // In front of the door is not yet in front of what stands beside it.
        PathFinder?.ChangePlayerLayer(TargetCtrl);
        TargetCtrl.ChangeColor(color);
        TargetCtrl.Face(dir);
        door.CheckAction_OnPlayerComeIn();
    }

    /// <summary>Ends the walk under way; without its end the figure would march on the spot.</summary>
    private void Halt()
    {
        if (PathFinder is not { Moving: true } floor) return;
        floor.KillAction();
        TargetCtrl.StopAnimation();
    }

    private void ChangeDoor(VoTrigger? entrance, VoTrigger? exit)
    {
        if (entrance is not null)
        {
            CurLevelSaveData.door_Entrance = entrance.id;
            doorTrigger_Entrance = entrance;
        }

        if (exit is not null) CurLevelSaveData.door_Exit = exit.id;
    }
}
