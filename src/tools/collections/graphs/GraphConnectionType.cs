namespace BrassKey.Tools.Collections.Graphs;

/// <summary>Whether the edges of a graph lead one way or both.</summary>
public enum GraphConnectionType
{
    /// <summary>An edge leads from its first key to its second alone.</summary>
    Directed = 0,

    /// <summary>Every edge leads both ways.</summary>
    Undirected = 1,
}
