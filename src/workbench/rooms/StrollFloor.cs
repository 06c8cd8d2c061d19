using System.Numerics;
using BrassKey.Engine.Input;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;

namespace BrassKey.Workbench.Rooms;

/// <summary>Sends its figure to wherever it is tapped.</summary>
public sealed class StrollFloor : Component, IPointerClickHandler
{
    private const float UnitsPerSecond = 320;

    /// <summary>The part of the floor's height that can be walked on; above it stands the wall.</summary>
    private const float Depth = 0.36f;

    private Tween? walk;

    [Authored] public Skeleton figure { get; set; } = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        var goal = Rect.ToLocal(pointer.Position);
        goal.Y = Math.Min(goal.Y, Rect.LocalMin.Y + (Rect.Height * Depth));
        var way = goal - figure.Rect.LocalPosition;
        var motion = MotionFor(way);
        figure.Flip = way.X < 0;
        figure.Puppet.Play(motion.Walk, loop: true);
        walk?.Kill();
        walk = figure.Rect.TweenLocal(goal, way.Length() / UnitsPerSecond)
            .SetEase(Ease.Linear)
            .OnComplete(() => figure.Puppet.Play(motion.Idle, loop: true));
    }

    /// <summary>The detective is drawn from all sides, the guests from one.</summary>
    private (string Walk, string Idle) MotionFor(Vector2 way)
    {
        if (figure.Data!.Find("cemian") is null) return ("zoulu", "daiji");
        var slope = way.Y / Math.Max(1, Math.Abs(way.X));
        var side = slope switch
        {
            > 2.4f => "beimian",
            > 0.4f => "beice",
            < -2.4f => "zhengmian",
            < -0.4f => "zhengce",
            _ => "cemian",
        };
        return (side, side + "_idle");
    }
}
