/*
 * Turns the object to EndRotate.Z; the base class remembers the rotation first and puts it back on
 * stopping if stopResetPos is set.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Turns the object.</summary>
public sealed class DoRotate_Trigger : TweenAnimation
{
    private float StartRot;

    /// <summary>Degrees; from 360 on it turns whole rounds, else the short way.</summary>
    [Authored] public Vector3 EndRotate { get; set; }

    public override TriggerAnimationType animType => TriggerAnimationType.Rotate;

    protected override bool ResetsWhenStopped => stopResetPos;

    public List<double> GetStartRotate() => [0, 0, StartRot];

    protected override void RememberStart() => StartRot = Rect.Rotation;

    protected override void RestoreStart() => Rect.Rotation = StartRot;

    /// <summary>
    /// The sign doesn't matter for the choice: -720 gives Turn.Full, 350 and -90 give
    /// Turn.Shortest.
    /// </summary>
    protected override Tween MakeTween(float seconds) =>
        Rect.TweenRotation(EndRotate.Z, seconds, MathF.Abs(EndRotate.Z) >= 360 ? Turn.Full : Turn.Shortest);
}
