using System.Reflection;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>One method that a scene can call, and what it wants to be given.</summary>
internal sealed class SceneCall(MethodInfo method, string? name)
{
    private static readonly NullabilityInfoContext Nullability = new();

    private readonly (ParameterInfo Info, bool Optional)[] wanted =
        [.. method.GetParameters().Select(info => (info, Nullability.Create(info).WriteState == NullabilityState.Nullable))];

    public string? Name { get; } = name;

    /// <summary>The values for the method, and the first thing that is wrong with them.</summary>
    /// <returns>No values when something is missing that the method can't do without.</returns>
    public object?[]? Fit(ActionCall call, out string? complaint)
    {
        complaint = null;
        var values = new object?[wanted.Length];
        var place = 0;
        for (var i = 0; i < values.Length; i++)
        {
            var (info, optional) = wanted[i];
            if (info.ParameterType.GetElementType() is { } kind)
            {
                var count = info.GetCustomAttribute<CountAttribute>()?.Count;
                var taken = call.Things(kind, place, count ?? int.MaxValue);
                place += count ?? taken.Length;
                values[i] = taken;
                if (count is { } all && taken.Length < all) complaint ??= $"wants {all} {kind.Name} as its {info.Name}, not {taken.Length}";
                continue;
            }

            values[i] = info.IsDefined(typeof(CallerAttribute)) ? call.Trigger : call.Thing(info.ParameterType, place++);
            if (values[i] is not null || optional) continue;
            complaint = $"wants a {info.ParameterType.Name} as its {info.Name}";
            return null;
        }

        if (call.Count > place) complaint ??= $"takes {place} things, not {call.Count}";
        return values;
    }

    public void Run(object script, object?[] values) => method.Invoke(script, BindingFlags.DoNotWrapExceptions, null, values, null);
}
