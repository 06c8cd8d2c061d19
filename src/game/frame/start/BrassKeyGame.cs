using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Transport;
using BrassKey.Game.Case.Engine.Writing;

namespace BrassKey.Game.Frame.Start;

/// <summary>The game as hosts start it.</summary>
public static class BrassKeyGame
{
    private const string JournalFile = "journal.log";

    /// <summary>What fails once a frame must not fill the disk.</summary>
    private const int MostEntries = 100;

    /// <param name="dataFolder">Where the player's progress is kept.</param>
    /// <param name="firstScreen">Opens something else than the splash and the main screen, with all services running.</param>
    /// <param name="languages">What a new player speaks, the dearest first. Whoever wants the same game on every machine leaves it out.</param>
    public static GameSetup Setup(
        string dataFolder, Action? firstScreen = null, IReadOnlyList<(string? Language, string? Region)>? languages = null) => new()
    {
        Start = () => Start(dataFolder, firstScreen, languages ?? []),
        Components = [typeof(BrassKeyGame).Assembly],
        Shorthand = new SceneShorthand(),
        DataFolder = dataFolder,
    };

    private static void Start(string dataFolder, Action? firstScreen, IReadOnlyList<(string? Language, string? Region)> languages)
    {
        foreach (var (language, region) in languages) DeviceLanguages.Current.Add(region, language);
        var journal = Journal.Open(Path.Combine(dataFolder, JournalFile));
        Keep(journal, "failure", entry => entry.IsFailure);
        Keep(journal, "note", entry => !entry.IsFailure);
        var library = new DesktopLibrary(new DesktopServices(), journal);
        library.Answer(GameKey.Feedback, _ =>
        {
            var opened = Browser.Open(ServiceSettings.Current.Links.Feedback);
            return NativeDataWriter.Encode(new BoolNativeData(opened));
        });
        Application.Current.Minimised += library.EnterBackground;
        Application.Current.Restored += library.BecomeActive;
        GameRun.Current.Set<IKilnLibrary>(library);
        GameRun.Current.Set(new TextResources(path => AssetLibrary.Current.Load<byte[]>(path)));
        InternalKilnContext.Install();

        var root = new SceneObject("Game", Stage.Current.Root);
        root.Add<NativeLoop>().Library = library;
        if (firstScreen is null)
        {
            Launch.Open();
            return;
        }

        GameManager.Open(firstScreen);
    }

    /// <summary>Who starts the game by a click sees no terminal, and has something to send all the same.</summary>
    private static void Keep(Journal journal, string kind, Func<LogEntry, bool> belongs)
    {
        var entries = 0;
        GameRun.Current.Need<LogHub>().Listen(entry =>
        {
            if (belongs(entry) && Interlocked.Increment(ref entries) <= MostEntries) journal.Write(kind, $"{entry.Text} | {entry.Trace}".TrimEnd(' ', '|'));
        });
    }
}
