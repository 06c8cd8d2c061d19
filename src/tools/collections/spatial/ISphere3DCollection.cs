using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Items that fill balls. An entry is an item with its ball's centre and radius.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public interface ISphere3DCollection<T> : IEnumerable<T>
{
    /// <summary>The number of entries.</summary>
    int Count { get; }

    /// <summary>Stores an item with its ball. An entry that is already there is left out.</summary>
    void Add(T item, Vector3 position, float radius);

    /// <summary>Removes all entries.</summary>
    void Clear();

    /// <summary>Whether the item is stored with this ball.</summary>
    bool Contains(T item, Vector3 position, float radius);

    /// <summary>The items whose balls reach a box.</summary>
    T[] FindInBounds(Box box);

    /// <summary>The items whose balls reach another ball.</summary>
    T[] FindInRadius(Vector3 center, float radius);

    /// <summary>Gives an item another ball.</summary>
    /// <returns>Whether it was stored with the old one.</returns>
    bool MoveAndResizeItem(T item, Vector3 oldPosition, float oldRadius, Vector3 newPosition, float newRadius);

    /// <summary>Removes an item.</summary>
    /// <returns>Whether it was stored with this ball.</returns>
    bool Remove(T item, Vector3 position, float radius);
}
