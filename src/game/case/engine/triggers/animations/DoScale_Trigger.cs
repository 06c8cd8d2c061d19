/*
 * Scales the object to the X and Y of EndScale; the base class remembers StartScale first and
 * restores it when stopped after a play, since ResetsWhenStopped keeps its default of true.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Lets the object grow or shrink.</summary>
public sealed class DoScale_Trigger : TweenAnimation
{
    private Vector2 StartScale;

    [Authored] public Vector3 EndScale { get; set; } = Vector3.One;

    public override TriggerAnimationType animType => TriggerAnimationType.Scale;

    public List<double> GetStartScale() => [StartScale.X, StartScale.Y, 1];

    protected override void RememberStart() => StartScale = Rect.Scale;

    protected override void RestoreStart() => Rect.Scale = StartScale;

    protected override Tween MakeTween(float seconds) => Rect.TweenScale(new Vector2(EndScale.X, EndScale.Y), seconds);
}
