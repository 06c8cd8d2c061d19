using BrassKey.Game.Case.Engine.Triggers.Animations;

namespace BrassKey.Game.Case.Engine.Record;

/// <summary>An animation that was playing when the case was left, or had left something to be seen.</summary>
public sealed class AnimationInfo
{
    public int animID;
    public TriggerAnimationType animType;

    /// <summary>The trigger that is shown when it ends; -1 for none.</summary>
    public int callTriggerID;

    /// <summary>Where it stood; absent in older saves, and for one that went on.</summary>
    public float? heldAt;
}
