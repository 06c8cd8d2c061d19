using System.Numerics;
using System.Reflection;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Tests.Shared;

namespace BrassKey.Engine.Tests;

/// <summary>A headless game on content of its own, with its log at hand.</summary>
public sealed class TestGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    /// <param name="start">Makes the first scene.</param>
    /// <param name="files">Texts by key. A key that ends like a file's name, as in "man.svg", makes such a file, others templates.</param>
    public TestGame(Action? start = null, params (string Key, string Text)[] files)
    {
        Host = new HeadlessHost(new GameSetup
        {
            Start = start ?? (() => { }),
            Components = [Assembly.GetExecutingAssembly()],
            Content = SmallContent.Write(Path.Combine(folder, "content"), files.Select(file => Named(file.Key, file.Text))),
            DataFolder = Path.Combine(folder, "data"),
            LogSink = Log.Add,
        });
    }

    public HeadlessHost Host { get; }

    public List<LogEntry> Log { get; } = [];

    public SceneObject Root => Host.Stage.Root;

    public SceneObject Box(string name, Vector2 place, Vector2 size, SceneObject? parent = null)
    {
        var item = new SceneObject(name, parent ?? Root);
        item.Rect.SizeDelta = size;
        item.Rect.WorldPosition = place;
        return item;
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static (string Key, string Ending, string Text) Named(string name, string text) =>
        name.IndexOf('.', StringComparison.Ordinal) is >= 0 and var dot ? (name[..dot], name[dot..], text) : (name, ".json", text);
}
