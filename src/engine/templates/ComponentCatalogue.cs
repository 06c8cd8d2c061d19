/*
 * Scans assemblies by reflection once, when it is built, and indexes the concrete Component
 * subclasses by class name and, where they carry a TemplateKeyAttribute, by its key. Lookups then
 * only read these two maps.
 */
using System.Reflection;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>The component types that templates can name.</summary>
internal sealed class ComponentCatalogue
{
    private readonly Dictionary<string, Type> byName = [];
    private readonly Dictionary<string, (Type Type, string? MainMember)> byKey = [];

    public ComponentCatalogue(params IEnumerable<Assembly> assemblies)
    {
        // Without Distinct, an engine assembly that is also passed in would be scanned twice, and
        // its types would clash with themselves.
        foreach (var type in assemblies.Prepend(typeof(Component).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()))
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Component))) continue;
            if (!byName.TryAdd(type.Name, type))
                throw new InvalidOperationException($"Two components are named {type.Name}: templates couldn't tell them apart.");
            // Add throws on a second type with the same key.
            if (type.GetCustomAttribute<TemplateKeyAttribute>(inherit: false) is { } key) byKey.Add(key.Key, (type, key.MainMember));
        }
    }

    public IReadOnlyCollection<string> Keys => byKey.Keys;

    public Type? ByName(string name) => byName.GetValueOrDefault(name);

    internal bool TryKey(string key, out Type type, out string? mainMember)
    {
        // A miss leaves the entry at its default, so type is null then: check the result first.
        var found = byKey.TryGetValue(key, out var entry);
        (type, mainMember) = entry;
        return found;
    }
}
