using System.Collections;
using System.Diagnostics.CodeAnalysis;
using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Collections.Graphs;

/// <summary>
/// A graph whose nodes are known by their keys, with breadth-first searches. Searches append to the list they are given
/// and write a path from its goal back to its start. All graphs with the same key type share their spare nodes, so they
/// belong to one thread.
/// </summary>
/// <typeparam name="T">The type of the keys.</typeparam>
/// <param name="connectionType">Whether edges lead one way or both.</param>
public sealed class Graph<T>(GraphConnectionType connectionType) : IEnumerable<IGraphNode<T>> where T : notnull
{
    private static readonly Pool<Node> SpareNodes = new();

    private readonly Dictionary<T, Node> nodes = [];

    /// <summary>Makes an empty graph whose edges lead both ways.</summary>
    public Graph()
        : this(GraphConnectionType.Undirected)
    {
    }

    /// <summary>Whether edges lead one way or both.</summary>
    public GraphConnectionType ConnectionType => connectionType;

    /// <summary>The node of a key.</summary>
    /// <exception cref="KeyNotFoundException">The key is missing.</exception>
    public IGraphNode<T> this[T key] => nodes[key];

    /// <summary>Adds a key without edges.</summary>
    /// <exception cref="InvalidOperationException">The key is present.</exception>
    public void Add(T key)
    {
        if (!TryAdd(key)) throw new InvalidOperationException("The key already exists in the graph.");
    }

    /// <summary>Adds a key without edges; false when it is present.</summary>
    public bool TryAdd(T key)
    {
        if (nodes.ContainsKey(key)) return false;
        GetOrAdd(key);
        return true;
    }

    /// <summary>Whether the key is present.</summary>
    public bool Contains(T key) => nodes.ContainsKey(key);

    /// <summary>Hands out the node of a key; false when the key is missing.</summary>
    public bool TryGetNode(T key, [NotNullWhen(true)] out IGraphNode<T>? node)
    {
        node = nodes.GetValueOrDefault(key);
        return node is not null;
    }

    /// <summary>Removes all keys and edges.</summary>
    public void Clear()
    {
        foreach (var node in nodes.Values) Recycle(node);
        nodes.Clear();
    }

    /// <summary>Makes an edge between two present keys; false when a key is missing or the edge exists.</summary>
    public bool TryMakeEdge(T from, T to) =>
        nodes.TryGetValue(from, out var start) && nodes.TryGetValue(to, out var end) && Connect(start, end);

    /// <summary>Makes an edge, and before it the keys that are missing.</summary>
    public void MakeEdgeAndNodes(T from, T to) => Connect(GetOrAdd(from), GetOrAdd(to));

    /// <summary>Whether an edge leads from one key to the other; false also when a key is missing.</summary>
    public bool HasEdge(T from, T to) =>
        nodes.TryGetValue(from, out var start) && nodes.TryGetValue(to, out var end) && start.Edges.Contains(end);

    /// <summary>Removes an edge, in an undirected graph both ways; false when there is none.</summary>
    public bool RemoveEdge(T from, T to)
    {
        if (!nodes.TryGetValue(from, out var start) || !nodes.TryGetValue(to, out var end) || !start.Edges.Remove(end))
            return false;
        if (connectionType == GraphConnectionType.Undirected) end.Edges.Remove(start);
        return true;
    }

    /// <summary>Removes a key and every edge from and to it; false when the key is missing.</summary>
    public bool Remove(T key)
    {
        if (!nodes.Remove(key, out var node)) return false;
        IEnumerable<Node> neighbours = connectionType == GraphConnectionType.Undirected ? node.Edges : nodes.Values;
        foreach (var neighbour in neighbours)
        {
            // An edge to itself goes with the node; removing it here would change the list that is being walked.
            if (neighbour != node) neighbour.Edges.Remove(node);
        }

        Recycle(node);
        return true;
    }

    /// <summary>Finds a path with as few edges as possible.</summary>
    /// <param name="from">Where the path starts.</param>
    /// <param name="to">Where it ends.</param>
    /// <param name="output">Receives the keys of the path, the goal first and the start last.</param>
    /// <returns>Whether there is a path.</returns>
    /// <exception cref="ArgumentNullException"><paramref name="output"/> is null.</exception>
    /// <exception cref="InvalidOperationException"><paramref name="from"/> is missing.</exception>
    public bool FindShortestPath(T from, T to, IList<T> output) => FindShortestPath(from, to, _ => true, output);

    /// <inheritdoc cref="FindShortestPath(T, T, IList{T})"/>
    /// <param name="canUseNode">Whether a path may lead through a key. Start and goal are not asked about.</param>
    public bool FindShortestPath(T from, T to, Func<T, bool> canUseNode, IList<T> output)
    {
        ArgumentNullException.ThrowIfNull(canUseNode);
        ArgumentNullException.ThrowIfNull(output);
        var start = StartOf(from);
        if (EqualityComparer<T>.Default.Equals(from, to))
        {
            output.Add(from);
            return true;
        }

        return nodes.TryGetValue(to, out var goal) && FindPath(start, node => node == goal, canUseNode, output);
    }

    /// <summary>Finds a path to the goal that the fewest edges lead to.</summary>
    /// <param name="from">Where the path starts.</param>
    /// <param name="to">The goals. When the start is one of them there is nothing to walk, and nothing is written.</param>
    /// <param name="output">Receives the keys of the path, the goal first and the start last.</param>
    /// <returns>Whether there is a path.</returns>
    /// <exception cref="ArgumentNullException"><paramref name="to"/> or <paramref name="output"/> is null.</exception>
    /// <exception cref="ArgumentException"><paramref name="to"/> is empty.</exception>
    /// <exception cref="InvalidOperationException"><paramref name="from"/> is missing.</exception>
    public bool FindShortestPathToNearest(T from, IList<T> to, IList<T> output)
    {
        ArgumentNullException.ThrowIfNull(to);
        if (to.Count == 0) throw new ArgumentException("Needs at least one goal key to find the path.", nameof(to));
        ArgumentNullException.ThrowIfNull(output);
        var start = StartOf(from);
        return to.Contains(from) || FindPath(start, node => to.Contains(node.Key), _ => true, output);
    }

    /// <summary>Collects matching keys around a start, the nearest first.</summary>
    /// <param name="from">Where the search starts; it leads on from there in any case.</param>
    /// <param name="canUseNode">Whether the search may lead on from a key. A refused key can still match.</param>
    /// <param name="match">Whether a key is wanted.</param>
    /// <param name="output">Receives the wanted keys.</param>
    /// <exception cref="InvalidOperationException"><paramref name="from"/> is missing.</exception>
    /// <exception cref="ArgumentNullException"><paramref name="output"/> or a test is null.</exception>
    public void FindConnectedMatches(T from, Func<T, bool> canUseNode, Func<T, bool> match, ICollection<T> output)
    {
        var start = StartOf(from);
        if (output is null) throw new ArgumentNullException(nameof(output), "The output collection must not be null.");
        ArgumentNullException.ThrowIfNull(canUseNode);
        ArgumentNullException.ThrowIfNull(match);
        if (match(from)) output.Add(from);
        Search(start, node =>
        {
            if (match(node.Key)) output.Add(node.Key);
            return false;
        }, canUseNode, out _);
    }

    /// <inheritdoc/>
    public IEnumerator<IGraphNode<T>> GetEnumerator() => nodes.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static void Recycle(Node node)
    {
        node.Reuse();
        SpareNodes.Put(node);
    }

    private Node GetOrAdd(T key)
    {
        if (nodes.TryGetValue(key, out var node)) return node;
        node = SpareNodes.Get();
        node.Key = key;
        nodes.Add(key, node);
        return node;
    }

    private bool Connect(Node from, Node to)
    {
        if (from.Edges.Contains(to)) return false;
        from.Edges.Add(to);
        if (connectionType == GraphConnectionType.Undirected) to.Edges.Add(from);
        return true;
    }

    private Node StartOf(T from) =>
        nodes.GetValueOrDefault(from) ?? throw new InvalidOperationException("The from key is not part of the graph.");

    private bool FindPath(Node start, Func<Node, bool> isGoal, Func<T, bool> canUseNode, IList<T> output)
    {
        var goal = Search(start, isGoal, canUseNode, out var origins);
        if (goal is null) return false;
        for (var node = goal; node != start; node = origins[node]) output.Add(node.Key);
        output.Add(start.Key);
        return true;
    }

    /// <summary>Walks outwards from the start, the nearest nodes first, and asks once about each other node it meets.</summary>
    /// <param name="start">Where it begins.</param>
    /// <param name="isGoal">Whether a node ends the search.</param>
    /// <param name="canUseNode">Whether to go on from a key. It may search the graph itself.</param>
    /// <param name="origins">From where each node was reached.</param>
    /// <returns>The first goal, or null.</returns>
    private static Node? Search(
        Node start, Func<Node, bool> isGoal, Func<T, bool> canUseNode, out Dictionary<Node, Node> origins)
    {
        origins = new() { [start] = start };
        var frontier = new Queue<Node>([start]);
        while (frontier.TryDequeue(out var node))
        {
            foreach (var next in node.Edges)
            {
                if (!origins.TryAdd(next, node)) continue;
                if (isGoal(next)) return next;
                if (canUseNode(next.Key)) frontier.Enqueue(next);
            }
        }

        return null;
    }

    private sealed class Node : IGraphNode<T>
    {
        public List<Node> Edges { get; } = [];

        public T Key { get; set; } = default!;

        public int Count => Edges.Count;

        public bool HasEdgeTo(IGraphNode<T> node) => node is Node other && Edges.Contains(other);

        public IEnumerator<IGraphNode<T>> GetEnumerator() => Edges.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        public void Reuse()
        {
            Edges.Clear();
            Key = default!;
        }
    }
}
