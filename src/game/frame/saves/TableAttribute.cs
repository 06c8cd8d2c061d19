namespace BrassKey.Game.Frame.Saves;

/// <summary>Marks the rows of an authored table and tells where it lies, so that the check can read it.</summary>
/// <param name="key">The table's key among the assets.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
