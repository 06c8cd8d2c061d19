namespace BrassKey.Game.Frame.Bases;

/// <summary>
/// Marks the method by which a panel is shown. Its parameters are what the panel wants to be told, and the build holds
/// whoever shows it to them. It ends in the panel's own <c>base.Show()</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class ShownAttribute : Attribute;
