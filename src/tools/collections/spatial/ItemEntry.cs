using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// An item and where it is. Two entries are equal when their items are and their positions are exactly the same.
/// </summary>
public readonly record struct ItemEntry<T>(T Item, Vector3 Position)
{
    /// <summary>
    /// Whether both hold the same item at the same place, positions compared as <see cref="VectorRules.Matches"/> does.
    /// </summary>
    public bool Matches(in ItemEntry<T> other) =>
        VectorRules.Matches(Position, other.Position) && EqualityComparer<T>.Default.Equals(Item, other.Item);
}
