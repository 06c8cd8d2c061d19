using System.Numerics;
using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests;

/// <summary>A headless game on content of its own, with its log at hand.</summary>
public sealed class TestGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    /// <param name="start">Makes the first scene.</param>
    /// <param name="files">Texts by key. A key that ends like a file's name, as in "man.svg", makes such a file, others templates.</param>
    public TestGame(Action? start = null, params (string Key, string Text)[] files)
    {
        var content = Directory.CreateDirectory(Path.Combine(folder, "content")).FullName;
        Directory.CreateSymbolicLink(Path.Combine(content, "fonts"), Path.Combine(ContentFolder.Find().Root, "fonts"));
        var entries = new List<string>();
        foreach (var (name, text) in files)
        {
            var key = name.Split('.')[0];
            var file = $"{entries.Count}{(name == key ? ".json" : name[key.Length..])}";
            File.WriteAllText(Path.Combine(content, file), text);
            entries.Add($$"""{"key": "{{key}}", "file": "{{file}}"}""");
        }

        File.WriteAllText(Path.Combine(content, "assets.json"), $$"""{"assets": [{{string.Join(",", entries)}}]}""");
        Host = new HeadlessHost(new GameSetup
        {
            Start = start ?? (() => { }),
            Components = [Assembly.GetExecutingAssembly()],
            Content = new ContentFolder(content),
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
}
