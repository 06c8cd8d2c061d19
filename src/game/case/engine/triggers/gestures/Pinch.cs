/*
 * Follows two fingers and fires when one of them lifts. Step forgets the gesture unless exactly
 * two touches are present, checks at a new touch whether the trigger was hit, and passes changes
 * of distance to the event until the end.
 */
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Two fingers that move apart or together on an object.</summary>
internal sealed class Pinch
{
    private const float Share = 0.2f;

    private bool isElsewhere;
    private float? lastDistance;

    public void Step(VoTrigger trigger, Clause clause, VoEvent item)
    {
        var touches = Fingers.Current.Touches;
        if (touches.Count != 2)
        {
            (isElsewhere, lastDistance) = (false, null);
            if (clause.failBreak) trigger.ChangeLogicID(0);
            return;
        }

        if (ConditionCheck.Run(trigger, item, out _) == ConditionState.Fail) return;
        var (first, second) = (touches[0], touches[1]);
        if (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began)
        {
            // The second finger is asked only if the first hits no trigger at all.
            var hit = Utils.UiHitted<VoTrigger>(first.Position) ?? Utils.UiHitted<VoTrigger>(second.Position);
            isElsewhere = hit != trigger;
            if (isElsewhere && clause.failBreak) trigger.ChangeLogicID(0);
        }

        if (isElsewhere) return;
        if (first.Delta != Vector2.Zero || second.Delta != Vector2.Zero)
        {
            var distance = Vector2.Distance(first.Position, second.Position);
            // Positive apart, negative together: from 100 to 110 in a step of 0.02 gives 0.02 * 10
            // * 0.2 = 0.04. The first measure has nothing to compare with and gives 0.
            item.CheckAdditionAction(GameLoop.StepSeconds * (distance - (lastDistance ?? distance)) * Share);
            lastDistance = distance;
        }

        if (first.Phase != TouchPhase.Ended && second.Phase != TouchPhase.Ended) return;
        lastDistance = null;
        trigger.Fire(clause, item, FireRule.NotFailed);
    }
}
