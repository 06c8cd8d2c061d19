namespace BrassKey.Tools.Collections.Pools;

/// <summary>
/// A pool of empty lists that keep their reserved capacity. A request is answered with the smallest stored list that
/// fits it. For one thread at a time.
/// </summary>
/// <typeparam name="T">The type of the lists' elements.</typeparam>
public class ListPool<T> : IPool<List<T>>
{
    private readonly List<List<T>> lists = [];
    private int maxListCapacity = 4096;
    private int maxSize = 128;

    /// <summary>The largest capacity that a stored list keeps, at least 1. Lowering it shrinks the stored lists.</summary>
    public int MaxListCapacity
    {
        get => maxListCapacity;
        set
        {
            maxListCapacity = int.Max(value, 1);
            lists.ForEach(Shrink);
        }
    }

    /// <summary>The most lists that the pool stores, at least 1. Lowering it drops the smallest lists.</summary>
    public int MaxSize
    {
        get => maxSize;
        set
        {
            maxSize = int.Max(value, 1);
            while (lists.Count > maxSize) Get();
        }
    }

    /// <summary>The stored list with the smallest capacity, or a new one.</summary>
    public List<T> Get() => Get(0);

    /// <summary>The smallest stored list that holds <paramref name="minCapacity"/> elements without growing, or a new list.</summary>
    public List<T> Get(int minCapacity)
    {
        var best = -1;
        for (var i = 0; i < lists.Count; i++)
        {
            var capacity = lists[i].Capacity;
            if (capacity >= minCapacity && (best < 0 || capacity < lists[best].Capacity)) best = i;
        }

        if (best < 0) return [];

        var chosen = lists[best];
        lists[best] = lists[^1];
        lists.RemoveAt(lists.Count - 1);
        return chosen;
    }

    /// <summary>Empties a list and hands it back. The caller must not touch it afterwards.</summary>
    /// <exception cref="ArgumentNullException"><paramref name="item"/> is null.</exception>
    public void Put(List<T> item)
    {
        ArgumentNullException.ThrowIfNull(item);
        item.Clear();
        if (lists.Count < maxSize)
        {
            Shrink(item);
            lists.Add(item);
        }
    }

    private void Shrink(List<T> list) => list.Capacity = int.Min(list.Capacity, maxListCapacity);
}
