using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Workbench.Rooms;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures how long a test has to wait while an hour passes in the game.</summary>
public static class IdleBench
{
    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using var data = new TemporaryFolder();
        using var host = new HeadlessHost(RoomGame.Setup(data.Path, () => RoomGame.Open(RoomGame.Rehearsal)));
        host.Advance(10);
        var start = Stopwatch.GetTimestamp();
        host.Advance(TimeSpan.FromHours(1).TotalSeconds);
        yield return ("an hour on an idle screen without a window, seconds", Stopwatch.GetElapsedTime(start).TotalSeconds, 10);
    }
}
