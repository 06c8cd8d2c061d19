using System.Runtime.Serialization;

namespace BrassKey.Tools.Math;

/// <summary>
/// Values under names, in the order in which they were added. An <see cref="INamedValueSource"/> writes itself into it, and the
/// constructor of its type reads it back. Whoever stores it walks through <see cref="Pairs"/>.
/// </summary>
public sealed class NamedValues
{
    private readonly OrderedDictionary<string, object?> values = [];

    /// <summary>All names with their values.</summary>
    public IReadOnlyCollection<KeyValuePair<string, object?>> Pairs => values;

    /// <summary>Adds a value under a new name.</summary>
    /// <exception cref="ArgumentException">The name is taken.</exception>
    public void Add(string name, object? value) => values.Add(name, value);

    /// <summary>The value under a name.</summary>
    /// <exception cref="SerializationException">There is no such name, or its value is of another type.</exception>
    public T Get<T>(string name)
    {
        if (!values.TryGetValue(name, out var value)) throw new SerializationException($"There is no value named \"{name}\".");
        return value switch
        {
            T typed => typed,
            null when default(T) is null => default!,
            _ => throw new SerializationException(
                $"The value named \"{name}\" is a {value?.GetType().Name ?? "null"}, not a {typeof(T).Name}."),
        };
    }
}
