namespace BrassKey.Workbench.Commands;

/// <summary>The command can't be carried out as it was typed; the message says why.</summary>
public sealed class UsageException(string message) : Exception(message);
