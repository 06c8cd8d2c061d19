using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Several fingers that are held on an object.</summary>
internal sealed class FingerPress
{
    /// <summary>How many fingers hold it; 0 while none do.</summary>
    private int fingers;

    public void Step(VoTrigger trigger, Clause clause)
    {
        var count = Fingers.Current.Touches.Count;
        foreach (var item in clause.events)
        {
            if (item.actionType != ActionType.MultiPress) continue;
            var wanted = item.multiPressFingers;
            if (count != wanted || !TouchHits.RestOn(trigger, wanted))
            {
                if (fingers != wanted) continue;
                fingers = 0;
                // A finger too many starts the hold anew, but only one that leaves gives it up.
                if (count <= wanted && clause.failBreak) trigger.ChangeLogicID(0);
                continue;
            }

            if (fingers != wanted) trigger.ClearConditionTimer();
            fingers = trigger.Fire(clause, item, FireRule.SuccessOrStay) == Firing.Fired ? 0 : wanted;
        }
    }
}
