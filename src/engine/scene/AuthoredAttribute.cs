namespace BrassKey.Engine.Scene;

/// <summary>
/// Marks a property of a component that a template fills and that a copy of the object takes over.
/// Everything else is running state, which no copy carries.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute
{
}
