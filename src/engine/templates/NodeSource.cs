namespace BrassKey.Engine.Templates;

/// <summary>An object as written, with everything that it uses put in place.</summary>
internal sealed class NodeSource
{
    public Dictionary<string, SourceValue> Keys { get; } = [];

    public List<ComponentSource> Components { get; } = [];

    public List<NodeSource> Children { get; } = [];

    /// <summary>The names inside the template that this object is made of, when it is another one's root.</summary>
    public NodeScope? Inner { get; set; }

    /// <summary>Place among all objects of the finished template, parents first.</summary>
    public int Index { get; set; }

    public string Path { get; set; } = string.Empty;

    public string Name => Keys.TryGetValue("name", out var name) && name.Json.ValueKind == System.Text.Json.JsonValueKind.String
        ? name.Json.GetString()!
        : Keys.TryGetValue("ref", out var handle) ? handle.Json.ToString() : "object";
}
