namespace BrassKey.Tools.Collections.Graphs;

/// <summary>
/// A node of a graph, and the nodes its edges lead to in the order the edges were made. Valid while its key stays in
/// the graph: afterwards the same object may serve another key.
/// </summary>
/// <typeparam name="T">The type of the keys.</typeparam>
public interface IGraphNode<T> : IReadOnlyCollection<IGraphNode<T>>
{
    /// <summary>The key that the node stands for.</summary>
    T Key { get; }

    /// <summary>Whether an edge leads from this node to the other.</summary>
    bool HasEdgeTo(IGraphNode<T> node);
}
