/*
 * Chooses which fields of a ConditionTrigger count; the For marks there tie most kinds to their
 * fields.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>What a condition looks at.</summary>
public enum ConditionType
{
    DurationTime = 0,
    StateCheck = 1,
    ContactCheck = 2,
    TransformCheck = 3,
    DurationTimePro = 4,
    MultiTouch = 5,
    VisibleFrom = 6,
    SupportsGyroscope = 7,
    HintUnlock = 8,
    SuspectCollect = 9,
    PckItemsCheck = 10,
}
