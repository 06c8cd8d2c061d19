/*
 * Compares the states of triggers with authored numbers.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Model;

public sealed class StateCheckTrigger : CheckGroup
{
    public List<StateTrigger> stateTriggers = [];

    internal override bool? Passes(VoTrigger asking)
    {
        foreach (var test in stateTriggers)
        {
            // A target that is gone fails this group only; an empty list passes.
            if (test.target.Gone() || !test.compareType.Holds(test.target.stateValue, test.stateValue)) return false;
        }

        return true;
    }
}
