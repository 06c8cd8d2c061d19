using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Input;

/// <content>The wheel of a mouse. What scrolls is pulled by it as by a finger, softly; nothing else hears of it.</content>
public sealed partial class Fingers
{
    /// <summary>Units that a list moves for a notch of the wheel.</summary>
    private const float Notch = 180;

    /// <summary>The part of the way that is left which a frame makes.</summary>
    private const float Softness = 0.25f;

    /// <summary>A way so short that the list has come to rest.</summary>
    private const float Rest = 0.05f;

    private Vector2 wheelPlace;
    private float notches;
    private Finger? wheel;
    private float wayLeft;

    /// <param name="position">Where the mouse is.</param>
    /// <param name="turns">Notches; above 0 towards the beginning of a list.</param>
    public void ReportWheel(Vector2 position, float turns)
    {
        wheelPlace = position;
        notches += turns;
    }

    private void Roll(Stage stage)
    {
        if (notches != 0 && down.Count == 0) TakeNotches(HandlerOf<IDragHandler>(Top(stage, wheelPlace)));
        notches = 0;
        if (wheel is null) return;
        var way = Math.Abs(wayLeft) < Rest ? wayLeft : wayLeft * Softness;
        wayLeft -= way;
        Move(stage, wheel, wheel.Event.Position + new Vector2(0, way));
        if (wayLeft == 0 || down.Count > 0) StopWheel();
    }

    private void TakeNotches(SceneObject? target)
    {
        if (wheel is not null && wheel.DragTarget != target) StopWheel();
        if (target?.Get<IDragHandler>() is not { IsRolled: true }) return;
        if (wheel is null)
        {
            wheel = new Finger(new PointerEvent { Position = wheelPlace, PressPosition = wheelPlace }) { DragTarget = target };
            BeginDrag(wheel);
        }

        wayLeft -= notches * Notch;
    }

    private void StopWheel()
    {
        EndDrag(wheel!);
        (wheel, wayLeft) = (null, 0);
    }
}
