namespace BrassKey.Game.Frame.Widgets;

/// <summary>A list that runs on after a flick with the speed of the whole flick, not of its last moment.</summary>
public class AutoVelocityScrollRect : ScrollView
{
    /// <summary>A last move shorter than this is no flick.</summary>
    private const float dragLimit = 10;

    private bool isDrag;
    private float sampleTime;
    private Vector2 samplePlace;
    private int forward = -1;

    private float GameTime => Object.Stage.Frame * GameLoop.StepSeconds;

    public override void OnDrag(PointerEvent pointer)
    {
        var way = pointer.Delta.Y;
        isDrag = Math.Abs(way) >= dragLimit;
        var direction = way > 0 ? 1 : way < 0 ? 0 : forward;
        if (direction != forward)
        {
            // The finger turned round: what came before is no part of the flick.
            forward = direction;
            sampleTime = GameTime;
            samplePlace = pointer.Position;
        }

        base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        forward = -1;
        var time = GameTime - sampleTime;
        if (isDrag && IsDragging && time > 0)
        {
            var speed = 2 * (pointer.Position - samplePlace) / time;
            Velocity = new Vector2(Horizontal ? speed.X : 0, Vertical ? speed.Y : 0);
        }

        isDrag = false;
        base.OnEndDrag(pointer);
    }
}
