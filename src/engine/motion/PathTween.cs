using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>A walk along a path, with a call at each of its points.</summary>
public sealed class PathTween : Tween
{
    private readonly PathLine line;
    private readonly Action<Vector2> step;
    private Action<int>? reached;
    private Ease ease = Ease.OutQuad;
    private int nextPoint;

    internal PathTween(SceneObject owner, PathLine line, float seconds, Action<Vector2> step)
        : base(owner)
    {
        this.line = line;
        this.step = step;
        Duration = Math.Max(0, seconds);
    }

    public override float Duration { get; }

    /// <summary>Runs at each point in turn, the first one included, right when the walk starts.</summary>
    public PathTween OnPoint(Action<int> action)
    {
        reached += action;
        return this;
    }

    public override Tween SetEase(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    internal override void Shift()
    {
    }

    protected override void Begin()
    {
    }

    protected override void ShowStart()
    {
        nextPoint = 0;
        step(line.At(0));
    }

    protected override void PassBegins(int pass) => nextPoint = 0;

    protected override void Render(float time, int added)
    {
        var part = Duration <= 0 ? 1 : Easing.Apply(ease, Math.Clamp(time / Duration, 0, 1));
        var way = part * line.Length;
        step(line.At(way));
        // The end is reached by time, never missed by rounding.
        while (IsAlive && nextPoint < line.PointLengths.Count && (part >= 1 || line.PointLengths[nextPoint] <= way))
        {
            var point = nextPoint++;
            reached?.Invoke(point);
        }
    }
}
