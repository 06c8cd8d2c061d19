/*
 * Plays a named clip on the object's ClipPlayer and counts its ends: PlayAnimation registers
 * CycleOnce, which at an end stops, shows the waiting trigger or starts the clip again.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Plays one of the clips that the object's player knows.</summary>
public sealed class DoAnimation_Trigger : BaseAnimation_Trigger
{
    private int finishCount;

    [Authored] public string animationName { get; set; } = string.Empty;

    public override TriggerAnimationType animType => TriggerAnimationType.Animation;

    /// <summary>A clip leaves what it moved where it is, until another one plays.</summary>
    public override float? HeldAt =>
        Object.Get<ClipPlayer>() is { Playing: null, Last: { } last } player && last.Name == animationName ? player.Time : null;

    public override void PlayAnimation(VoTrigger? callTrigger)
    {
        // Comes first so that a failed start leaves OnPlayMode false.
        StopAnimation();
        if (Object.Get<ClipPlayer>() is not { } player || !player.Play(animationName)) return;
        finishCount = 0;
        this.callTrigger = callTrigger;
        player.OnEnd(animationName, CycleOnce);
        OnPlayMode = true;
    }

    public override void StopAnimation()
    {
        Object.Get<ClipPlayer>()?.Stop();
        OnPlayMode = false;
    }

    public override void Hold(float place)
    {
        OnPlayMode = false;
        Object.Get<ClipPlayer>()?.StopAt(place);
    }

    private void CycleOnce()
    {
        // With loops 2 and no autoKill, the first end makes finishCount 1 and goes on below, the
        // second stops and shows callTrigger; with -1 nothing is counted or shown.
        if (loops != -1 && ++finishCount == loops)
        {
            StopAnimation();
            callTrigger?.ShowItem();
            return;
        }

        // Replays only when the player is idle, so a clip still running isn't cut short.
        if (autoKill) StopAnimation();
        else if (Object.Get<ClipPlayer>() is { Playing: null } player) player.Play(animationName);
    }
}
