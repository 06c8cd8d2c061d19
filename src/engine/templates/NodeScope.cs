namespace BrassKey.Engine.Templates;

/// <summary>
/// The names by which one file's components find its objects. A template used inside another has a scope of its own, so
/// two buttons may both hold a "label".
/// </summary>
internal sealed class NodeScope(string file)
{
    private readonly Dictionary<string, NodeSource> nodes = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> refs = new(StringComparer.OrdinalIgnoreCase);

    public string File { get; } = file;

    public IReadOnlyDictionary<string, NodeSource> Nodes => nodes;

    /// <returns>False when another object has the same ref.</returns>
    public bool Add(NodeSource node, string handle, bool isRef)
    {
        if (isRef)
        {
            nodes[handle] = node;
            return refs.Add(handle);
        }

        // Names may repeat; the first one counts, and a ref goes before any name.
        nodes.TryAdd(handle, node);
        return true;
    }
}
