namespace BrassKey.Engine.Host;

/// <summary>The game can't be played now. The message is for the player.</summary>
/// <param name="message">What is the matter.</param>
/// <param name="seen">Whether the desktop shows it anyway.</param>
public sealed class HostException(string message, bool seen = false) : Exception(message)
{
    public bool Seen { get; } = seen;
}
