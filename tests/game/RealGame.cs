using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Game.Tests;

/// <summary>
/// The real game without a window, on saves of its own. It can be closed and opened again. What goes wrong in it without a
/// test expecting it fails the test at the end.
/// </summary>
public abstract class RealGame : IDisposable
{
    public static UIPanelManager Panels => UIPanelManager._Instance;

    public HeadlessHost Host { get; private set; } = null!;

    /// <summary>All that was logged, also before the game was closed and opened again.</summary>
    public List<LogEntry> Log { get; } = [];

    protected string Folder { get; } = Directory.CreateTempSubdirectory("brasskey").FullName;

    public static T Find<T>()
        where T : Component => Panels.CanvasRoot.Object.AllBelow<T>(includeInactive: true).Single();

    /// <summary>Taps the middle of something that shows.</summary>
    public void Tap(Component thing)
    {
        // A panel that pops in moves its buttons at first.
        Host.Advance(0.5);
        Host.Tap(thing.Rect.ToWorld((thing.Rect.LocalMin + thing.Rect.LocalMax) / 2));
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(Folder, recursive: true);
        Assert.DoesNotContain(Log, entry => entry.IsFailure);
    }

    /// <param name="firstScreen">What to open in place of the splash; without it the splash shows.</param>
    /// <param name="time">When this happens.</param>
    /// <param name="content">What to play with in place of the real content.</param>
    protected void Open(Action? firstScreen, DateTime? time = null, ContentFolder? content = null) =>
        Host = new HeadlessHost(
            BrassKeyGame.Setup(Folder, firstScreen) with { LogSink = Log.Add, Content = content ?? ContentFolder.Find() }, start: time);
}
