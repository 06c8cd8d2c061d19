namespace BrassKey.Engine.Logging;

/// <param name="Trace">Where it was logged; filled for errors and exceptions.</param>
public sealed record LogEntry(LogKind Kind, string Text, string Trace)
{
    /// <summary>Something went wrong that nobody meant.</summary>
    public bool IsFailure => Kind is LogKind.Error or LogKind.Exception;
}
