using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>One finger that goes round an object.</summary>
internal sealed class Turning
{
    private Vector2? last;

    public void Step(VoTrigger trigger, VoEvent item)
    {
        if (!trigger.IsPressed)
        {
            last = null;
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
}
