/*
 * Carries out one result for a trigger: Run switches on resultType and hands the result's fields
 * to the method that does the work. Several kinds act on the thing the result names and fall back
 * on the trigger itself when none is named. Kinds without a case here, or whose guard fails, go to
 * PanelResults with the trigger's window. Skeletons and vibration have helpers, and the vibration
 * is a routine that can run on after Run has returned.
 */
using BrassKey.Engine.Puppets;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Results;

/// <summary>Runs results: those among the triggers here, all others through the panel.</summary>
internal static class TriggerResults
{
    private const float VibrationPause = 0.5f;

    public static void Run(VoTrigger trigger, TriggerResult result)
    {
        switch (result.resultType)
        {
            case ResultType.Animation:
                (result.animItem ?? trigger).AnimaitonOperate(result.animOpeType, result.animID, result.callItem);
                break;
            case ResultType.ChangeSprite:
                // Showing comes before hiding, so a thing that stands in both lists gets HideItem
                // last; null entries are skipped.
                foreach (var item in result.showItems) item?.ShowItem();
                foreach (var item in result.hideItems) item?.HideItem();
                break;
            case ResultType.ChangeState:
                (result.stateTargetGo ?? trigger).ChangeStateValue(result.operationType, result.stateValue);
                break;
            case ResultType.ChangeColor:
                (result.colorTargetGo ?? trigger).ChangeColor(result.targetColor);
                break;
            case ResultType.AddToDragList:
                trigger.AddToDragList(result.dragItem, result.dragItemX, result.dragItemY, result.moveCanvas);
                break;
            case ResultType.RemoveTpDragList:
                trigger.RemoveDragList(result.noDragItem);
                break;
            case ResultType.ChangePosition:
                // There is no fallback on the trigger here: without a tsfItem nothing is moved.
                result.tsfItem?.ChangePosition(result.endValue, result.increment);
                break;
            case ResultType.ChangeScale:
                result.tsfItem?.ChangeScale(result.endValue, result.increment);
                break;
            case ResultType.ChangeRotate:
                result.tsfItem?.ChangeRotate(result.endValue, result.increment);
                break;
            case ResultType.ChangeRayCast:
                (result.raycastItem ?? trigger).ChangeRaycast(result.enable);
                break;
            case ResultType.ChangeSibling:
                (result.sibingItem ?? trigger).ChangeSibing(result.sibingindex);
                break;
            case ResultType.MobileVibration:
                trigger.StartRoutine(Vibrate(trigger, result.vibCount));
                break;
            // The guard belongs to the case: without a durTarItem the result drops to the default
            // and goes to the panel.
            case ResultType.ResetDurTimmer when result.durTarItem is { } target:
                target.conditionTimerPro = 0;
                break;
            case ResultType.InvokeAction:
                result.ActionMessageInvoke();
                break;
            case ResultType.ChangeLogicID:
                (result.logicItem ?? trigger).ChangeLogicID(result.logicid);
                break;
            case ResultType.SkeletonAnimation when result.skeleton is { } skeleton:
                RunSkeleton(skeleton.Puppet, result);
                break;
            case ResultType.ReturnPckItem:
                trigger.ReturnPckItem();
                break;
            case ResultType.CollectPckItem:
                result.collect_pck_item?.CallCollectPckItem();
                break;
            default:
                // For a trigger without a window the result is dropped silently.
                if (trigger.window is { } window) PanelResults.Run(window, result);
                break;
        }
    }

    private static void RunSkeleton(Puppet puppet, TriggerResult result)
    {
        // The name is looked at first: without one the puppet rests, whatever the operation type
        // says. Stop therefore needs a name to get to ClearTracks, though it doesn't use it.
        if (string.IsNullOrEmpty(result.skeletonAnimationName)) puppet.Rest();
        else if (result.skeletonAnimationOperationType == AnimationOperationType.Stop) puppet.ClearTracks();
        else if (result.skeletonAnimationOperationType == AnimationOperationType.Play)
            puppet.Play(result.skeletonAnimationName, result.skeletonAnimationLoop);
    }

    private static IEnumerator<Wait> Vibrate(VoTrigger trigger, int count)
    {
        // A count of 3 gives pulses at about 0, 0.5 and 1 second, with one more pause after the
        // last; 0 or less gives none.
        for (var i = 0; i < count; i++)
        {
            trigger.window?.PlayVibrate();
            yield return Wait.Seconds(VibrationPause);
        }
    }
}
