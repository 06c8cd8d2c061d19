/*
 * Keeps listeners in a ring and calls them until the time limit is reached or each has had one
 * turn. Add and Remove only note a wish; Invoke applies the wishes before it walks the ring, so a
 * listener may add or remove listeners while it runs. The position outlasts the pass, which lets
 * the next one go on where this one stopped.
 */
using System.Diagnostics;
using BrassKey.Engine.Logging;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>Calls listeners in turn, as many in a frame as its time limit allows, and goes on with the rest in the next.</summary>
internal sealed class PeriodicCalls
{
    private const float ShortestDuration = 0.0001f;

    private readonly List<Action> listeners = [];
    private readonly List<Action> toAdd = [];
    private readonly List<Action> toRemove = [];
    private float maxDuration = 5;

    /// <summary>The listener that the next pass begins with.</summary>
    private int next;

    /// <summary>The time limit of a pass in milliseconds.</summary>
    public float MaxDuration
    {
        get => maxDuration;
        set
        {
            if (!float.IsFinite(value))
            {
                throw new ArgumentException(
                    "The maximum periodic update duration cannot be NaN or infinite. For unbounded updates, use the update callback instead of the periodic update callback.");
            }

            // Zero and negative values are raised, not refused: with a limit of zero, Invoke would
            // stop before its first call.
            maxDuration = float.Max(value, ShortestDuration);
        }
    }

    public void Add(Action listener) => Schedule(listener, toAdd, toRemove);

    public void Remove(Action listener) => Schedule(listener, toRemove, toAdd);

    public void Invoke()
    {
        ApplyChanges();
        if (listeners.Count == 0) return;
        var start = Stopwatch.GetTimestamp();
        var first = next;
        do
        {
            // The time is tested only between calls, so a slow listener can overrun the limit.
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds >= maxDuration) break;
            Call(listeners[next]);
            next = (next + 1) % listeners.Count;
        }
        while (next != first);
    }

    private static void Schedule(Action listener, List<Action> wanted, List<Action> opposite)
    {
        ArgumentNullException.ThrowIfNull(listener);
        // The last wish wins: Add followed by Remove before a pass leaves only the removal.
        opposite.Remove(listener);
        if (!wanted.Contains(listener)) wanted.Add(listener);
    }

    /// <summary>
    /// Catching here lets Invoke advance past a listener that throws; otherwise the next pass would
    /// begin with it again.
    /// </summary>
    private static void Call(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception exception)
        {
            Log.Error($"A periodic update listener threw an exception while being executed.\n{exception}");
        }
    }

    private void ApplyChanges()
    {
        foreach (var listener in toRemove)
        {
            var index = listeners.IndexOf(listener);
            if (index < 0) continue;
            listeners.RemoveAt(index);
            // Keeps next on the same listener: with A, B, C and next at 2, removing A moves C to
            // 1, and next follows. If the removed listener was itself next, its successor slides
            // into place, or the ring wraps to 0.
            if (index < next) next--;
            else if (next == listeners.Count) next = 0;
        }

        // Listeners already present keep their place and are not doubled; new ones go to the end,
        // so next stays valid.
        listeners.AddRange(toAdd.Except(listeners));
        toRemove.Clear();
        toAdd.Clear();
    }
}
