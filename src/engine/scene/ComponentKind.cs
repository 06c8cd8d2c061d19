/*
 * Reflects over a component type to find its authored properties and which of Start, Update and
 * Animate it overrides. Callers enter through Of, which keeps the answer in a process-wide table.
 * An instance doesn't change once its constructor has run, so games and threads can share it.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace BrassKey.Engine.Scene;

/// <summary>What the engine knows of a component type: its authored members and which callbacks it really has.</summary>
internal sealed class ComponentKind
{
    /// <summary>
    /// DeclaredOnly makes each level yield just its own properties; without it the walk over base
    /// types would list inherited ones again.
    /// </summary>
    private const BindingFlags AllMembers = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    // Facts about types, the same for every game of the process.
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private readonly Dictionary<string, AuthoredMember> byName;

    private ComponentKind(Type type)
    {
        Type = type;
        HasStart = Overrides(type, nameof(Component.Start));
        HasUpdate = Overrides(type, nameof(Component.Update));
        HasAnimate = Overrides(type, nameof(Component.Animate));

        var nullability = new NullabilityInfoContext();
        var members = new List<AuthoredMember>();
        // Base types first, so that members stand in declared order.
        var line = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType) line.Push(level);
        foreach (var level in line)
        {
            members.AddRange(level.GetProperties(AllMembers)
                .Where(member => member.IsDefined(typeof(AuthoredAttribute), false))
                .Select(member => new AuthoredMember(member, nullability)));
        }

        Members = members;
        // Names must be unique through the whole inheritance chain, ignoring case, or ToDictionary
        // throws.
        byName = members.ToDictionary(member => member.Name, StringComparer.OrdinalIgnoreCase);
    }

    public Type Type { get; }

    public IReadOnlyList<AuthoredMember> Members { get; }

    internal bool HasStart { get; }

    internal bool HasUpdate { get; }

    internal bool HasAnimate { get; }

    /// <summary>
    /// Threads racing on a new type may each build a kind, but all get the one that was stored.
    /// </summary>
    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, known => new ComponentKind(known));

    public AuthoredMember? Member(string name) => byName.GetValueOrDefault(name);

    /// <summary>
    /// The lookup finds the most derived version: ContactBox has no Update of its own, so Component
    /// declares it and the answer is false. A callback made public would not be found, and this
    /// would throw.
    /// </summary>
    private static bool Overrides(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.NonPublic | BindingFlags.Instance)!.DeclaringType != typeof(Component);
}
