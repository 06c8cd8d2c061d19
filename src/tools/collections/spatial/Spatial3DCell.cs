using System.Numerics;
using BrassKey.Tools.Collections.Pools;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// A box of a <see cref="Spatial3DTree{T}"/>. It holds its entries itself while they are few, and otherwise in 5 x 5 x 5 smaller
/// cells. Its lower faces belong to it, its upper faces to its neighbours.
/// </summary>
public sealed class Spatial3DCell<T> : IReusable
{
    /// <summary>The number of children along each axis.</summary>
    public const int SubdivisionAmount = 5;

    /// <summary>The number of entries at which a cell is divided.</summary>
    public const int MaximumChildren = 64;

    /// <summary>A divided cell with fewer entries takes them back.</summary>
    public const int MinimumChildren = 32;

    /// <summary>Cells this deep, counted from 1 at the root, are not divided.</summary>
    public const byte MaximumDepth = 16;

    private const int RowSize = SubdivisionAmount;
    private const int LayerSize = SubdivisionAmount * SubdivisionAmount;
    private const int ChildCount = LayerSize * SubdivisionAmount;
    private const int MiddleChild = ChildCount / 2;

    private static readonly SpecializedPool<Spatial3DCell<T>> CellPool = new(() => new(default, default)) { MaxSize = 1024 };
    private static readonly SpecializedPool<Spatial3DCell<T>?[]> ChildArrayPool = new(() => new Spatial3DCell<T>?[ChildCount]);

    // Kept in an array of its own: a list would be one more jump through memory for every cell that a search looks into.
    private ItemEntry<T>[] items = [];
    private int itemCount;

    /// <summary>
    /// The faces of the middle child. They are kept because a cell that grew around another must border on it exactly.
    /// </summary>
    private Vector3 middleStart;
    private Vector3 middleEnd;

    /// <summary>An empty cell.</summary>
    public Spatial3DCell(Vector3 start, Vector3 size) => SetBox(start, start + size);

    /// <summary>The corner with the smallest components.</summary>
    public Vector3 Start { get; private set; }

    /// <summary>The corner with the largest components.</summary>
    public Vector3 End { get; private set; }

    /// <summary>The lengths of the edges.</summary>
    public Vector3 Size => End - Start;

    /// <summary>The middle of the box.</summary>
    public Vector3 Center => Start + Size * 0.5f;

    /// <summary>The number of entries in this cell and all cells in it.</summary>
    public int TotalItemAmount { get; private set; }

    /// <summary>The entries of an undivided cell.</summary>
    public IReadOnlyList<ItemEntry<T>> Items => new ArraySegment<ItemEntry<T>>(items, 0, itemCount);

    /// <summary>
    /// The smaller cells of a divided cell, x first, then y, then z, with gaps where nothing is stored; nothing when undivided.
    /// </summary>
    public IReadOnlyList<Spatial3DCell<T>?>? Children => Cells;

    internal ReadOnlySpan<ItemEntry<T>> Entries => items.AsSpan(0, itemCount);

    private Spatial3DCell<T>?[]? Cells { get; set; }

    private IEnumerable<Spatial3DCell<T>> ExistingChildren => Cells?.OfType<Spatial3DCell<T>>() ?? [];

    /// <summary>An empty cell, reused when there is one to spare.</summary>
    /// <param name="start">The corner with the smallest components.</param>
    /// <param name="size">The lengths of the edges.</param>
    /// <param name="addChildren">Whether the cell begins divided.</param>
    public static Spatial3DCell<T> GetCell(Vector3 start, Vector3 size, bool addChildren)
    {
        var cell = Take(start, start + size);
        if (addChildren) cell.Cells = ChildArrayPool.Get();
        return cell;
    }

    /// <summary>Gives back a cell with everything in it. It must not be used afterwards.</summary>
    public static void Pool(Spatial3DCell<T> cell) => CellPool.Put(cell);

    /// <summary>Stores an entry whose position lies in the cell.</summary>
    /// <param name="item">The item.</param>
    /// <param name="position">Its position.</param>
    /// <param name="depth">This cell's depth, 1 for the root.</param>
    /// <param name="testForDuplicate">Whether to leave out an entry that is already there.</param>
    /// <returns>Whether the entry was stored.</returns>
    public bool AddItem(T item, Vector3 position, byte depth, bool testForDuplicate)
    {
        var entry = new ItemEntry<T>(item, position);
        if (Cells is not null)
        {
            if (!GetOrAddChild(position).AddItem(item, position, (byte)(depth + 1), testForDuplicate)) return false;
        }
        else
        {
            if (testForDuplicate && IndexOf(entry) >= 0) return false;
            Append(entry);
            if (depth < MaximumDepth && itemCount >= MaximumChildren) Subdivide(depth);
        }
        TotalItemAmount++;
        return true;
    }

    /// <summary>Removes an entry.</summary>
    /// <returns>Whether it was there.</returns>
    public bool RemoveItem(T item, Vector3 position)
    {
        if (Cells is null)
        {
            var index = IndexOf(new(item, position));
            if (index < 0) return false;
            RemoveEntry(index);
            return true;
        }
        if (FindChild(position) is not { } child || !child.RemoveItem(item, position)) return false;
        ForgetOne(child, position);
        return true;
    }

    /// <summary>Moves an entry to another position in this cell.</summary>
    /// <param name="item">The item.</param>
    /// <param name="from">Its position.</param>
    /// <param name="to">Its new position.</param>
    /// <param name="depth">This cell's depth, 1 for the root.</param>
    /// <param name="testForDuplicate">Whether an entry that is already at the new position takes this one in.</param>
    /// <returns>Whether the entry was there.</returns>
    public bool MoveItem(T item, Vector3 from, Vector3 to, byte depth, bool testForDuplicate)
    {
        if (Cells is null) return MoveEntry(new(item, from), new(item, to), testForDuplicate);
        if (FindChild(from) is not { } child) return false;
        if (child != FindChild(to))
        {
            if (!RemoveItem(item, from)) return false;
            AddItem(item, to, depth, testForDuplicate);
            return true;
        }
        var amount = child.TotalItemAmount;
        if (!child.MoveItem(item, from, to, (byte)(depth + 1), testForDuplicate)) return false;
        if (child.TotalItemAmount < amount) ForgetOne(child, from);
        return true;
    }

    /// <summary>Whether an entry is in this cell.</summary>
    public bool Contains(T item, Vector3 position) =>
        Cells is null ? IndexOf(new(item, position)) >= 0 : FindChild(position)?.Contains(item, position) == true;

    /// <summary>The number of cells: this one and all in it.</summary>
    public int GetCellCount() => 1 + ExistingChildren.Sum(child => child.GetCellCount());

    /// <summary>The number of cells from this one to the deepest in it.</summary>
    public int GetDepth() => 1 + ExistingChildren.Select(child => child.GetDepth()).DefaultIfEmpty().Max();

    /// <inheritdoc/>
    public void Reuse()
    {
        ReleaseChildren();
        ClearEntries();
        TotalItemAmount = 0;
    }

    /// <summary>Whether a position lies in the cell.</summary>
    internal bool Holds(Vector3 position) => IsInBox(position, Start, End);

    /// <summary>The cell five times as large with this one in its middle. An undivided cell grows itself.</summary>
    internal Spatial3DCell<T> Grow()
    {
        var (start, end, size) = (Start, End, Size);
        var grown = this;
        if (Cells is not null)
        {
            grown = GetCell(start, size, true);
            grown.Cells![MiddleChild] = this;
            grown.TotalItemAmount = TotalItemAmount;
        }
        grown.SetBox(start - size * 2, end + size * 2);
        grown.middleStart = start;
        grown.middleEnd = end;
        return grown;
    }

    /// <summary>
    /// The middle fifth, when it holds everything; otherwise nothing. This cell is given back unless it could shrink itself.
    /// </summary>
    internal Spatial3DCell<T>? Shrink()
    {
        if (Cells is null)
        {
            if (!Items.All(entry => IsInBox(entry.Position, middleStart, middleEnd))) return null;
            SetBox(middleStart, middleEnd);
            return this;
        }
        var middle = Cells[MiddleChild];
        if (middle is null || middle.TotalItemAmount < TotalItemAmount) return null;
        Cells[MiddleChild] = null;
        Pool(this);
        return middle;
    }

    /// <summary>Notes the children that a shape meets, the first one last, so that it is looked into next.</summary>
    internal void VisitChildren<TShape>(TShape shape, bool isInside, List<CellVisit<T>> visits)
        where TShape : IVolume
    {
        var cells = Cells!;
        Span<Vector3> borders = stackalloc Vector3[SubdivisionAmount + 1];
        for (var i = 0; i < borders.Length; i++) borders[i] = Border(i);
        for (var z = SubdivisionAmount - 1; z >= 0; z--)
        {
            // Whole layers and rows are ruled out first: most of the cells lie far from a small shape.
            var (startZ, endZ) = (borders[z].Z, borders[z + 1].Z);
            if (!IsMet(new Vector3(Start.X, Start.Y, startZ), new Vector3(End.X, End.Y, endZ))) continue;
            for (var y = SubdivisionAmount - 1; y >= 0; y--)
            {
                var (startY, endY) = (borders[y].Y, borders[y + 1].Y);
                if (!IsMet(new Vector3(Start.X, startY, startZ), new Vector3(End.X, endY, endZ))) continue;
                for (var x = SubdivisionAmount - 1; x >= 0; x--)
                {
                    // Reading the child already here lets the processor fetch many at once instead of one after the other.
                    if (cells[x + y * RowSize + z * LayerSize] is not { TotalItemAmount: > 0 } child) continue;
                    var start = new Vector3(borders[x].X, startY, startZ);
                    var end = new Vector3(borders[x + 1].X, endY, endZ);
                    if (IsMet(start, end)) visits.Add(new CellVisit<T>(child, isInside || shape.ContainsAabb(start, end)));
                }
            }
        }

        bool IsMet(Vector3 start, Vector3 end) => isInside || shape.IntersectsAabb(start, end);
    }

    private static Spatial3DCell<T> Take(Vector3 start, Vector3 end)
    {
        var cell = CellPool.Get();
        cell.SetBox(start, end);
        return cell;
    }

    private static bool IsInBox(Vector3 position, Vector3 start, Vector3 end) =>
        Vector3.GreaterThanOrEqualAll(position, start) && Vector3.LessThanAll(position, end);

    private void SetBox(Vector3 start, Vector3 end)
    {
        Start = start;
        End = end;
        middleStart = start + (end - start) * 0.4f;
        middleEnd = start + (end - start) * 0.6f;
    }

    /// <summary>
    /// The lower face of the child with this number along each axis, which is the upper face of the one before.
    /// </summary>
    private Vector3 Border(int number) => number switch
    {
        0 => Start,
        1 => Start + Size * 0.2f,
        2 => middleStart,
        3 => middleEnd,
        4 => Start + Size * 0.8f,
        _ => End,
    };

    private int ChildIndex(Vector3 position)
    {
        var index = 0;
        for (var number = 1; number < SubdivisionAmount; number++)
        {
            var border = Border(number);
            if (position.X >= border.X) index++;
            if (position.Y >= border.Y) index += RowSize;
            if (position.Z >= border.Z) index += LayerSize;
        }
        return index;
    }

    private Spatial3DCell<T>? FindChild(Vector3 position) => Holds(position) ? Cells![ChildIndex(position)] : null;

    private Spatial3DCell<T> GetOrAddChild(Vector3 position)
    {
        var index = ChildIndex(position);
        if (Cells![index] is { } present) return present;
        var (x, y, z) = (index % RowSize, index / RowSize % RowSize, index / LayerSize);
        return Cells[index] = Take(
            new Vector3(Border(x).X, Border(y).Y, Border(z).Z),
            new Vector3(Border(x + 1).X, Border(y + 1).Y, Border(z + 1).Z));
    }

    private int IndexOf(in ItemEntry<T> entry, int except = -1)
    {
        for (var i = 0; i < itemCount; i++)
        {
            if (i != except && items[i].Matches(entry)) return i;
        }
        return -1;
    }

    private void Append(in ItemEntry<T> entry)
    {
        if (itemCount == items.Length) Array.Resize(ref items, int.Max(4, itemCount * 2));
        items[itemCount++] = entry;
    }

    private void RemoveEntry(int index)
    {
        items.AsSpan(index + 1, --itemCount - index).CopyTo(items.AsSpan(index));
        items[itemCount] = default;
        TotalItemAmount--;
    }

    private void ClearEntries()
    {
        Array.Clear(items, 0, itemCount);
        itemCount = 0;
    }

    private bool MoveEntry(ItemEntry<T> from, ItemEntry<T> to, bool testForDuplicate)
    {
        var index = IndexOf(from);
        if (index < 0) return false;
        if (testForDuplicate && IndexOf(to, index) >= 0) RemoveEntry(index);
        else items[index] = to;
        return true;
    }

    private void Subdivide(byte depth)
    {
        Cells = ChildArrayPool.Get();
        foreach (var (item, position) in Entries) GetOrAddChild(position).AddItem(item, position, (byte)(depth + 1), false);
        ClearEntries();
    }

    /// <summary>Tidies up after a child lost the entry at a position.</summary>
    private void ForgetOne(Spatial3DCell<T> child, Vector3 position)
    {
        TotalItemAmount--;
        if (TotalItemAmount < MinimumChildren)
        {
            foreach (var existing in ExistingChildren)
            {
                foreach (var entry in existing.Entries) Append(entry);
            }
            ReleaseChildren();
        }
        else if (child.TotalItemAmount == 0)
        {
            Cells![ChildIndex(position)] = null;
            Pool(child);
        }
    }

    private void ReleaseChildren()
    {
        if (Cells is null) return;
        foreach (var child in ExistingChildren) Pool(child);
        Array.Clear(Cells);
        ChildArrayPool.Put(Cells);
        Cells = null;
    }
}
