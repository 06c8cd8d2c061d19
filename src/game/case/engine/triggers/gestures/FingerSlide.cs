/*
 * Measures a slide of several fingers by the first touch and fires the events whose direction and
 * distance it meets. Step must run every frame: Begin starts a slide when the fingers rest on the
 * trigger, and a changed finger count or a skipped frame starts it anew. Events get each frame's
 * movement, but firing depends on the whole way since the start.
 */
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Several fingers that were set down on an object and move together; the first one is measured.</summary>
internal sealed class FingerSlide
{
    /// <summary>How many fingers slide; 0 while none do.</summary>
    private int fingers;
    private long frame;
    private Vector2 begin;
    private Vector2 last;

    public void Step(VoTrigger trigger, Clause clause)
    {
        var touches = Fingers.Current.Touches;
        var now = trigger.Object.Stage.Frame;
        // Nobody looked for a while: these may be other fingers.
        if (touches.Count != fingers || now != frame + 1) fingers = 0;
        frame = now;
        if (fingers == 0 && !Begin(trigger, clause, touches)) return;

        var (step, offset) = ((touches[0].Position - last) * GameLoop.StepSeconds, touches[0].Position - begin);
        last = touches[0].Position;
        foreach (var item in clause.events)
        {
            if (item.actionType != ActionType.MultiSlide || item.slideFingers != fingers) continue;
            var way = Way(item.sDir);
            // Negative when the finger goes back. Diagonal ways are longer than 1, so a step of
            // (3, 4) to the upper right gives 7.
            item.CheckAdditionAction(Vector2.Dot(step, way));
            // Multiplying by way makes the wanted direction positive: to the left, an offset of
            // -30 becomes 30 and passes a distance of 20. Zero is ruled out because IsBeyond would
            // hold for it at once.
            if (way != Vector2.Zero && IsBeyond(offset * way, way, item.sDis)) trigger.Fire(clause, item, FireRule.NotFailed);
        }
    }

    private static Vector2 Way(Direction direction) => direction switch
    {
        Direction.Left => new Vector2(-1, 0),
        Direction.Right => new Vector2(1, 0),
        Direction.Up => new Vector2(0, 1),
        Direction.Down => new Vector2(0, -1),
        Direction.UpperRight => new Vector2(1, 1),
        Direction.UpperLeft => new Vector2(-1, 1),
        Direction.LowerRight => new Vector2(1, -1),
        Direction.LowerLeft => new Vector2(-1, -1),
        _ => Vector2.Zero,
    };

    /// <summary>
    /// An axis that way doesn't use is ignored; a diagonal must pass the distance on both.
    /// </summary>
    private static bool IsBeyond(Vector2 made, Vector2 way, float distance) =>
        (way.X == 0 || made.X > distance) && (way.Y == 0 || made.Y > distance);

    private bool Begin(VoTrigger trigger, Clause clause, IReadOnlyList<Touch> touches)
    {
        var count = touches.Count;
        var isWanted = false;
        foreach (var item in clause.events) isWanted |= item.actionType == ActionType.MultiSlide && item.slideFingers == count;
        if (!isWanted || !TouchHits.RestOn(trigger, count)) return false;
        (fingers, begin, last) = (count, touches[0].Position, touches[0].Position);
        return true;
    }
}
