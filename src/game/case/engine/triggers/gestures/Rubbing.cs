using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>A finger that goes to and fro. Only a stroke that turns back counts, on the pane or through the air.</summary>
internal sealed class Rubbing
{
    private float timer;
    private Vector2? last;
    private int upDown;
    private int leftRight;

    /// <summary>A new press: what lies between it and the last one is no stroke. Whoever wipes in one direction only has lifted the hand to come back.</summary>
    public void Begin() => (timer, last, upDown, leftRight) = (0, null, 0, 0);

    public void Step(VoTrigger trigger, Clause clause, VoEvent item)
    {
        if (last is null && item.addDragMove is { } cloth) trigger.AddToDragList(cloth, 0, 0, false);
        timer += GameLoop.StepSeconds;
        if (timer <= item.erasure.offTime) return;
        timer = 0;
        var now = Fingers.Current.Position;
        var from = last ?? now;
        last = now;
        var stroke = Stroke(item.erasure, now - from);
        ref var known = ref item.erasure.dir == ErasureDir.UD ? ref upDown : ref leftRight;
        if (stroke == 0 || stroke == known) return;
        known = stroke;
        trigger.Fire(clause, item, FireRule.NotFailed);
        item.CheckAdditionAction(stroke);
    }

    /// <returns>1 for down or right, -1 for up or left, 0 when it is too short.</returns>
    private static int Stroke(Erasure erasure, Vector2 way) => erasure.dir switch
    {
        ErasureDir.UD => MathF.Abs(way.Y) > erasure.disLimit ? -MathF.Sign(way.Y) : 0,
        ErasureDir.LR => MathF.Abs(way.X) > erasure.disLimit ? MathF.Sign(way.X) : 0,
        // Up and down a hand trembles to the left and right, which says nothing.
        _ => way.Length() >= erasure.disLimit ? MathF.Sign(MathF.Abs(way.X) * 4 < MathF.Abs(way.Y) ? -way.Y : way.X) : 0,
    };
}
