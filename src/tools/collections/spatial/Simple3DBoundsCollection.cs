/*
 * Keeps items with their boxes in a list and scans it for each lookup or search, so the cost grows
 * with the number of entries. Adding, moving and removing find their entry through IndexOf, by box
 * as well as item, so a caller must pass the box the item was stored with. Searches go through
 * Find, and boxes that merely touch the searched shape count as hits.
 */
using System.Collections;
using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Items that fill boxes along the axes, in a plain list.</summary>
public sealed class Simple3DBoundsCollection<T> : IBounds3DCollection<T>
{
    private readonly List<(T Item, Box Bounds)> items = [];

    /// <inheritdoc/>
    public int Count => items.Count;

    /// <inheritdoc/>
    public void Add(T item, Box box)
    {
        if (!Contains(item, box)) items.Add((item, box));
    }

    /// <inheritdoc/>
    public void Clear() => items.Clear();

    /// <inheritdoc/>
    public bool Contains(T item, Box box) => IndexOf(item, box) >= 0;

    /// <inheritdoc/>
    public T[] FindInBounds(Box box) => Find(bounds =>
        Vector3.LessThanOrEqualAll(bounds.Min, box.Max) && Vector3.GreaterThanOrEqualAll(bounds.Max, box.Min));

    /// <inheritdoc/>
    public T[] FindInRadius(Vector3 center, float radius) => Find(bounds =>
        Vector3.DistanceSquared(center, Vector3.Clamp(center, bounds.Min, bounds.Max)) <= radius * radius);

    /// <inheritdoc/>
    public bool MoveItem(T item, Box oldBounds, Box newBounds)
    {
        var index = IndexOf(item, oldBounds);
        if (index < 0) return false;
        // Overwrites the entry in its slot, so the order of enumeration stays the same.
        items[index] = (item, newBounds);
        return true;
    }

    /// <inheritdoc/>
    public bool Remove(T item, Box box) => items.RemoveUnordered(IndexOf(item, box));

    /// <inheritdoc/>
    public IEnumerator<T> GetEnumerator()
    {
        foreach (var entry in items) yield return entry.Item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The item is compared last, once centre and extents match; -1 means no such entry.
    /// </summary>
    private int IndexOf(T item, Box box) => items.FindIndex(entry =>
        VectorRules.Matches(entry.Bounds.Center, box.Center)
        && VectorRules.Matches(entry.Bounds.Extents, box.Extents)
        && EqualityComparer<T>.Default.Equals(entry.Item, item));

    /// <summary>
    /// The result is a new array, so the collection can be changed while it is read.
    /// </summary>
    private T[] Find(Func<Box, bool> qualifies) => [.. items.Where(entry => qualifies(entry.Bounds)).Select(entry => entry.Item)];
}
