/*
 * Moves the object's anchored position to the X and Y of EndPosition; the base class calls
 * RememberStart before MakeTween, so StartPos is where this play began.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Moves the object.</summary>
public sealed class DoMove_Trigger : TweenAnimation
{
    private Vector2 StartPos;

    [Authored] public Vector3 EndPosition { get; set; }

    public override TriggerAnimationType animType => TriggerAnimationType.Move;

    /// <summary>
    /// Unlike the base default, this lets a stop leave the object where it got to.
    /// </summary>
    protected override bool ResetsWhenStopped => stopResetPos;

    public List<double> GetStartPos() => [StartPos.X, StartPos.Y, 0];

    protected override void RememberStart() => StartPos = Rect.AnchoredPosition;

    protected override void RestoreStart() => Rect.AnchoredPosition = StartPos;

    protected override Tween MakeTween(float seconds) => Rect.TweenPosition(new Vector2(EndPosition.X, EndPosition.Y), seconds);
}
