using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Game.Tests.Frame;

/// <summary>The whole game without a window, with its real content and no screen open. It can be closed and started again.</summary>
public sealed class ScreenGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public ScreenGame() => Open();

    public HeadlessHost Host { get; private set; } = null!;

    public static UIPanelManager Panels => UIPanelManager._Instance;

    public T Show<T>(string panel, params object?[] data)
        where T : UIPanelBase
    {
        var shown = (T)Panels.ShowPanel(panel, data);
        Host.Advance(1);
        return shown;
    }

    /// <summary>Taps the middle of something that shows.</summary>
    public void Tap(Component thing)
    {
        Host.Tap(thing.Rect.ToWorld((thing.Rect.LocalMin + thing.Rect.LocalMax) / 2));
        Host.Advance(0.3);
    }

    public void Restart()
    {
        Host.Dispose();
        Open();
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Open()
    {
        Host = new HeadlessHost(BrassKeyGame.Setup(folder, () => { }));
        Host.Step(2);
    }
}
