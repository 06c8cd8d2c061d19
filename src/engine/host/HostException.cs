namespace BrassKey.Engine.Host;

/// <summary>The machine can't show the game. The message is for the player.</summary>
public sealed class HostException(string message) : Exception(message);
