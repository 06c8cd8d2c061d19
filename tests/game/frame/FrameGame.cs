/*
 * Runs the game headless in a temporary folder, so that tests can close it, crash it, start it
 * again and read what it reported. The constructor writes the content once and calls Open, which
 * builds a host around Start; Start hands the run its services and opens GameManager. Restart and
 * Crash dispose the host and call Open again on the same folder, so the saved data carries over
 * while the journal begins anew. The game's time carries over in a field that has to be taken from
 * the old host before Open replaces it.
 */
using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Bridge.Transport;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Tests.Shared;

namespace BrassKey.Game.Tests.Frame;

/// <summary>
/// A headless game with all its services, no screen, a small star table, and panels that only note that they were opened. It
/// can be closed and started again.
/// </summary>
public sealed class FrameGame : IDesktopServices, IDisposable
{
    /// <summary>
    /// The component is found by name because Open lists this test assembly among the component
    /// assemblies.
    /// </summary>
    private const string Panel = """{"name": "Panel", "component": "NotedPanel"}""";

    private const string Stars = """
        [{"starValue": 10, "profitMultiple": 1, "offlineTime": 7200}, {"starValue": 0, "profitMultiple": 2, "offlineTime": 7200}]
        """;

    private const string Rooms = """[{"ID": 100001, "roomType": "normal"}]""";

    private const string Settings = """
        {"TimeServers": {"FirstNtp": "one", "Https": "two", "SecondNtp": "three"},
         "Attribution": {"case_start_13": "start13", "case_start_last": "startL", "case_end_13": ""}}
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly ContentFolder content;
    private StringWriter journal = new();
    /// <summary>
    /// Counts the characters of the journal that Reported has already handed out. It goes back to
    /// zero together with a new writer, since an old offset would cut into the new text.
    /// </summary>
    private int journalRead;
    private DateTime now = new(2030, 3, 4, 18, 0, 0);

    /// <param name="realHotel">Plays with the hotel's real tables.</param>
    public FrameGame(bool realHotel = false)
    {
        (string Key, string Text)[] files =
        [
            ("UIPanel/TipsPanel", Panel), ("UIPanel/OfflinePanel", Panel), ("UIPanel/StarLevelUpPanel", Panel),
            ("UIPanel/FurnitureGiftPanel", Panel), ("settings/services", Settings),
        ];
        (string Key, string Text)[] tables =
            [("Assets/ArtResources/config/StarData.json", Stars), ("Assets/ArtResources/config/RoomData.json", Rooms)];
        // With the real hotel the two small tables are left out and the "hotel" content takes
        // their place.
        content = SmallContent.Write(
            Path.Combine(folder, "content"),
            files.Concat(realHotel ? [] : tables).Select(file => (file.Key, ".json", file.Text)),
            realHotel ? ["hotel"] : []);
        Open();
    }

    public HeadlessHost Host { get; private set; } = null!;

    public DesktopLibrary Library { get; private set; } = null!;

    /// <summary>
    /// Entries pile up over restarts, because every new host adds to this same list.
    /// </summary>
    public List<LogEntry> Log { get; } = [];

    /// <summary>The panels that were opened, with what they were given.</summary>
    public List<string> Panels => GameRun.Current.Get<NotedPanel.Notes>().Shown;

    /// <summary>Ends the film that shows.</summary>
    public Action<bool>? EndPoster { get; private set; }

    /// <summary>What was reported since the last time that somebody asked, without the time of day.</summary>
    public List<string> Reported()
    {
        var fresh = journal.ToString()[journalRead..];
        journalRead += fresh.Length;
        // Only the length of the stamp counts, 20 characters, so lines from a later day are cut as
        // well. A line shorter than that would throw.
        return [.. fresh.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries).Select(line => line["2030-03-04 18:00:00 ".Length..])];
    }

    /// <summary>Closes the game and starts it again later.</summary>
    public void Restart(TimeSpan closed = default)
    {
        // Without an argument the game goes on at the very moment at which it was closed.
        now = Host.Clock.Now + closed;
        Host.Dispose();
        Open();
    }

    /// <summary>Ends the game as a power cut would, and starts it again. Only what was noted last counts.</summary>
    public void Crash()
    {
        // The store is written and its bytes are kept before the host is disposed. Putting them
        // back afterwards undoes whatever closing saved, and this has to happen before Open reads
        // the folder.
        Host.Session.Store.Write();
        var file = Path.Combine(folder, "data", "store.json");
        var noted = File.ReadAllBytes(file);
        now = Host.Clock.Now;
        Host.Dispose();
        File.WriteAllBytes(file, noted);
        Open();
    }

    /// <summary>
    /// The callback is only kept, so a film lasts until the test calls EndPoster itself.
    /// </summary>
    public void ShowPoster(Action<bool> ended) => EndPoster = ended;

    public void ShowPage(TextPage page, string title)
    {
    }

    public void Copy(string text)
    {
    }

    public void ThankForRating()
    {
    }

    public void SayNothingOpens()
    {
    }

    public void CloseWindow()
    {
    }

    public void Dispose()
    {
        // The host goes first, because its data lies in the folder that is deleted next.
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Open()
    {
        Host = new HeadlessHost(
            new GameSetup
            {
                Start = Start,
                Components = [typeof(BrassKeyGame).Assembly, Assembly.GetExecutingAssembly()],
                Content = content,
                DataFolder = Path.Combine(folder, "data"),
                LogSink = Log.Add,
            },
            start: now);
        Host.Step();
    }

    /// <summary>
    /// The services are set before GameManager.Open, so that the game finds them from its first
    /// moment.
    /// </summary>
    private void Start()
    {
        (journal, journalRead) = (new StringWriter(), 0);
        // Texts come from the content folder that Find returns, not from the small one written
        // above; a path without a match gives null.
        var texts = ContentFolder.Find();
        Library = new DesktopLibrary(this, new Journal(journal));
        GameRun.Current.Set<IKilnLibrary>(Library);
        GameRun.Current.Set(new TextResources(path => texts.Matching(path) is [var file, ..] ? File.ReadAllBytes(file.File) : null));
        InternalKilnContext.Install();
        new SceneObject("Native", Stage.Current.Root).Add<NativeLoop>().Library = Library;
        HotelCrossResources.LoadResources(null);
        GameManager.Open(() => { });
    }
}
