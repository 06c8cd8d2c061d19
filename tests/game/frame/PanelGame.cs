using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Game.Tests.Frame;

/// <summary>The real game with its real content, before any screen is open.</summary>
public sealed class PanelGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly List<string> errors = [];

    public PanelGame()
    {
        Host = new HeadlessHost(BrassKeyGame.Setup(folder, () => { }) with { LogSink = Hear });
        Host.Step();
    }

    public HeadlessHost Host { get; }

    public static UIPanelManager Panels => UIPanelManager._Instance;

    /// <summary>Makes an object of a template on the canvas.</summary>
    public static T Make<T>(string template)
        where T : Component => AssetLibrary.Current.Load<Template>(template)!.Create(Panels.CanvasRoot.Object).Need<T>();

    public static T Find<T>()
        where T : Component => Panels.CanvasRoot.Object.AllBelow<T>(includeInactive: true).Single();

    public void Tap(Component button)
    {
        // A panel that pops in moves its buttons at first.
        Host.Advance(0.5);
        Host.Tap(button.Rect.ToWorld((button.Rect.LocalMin + button.Rect.LocalMax) / 2));
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Exception) errors.Add(entry.Text);
    }
}
