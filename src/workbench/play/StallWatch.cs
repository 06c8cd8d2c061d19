namespace BrassKey.Workbench.Play;

/// <summary>Names the step in which a game stands still because something in it never ends: the game itself can't any more.</summary>
public sealed class StallWatch(Player player) : IDisposable
{
    /// <summary>Even a busy machine needs less for one frame.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private (string? Step, long Frame) seen;
    private Timer? timer;

    public StallWatch Start()
    {
        timer = new Timer(_ => Look(), null, Patience, Patience);
        return this;
    }

    public void Dispose() => timer?.Dispose();

    private void Look()
    {
        var now = (player.Step, player.IsRunning ? player.Host.Stage.Frame : 0);
        if (now.Step is not null && now == seen)
        {
            // The one thing that also a test run shows of a program that ended.
            Console.Error.WriteLine($"{now.Step}: the game stands still. Something in it never ends.");
            Environment.Exit(1);
        }

        seen = now;
    }
}
