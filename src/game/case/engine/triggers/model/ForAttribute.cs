namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Tells which kinds of an event, condition or result read a field. The check complains where another kind has it.</summary>
/// <param name="kinds">The kinds.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ForAttribute(params object[] kinds) : Attribute
{
    public IReadOnlyList<object> Kinds { get; } = kinds;

    /// <summary>Without it these kinds do nothing.</summary>
    public bool Needed { get; init; }
}
