using BrassKey.Game.Case.Engine.Triggers.Animations;

namespace BrassKey.Game.Case.Engine.Record;

/// <summary>An animation that was playing when the case was left.</summary>
public sealed class AnimationInfo
{
    public int animID;
    public TriggerAnimationType animType;

    /// <summary>The trigger that is shown when it ends; -1 for none.</summary>
    public int callTriggerID;
}
