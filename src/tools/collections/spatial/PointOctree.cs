using System.Collections;
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>
/// Items at points inside a fixed region, which is halved along each axis wherever many points crowd. Finding the items in a
/// shape costs about as much as there are results, not as there are items. Positions closer together than about 1e-5 are the
/// same, as long as no border between two parts of the region runs between them. All octrees share
/// the lists of their searches, so they belong to one thread.
/// </summary>
public sealed class PointOctree<T> : IPoint3DCollection<T>
{
    private const int NodeSize = 10;
    private const int CountIndex = 1;
    private const int ChildIndexOffset = 2;
    private const int ChildCount = 8;
    private const int InitialCapacity = 64;
    private const int MaxDepth = 16;
    private const int NodeCollapseCount = 32;

    private readonly ChangeCounter changes = new();

    /// <summary>
    /// The nodes, ten numbers each: where the parent begins, the number of entries below, and eight children. A child is 0 when
    /// it is empty, where its node begins, or the complement of its leaf's index.
    /// </summary>
    private int[] nodes;
    private int nodesEnd = NodeSize;
    private OctreeLeaf<T>[] leafs;
    private int leafCount;

    /// <summary>An empty octree for the region around a centre.</summary>
    public PointOctree(Vector3 center, Vector3 size, bool allowDuplicates)
        : this(center, size, allowDuplicates, InitialCapacity)
    {
    }

    /// <summary>An empty octree for the region around a centre, with room for about a number of entries.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The capacity is negative.</exception>
    public PointOctree(Vector3 center, Vector3 size, int capacity, bool allowDuplicates)
        : this(center, size, allowDuplicates, CheckCapacity(capacity) / OctreeLeaf<T>.DefaultCapacity + 1)
    {
    }

    private PointOctree(Vector3 center, Vector3 size, bool allowDuplicates, int partCapacity)
    {
        var min = center - size * 0.5f;
        Region = new OctreeCell(min, min + size, size * 0.5f);
        AllowsDuplicates = allowDuplicates;
        nodes = new int[partCapacity * NodeSize];
        leafs = new OctreeLeaf<T>[partCapacity];
    }

    /// <inheritdoc/>
    public bool AllowsDuplicates { get; }

    /// <summary>The box that the positions must lie in.</summary>
    internal OctreeCell Region { get; }

    /// <inheritdoc/>
    public int Count => nodes[CountIndex];

    /// <inheritdoc/>
    /// <exception cref="ArgumentOutOfRangeException">The position lies outside the region.</exception>
    public void Add(T item, Vector3 position)
    {
        if (!IsInRegion(position))
            throw new ArgumentOutOfRangeException(nameof(position), position, "The position lies outside the octree's region.");
        changes.Value++;
        Insert(new ItemEntry<T>(item, position), 0, Region, 0, !AllowsDuplicates);
    }

    /// <inheritdoc/>
    public void Clear()
    {
        changes.Value++;
        for (var i = 0; i < leafCount; i++) leafs[i].Release();
        Array.Clear(leafs, 0, leafCount);
        Array.Clear(nodes, 0, NodeSize);
        leafCount = 0;
        nodesEnd = NodeSize;
    }

    /// <inheritdoc/>
    public bool Contains(T item, Vector3 position) =>
        IsInRegion(position) && FindLeaf(position) is var leaf and >= 0 && leafs[leaf].IndexOf(new(item, position)) >= 0;

    /// <inheritdoc/>
    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        if (!IsInRegion(from) || !IsInRegion(to)) return false;
        changes.Value++;
        var leaf = FindLeaf(from);
        var index = leaf < 0 ? -1 : leafs[leaf].IndexOf(new(item, from));
        if (index < 0) return false;
        var moved = new ItemEntry<T>(item, to);
        if (FindLeaf(to) == leaf && (AllowsDuplicates || leafs[leaf].IndexOf(moved) < 0))
        {
            leafs[leaf].Content[index] = moved;
            return true;
        }
        RemoveEntry(leaf, index);
        Insert(moved, 0, Region, 0, !AllowsDuplicates);
        return true;
    }

    /// <inheritdoc/>
    public bool Remove(T item, Vector3 position)
    {
        if (!IsInRegion(position)) return false;
        changes.Value++;
        var leaf = FindLeaf(position);
        var index = leaf < 0 ? -1 : leafs[leaf].IndexOf(new(item, position));
        if (index < 0) return false;
        RemoveEntry(leaf, index);
        return true;
    }

    /// <inheritdoc/>
    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume =>
        new SearchResult<T>(() => new OctreeSearch<T, TShape>(this, shape, changes));

    /// <summary>All items, in the order of their storage.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        var startChanges = changes.Value;
        for (var leaf = 0; leaf < leafCount; leaf++)
        {
            for (var i = 0; i < leafs[leaf].Count; i++)
            {
                yield return leafs[leaf].Content[i].Item;
                if (changes.Value != startChanges)
                    throw new InvalidOperationException("The octree was modified after the enumerator was created.");
            }
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The children of a node, as its slots tell them.</summary>
    internal ReadOnlySpan<int> GetChildren(int node) => nodes.AsSpan(node + ChildIndexOffset, ChildCount);

    /// <summary>The entries of a leaf, given as in the slots of the nodes.</summary>
    internal ReadOnlySpan<ItemEntry<T>> GetEntries(int child) => leafs[~child].Entries;

    private static int CheckCapacity(int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        return capacity;
    }

    private bool IsInRegion(Vector3 position) =>
        Vector3.GreaterThanOrEqualAll(position, Region.Min) && Vector3.LessThanOrEqualAll(position, Region.Max);

    /// <summary>The index of the leaf that is responsible for a position, or -1 when there is none yet.</summary>
    private int FindLeaf(Vector3 position)
    {
        var cell = Region;
        var node = 0;
        while (true)
        {
            var slot = cell.SlotOf(position);
            var child = nodes[node + ChildIndexOffset + slot];
            if (child <= 0) return child == 0 ? -1 : ~child;
            node = child;
            cell = cell.Child(slot);
        }
    }

    private void Insert(in ItemEntry<T> entry, int node, OctreeCell cell, int depth, bool testForDuplicate)
    {
        while (true)
        {
            nodes[node + CountIndex]++;
            var slot = cell.SlotOf(entry.Position);
            var child = nodes[node + ChildIndexOffset + slot];
            if (child <= 0)
            {
                var leaf = child == 0 ? AddLeaf(node, slot) : ~child;
                if (testForDuplicate && leafs[leaf].IndexOf(entry) >= 0)
                {
                    ChangeCounts(node, -1);
                    return;
                }
                if (leafs[leaf].IsFull && depth == MaxDepth) leafs[leaf].DoubleCapacity();
                if (!leafs[leaf].IsFull)
                {
                    leafs[leaf].Add(entry);
                    return;
                }
                child = Split(leaf, slot, cell, depth);
            }
            node = child;
            cell = cell.Child(slot);
            depth++;
        }
    }

    /// <summary>Puts a node in the place of a full leaf and spreads the entries over its children.</summary>
    private int Split(int leaf, int slot, in OctreeCell cell, int depth)
    {
        var old = leafs[leaf];
        ForgetLeaf(leaf);
        var node = AddNode(old.Parent, slot);
        foreach (var entry in old.Entries) Insert(entry, node, cell.Child(slot), depth + 1, false);
        old.Release();
        return node;
    }

    private void RemoveEntry(int leaf, int index)
    {
        var node = leafs[leaf].Parent;
        leafs[leaf].RemoveAt(index);
        if (leafs[leaf].Count == 0)
        {
            ReplaceChild(node, ~leaf, 0);
            leafs[leaf].Release();
            ForgetLeaf(leaf);
        }
        ChangeCounts(node, -1);
        while (node != 0 && nodes[node + CountIndex] < NodeCollapseCount) node = Collapse(node);
    }

    /// <summary>Puts one leaf in the place of a node that holds few entries, all of them in leaves of its own.</summary>
    /// <returns>Where the node's parent begins afterwards.</returns>
    private int Collapse(int node)
    {
        var parent = nodes[node];
        var gathered = new OctreeLeaf<T>(parent);
        for (var slot = 0; slot < ChildCount; slot++)
        {
            var child = nodes[node + ChildIndexOffset + slot];
            if (child == 0) continue;
            nodes[node + ChildIndexOffset + slot] = 0;
            foreach (var entry in leafs[~child].Entries) gathered.Add(entry);
            leafs[~child].Release();
            ForgetLeaf(~child);
        }
        ReplaceChild(parent, node, ~leafCount);
        Append(gathered);

        nodesEnd -= NodeSize;
        if (node == nodesEnd) return parent;
        MoveLastNode(node);
        return parent == nodesEnd ? node : parent;
    }

    private int AddLeaf(int parent, int slot)
    {
        nodes[parent + ChildIndexOffset + slot] = ~leafCount;
        Append(new OctreeLeaf<T>(parent));
        return leafCount - 1;
    }

    private void Append(in OctreeLeaf<T> leaf)
    {
        if (leafCount == leafs.Length) Array.Resize(ref leafs, leafCount * 2);
        leafs[leafCount++] = leaf;
    }

    private int AddNode(int parent, int slot)
    {
        if (nodesEnd == nodes.Length) Array.Resize(ref nodes, nodesEnd * 2);
        var node = nodesEnd;
        nodesEnd += NodeSize;
        Array.Clear(nodes, node, NodeSize);
        nodes[node] = parent;
        nodes[parent + ChildIndexOffset + slot] = node;
        return node;
    }

    /// <summary>Takes a leaf out of the list of leaves and moves the last one into the gap.</summary>
    private void ForgetLeaf(int leaf)
    {
        var last = --leafCount;
        if (leaf != last)
        {
            leafs[leaf] = leafs[last];
            ReplaceChild(leafs[leaf].Parent, ~last, ~leaf);
        }
        leafs[last] = default;
    }

    /// <summary>Moves the node behind the end of the used ones into a gap.</summary>
    private void MoveLastNode(int gap)
    {
        Array.Copy(nodes, nodesEnd, nodes, gap, NodeSize);
        ReplaceChild(nodes[gap], nodesEnd, gap);
        for (var slot = 0; slot < ChildCount; slot++)
        {
            var child = nodes[gap + ChildIndexOffset + slot];
            if (child > 0) nodes[child] = gap;
            else if (child < 0) leafs[~child].Parent = gap;
        }
    }

    private void ReplaceChild(int node, int old, int replacement)
    {
        var children = nodes.AsSpan(node + ChildIndexOffset, ChildCount);
        children[children.IndexOf(old)] = replacement;
    }

    /// <summary>Changes the count of a node and of all nodes above it.</summary>
    private void ChangeCounts(int node, int change)
    {
        while (true)
        {
            nodes[node + CountIndex] += change;
            if (node == 0) return;
            node = nodes[node];
        }
    }
}
