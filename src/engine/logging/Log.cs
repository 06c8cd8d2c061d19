using BrassKey.Engine.Run;

namespace BrassKey.Engine.Logging;

/// <summary>The log of the running game. May be written from any thread; listeners hear it on that same thread.</summary>
public static class Log
{
    public static void Message(string text) => Write(LogKind.Message, text, string.Empty);

    public static void Warning(string text) => Write(LogKind.Warning, text, string.Empty);

    public static void Error(string text) => Write(LogKind.Error, text, Environment.StackTrace);

    /// <param name="where">What was being done, in a few words.</param>
    public static void Exception(Exception exception, string where) =>
        Write(LogKind.Exception, $"{where}: {exception.GetType().Name}: {exception.Message}", exception.ToString());

    private static void Write(LogKind kind, string text, string trace)
    {
        var entry = new LogEntry(kind, text, trace);
        if (GameRun.IsRunning) GameRun.Current.Need<LogHub>().Write(entry);
        else LogHub.Print(entry);
    }
}
