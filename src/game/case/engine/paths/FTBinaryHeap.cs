namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Gives back the lowest item first; an item that became lower can be moved up in place.</summary>
public sealed class FTBinaryHeap<T>(int size = 50) where T : class, IComparable<T>
{
    private T?[] items = size >= 0 ? new T?[size] : throw new IndexOutOfRangeException($"A heap cannot hold {size} items.");

    public int Count { get; private set; }

    public void Enqueue(T item)
    {
        if (Count == items.Length) Array.Resize(ref items, Math.Max(1, Count * 2));
        items[Count] = item;
        UpAdjust(Count++);
    }

    public T Dequeue()
    {
        var last = RemoveAtEnd();
        if (Count == 0) return last;
        var first = items[0]!;
        items[0] = last;
        DownAdjust();
        return first;
    }

    /// <summary>Takes the item that is cheapest to take, whatever its rank.</summary>
    public T RemoveAtEnd()
    {
        if (Count == 0) throw new InvalidOperationException("The heap is empty.");
        var last = items[--Count]!;
        items[Count] = null;
        return last;
    }

    /// <summary>Puts an item right whose rank has become lower since it came.</summary>
    public void TryUpAdjust(T item) => UpAdjust(Array.IndexOf(items, item, 0, Count));

    private void UpAdjust(int index)
    {
        while (index > 0 && IsLower(index, (index - 1) / 2))
        {
            Swap(index, (index - 1) / 2);
            index = (index - 1) / 2;
        }
    }

    private void DownAdjust()
    {
        for (int index = 0, child = 1; child < Count; index = child, child = 2 * index + 1)
        {
            if (child + 1 < Count && IsLower(child + 1, child)) child++;
            if (!IsLower(child, index)) return;
            Swap(child, index);
        }
    }

    private bool IsLower(int index, int other) => items[index]!.CompareTo(items[other]) < 0;

    private void Swap(int index, int other) => (items[index], items[other]) = (items[other], items[index]);
}
