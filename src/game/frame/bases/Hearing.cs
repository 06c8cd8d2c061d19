using System.Collections.Concurrent;
using System.Reflection;

namespace BrassKey.Game.Frame.Bases;

/// <summary>Hands numbered messages to the methods that answer them, and what a panel is shown with to the panel.</summary>
internal sealed class Hearing
{
    private const BindingFlags OwnMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // Facts about types, the same for every game of the process.
    private static readonly ConcurrentDictionary<Type, Hearing> Known = new();

    private readonly Dictionary<int, (MethodInfo Method, ParameterInfo[] Wanted)> answers = [];
    private readonly (MethodInfo Method, ParameterInfo[] Wanted)? shown;

    private Hearing(Type type)
    {
        for (var level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            foreach (var method in level.GetMethods(OwnMethods))
            {
                foreach (var message in method.GetCustomAttributes<HearsAttribute>()) answers.TryAdd(message.Id, (method, method.GetParameters()));
                if (method.IsDefined(typeof(ShownAttribute), inherit: false)) shown ??= (method, method.GetParameters());
            }
        }
    }

    /// <summary>Looks for an answer in all components of the receiver's object, so that a large screen can be made of parts.</summary>
    /// <returns>What the method returns; null when nobody answers.</returns>
    public static object? Tell(Component receiver, int id, object?[] objs)
    {
        for (var part = 0; part < receiver.Object.Components.Count; part++)
        {
            var listener = receiver.Object.Components[part];
            if (Of(listener).answers.TryGetValue(id, out var answer)) return Call(listener, answer, objs);
        }

        return null;
    }

    public static void Show(UIPanelBase panel, object?[] objs)
    {
        var shown = Of(panel).shown!.Value;
        if (objs.Length > shown.Wanted.Length || !shown.Wanted.Skip(objs.Length).All(wanted => wanted.HasDefaultValue))
            throw new ArgumentException($"{panel.GetType().Name} is shown with ({string.Join(", ", shown.Wanted.Select(wanted => wanted.Name))}).");
        Call(panel, shown, objs);
    }

    private static Hearing Of(Component listener) => Known.GetOrAdd(listener.GetType(), type => new Hearing(type));

    private static object? Call(Component listener, (MethodInfo Method, ParameterInfo[] Wanted) answer, object?[] objs)
    {
        var values = new object?[answer.Wanted.Length];
        for (var i = 0; i < values.Length; i++) values[i] = i < objs.Length ? objs[i] : answer.Wanted[i].DefaultValue;
        return answer.Method.Invoke(listener, BindingFlags.DoNotWrapExceptions, null, values, null);
    }
}
