namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>How many things a list takes; without it, all that are left.</summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Field)]
public sealed class CountAttribute(int count) : Attribute
{
    public int Count { get; } = count;
}
