using System.Buffers;
using System.Collections;
using BrassKey.Tools.Collections.Pools;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// A search through a tree, part by part. The hits of one part are gathered at once, which is several times as fast as handing
/// out each when it is found.
/// </summary>
/// <typeparam name="T">The type of the items.</typeparam>
/// <typeparam name="TShape">The type of the searched shape.</typeparam>
/// <typeparam name="TVisit">What the tree notes about a part that is still to be looked into.</typeparam>
internal abstract class TreeSearch<T, TShape, TVisit>(TShape shape, ChangeCounter changes) : IEnumerator<T>
    where TShape : IVolume
{
    /// <summary>Small parts are gathered together until there are this many hits.</summary>
    private const int WorthHandingOut = 128;

    private T[] hits = [];
    private int hitCount;
    private int current = -1;
    private int startChanges;
    private bool isFinished;

    public T Current => hits[current];

    object? IEnumerator.Current => Current;

    protected TShape Shape { get; } = shape;

    /// <summary>The parts still to be looked into, the next one last; nothing before the first step.</summary>
    protected List<TVisit>? Visits { get; private set; }

    public bool MoveNext() => (++current < hitCount && changes.Value == startChanges) || MoveToNextPart();

    public void Reset() => throw new NotSupportedException();

    public void Dispose()
    {
        isFinished = true;
        hitCount = 0;
        if (Visits is null) return;
        GlobalListPool<TVisit>.Put(Visits);
        Visits = null;
        ArrayPool<T>.Shared.Return(hits, true);
        hits = [];
    }

    /// <summary>The whole tree as the first part.</summary>
    protected abstract TVisit Begin();

    /// <summary>Gathers the hits of a part, or notes the smaller parts in it that the shape meets.</summary>
    protected abstract void Visit(TVisit visit);

    /// <summary>Gathers the entries that lie in the shape.</summary>
    protected void Gather(ReadOnlySpan<ItemEntry<T>> entries, bool isInside)
    {
        if (hits.Length < hitCount + entries.Length) GrowHits(hitCount + entries.Length);
        var found = hits;
        var count = hitCount;
        if (isInside)
        {
            foreach (ref readonly var entry in entries) found[count++] = entry.Item;
        }
        else
        {
            var shape = Shape;
            foreach (ref readonly var entry in entries)
            {
                // Written first and kept only when it counts: a branch would be guessed wrong at every second point.
                found[count] = entry.Item;
                count += shape.ContainsPoint(entry.Position) ? 1 : 0;
            }
        }
        hitCount = count;
    }

    private void GrowHits(int capacity)
    {
        var larger = ArrayPool<T>.Shared.Rent(capacity);
        hits.AsSpan(0, hitCount).CopyTo(larger);
        ArrayPool<T>.Shared.Return(hits, true);
        hits = larger;
    }

    private bool MoveToNextPart()
    {
        if (isFinished) return false;
        if (Visits is null)
        {
            startChanges = changes.Value;
            Visits = GlobalListPool<TVisit>.Get();
            Visits.Add(Begin());
        }
        else if (changes.Value != startChanges)
        {
            Dispose();
            throw new InvalidOperationException(
                "The enumerator has been modified since the last step and cannot be used anymore.");
        }
        current = 0;
        hitCount = 0;
        while (hitCount < WorthHandingOut && Visits.Count > 0)
        {
            var visit = Visits[^1];
            Visits.RemoveAt(Visits.Count - 1);
            Visit(visit);
        }
        if (hitCount == 0) Dispose();
        return !isFinished;
    }
}
