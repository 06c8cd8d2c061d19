namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// Marks a script's field that holds things which the scene names in its <c>groups</c>: a list, or the only one. They are there
/// before the first call. <see cref="CountAttribute"/> says how many a list has; what is nullable may be missing.
/// </summary>
/// <param name="name">The group; the field's own name when left out.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GroupAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
}
