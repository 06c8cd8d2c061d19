/*
 * Leads the anchored position through wayPoints, of which X and Y alone count; the base class
 * remembers StartPos before it builds the tween and restores it on stopping, whatever stopResetPos
 * says.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Leads the object along a path.</summary>
public sealed class DoPath_Trigger : TweenAnimation
{
    private Vector2 StartPos;

    /// <summary>
    /// Replaces the base default, Ease.Flash.
    /// </summary>
    public DoPath_Trigger() => animationCurve = Ease.Linear;

    /// <summary>Without points nothing plays.</summary>
    [Authored] public List<Vector3> wayPoints { get; set; } = [];
    [Authored] public bool closePath { get; set; }
    [Authored] public PathKind pathType { get; set; } = PathKind.CatmullRom;

    public override TriggerAnimationType animType => TriggerAnimationType.Path;

    /// <summary>
    /// With an empty path PlayAnimation returns before it remembers a start or takes callTrigger.
    /// </summary>
    protected override bool CanPlay => wayPoints.Count > 0;

    public List<double> GetStartPos() => [StartPos.X, StartPos.Y, 0];

    protected override void RememberStart() => StartPos = Rect.AnchoredPosition;

    protected override void RestoreStart() => Rect.AnchoredPosition = StartPos;

    protected override Tween MakeTween(float seconds) =>
        Rect.TweenPath([.. wayPoints.Select(point => new Vector2(point.X, point.Y))], seconds, pathType, closePath);
}
