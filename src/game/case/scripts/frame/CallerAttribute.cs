namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>Marks the parameter that takes the call's own trigger.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class CallerAttribute : Attribute
{
}
