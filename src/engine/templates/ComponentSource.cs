namespace BrassKey.Engine.Templates;

/// <summary>A component as written: its type and the members that the file fills.</summary>
internal sealed class ComponentSource(Type type, NodeScope scope)
{
    public Type Type { get; } = type;

    /// <summary>Where members that nobody fills look for objects of their name.</summary>
    public NodeScope Scope { get; } = scope;

    public Dictionary<string, SourceValue> Fields { get; } = new(StringComparer.OrdinalIgnoreCase);
}
