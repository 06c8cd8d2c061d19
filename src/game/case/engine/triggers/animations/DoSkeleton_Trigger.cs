using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Lets the object's figure do something.</summary>
public sealed class DoSkeleton_Trigger : BaseAnimation_Trigger
{
    private int animCount;
    private Puppet? heard;

    [Authored] public string animationName { get; set; } = string.Empty;

    /// <summary>The motion itself goes on for ever; the call comes after each pass.</summary>
    [Authored] public bool loop { get; set; }

    /// <summary>Stopping holds the figure in its pose; else it takes the pose as drawn.</summary>
    [Authored] public bool freeze { get; set; }

    public override TriggerAnimationType animType => TriggerAnimationType.SkeletonAnim;

    /// <summary>A motion that has come to its end stays there, and a frozen one where it is.</summary>
    public override float? HeldAt =>
        heard?.Playing == animationName && (heard.Frozen || (!loop && heard.Time >= heard.LengthOf(animationName))) ? heard.Time : null;

    public override void PlayAnimation(VoTrigger? callTrigger)
    {
        if (Object.Get<Skeleton>()?.Puppet is not { } puppet) return;
        StopOtherSkeleton();
        if (heard is null) puppet.Completed += AnimationState_Complete;
        heard = puppet;
        this.callTrigger = callTrigger;
        animCount = 0;
        OnPlayMode = true;
        puppet.Frozen = false;
        puppet.Play(animationName, loop);
    }

    public override void StopAnimation()
    {
        OnPlayMode = false;
        if (heard is null) return;
        if (freeze) heard.Frozen = true;
        else heard.Rest();
    }

    public override void Hold(float place)
    {
        if (heard is null) return;
        heard.Time = place;
        heard.Frozen = loop || place < heard.LengthOf(animationName);
    }

    /// <summary>All of the object's animations move the same figure.</summary>
    private void StopOtherSkeleton()
    {
        foreach (var component in Object.Components)
        {
            if (component is DoSkeleton_Trigger other && other != this) other.OnPlayMode = false;
        }
    }

    private void AnimationState_Complete(string motion)
    {
        if (motion != animationName || !OnPlayMode) return;
        if (loops != -1 && !loop && ++animCount != loops) heard!.Play(animationName, false);
        else callTrigger?.ShowItem();
    }
}
