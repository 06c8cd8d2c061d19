using System.Diagnostics.CodeAnalysis;
using BrassKey.Engine.Run;
using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Collections;

/// <summary>
/// Operations on lists and sequences. Scratch lists are borrowed from <see cref="GlobalListPool{T}"/>, so they are for
/// one thread at a time.
/// </summary>
public static class CollectionUtil
{
    /// <summary>The index of the last item that is not greater than the value, or -1, in a list that is sorted ascending.</summary>
    public static int BinarySearchLocation<T>(IReadOnlyList<T> items, T value) =>
        BinarySearchLocation(items, value, Comparer<T>.Default);

    /// <inheritdoc cref="BinarySearchLocation{T}(IReadOnlyList{T}, T)"/>
    /// <param name="comparer">The order that the list is sorted by.</param>
    public static int BinarySearchLocation<T>(IReadOnlyList<T> items, T value, IComparer<T> comparer)
    {
        ArgumentNullException.ThrowIfNull(comparer);
        return BinarySearchLocation(items, value, comparer.Compare);
    }

    /// <inheritdoc cref="BinarySearchLocation{T}(IReadOnlyList{T}, T)"/>
    /// <param name="compare">Compares an item with the value: negative when the item comes first, 0 when they are equal.</param>
    public static int BinarySearchLocation<TCol, TVal>(IReadOnlyList<TCol> items, TVal value, Func<TCol, TVal, int> compare)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(compare);
        var low = 0;
        var high = items.Count;
        while (low < high)
        {
            var middle = low + ((high - low) / 2);
            if (compare(items[middle], value) <= 0) low = middle + 1;
            else high = middle;
        }

        return low - 1;
    }

    /// <summary>Appends what the cursor has left to a list.</summary>
    public static void CopyTo<T>(IEnumerator<T> cursor, IList<T> output)
    {
        ArgumentNullException.ThrowIfNull(cursor);
        ArgumentNullException.ThrowIfNull(output);
        while (cursor.MoveNext()) output.Add(cursor.Current);
    }

    /// <summary>What the cursor has left, as an array.</summary>
    public static T[] ToArray<T>(IEnumerator<T> cursor)
    {
        var list = GlobalListPool<T>.Get();
        try
        {
            CopyTo(cursor, list);
            return [.. list];
        }
        finally
        {
            GlobalListPool<T>.Put(list);
        }
    }

    /// <summary>An array in which each item is made from the one before.</summary>
    /// <exception cref="ArgumentOutOfRangeException"><paramref name="length"/> is negative.</exception>
    public static T[] CreateArray<T>(int length, T first, Func<T, T> next)
    {
        CheckLength(length);
        var array = new T[length];
        for (var i = 0; i < length; i++) array[i] = i == 0 ? first : next(array[i - 1]);
        return array;
    }

    /// <summary>
    /// A list in which each item is made from the one before. It comes from <see cref="GlobalListPool{T}"/>; the caller
    /// may put it back there.
    /// </summary>
    /// <exception cref="ArgumentOutOfRangeException"><paramref name="length"/> is negative.</exception>
    public static List<T> CreateList<T>(int length, T first, Func<T, T> next)
    {
        CheckLength(length);
        var list = GlobalListPool<T>.Get(length);
        for (var i = 0; i < length; i++) list.Add(i == 0 ? first : next(list[i - 1]));
        return list;
    }

    /// <summary>Removes the first item and returns it.</summary>
    /// <exception cref="InvalidOperationException">The list is empty.</exception>
    public static T ExtractFirst<T>(IList<T> list) =>
        TryExtractFirst(list, out var item)
            ? item
            : throw new InvalidOperationException("Can't extract the first element of an empty list.");

    /// <summary>Removes the last item and returns it.</summary>
    /// <exception cref="InvalidOperationException">The list is empty.</exception>
    public static T ExtractLast<T>(IList<T> list) =>
        TryExtractLast(list, out var item)
            ? item
            : throw new InvalidOperationException("Can't extract the last element of an empty list.");

    /// <summary>Removes the first item and hands it out; false when the list is empty.</summary>
    public static bool TryExtractFirst<T>(IList<T> list, [MaybeNullWhen(false)] out T item) => TryExtract(list, 0, out item);

    /// <summary>Removes the last item and hands it out; false when the list is empty.</summary>
    public static bool TryExtractLast<T>(IList<T> list, [MaybeNullWhen(false)] out T item) =>
        TryExtract(list, list.Count - 1, out item);

    /// <summary>The items that pass the test, in their order.</summary>
    public static T[] Filter<T>(ICollection<T> list, Func<T, bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(list);
        ArgumentNullException.ThrowIfNull(predicate);
        var passing = GlobalListPool<T>.Get(list.Count);
        try
        {
            passing.AddRange(list.Where(predicate));
            return [.. passing];
        }
        finally
        {
            GlobalListPool<T>.Put(passing);
        }
    }

    /// <summary>Does something with every item, in order.</summary>
    public static void ForAll<T>(IEnumerable<T> items, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(action);
        foreach (var item in items) action(item);
    }

    /// <summary>Replaces every item by what the function makes of it, in order.</summary>
    public static void ForAll<T>(IList<T> list, Func<T, T> modifier)
    {
        ArgumentNullException.ThrowIfNull(modifier);
        ForAll(list, (item, _) => modifier(item));
    }

    /// <summary>Replaces every item by what the function makes of it and its index, in order.</summary>
    public static void ForAll<T>(IList<T> list, Func<T, int, T> modifier)
    {
        ArgumentNullException.ThrowIfNull(list);
        ArgumentNullException.ThrowIfNull(modifier);
        for (var i = 0; i < list.Count; i++) list[i] = modifier(list[i], i);
    }

    /// <summary>What the function makes of every item, as an array.</summary>
    /// <exception cref="ArgumentNullException">An argument is null.</exception>
    public static TOut[] Map<TIn, TOut>(IList<TIn> items, Func<TIn, TOut> mapper)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(mapper);
        return [.. items.Select(mapper)];
    }

    /// <summary>
    /// Mixes the list by exchanging each item with any other. Quick and good enough for a game, but some orders come up
    /// more often than others. While a game runs its dice decide, so the same seed gives the same order.
    /// </summary>
    /// <exception cref="ArgumentNullException"><paramref name="items"/> is null.</exception>
    public static void Shuffle<T>(IList<T> items)
    {
        ArgumentNullException.ThrowIfNull(items);
        for (var i = 0; i < items.Count; i++)
        {
            var j = GameRun.IsRunning ? Dice.Current.Range(0, items.Count) : Random.Shared.Next(items.Count);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }

    private static bool TryExtract<T>(IList<T> list, int index, [MaybeNullWhen(false)] out T item)
    {
        if (list.Count == 0)
        {
            item = default;
            return false;
        }

        item = list[index];
        list.RemoveAt(index);
        return true;
    }

    private static void CheckLength(int length)
    {
        if (length < 0) throw new ArgumentOutOfRangeException(nameof(length), "Length must be non-negative.");
    }
}
