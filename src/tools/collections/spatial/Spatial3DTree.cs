using System.Collections;
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// Items at points anywhere in space. The tree grows around its middle until a new point fits and shrinks when it can. Finding
/// the items in a shape costs about as much as there are results, not as there are items. Positions closer together than about
/// 1e-5 are the same, as long as no border between two cells runs between them. All trees share
/// their spare cells, so they belong to one thread.
/// </summary>
public sealed class Spatial3DTree<T> : IPoint3DCollection<T>
{
    /// <summary>Beyond this, the size of a cell could no longer be told from infinity.</summary>
    private const float LargestCoordinate = 1e37f;

    private readonly ChangeCounter changes = new();

    /// <summary>How many times the root has grown beyond its initial size.</summary>
    private int growth;

    /// <summary>An empty tree of size 3 around the origin.</summary>
    public Spatial3DTree(bool allowDuplicates)
        : this(new Vector3(3), Vector3.Zero, allowDuplicates)
    {
    }

    /// <summary>An empty tree. The better its box fits the expected points, the less it has to grow.</summary>
    /// <exception cref="ArgumentOutOfRangeException">
    /// The size is not positive, too small for the centre's precision or not finite.
    /// </exception>
    public Spatial3DTree(Vector3 size, Vector3 center, bool allowDuplicates)
    {
        CheckPosition(center, nameof(center));
        CheckPosition(size, nameof(size));
        InitialSize = size;
        Center = center;
        AllowsDuplicates = allowDuplicates;
        Root = MakeRoot();
        if (!Vector3.GreaterThanAll(Root.Size, Vector3.Zero))
            throw new ArgumentOutOfRangeException(nameof(size), size, "The tree needs a size on every axis.");
    }

    /// <inheritdoc/>
    public bool AllowsDuplicates { get; }

    /// <inheritdoc/>
    public int Count => Root.TotalItemAmount;

    /// <summary>The centre that the tree grows around.</summary>
    public Vector3 Center { get; }

    /// <summary>The size of the empty tree.</summary>
    public Vector3 InitialSize { get; }

    /// <summary>The cell that holds all others.</summary>
    public Spatial3DCell<T> Root { get; private set; }

    /// <summary>The number of cells from the root to the deepest one.</summary>
    public int Depth => Root.GetDepth();

    /// <summary>The number of cells.</summary>
    public int TotalCellCount => Root.GetCellCount();

    /// <inheritdoc/>
    /// <exception cref="ArgumentOutOfRangeException">The position is not finite, or further away than 1e37.</exception>
    public void Add(T item, Vector3 position)
    {
        CheckPosition(position, nameof(position));
        changes.Value++;
        GrowAround(position);
        Root.AddItem(item, position, 1, !AllowsDuplicates);
    }

    /// <summary>Stores many items, each at the position with the same index.</summary>
    /// <exception cref="ArgumentException">There are not as many items as positions.</exception>
    /// <exception cref="ArgumentOutOfRangeException">
    /// A position is not finite, or further away than 1e37. Nothing is stored.
    /// </exception>
    public void AddRange(IReadOnlyList<T> items, IReadOnlyList<Vector3> positions)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(positions);
        if (items.Count != positions.Count)
            throw new ArgumentException("The amount of items doesn't match the amount of positions.");
        if (items.Count == 0) return;
        foreach (var position in positions) CheckPosition(position, nameof(positions));
        changes.Value++;
        foreach (var position in positions) GrowAround(position);
        for (var i = 0; i < items.Count; i++) Root.AddItem(items[i], positions[i], 1, !AllowsDuplicates);
    }

    /// <inheritdoc/>
    public void Clear()
    {
        changes.Value++;
        Spatial3DCell<T>.Pool(Root);
        Root = MakeRoot();
        growth = 0;
    }

    /// <inheritdoc/>
    public bool Contains(T item, Vector3 position) => Root.Contains(item, position);

    /// <inheritdoc/>
    /// <exception cref="ArgumentOutOfRangeException">The new position is not finite, or further away than 1e37.</exception>
    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        CheckPosition(to, nameof(to));
        changes.Value++;
        GrowAround(to);
        var isFound = Root.MoveItem(item, from, to, 1, !AllowsDuplicates);
        ShrinkToFit();
        return isFound;
    }

    /// <inheritdoc/>
    public bool Remove(T item, Vector3 position)
    {
        changes.Value++;
        var isFound = Root.RemoveItem(item, position);
        ShrinkToFit();
        return isFound;
    }

    /// <inheritdoc/>
    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume =>
        new SearchResult<T>(() => new CellSearch<T, TShape>(this, shape, changes));

    /// <summary>All items, cell by cell.</summary>
    public IEnumerator<T> GetEnumerator() => ShapeCast(default(VolumeAll)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static void CheckPosition(Vector3 position, string name)
    {
        if (!Vector3.LessThanOrEqualAll(Vector3.Abs(position), new Vector3(LargestCoordinate)))
            throw new ArgumentOutOfRangeException(name, position, "The components must be finite and not larger than 1e37.");
    }

    private Spatial3DCell<T> MakeRoot() => Spatial3DCell<T>.GetCell(Center - InitialSize * 0.5f, InitialSize, false);

    private void GrowAround(Vector3 position)
    {
        for (; !Root.Holds(position); growth++) Root = Root.Grow();
    }

    private void ShrinkToFit()
    {
        for (; growth > 0 && Root.Shrink() is { } smaller; growth--) Root = smaller;
    }
}
