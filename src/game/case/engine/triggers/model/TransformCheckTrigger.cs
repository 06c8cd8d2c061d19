/*
 * Compares one axis of an object's place, turn or scale with an authored number.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Model;

public sealed class TransformCheckTrigger : CheckGroup
{
    public List<TransformTrigger> tsfTriggers = [];

    internal override bool? Passes(VoTrigger asking)
    {
        foreach (var test in tsfTriggers)
        {
            // Null fails the whole condition, but only if no earlier test has returned false.
            if (test.target.Gone()) return null;
            if (!test.compareType.Holds(test.target.GetTransformValue(test.tsfType, test.axis), test.tsfValue)) return false;
        }

        return true;
    }
}
