namespace BrassKey.Engine.Host;

/// <summary>
/// Sees to it that a player's folder is played in one window at a time, as two would overwrite each other's progress. Who
/// opens the game once more gets to see the window that is open.
/// </summary>
public sealed class OnlyWindow : IDisposable
{
    private const int PauseMilliseconds = 100;

    /// <summary>
    /// How long a game may take to close, or to answer. From a slow disk it opens for seconds, and who sees nothing clicks again.
    /// </summary>
    private const int PatienceMilliseconds = 10_000;

    private readonly string call;
    private readonly FileStream claim;
    private long nextLook;

    /// <exception cref="HostException">Another window has the folder, or nothing can be written there.</exception>
    public OnlyWindow(string folder)
    {
        call = Path.Combine(folder, "window.call");
        try
        {
            Directory.CreateDirectory(folder);
            claim = Claim(Path.Combine(folder, "window.lock"));
            File.Delete(call);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new HostException($"The game can't keep your progress in {folder}, so it doesn't start.\n{exception.Message}", HostProblem.Folder, folder);
        }
    }

    /// <summary>Whether the player has opened the game once more since the last look.</summary>
    public bool TakeCall()
    {
        if (Environment.TickCount64 < nextLook) return false;
        nextLook = Environment.TickCount64 + PauseMilliseconds;
        try
        {
            if (!File.Exists(call)) return false;
            File.Delete(call);
            return true;
        }
        catch (IOException)
        {
            // Some desktops keep a file that is still being written. The next look finds it.
            return false;
        }
    }

    public void Dispose() => claim.Dispose();

    /// <summary>The system gives the file free when its owner ends, however that happens.</summary>
    private FileStream Claim(string file)
    {
        for (var waited = 0; ; waited += PauseMilliseconds)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(file))
            {
                if (waited == 0) File.WriteAllText(call, string.Empty);
                else if (!File.Exists(call)) throw new HostException("The game is open already. Its window is in front now.", HostProblem.Open);
                else if (waited >= PatienceMilliseconds) throw new HostException("The game is open already, but doesn't answer. Close it first.", HostProblem.Silent);
            }

            Thread.Sleep(PauseMilliseconds);
        }
    }
}
