using System.IO.Enumeration;
using System.Reflection;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>One method that a scene can call, and what it wants to be given.</summary>
internal sealed class SceneCall(MethodInfo method, string? name)
{
    private static readonly NullabilityInfoContext Nullability = new();

    private readonly (ParameterInfo Info, bool Optional)[] wanted =
        [.. method.GetParameters().Select(info => (info, Nullability.Create(info).WriteState == NullabilityState.Nullable))];

    /// <summary>A method without a name that wants a text takes every call of one word or more: the first one is already for it.</summary>
    private readonly bool takesFirstWord = name is null && method.GetParameters().Any(info => info.ParameterType == typeof(string));

    public string? Name { get; } = name;

    public bool Answers(ActionCall call) => (Name, call.Name) switch
    {
        (null, null) => !takesFirstWord,
        (null, _) => takesFirstWord,
        (_, null) => false,
        var (known, called) => FileSystemName.MatchesSimpleExpression(known, called, ignoreCase: false),
    };

    /// <summary>The values for the method, and the first thing that is wrong with them.</summary>
    /// <returns>No values when something is missing that the method can't do without.</returns>
    public object?[]? Fit(ActionCall call, out string? complaint)
    {
        complaint = null;
        var values = new object?[wanted.Length];
        var (things, words, numbers, switches) = (0, takesFirstWord ? 0 : 1, 0, 0);
        for (var i = 0; i < values.Length; i++)
        {
            var (info, optional) = wanted[i];
            var kind = info.ParameterType;
            if (kind.GetElementType() is { } element)
            {
                var count = info.GetCustomAttribute<CountAttribute>()?.Count ?? Math.Max(0, call.Things.Count - things);
                var taken = Take(call, element, things, count);
                things += count;
                values[i] = taken;
                if (taken.Length < count) complaint ??= $"wants {count} {element.Name} as its {info.Name}, not {taken.Length}";
                continue;
            }

            values[i] = info.IsDefined(typeof(CallerAttribute)) ? call.Trigger
                : kind == typeof(string) ? call.Words.ElementAtOrDefault(words++)
                : kind == typeof(int) ? At(call.Numbers, numbers++)
                : kind == typeof(bool) ? At(call.Switches, switches++)
                : call.Things.ElementAtOrDefault(things++)?.As(kind);
            if (values[i] is not null || optional) continue;
            complaint = $"wants a {kind.Name} as its {info.Name}";
            return null;
        }

        if (call.Things.Count > things) complaint ??= $"takes {things} things, not {call.Things.Count}";
        return values;
    }

    public void Run(object script, object?[] values) => method.Invoke(script, BindingFlags.DoNotWrapExceptions, null, values, null);

    private static object? At<T>(IReadOnlyList<T> list, int place) => place < list.Count ? list[place] : null;

    private static Array Take(ActionCall call, Type kind, int from, int count)
    {
        var found = call.Things.Skip(from).Take(count).Select(thing => thing.As(kind)).OfType<object>().ToArray();
        var typed = Array.CreateInstance(kind, found.Length);
        Array.Copy(found, typed, found.Length);
        return typed;
    }
}
