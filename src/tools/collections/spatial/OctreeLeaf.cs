using System.Buffers;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>The entries of one undivided part of an octree. Its storage is borrowed from .NET's shared arrays.</summary>
internal struct OctreeLeaf<T>(int parent)
{
    /// <summary>The entries that a leaf holds before it is divided.</summary>
    public const int DefaultCapacity = 64;

    /// <summary>Where the node that holds the leaf begins.</summary>
    public int Parent = parent;

    /// <summary>The entries, packed at the front.</summary>
    public ItemEntry<T>[] Content = ArrayPool<ItemEntry<T>>.Shared.Rent(DefaultCapacity);

    /// <summary>The number of entries.</summary>
    public int Count;

    public readonly ReadOnlySpan<ItemEntry<T>> Entries => Content.AsSpan(0, Count);

    public readonly bool IsFull => Count == Content.Length;

    public readonly int IndexOf(in ItemEntry<T> entry)
    {
        for (var i = 0; i < Count; i++)
        {
            if (Content[i].Matches(entry)) return i;
        }
        return -1;
    }

    public void Add(in ItemEntry<T> entry) => Content[Count++] = entry;

    /// <summary>Fills the gap with the last entry.</summary>
    public void RemoveAt(int index)
    {
        Content[index] = Content[--Count];
        Content[Count] = default;
    }

    public void DoubleCapacity()
    {
        var larger = this with { Content = ArrayPool<ItemEntry<T>>.Shared.Rent(Content.Length * 2) };
        Entries.CopyTo(larger.Content);
        Release();
        this = larger;
    }

    /// <summary>Gives the storage back. The leaf must not be used afterwards.</summary>
    public readonly void Release()
    {
        Array.Clear(Content, 0, Count);
        ArrayPool<ItemEntry<T>>.Shared.Return(Content);
    }
}
