/*
 * Sorts entries: LogHub.Print skips Message and prints Exception with its trace.
 */
namespace BrassKey.Engine.Logging;

public enum LogKind
{
    Message,
    Warning,
    Error,
    Exception,
}
