using System.Diagnostics;

namespace BrassKey.Workbench.Play;

/// <summary>Names the step in which a game stands still because something in it never ends: the game itself can't any more.</summary>
public sealed class StallWatch(Player player) : IDisposable
{
    /// <summary>No frame is so much work. It is counted by the processor, as a busy machine lets a good game wait, too.</summary>
    private static readonly TimeSpan MostWork = TimeSpan.FromSeconds(30);

    /// <summary>Who waits for what never comes doesn't work at all.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(5);

    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    private (string? Step, long Frame) seen;
    private TimeSpan workBefore;
    private long since;
    private Timer? timer;

    public StallWatch Start()
    {
        timer = new Timer(_ => Look(), null, Pause, Pause);
        return this;
    }

    public void Dispose() => timer?.Dispose();

    private void Look()
    {
        var (now, work) = ((player.Step, player.Frame), Environment.CpuUsage.TotalTime);
        if (now.Step is null || now != seen)
        {
            (seen, workBefore, since) = (now, work, Stopwatch.GetTimestamp());
            return;
        }

        if (work - workBefore < MostWork && Stopwatch.GetElapsedTime(since) < LongestWait) return;
        // The one thing that also a test run shows of a program that ended.
        Console.Error.WriteLine($"{now.Step}: the game stands still. Something in it never ends.");
        Environment.Exit(1);
    }
}
