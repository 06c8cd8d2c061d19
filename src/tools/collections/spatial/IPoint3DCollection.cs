using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Items at points of space. An entry is an item together with its position.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public interface IPoint3DCollection<T> : IEnumerable<T>
{
    /// <summary>Whether the same item may be stored several times at the same position.</summary>
    bool AllowsDuplicates { get; }

    /// <summary>The number of entries.</summary>
    int Count { get; }

    /// <summary>Stores an item at a position. A duplicate that is not allowed is left out.</summary>
    void Add(T item, Vector3 position);

    /// <summary>Removes all entries.</summary>
    void Clear();

    /// <summary>Whether the item is stored at the position.</summary>
    bool Contains(T item, Vector3 position);

    /// <summary>
    /// Moves an item to another position. Where duplicates are not allowed, an item that is already there takes it in, so that
    /// <see cref="Count"/> drops by one.
    /// </summary>
    /// <returns>Whether the item was stored at <paramref name="from"/>.</returns>
    bool MoveItem(T item, Vector3 from, Vector3 to);

    /// <summary>Removes an item from a position.</summary>
    /// <returns>Whether it was stored there.</returns>
    bool Remove(T item, Vector3 position);

    /// <summary>
    /// The items whose positions lie in a shape. They are looked up while the result is read, so the collection must not change
    /// until then.
    /// </summary>
    IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume;
}
