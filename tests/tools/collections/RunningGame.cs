using BrassKey.Engine.Host;
using BrassKey.Tests.Shared;

namespace BrassKey.Tools.Tests.Collections;

/// <summary>
/// A game without a window, whose frames a test steps. Only one runs at a time, so the tests that use it belong to one
/// collection.
/// </summary>
internal sealed class RunningGame : IDisposable
{
    public const string Collection = "One game at a time";

    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly HeadlessHost host;

    /// <param name="assets">The content of the game, each as key and text of a material.</param>
    public RunningGame(params (string Key, string Text)[] assets)
    {
        host = new HeadlessHost(new GameSetup
        {
            Start = () => { },
            Content = SmallContent.Write(folder, assets.Select(asset => (asset.Key, ".material.json", asset.Text))),
            DataFolder = Path.Combine(folder, "data"),
            LogSink = entry => Logged.Add($"{entry.Kind}: {entry.Text}"),
        });
    }

    public List<string> Logged { get; } = [];

    public void Step(int frames = 1) => host.Step(frames);

    public void Draw() => host.Picture(0.1f).Dispose();

    public void Dispose()
    {
        host.Dispose();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
