using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>Leads one value from what it is at the start to what it shall be.</summary>
internal sealed class ValueTween<T>(SceneObject owner, Func<T> read, Action<T> write, T to, float seconds, Func<T, T, float, T> mix)
    : Tween(owner)
{
    private T from = default!;
    private T to = to;
    private Ease ease = Ease.OutQuad;
    private Curve? curve;

    public override float Duration { get; } = Math.Max(0, seconds);

    /// <summary>Works the end value out of the start value, for turns and other changes that depend on it.</summary>
    public Func<T, T>? FindEnd { get; init; }

    public override Tween SetEase(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    public override Tween SetEase(Curve curve)
    {
        this.curve = curve;
        return this;
    }

    internal override void Shift()
    {
        var next = mix(from, to, 2);
        from = to;
        to = next;
    }

    protected override void Begin()
    {
        from = read();
        if (FindEnd is not null) to = FindEnd(from);
    }

    protected override void Render(float time, int added)
    {
        var part = Duration <= 0 ? 1 : time / Duration;
        part = curve?.At(part) ?? Easing.Apply(ease, Math.Clamp(part, 0, 1));
        write(mix(from, to, part + added));
    }
}
