/*
 * Decides whether an event's conditions hold, still wait for time or fail. Run takes them in
 * order, keeps the worst outcome and ends at the first failure, while Check picks the test for
 * each kind. Time conditions add to timers kept on the trigger, so a call is more than a query.
 */
using BrassKey.Engine.Device;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Dispatch;

/// <summary>Evaluates the conditions of an event.</summary>
internal static class ConditionCheck
{
    /// <param name="trigger">Whose event it is; its timers run on with every check.</param>
    /// <param name="item">The event.</param>
    /// <param name="vice">The results of the groups that passed; null when there are none.</param>
    public static ConditionState Run(VoTrigger trigger, VoEvent item, out List<TriggerResult>? vice)
    {
        vice = null;
        var state = ConditionState.Success;
        foreach (var condition in item.conditions)
        {
            var outcome = Check(trigger, condition, ref vice);
            // The greater enum value wins, so this depends on the order of ConditionState: a wait
            // must outrank a success, and a failure both.
            if (outcome > state) state = outcome;
            if (state != ConditionState.Fail) continue;
            // Later conditions aren't reached, and only this timer starts anew; conditionTimerPro
            // keeps its time through a failure.
            trigger.conditionTimer = 0;
            vice = null;
            break;
        }

        return state;
    }

    /// <summary>
    /// Without a window the hint and suspect checks fail; a kind not listed counts as holding.
    /// </summary>
    private static ConditionState Check(VoTrigger trigger, ConditionTrigger condition, ref List<TriggerResult>? vice) => condition.conditionType switch
    {
        ConditionType.DurationTime => Passed(ref trigger.conditionTimer, condition.dTime),
        ConditionType.DurationTimePro => Passed(ref trigger.conditionTimerPro, condition.durTime),
        ConditionType.StateCheck => FirstPassing(trigger, condition.stateCheckTriggers, ref vice),
        ConditionType.ContactCheck => FirstPassing(trigger, condition.contactTriggers, ref vice),
        ConditionType.TransformCheck => FirstPassing(trigger, condition.tsfTriggers, ref vice),
        ConditionType.PckItemsCheck => FirstPassing(trigger, condition.pckItemsTriggers, ref vice),
        ConditionType.MultiTouch => Outcome(condition.multiTouch.compareType.Holds(Fingers.Current.Touches.Count, condition.multiTouch.touchCount)),
        ConditionType.SupportsGyroscope => Outcome(Handset.Current.HasGyroscope == condition.supportGyro),
        ConditionType.HintUnlock => Outcome(trigger.window?.HintUnlock(condition.hintID) == true),
        ConditionType.SuspectCollect => Outcome(trigger.window?.SuspectCollect(condition.susKey) == true),
        _ => ConditionState.Success,
    };

    private static ConditionState Outcome(bool holds) => holds ? ConditionState.Success : ConditionState.Fail;

    /// <summary>
    /// Adds one step per check: with steps of 0.02 and a limit of 0.05 the third check passes, and
    /// a limit of 0 passes at once.
    /// </summary>
    private static ConditionState Passed(ref float timer, float limit)
    {
        timer += GameLoop.StepSeconds;
        return timer >= limit ? ConditionState.Success : ConditionState.Runing;
    }

    /// <summary>
    /// False tries the next group; null ends the search as a failure, and so does an empty list.
    /// The list put in vice can be the group's own, so the receiver mustn't change it.
    /// </summary>
    private static ConditionState FirstPassing(VoTrigger trigger, IReadOnlyList<CheckGroup> groups, ref List<TriggerResult>? vice)
    {
        for (var i = 0; i < groups.Count; i++)
        {
            var passes = groups[i].Passes(trigger);
            if (passes is null) break;
            if (passes is false) continue;
            // A copy only where two conditions have results: most checks run every frame and mustn't leave garbage.
            if (groups[i].results.Count > 0) vice = vice is null ? groups[i].results : [.. vice, .. groups[i].results];
            return ConditionState.Success;
        }

        return ConditionState.Fail;
    }
}
