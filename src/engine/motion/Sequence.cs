using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>Tweens, waits and callbacks on one time line.</summary>
public sealed class Sequence : Tween
{
    private readonly List<Entry> entries = [];
    private float length;
    private float lastStart;

    /// <summary>Where the current pass has arrived; before its start, so that what stands at 0 is still to come.</summary>
    private float reached = -1;

    private Sequence(SceneObject owner)
        : base(owner)
    {
    }

    public override float Duration => length;

    public static Sequence Create(SceneObject owner) => Start(new Sequence(owner));

    /// <summary>After all that is there.</summary>
    public Sequence Append(Tween tween) => Insert(length, tween);

    /// <summary>Together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.Loops < 0) throw new ArgumentException("An endless tween never lets a sequence end.", nameof(tween));
        tween.InSequence = true;
        return Put(new Entry(at, at + (float)tween.Total, tween, null));
    }

    public Sequence AppendWait(float seconds)
    {
        lastStart = length;
        length += seconds;
        return this;
    }

    public Sequence AppendCall(Action action) => InsertCall(length, action);

    public Sequence InsertCall(float at, Action action) => Put(new Entry(at, at, null, action));

    internal override void Shift()
    {
        foreach (var entry in entries) entry.Tween?.Shift();
    }

    protected override void Begin()
    {
    }

    protected override void ShowStart()
    {
        // Last first, so that of several tweens on one value the earliest has the last word.
        for (var i = entries.Count - 1; i >= 0; i--) entries[i].Tween?.Rewind();
        reached = -1;
    }

    protected override void PassBegins(int pass)
    {
        switch (LoopType)
        {
            case LoopType.Restart:
                ShowStart();
                break;
            case LoopType.Incremental:
                Shift();
                ShowStart();
                break;
            default:
                // The way back starts where the way out ended; what stands at the very end is met again.
                reached = pass % 2 == 1 ? length + 1 : -1;
                break;
        }
    }

    protected override void Render(float time, int added)
    {
        var before = reached;
        reached = time;
        if (time >= before) RenderForwards(before, time);
        else RenderBackwards(before, time);
    }

    private void RenderForwards(float before, float time)
    {
        for (var i = 0; i < entries.Count && IsAlive; i++)
        {
            var entry = entries[i];
            if (entry.Start > time) break;
            if (entry.Call is not null)
            {
                if (entry.Start > before) entry.Call();
            }
            else if (before < entry.End || entry.Start > before)
            {
                entry.Tween!.Seek(Math.Min(time, entry.End) - entry.Start);
            }
        }
    }

    private void RenderBackwards(float before, float time)
    {
        for (var i = entries.Count - 1; i >= 0 && IsAlive; i--)
        {
            var entry = entries[i];
            if (entry.End < time) continue;
            if (entry.Call is not null)
            {
                if (entry.Start < before) entry.Call();
            }
            else if (entry.Start < before)
            {
                entry.Tween!.SeekBack(time - entry.Start);
            }
        }
    }

    private Sequence Put(Entry entry)
    {
        lastStart = entry.Start;
        length = Math.Max(length, entry.End);
        // In order of time; among equals, in the order they were added.
        var place = entries.Count;
        while (place > 0 && entries[place - 1].Start > entry.Start) place--;
        entries.Insert(place, entry);
        return this;
    }

    private sealed record Entry(float Start, float End, Tween? Tween, Action? Call);
}
