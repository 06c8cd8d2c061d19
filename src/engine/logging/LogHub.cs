namespace BrassKey.Engine.Logging;

/// <summary>Hands every entry to the listeners and prints it, unless a host has taken the printing over.</summary>
public sealed class LogHub
{
    private readonly Lock gate = new();
    private Action<LogEntry>[] listeners = [];

    /// <summary>Where entries are written down; the error stream unless a host says otherwise.</summary>
    public Action<LogEntry> Sink { get; set; } = Print;

    public void Listen(Action<LogEntry> listener)
    {
        lock (gate) listeners = [.. listeners, listener];
    }

    public void Unlisten(Action<LogEntry> listener)
    {
        lock (gate) listeners = [.. listeners.Where(known => known != listener)];
    }

    public void Write(LogEntry entry)
    {
        Sink(entry);
        foreach (var listener in listeners) listener(entry);
    }

    /// <summary>Messages only tell how things stand. A terminal is spared them.</summary>
    internal static void Print(LogEntry entry)
    {
        if (entry.Kind == LogKind.Message) return;
        var text = entry.Kind == LogKind.Exception ? entry.Trace : entry.Text;
        try
        {
            Console.Error.WriteLine($"{entry.Kind.ToString().ToLowerInvariant()}: {text}");
        }
        catch (IOException)
        {
            // The terminal that the game was started from is closed. It plays on.
        }
    }
}
