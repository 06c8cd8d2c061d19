using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// What a scene asks of its case script, when it gives more than one kind of value: usually a name and some of its things.
/// Lists that the author left empty are missing, so each is found by its kind.
/// </summary>
/// <param name="trigger">The trigger that the author handed over; often the one that shows when a puzzle is solved.</param>
/// <param name="lists">The lists as they come.</param>
public readonly struct ActionCall(VoTrigger? trigger, object[] lists)
{
    private readonly AnyReference[] things = Find<AnyReference>(lists);

    public VoTrigger? Trigger { get; } = trigger;

    /// <summary>What is to be done; none in scripts that do one thing only.</summary>
    public string? Name => Words.Count > 0 ? Words[0] : null;

    /// <summary>The name, and what the author wrote behind it.</summary>
    public IReadOnlyList<string> Words { get; } = Find<string>(lists);

    public IReadOnlyList<int> Numbers { get; } = Find<int>(lists);

    /// <summary>How many things there are.</summary>
    public int Count => things.Length;

    /// <summary>One of the things, by its place.</summary>
    /// <returns>None when there is nothing of that kind in that place.</returns>
    public T? Thing<T>(int place)
        where T : class => place < things.Length ? things[place].As<T>() : null;

    /// <summary>The things from one place on. What isn't of that kind is left out.</summary>
    public List<T> Things<T>(int from = 0, int count = int.MaxValue)
        where T : class => [.. things.Skip(from).Take(count).Select(thing => thing.As<T>()).OfType<T>()];

    internal object? Thing(Type kind, int place) => place < things.Length ? things[place].As(kind) : null;

    internal Array Things(Type kind, int from, int count)
    {
        var found = things.Skip(from).Take(count).Select(thing => thing.As(kind)).Where(thing => thing is not null).ToArray();
        var typed = Array.CreateInstance(kind, found.Length);
        Array.Copy(found, typed, found.Length);
        return typed;
    }

    private static T[] Find<T>(object[] lists) => lists.OfType<T[]>().FirstOrDefault() ?? [];
}
