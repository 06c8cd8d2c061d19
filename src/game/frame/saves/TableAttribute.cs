namespace BrassKey.Game.Frame.Saves;

/// <summary>Marks the rows of an authored table and tells where it lies, so that the check can read it.</summary>
/// <param name="keys">The table's key among the assets; several when the game has variants of it.</param>
[AttributeUsage(AttributeTargets.Class)]
public class TableAttribute(params string[] keys) : Attribute
{
    public IReadOnlyList<string> Keys { get; } = keys;

    /// <summary>It is one record instead of rows.</summary>
    public bool IsOne { get; init; }

    /// <summary>A variant can do without rows.</summary>
    public bool MayBeEmpty { get; init; }
}
