/*
 * Hangs a lock on a trigger and plays the animations for its state. Init attaches the mark and
 * always starts the animation, while ChangeState starts it only when the state differs from
 * curState. Both leave the choice of animations to PlayAnimation, which reads curState, so that
 * field must be set first.
 */
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>A lock over a way out: open or closed.</summary>
public sealed class DoorMarkCtrl : MonoCtrlBase
{
    private const string LOCK_LOCK = "suo";
    private const string LOCK_TRANS = "suo3";
    private const string LOCK_IDLE = "suo2";
    private const string OPEN_OPEN = "men";
    private const string OPEN_TRANS = "men3";

    [Authored] private Skeleton skeleton { get; set; } = null!;

    private bool curState;

    public void Init(VoTrigger tarTrigger, bool open)
    {
        Object.Active = true;
        Object.SetParent(tarTrigger.Object, keepPlace: false);
        Rect.Scale = Vector2.One;
        Rect.LocalPosition = tarTrigger.doorMarkOffSet;
        skeleton.Flip = tarTrigger.doorMarkFilpX;
        curState = open;
        PlayAnimation();
    }

    public void ChangeState(bool open)
    {
        // Repeating the same state must not start the opening animation over again.
        if (open == curState) return;
        curState = open;
        PlayAnimation();
    }

    private void PlayAnimation()
    {
        if (curState)
        {
            skeleton.Puppet.Play(OPEN_OPEN, loop: false);
            skeleton.Puppet.Queue(OPEN_TRANS, loop: true);
            return;
        }

        // Only the last animation loops; the two before it run once each.
        skeleton.Puppet.Play(LOCK_LOCK, loop: false);
        skeleton.Puppet.Queue(LOCK_TRANS, loop: false);
        skeleton.Puppet.Queue(LOCK_IDLE, loop: true);
    }
}
