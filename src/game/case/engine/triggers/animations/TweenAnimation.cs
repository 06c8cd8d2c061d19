namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>An animation that leads one value of the object from what it is to an authored end.</summary>
public abstract class TweenAnimation : BaseAnimation_Trigger
{
    private const float ShortestDuration = 0.1f;

    private Sequence? seq;

    /// <summary>How the object looked at the end.</summary>
    private (Vector2 Place, float Turn, Vector2 Scale, Rgba? Colour)? left;

    [Authored] public float startDelayTime { get; set; }
    [Authored] public float endDelayTime { get; set; }
    [Authored] public float duration { get; set; } = 1;
    [Authored] public Ease animationCurve { get; set; } = Ease.Flash;

    /// <summary>What follows a pass, its delays included.</summary>
    [Authored] public LoopType loopType { get; set; } = LoopType.Yoyo;

    /// <summary>Paused, or at its end as long as nothing else changes the object: stopping still puts it back then.</summary>
    public override float? HeldAt => (OnPlayMode && seq is { IsPaused: true }) || left == Look() ? (float)seq!.Time : null;

    /// <summary>Whether there is anything to play.</summary>
    protected virtual bool CanPlay => true;

    protected virtual bool ResetsWhenStopped => true;

    /// <summary>Goes on when it plays already.</summary>
    public override void PlayAnimation(VoTrigger? callTrigger)
    {
        if (OnPlayMode || !CanPlay) return;
        this.callTrigger = callTrigger;
        left = null;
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
        left = null;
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

    private (Vector2 Place, float Turn, Vector2 Scale, Rgba? Colour) Look() =>
        (Rect.AnchoredPosition, Rect.Rotation, Rect.Scale, Object.Graphic?.Color);

    private void End()
    {
        if (autoKill) StopAnimation();
        else left = Look();
        OnPlayMode = false;
        var told = callTrigger;
        callTrigger = null;
        told?.ShowItem();
    }
}
