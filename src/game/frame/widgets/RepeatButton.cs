/*
 * Clicks repeatedly under a resting finger: a press starts a timer, each firing clicks and starts
 * the next wait, and a release kills it.
 */
namespace BrassKey.Game.Frame.Widgets;

/// <summary>Goes on answering as long as a finger rests on it.</summary>
public sealed class RepeatButton : ButtonPro
{
    /// <summary>
    /// A finger held for one second clicks about seven times: at 0.4 s, then every 0.09 s.
    /// </summary>
    private const float Patience = 0.4f;
    private const float Pause = 0.09f;

    private Tween? next;
    private bool hasRepeated;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        hasRepeated = false;
        Wait(Patience, pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        next?.Kill();
        base.OnPointerUp(pointer);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        // Whoever lets go has got what he wanted.
        if (!hasRepeated) base.OnPointerClick(pointer);
    }

    private void Wait(float seconds, PointerEvent pointer)
    {
        next?.Kill();
        next = Tween.Wait(Object, seconds, () =>
        {
            // Returning here ends the chain, as no new wait starts until another press.
            if (!Interactable) return;
            hasRepeated = true;
            // Goes past this class's own override, which ignores clicks once hasRepeated is set.
            base.OnPointerClick(pointer);
            Wait(Pause, pointer);
        });
    }
}
