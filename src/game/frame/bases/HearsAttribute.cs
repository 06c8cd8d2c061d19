namespace BrassKey.Game.Frame.Bases;

/// <summary>
/// Marks the method that answers a message. Its parameters are what the message carries, and the build holds every sender
/// to them. What has a default may be left out.
/// </summary>
/// <param name="message">One of the receiver's message ids.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true, Inherited = false)]
public sealed class HearsAttribute(object message) : Attribute
{
    public int Id { get; } = Convert.ToInt32(message, CultureInfo.InvariantCulture);
}
