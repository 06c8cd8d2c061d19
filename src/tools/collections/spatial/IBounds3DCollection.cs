using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Items that fill boxes along the axes. An entry is an item with its box.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public interface IBounds3DCollection<T> : IEnumerable<T>
{
    /// <summary>The number of entries.</summary>
    int Count { get; }

    /// <summary>Stores an item with its box. An entry that is already there is left out.</summary>
    void Add(T item, Box box);

    /// <summary>Removes all entries.</summary>
    void Clear();

    /// <summary>Whether the item is stored with this box.</summary>
    bool Contains(T item, Box box);

    /// <summary>The items whose boxes reach another box; sharing a face is enough.</summary>
    T[] FindInBounds(Box box);

    /// <summary>The items whose boxes reach a ball.</summary>
    T[] FindInRadius(Vector3 center, float radius);

    /// <summary>Gives an item another box.</summary>
    /// <returns>Whether it was stored with the old one.</returns>
    bool MoveItem(T item, Box oldBounds, Box newBounds);

    /// <summary>Removes an item.</summary>
    /// <returns>Whether it was stored with this box.</returns>
    bool Remove(T item, Box box);
}
