namespace BrassKey.Workbench.Play;

/// <summary>A walk-through didn't go as written.</summary>
public sealed class PlayFailure(string message) : Exception(message);
