using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Tests.Bridge;

/// <summary>A headless game with nothing but the bridge and a desktop's native side, which writes down what it is asked to do.</summary>
public sealed class BridgeGame : IDesktopServices, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly StringWriter journal = new();
    private readonly HeadlessHost host;

    public BridgeGame()
    {
        Library = new DesktopLibrary(this, new Journal(journal));
        host = new HeadlessHost(new GameSetup
        {
            Start = () =>
            {
                GameRun.Current.Set<IKilnLibrary>(Library);
                GameRun.Current.Set(new TextResources(path => Texts.GetValueOrDefault(path)));
                InternalKilnContext.Install();
            },
            Content = ContentFolder.Find(),
            DataFolder = folder,
            LogSink = Log.Add,
        });
    }

    public DesktopLibrary Library { get; }

    public List<LogEntry> Log { get; } = [];

    /// <summary>What the player was shown or told.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>Ends the poster that shows.</summary>
    public Action<bool>? EndPoster { get; private set; }

    public Dictionary<string, byte[]> Texts { get; } = [];

    public string Journal => journal.ToString();

    /// <summary>One frame, with the native side's turn in it.</summary>
    public void Step()
    {
        Library.Step();
        host.Step();
    }

    /// <summary>Does something as the native side does: on a thread of its own.</summary>
    public static void Elsewhere(Action action)
    {
        var thread = new Thread(() => action());
        thread.Start();
        thread.Join();
    }

    public void ShowPoster(Action<bool> ended) => EndPoster = ended;

    public void ShowPage(TextPage page, string title) => Seen.Add($"{page}: {title}");

    public void Copy(string text) => Seen.Add($"copied {text}");

    public void ThankForRating() => Seen.Add("thanked");

    public void SayNothingOpens() => Seen.Add("nothing opens");

    public void CloseWindow() => Seen.Add("closed");

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
