namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// Marks what a scene can ask of its script. The method's parameters are what the scene has to give, in their order; a
/// nullable one may be missing.
/// </summary>
/// <param name="name">
/// The first word of the call, in which ? stands for any letter and * for any number of them; none for calls that bring no
/// words, or whose first word is a value already.
/// </param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
}
