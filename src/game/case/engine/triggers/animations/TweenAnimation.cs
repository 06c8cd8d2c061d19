namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>An animation that leads one value of the object from what it is to an authored end.</summary>
public abstract class TweenAnimation : BaseAnimation_Trigger
{
    private const float ShortestDuration = 0.1f;

    private Sequence? seq;

    [Authored] public float startDelayTime;
    [Authored] public float endDelayTime;
    [Authored] public float duration = 1;
    [Authored] public Ease animationCurve = Ease.Flash;

    /// <summary>What follows a pass, its delays included.</summary>
    [Authored] public LoopType loopType = LoopType.Yoyo;

    public override float? HeldAt => OnPlayMode && seq is { IsPaused: true } ? (float)seq.Time : null;

    /// <summary>Whether there is anything to play.</summary>
    protected virtual bool CanPlay => true;

    protected virtual bool ResetsWhenStopped => true;

    /// <summary>Goes on when it plays already.</summary>
    public override void PlayAnimation(VoTrigger? callTrigger)
    {
        if (OnPlayMode || !CanPlay) return;
        this.callTrigger = callTrigger;
        RememberStart();
        OnPlayMode = true;
        seq = Sequence.Create(Object)
            .AppendWait(startDelayTime)
            .Append(MakeTween(Math.Max(duration, ShortestDuration)).SetEase(animationCurve))
            .AppendWait(endDelayTime);
        seq.SetLoops(loops, loopType).OnComplete(End);
    }

    public override void StopAnimation()
    {
        OnPlayMode = false;
        if (seq is null) return;
        seq.Kill();
        if (ResetsWhenStopped) RestoreStart();
    }

    public override void PauseAnimation() => seq?.Pause();

    public override void ResumeAnimation() => seq?.Resume();

    public override void KillAnimation()
    {
        base.KillAnimation();
        seq?.Kill();
    }

    public override void Hold(float place)
    {
        seq?.SkipTo(place);
        PauseAnimation();
    }

    protected abstract void RememberStart();

    protected abstract void RestoreStart();

    protected abstract Tween MakeTween(float seconds);

    private void End()
    {
        if (autoKill) StopAnimation();
        OnPlayMode = false;
        callTrigger?.ShowItem();
    }
}
