/*
 * Keeps items with a centre and radius in a list that lookups and searches scan from the start.
 * Item, centre and radius together identify an entry, so one item can be stored with several
 * different balls, and moving or removing it needs the values it was stored with. Both searches
 * hand Find a test on squared distances, which needs no square root and counts touching as a hit.
 */
using System.Collections;
using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Items that fill balls, in a plain list.</summary>
public sealed class Simple3DSphereCollection<T> : ISphere3DCollection<T>
{
    private readonly List<(T Item, Vector3 Position, float Radius)> items = [];

    /// <inheritdoc/>
    public int Count => items.Count;

    /// <inheritdoc/>
    public void Add(T item, Vector3 position, float radius)
    {
        if (!Contains(item, position, radius)) items.Add((item, position, radius));
    }

    /// <inheritdoc/>
    public void Clear() => items.Clear();

    /// <inheritdoc/>
    public bool Contains(T item, Vector3 position, float radius) => IndexOf(item, position, radius) >= 0;

    /// <inheritdoc/>
    public T[] FindInBounds(Box box) => Find(entry =>
        Vector3.DistanceSquared(entry.Position, Vector3.Clamp(entry.Position, box.Min, box.Max)) <= entry.Radius * entry.Radius);

    /// <inheritdoc/>
    public T[] FindInRadius(Vector3 center, float radius) => Find(entry =>
        Vector3.DistanceSquared(entry.Position, center) <= (entry.Radius + radius) * (entry.Radius + radius));

    /// <inheritdoc/>
    public bool MoveAndResizeItem(T item, Vector3 oldPosition, float oldRadius, Vector3 newPosition, float newRadius)
    {
        var index = IndexOf(item, oldPosition, oldRadius);
        if (index < 0) return false;
        items[index] = (item, newPosition, newRadius);
        return true;
    }

    /// <inheritdoc/>
    public bool Remove(T item, Vector3 position, float radius) => items.RemoveUnordered(IndexOf(item, position, radius));

    /// <inheritdoc/>
    public IEnumerator<T> GetEnumerator()
    {
        // Reads the live list step by step, so an addition during the enumeration makes the next
        // step throw.
        foreach (var entry in items) yield return entry.Item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int IndexOf(T item, Vector3 position, float radius) => items.FindIndex(entry =>
        VectorRules.Matches(entry.Position, position)
        && VectorRules.Approximately(entry.Radius, radius)
        && EqualityComparer<T>.Default.Equals(entry.Item, item));

    /// <summary>
    /// For example, a stored ball of radius 1 meets a searched one of radius 2 when the centres are
    /// 3 apart, as 9 &lt;= 9, but not at 4, as 16 &gt; 9.
    /// </summary>
    private T[] Find(Func<(T Item, Vector3 Position, float Radius), bool> qualifies) =>
        [.. items.Where(qualifies).Select(entry => entry.Item)];
}
