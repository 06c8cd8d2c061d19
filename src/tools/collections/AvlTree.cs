using System.Diagnostics.CodeAnalysis;

namespace BrassKey.Tools.Collections;

/// <summary>
/// A map that finds, adds and removes in logarithmic time, kept as a height-balanced search tree. Unlike a sorted
/// dictionary it has no enumeration, and refuses or replaces a present key as asked. For one thread at a time.
/// </summary>
/// <typeparam name="TKey">The keys; their own comparison orders them.</typeparam>
/// <typeparam name="TValue">The values.</typeparam>
public sealed class AvlTree<TKey, TValue> where TKey : notnull, IComparable<TKey>
{
    private Node? root;

    /// <summary>The number of keys.</summary>
    public int Count { get; private set; }

    /// <summary>The value of a key.</summary>
    /// <exception cref="ArgumentException">The key is missing.</exception>
    public TValue this[TKey key] =>
        Find(key) is { } node ? node.Value : throw new ArgumentException("The key isn't part of this collection.", nameof(key));

    /// <summary>Adds a pair. False, and nothing changes, when the key is present.</summary>
    public bool Add(TKey key, TValue value)
    {
        var before = Count;
        Insert(ref root, key, value, replace: false);
        return Count > before;
    }

    /// <summary>Adds a pair, or replaces the value of a present key.</summary>
    public void SetValue(TKey key, TValue value) => Insert(ref root, key, value, replace: true);

    /// <summary>Whether the key is present.</summary>
    public bool ContainsKey(TKey key) => Find(key) is not null;

    /// <summary>Hands out the value of a key; false when the key is missing.</summary>
    public bool TryGet(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var node = Find(key);
        value = node is null ? default : node.Value;
        return node is not null;
    }

    /// <summary>Removes a key and its value; false when the key is missing.</summary>
    public bool Remove(TKey key)
    {
        var before = Count;
        Remove(ref root, key);
        return Count < before;
    }

    private Node? Find(TKey key)
    {
        var node = root;
        while (node is not null)
        {
            var order = key.CompareTo(node.Key);
            if (order == 0) return node;
            node = order < 0 ? node.Left : node.Right;
        }

        return null;
    }

    /// <returns>Whether the subtree's height changed, so that the nodes above must be looked at.</returns>
    private bool Insert(ref Node? slot, TKey key, TValue value, bool replace)
    {
        if (slot is not { } node)
        {
            slot = new Node(key, value);
            Count++;
            return true;
        }

        var order = key.CompareTo(node.Key);
        if (order == 0)
        {
            if (replace) node.Value = value;
            return false;
        }

        return Insert(ref order < 0 ? ref node.Left : ref node.Right, key, value, replace) && Rebalance(ref slot);
    }

    /// <inheritdoc cref="Insert"/>
    private bool Remove(ref Node? slot, TKey key)
    {
        if (slot is not { } node) return false;
        var order = key.CompareTo(node.Key);
        if (order != 0) return Remove(ref order < 0 ? ref node.Left : ref node.Right, key) && Rebalance(ref slot);

        Count--;
        if (node.Left is null || node.Right is null)
        {
            slot = node.Left ?? node.Right;
            return true;
        }

        var lower = RemoveFirst(ref node.Right, out var successor);
        successor.Left = node.Left;
        successor.Right = node.Right;
        successor.Height = node.Height;
        slot = successor;
        return lower && Rebalance(ref slot);
    }

    /// <inheritdoc cref="Insert"/>
    private static bool RemoveFirst(ref Node slot, out Node first)
    {
        if (slot.Left is not null) return RemoveFirst(ref slot.Left, out first) && Rebalance(ref slot!);
        first = slot;
        slot = first.Right!;
        return true;
    }

    /// <inheritdoc cref="Insert"/>
    private static bool Rebalance([NotNull] ref Node? slot)
    {
        var before = slot!.Height;
        var balance = Balance(slot);
        if (balance < -1)
        {
            if (Balance(slot.Right!) > 0) RotateRight(ref slot.Right!);
            RotateLeft(ref slot);
        }
        else if (balance > 1)
        {
            if (Balance(slot.Left!) < 0) RotateLeft(ref slot.Left!);
            RotateRight(ref slot);
        }
        else
        {
            Measure(slot);
        }

        return slot.Height != before;
    }

    private static void RotateLeft(ref Node slot)
    {
        var node = slot;
        slot = node.Right!;
        node.Right = slot.Left;
        slot.Left = node;
        Measure(node);
        Measure(slot);
    }

    private static void RotateRight(ref Node slot)
    {
        var node = slot;
        slot = node.Left!;
        node.Left = slot.Right;
        slot.Right = node;
        Measure(node);
        Measure(slot);
    }

    private static int HeightOf(Node? node) => node is null ? 0 : node.Height;

    private static int Balance(Node node) => HeightOf(node.Left) - HeightOf(node.Right);

    private static void Measure(Node node) => node.Height = 1 + int.Max(HeightOf(node.Left), HeightOf(node.Right));

    private sealed class Node(TKey key, TValue value)
    {
        public readonly TKey Key = key;
        public TValue Value = value;
        public int Height = 1;
        public Node? Left;
        public Node? Right;
    }
}
