namespace BrassKey.Engine.Host;

/// <summary>The game can't be played now.</summary>
/// <param name="message">What is the matter, in English.</param>
/// <param name="problem">The same for those who say it in the player's language.</param>
/// <param name="folder">The folder that it is about.</param>
public sealed class HostException(string message, HostProblem problem = HostProblem.Desktop, string? folder = null) : Exception(message)
{
    public HostProblem Problem { get; } = problem;

    public string? Folder { get; } = folder;
}
