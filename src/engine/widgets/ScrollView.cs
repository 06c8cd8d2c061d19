using System.Numerics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Input;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>
/// A window on content that is larger than itself. The finger pulls it, it runs on with the finger's speed, and it comes
/// back softly when pulled beyond its ends.
/// </summary>
[TemplateKey("scroll", nameof(Content))]
public class ScrollView : Component, IDragHandler
{
    /// <summary>Seconds in which content pulled beyond its end comes back.</summary>
    private const float ReturnTime = 0.1f;

    /// <summary>Slower than this, in units a second, it stands still.</summary>
    private const float Rest = 1;

    /// <summary>Slower than this nobody sees it move, and taps mean what stands on it.</summary>
    private const float Creep = 100;

    private Vector2 grabbed;
    private Vector2 dragged;
    private Vector2 lastPosition;
    private bool dragging;

    public event Action<Vector2>? Scrolled;

    [Authored] public RectTransform Content { get; set; } = null!;

    /// <summary>What the content is seen through; the view's own rectangle where none is named.</summary>
    [Authored] public RectTransform? Viewport { get; set; }
    [Authored] public bool Vertical { get; set; } = true;
    [Authored] public bool Horizontal { get; set; }

    /// <summary>The part of its speed that the content keeps after a second.</summary>
    [Authored] public float Deceleration { get; set; } = 0.135f;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging => dragging;

    /// <summary>It stays where it is, whatever fingers do.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            field = value;
            if (value) StopMoving();
        }
    }

    public bool IsRunning => Velocity.Length() > Creep;

    public bool IsRolled => true;

    /// <summary>1 shows the top of the content, 0 its end.</summary>
    public float VerticalPosition
    {
        get
        {
            var (low, high) = Range(1);
            return high <= low ? 1 : 1 - ((Content.AnchoredPosition.Y - low) / (high - low));
        }

        set
        {
            var (low, high) = Range(1);
            Content.AnchoredPosition = Content.AnchoredPosition with { Y = low + ((1 - value) * Math.Max(0, high - low)) };
        }
    }

    private Vector2 WindowSize => (Viewport ?? Rect).Size;

    /// <summary>Somebody else moves the content now. A finger that still pulls has let go, or it would tear it back.</summary>
    public void StopMoving()
    {
        Velocity = Vector2.Zero;
        dragging = false;
    }

    /// <summary>Doesn't follow the finger any more until it pulls anew.</summary>
    public void LetGo() => dragging = false;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (IsHeld) return;
        dragging = true;
        Velocity = Vector2.Zero;
        grabbed = (Viewport ?? Rect).ToLocal(pointer.PressPosition);
        dragged = Content.AnchoredPosition;
        lastPosition = dragged;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!dragging) return;
        var way = (Viewport ?? Rect).ToLocal(pointer.Position) - grabbed;
        var wanted = dragged + new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0);
        Content.AnchoredPosition = new Vector2(Pull(wanted.X, 0), Pull(wanted.Y, 1));
    }

    public virtual void OnEndDrag(PointerEvent pointer) => dragging = false;

    protected internal override void Update()
    {
        if (Content.Gone()) return;
        var before = Content.AnchoredPosition;
        const float step = GameLoop.StepSeconds;
        if (dragging)
        {
            // A finger that rests before it lets go takes the swing out.
            Velocity = Vector2.Lerp(Velocity, (before - lastPosition) / step, step * 10);
        }
        else if (Velocity != Vector2.Zero || IsBeyond(before))
        {
            Content.AnchoredPosition = new Vector2(Glide(before.X, 0, step), Glide(before.Y, 1, step));
        }

        if (Content.AnchoredPosition != lastPosition) Scrolled?.Invoke(Content.AnchoredPosition);
        lastPosition = Content.AnchoredPosition;
    }

    /// <summary>A list that was put away doesn't run on when it is taken out again.</summary>
    protected internal override void ActiveChanged(bool active) => StopMoving();

    private bool IsBeyond(Vector2 place)
    {
        for (var axis = 0; axis < 2; axis++)
        {
            var (low, high) = Range(axis);
            if (Moves(axis) && (place[axis] < low - 0.01f || place[axis] > high + 0.01f)) return true;
        }

        return false;
    }

    private bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    /// <summary>The anchored positions between which the content fills the window.</summary>
    private (float Low, float High) Range(int axis)
    {
        var room = Content.Size[axis] - WindowSize[axis];
        if (room <= 0)
        {
            // Small content rests at its upper left end.
            var still = Edge(axis, axis == 0 ? 0 : 1);
            return (still, still);
        }

        return (Edge(axis, 1), Edge(axis, 0)) is var (first, second) && first < second ? (first, second) : (second, first);
    }

    /// <summary>The anchored position that lays the content's lower (0) or upper (1) edge on the window's.</summary>
    private float Edge(int axis, float side)
    {
        var window = Viewport ?? Rect;
        var edge = (side - window.Pivot[axis]) * window.Size[axis];
        var parent = Content.Object.Parent!.Rect;
        // The window and the content's parent are one object, or lie on each other without a turn.
        var inParent = parent.ToLocal(window.ToWorld(axis == 0 ? new Vector2(edge, 0) : new Vector2(0, edge)))[axis];
        var pivot = inParent + ((Content.Pivot[axis] - side) * Content.Size[axis] * Content.Scale[axis]);
        return pivot - Content.LocalPosition[axis] + Content.AnchoredPosition[axis];
    }

    /// <summary>Beyond the ends the content follows the finger ever less.</summary>
    private float Pull(float wanted, int axis)
    {
        if (!Moves(axis)) return Content.AnchoredPosition[axis];
        var (low, high) = Range(axis);
        var over = wanted < low ? wanted - low : wanted > high ? wanted - high : 0;
        if (over == 0) return wanted;
        var window = Math.Max(1, WindowSize[axis]);
        var soft = (1 - (1 / ((Math.Abs(over) * 0.55f / window) + 1))) * window * Math.Sign(over);
        return wanted - over + soft;
    }

    private float Glide(float place, int axis, float step)
    {
        if (!Moves(axis)) return place;
        var (low, high) = Range(axis);
        var velocity = Velocity;
        var end = Math.Clamp(place, low, high);
        if (end != place)
        {
            velocity[axis] = 0;
            Velocity = velocity;
            var next = place + ((end - place) * Math.Min(1, step / ReturnTime * 2));
            return Math.Abs(next - end) < 0.5f ? end : next;
        }

        velocity[axis] *= MathF.Pow(Deceleration, step);
        if (Math.Abs(velocity[axis]) < Rest) velocity[axis] = 0;
        Velocity = velocity;
        return place + (velocity[axis] * step);
    }
}
