using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>One finger that goes round an object.</summary>
internal sealed class Turning
{
    /// <summary>So many degrees before the end a hand believes that it has arrived.</summary>
    private const float LastBit = 45;

    /// <summary>How fast it goes on by itself, in degrees a second.</summary>
    private const float Pace = 180;

    private Vector2? last;

    public void Step(VoTrigger trigger, VoEvent item)
    {
        if (!trigger.IsPressed)
        {
            last = null;
            if (item.endsAlone && IsNearEnd(item.additionActions[^1])) item.CheckAdditionAction(Pace * GameLoop.StepSeconds);
            return;
        }

        var now = Fingers.Current.Position - trigger.GetCenterWorldPosition();
        if (last is { } from)
        {
            var cross = (from.X * now.Y) - (from.Y * now.X);
            var turn = float.RadiansToDegrees(MathF.Atan2(cross, Vector2.Dot(from, now)));
            item.CheckAdditionAction(item.reversal ? -turn : turn);
        }

        last = now;
    }

    /// <param name="gauge">Moves to the right by as many units as the object was turned by degrees.</param>
    private static bool IsNearEnd(AdditionAction gauge) =>
        gauge.curValue.X >= gauge.maxValue.X - LastBit && gauge.curValue.X < gauge.maxValue.X;
}
