using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Something that triggers can let an object do, asked for by its number.</summary>
public abstract class BaseAnimation_Trigger : Component
{
    /// <summary>Its number, only once on an object.</summary>
    [Authored] public int animID { get; set; }

    /// <summary>Stopping puts the object back to where it started.</summary>
    [Authored] public bool stopResetPos { get; set; } = true;

    /// <summary>How often it plays; -1 for ever.</summary>
    [Authored] public int loops { get; set; } = -1;

    /// <summary>At its end it is stopped, not left as it is.</summary>
    [Authored] public bool autoKill { get; set; }

    public abstract TriggerAnimationType animType { get; }

    public bool OnPlayMode { get; protected set; }

    /// <summary>-1 when nobody waits for the end.</summary>
    public int callTriggerID => callTrigger?.id ?? -1;

    /// <summary>Shown when the animation ends.</summary>
    protected VoTrigger? callTrigger { get; set; }

    /// <summary>Where it stands while it doesn't go on, for saved games: in seconds, or a picture's number. Null while it runs.</summary>
    public virtual float? HeldAt => null;

    public abstract void PlayAnimation(VoTrigger? callTrigger);

    public abstract void StopAnimation();

    public virtual void PauseAnimation()
    {
    }

    public virtual void ResumeAnimation()
    {
    }

    /// <summary>Ends it; the object stays as it is now.</summary>
    public virtual void KillAnimation() => OnPlayMode = false;

    /// <summary>Goes to such a place at once, right after its beginning, and stays there.</summary>
    public virtual void Hold(float place)
    {
    }

    internal void Operate(AnimationOperationType op, VoTrigger? callTrigger)
    {
        switch (op)
        {
            case AnimationOperationType.Play:
                PlayAnimation(callTrigger);
                break;
            case AnimationOperationType.Stop:
                StopAnimation();
                break;
            case AnimationOperationType.Pause:
                PauseAnimation();
                break;
            case AnimationOperationType.Resume:
                ResumeAnimation();
                break;
            case AnimationOperationType.Kill:
                KillAnimation();
                break;
        }
    }
}
