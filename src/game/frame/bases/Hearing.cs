using System.Collections.Concurrent;
using System.Reflection;

namespace BrassKey.Game.Frame.Bases;

/// <summary>Hands numbered messages to the methods that answer them.</summary>
internal sealed class Hearing
{
    private const BindingFlags OwnMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // Facts about types, the same for every game of the process.
    private static readonly ConcurrentDictionary<Type, Hearing> Known = new();

    private readonly Dictionary<int, (MethodInfo Method, ParameterInfo[] Wanted)> answers = [];

    private Hearing(Type type)
    {
        for (var level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            foreach (var method in level.GetMethods(OwnMethods))
            {
                foreach (var message in method.GetCustomAttributes<HearsAttribute>()) answers.TryAdd(message.Id, (method, method.GetParameters()));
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
            if (!Known.GetOrAdd(listener.GetType(), type => new Hearing(type)).answers.TryGetValue(id, out var answer)) continue;
            var values = new object?[answer.Wanted.Length];
            for (var i = 0; i < values.Length; i++) values[i] = i < objs.Length ? objs[i] : answer.Wanted[i].DefaultValue;
            return answer.Method.Invoke(listener, BindingFlags.DoNotWrapExceptions, null, values, null);
        }

        return null;
    }
}
