using System.Collections;
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// Items at points in a plain list, for small numbers of them. Unlike in the trees, positions are the same only when they are
/// exactly equal.
/// </summary>
public sealed class Simple3DCollection<T> : IPoint3DCollection<T>
{
    private readonly List<ItemEntry<T>> items;
    private readonly HashSet<ItemEntry<T>>? lookup;

    /// <summary>An empty collection.</summary>
    public Simple3DCollection(bool allowDuplicates)
        : this(0, allowDuplicates)
    {
    }

    /// <summary>An empty collection with room for a number of entries.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The capacity is negative.</exception>
    public Simple3DCollection(int capacity, bool allowDuplicates)
    {
        items = new List<ItemEntry<T>>(capacity);
        if (!allowDuplicates) lookup = new HashSet<ItemEntry<T>>(capacity);
    }

    /// <inheritdoc/>
    public bool AllowsDuplicates => lookup is null;

    /// <inheritdoc/>
    public int Count => items.Count;

    /// <inheritdoc/>
    public void Add(T item, Vector3 position)
    {
        var entry = new ItemEntry<T>(item, position);
        if (lookup?.Add(entry) != false) items.Add(entry);
    }

    /// <inheritdoc/>
    public void Clear()
    {
        items.Clear();
        lookup?.Clear();
    }

    /// <inheritdoc/>
    public bool Contains(T item, Vector3 position)
    {
        var entry = new ItemEntry<T>(item, position);
        return lookup?.Contains(entry) ?? items.Contains(entry);
    }

    /// <inheritdoc/>
    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        var entry = new ItemEntry<T>(item, from);
        var index = items.IndexOf(entry);
        if (index < 0) return false;
        var moved = new ItemEntry<T>(item, to);
        lookup?.Remove(entry);
        if (lookup?.Add(moved) == false) items.RemoveAt(index);
        else items[index] = moved;
        return true;
    }

    /// <inheritdoc/>
    public bool Remove(T item, Vector3 position)
    {
        var entry = new ItemEntry<T>(item, position);
        if (!items.RemoveUnordered(items.IndexOf(entry))) return false;
        lookup?.Remove(entry);
        return true;
    }

    /// <inheritdoc/>
    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume
    {
        foreach (var entry in items)
        {
            if (shape.ContainsPoint(entry.Position)) yield return entry.Item;
        }
    }

    /// <inheritdoc/>
    public IEnumerator<T> GetEnumerator()
    {
        foreach (var entry in items) yield return entry.Item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
