using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// What a scene asks of its case script: usually a name and some of its things. Lists that the author left empty are
/// missing, so each is found by its kind.
/// </summary>
/// <param name="trigger">The trigger that the author handed over; often the one that shows when a puzzle is solved.</param>
/// <param name="lists">The lists as they come.</param>
public sealed class ActionCall(VoTrigger? trigger, object[] lists)
{
    public VoTrigger? Trigger { get; } = trigger;

    /// <summary>What is to be done; none in scripts that do one thing only.</summary>
    public string? Name => Words.FirstOrDefault();

    /// <summary>The name, and what the author wrote behind it.</summary>
    internal IReadOnlyList<string> Words { get; } = Find<string>(lists);

    internal IReadOnlyList<int> Numbers { get; } = Find<int>(lists);

    internal IReadOnlyList<bool> Switches { get; } = Find<bool>(lists);

    internal IReadOnlyList<AnyReference> Things { get; } = Find<AnyReference>(lists);

    private static T[] Find<T>(object[] lists) => lists.OfType<T[]>().FirstOrDefault() ?? [];
}
