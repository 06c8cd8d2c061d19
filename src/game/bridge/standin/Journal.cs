namespace BrassKey.Game.Bridge.Standin;

/// <summary>
/// The log that stays on this machine and takes what a phone would send to analytics. One line an entry, from any
/// thread.
/// </summary>
public sealed class Journal(TextWriter writer) : IDisposable
{
    private const long FullAt = 1 << 20;

    private readonly Lock gate = new();

    /// <summary>
    /// Goes on with the file; a full one is put aside first, in place of the one before. Where it can't be written, say because
    /// another program holds it, nothing is kept: the game can do without.
    /// </summary>
    public static Journal Open(string path)
    {
        try
        {
            var file = new FileInfo(path);
            file.Directory?.Create();
            if (file.Exists && file.Length > FullAt) File.Move(path, path + ".old", overwrite: true);
            return new Journal(new StreamWriter(path, append: true) { AutoFlush = true });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no journal: {exception.Message}");
            return new Journal(TextWriter.Null);
        }
    }

    public void Write(string kind, string? text)
    {
        var line = $"{Clock.Now:yyyy-MM-dd HH:mm:ss} {kind} {text?.ReplaceLineEndings(" | ")}".TrimEnd();
        Try(() => writer.WriteLine(line));
    }

    public void Dispose() => Try(writer.Dispose);

    private void Try(Action write)
    {
        try
        {
            lock (gate) write();
        }
        catch (Exception exception) when (exception is IOException or ObjectDisposedException)
        {
            // A full disk must not stop a game for the sake of its statistics. Logging it would come back here.
        }
    }
}
