using System.Diagnostics;
using System.Numerics;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Storage;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Frame.Time;
using BrassKey.Game.Frame.Widgets;
using BrassKey.Workbench.Rooms;

namespace BrassKey.Workbench.Play;

/// <summary>Plays walk-throughs on the real screens with simulated fingers.</summary>
public sealed partial class Player : IDisposable
{
    /// <summary>Seconds that "until" waits when the step names no other time.</summary>
    public const double UsualPatience = 10;

    /// <summary>Names whatever a lesson points at: it may be anybody who happens to pass by.</summary>
    private const string Guided = "lesson";

    private const float SmallPicture = 0.25f;

    /// <summary>Degrees; what turns by itself never stands quite upright in a frame.</summary>
    private const float NearlyUpright = 5;

    private readonly string dataFolder;
    private readonly string? pictureFolder;
    private readonly bool inWindow;
    private readonly SystemLanguageExtend? language;
    private readonly Interpreter? interpreter;
    private readonly HashSet<string> tight = [];
    private readonly List<string> errors = [];
    private string playFolder = Environment.CurrentDirectory;
    private ContentFolder? content;
    private DrivenHost? running;
    private Stage? stage;
    private DateTime? start;
    private Vector2 tapped;

    /// <param name="dataFolder">Where the game keeps its saves.</param>
    /// <param name="pictureFolder">Where pictures go that the file asks for; without one they are drawn small, and nobody keeps them.</param>
    /// <param name="inWindow">Plays in the real window and in real time.</param>
    /// <param name="language">The language of the screens; the walk-through speaks English all the same.</param>
    public Player(string dataFolder, string? pictureFolder = null, bool inWindow = false, SystemLanguageExtend? language = null)
    {
        this.language = language;
        if (language is { Name: { } name }) interpreter = new Interpreter(ContentFolder.Find().Root, name);
        this.inWindow = inWindow;
        this.dataFolder = dataFolder;
        this.pictureFolder = pictureFolder;
    }

    /// <summary>The game, started at the first step that needs it.</summary>
    public bool IsRunning => running is not null;

    /// <summary>The step of a file that is being played, as failures name it.</summary>
    public string? Step { get; private set; }

    /// <summary>Seconds that a step waits for what it needs.</summary>
    public double Patience { get; set; } = UsualPatience;

    /// <summary>How far the game is that was started last. Also somebody on another thread may ask.</summary>
    public long Frame => stage?.Frame ?? 0;

    public DrivenHost Host => running ??= Start(BrassKeyGame.Setup(dataFolder) with { Content = content });

    /// <exception cref="PlayFailure">A step failed; the message names it.</exception>
    public void Run(PlayFile file)
    {
        playFolder = Path.GetDirectoryName(Path.GetFullPath(file.Path))!;
        var outer = Step;
        for (var i = 0; i < file.Steps.Count; i++)
        {
            var step = Step = $"{file.Name}, step {i + 1} {file.Steps[i].GetRawText()}";
            try
            {
                Run(file.Steps[i]);
            }
            catch (PlayFailure failure)
            {
                throw new PlayFailure($"{step}: {failure.Message}");
            }
        }

        Step = outer;
    }

    /// <exception cref="PlayFailure">It failed, or the game complained.</exception>
    public void Run(JsonElement step) => Run(() => Do(step));

    /// <exception cref="PlayFailure">It failed, or the game complained.</exception>
    public void Run(Action deed)
    {
        errors.Clear();
        try
        {
            deed();
            LookAtTexts();
        }
        catch (PlayFailure failure) when (errors.Count > 0)
        {
            throw new PlayFailure($"{failure.Message} The game logged: {errors[0]}");
        }

        if (errors.Count > 0) throw new PlayFailure($"the game logged: {errors[0]}");
    }

    /// <summary>Whether the game logged a failure at the last deed.</summary>
    public bool HasComplained => errors.Count > 0;

    /// <summary>What was too long for its place on the way.</summary>
    public IReadOnlyCollection<string> Tight => tight;

    /// <summary>The files of all pictures that were kept.</summary>
    public List<string> Pictures { get; } = [];

    /// <returns>The picture's file; null where nobody keeps any.</returns>
    public string? Shoot(string name)
    {
        if (pictureFolder is null)
        {
            if (Host is HeadlessHost quick) quick.Picture(SmallPicture).Dispose();
            return null;
        }

        Directory.CreateDirectory(pictureFolder);
        var file = Path.Combine(pictureFolder, $"{name}.png");
        Host.Save(file);
        Pictures.Add(file);
        return file;
    }

    public void Dispose() => running?.Dispose();

    private DrivenHost Start(GameSetup setup)
    {
        setup = setup with { LogSink = Note };
        if (language is { } spoken) Speak(spoken);
        DrivenHost host = inWindow ? new DrivenWindow(setup) : new HeadlessHost(setup, start: start);
        stage = host.Stage;
        return host;
    }

    /// <summary>Only where somebody looks at pictures: to lay out texts that nobody draws takes time.</summary>
    private void LookAtTexts()
    {
        if (pictureFolder is not null && running is not null) tight.UnionWith(TightTexts.On(running.Stage));
    }

    private void Speak(SystemLanguageExtend spoken)
    {
        using var store = new KeyValueStore(dataFolder);
        if (!store.Has(Common.UserDataPath)) store.SetString(Common.UserDataPath, $$"""{"{{nameof(UserData.curLanguageID)}}": {{(int)spoken}}}""");
    }

    private static Vector2 Pair(JsonElement json) => new(json[0].GetSingle(), json[1].GetSingle());

    private void Note(LogEntry entry)
    {
        if (entry.IsFailure) errors.Add(entry.Text);
    }

    private void Do(JsonElement step)
    {
        foreach (var property in step.EnumerateObject())
        {
            var value = property.Value;
            switch (property.Name)
            {
                case "saves":
                    Prepare(value);
                    break;
                case "overlay":
                    if (running is not null) throw new PlayFailure("the game runs already.");
                    content = ContentFolder.Find().Overlay(Path.Combine(playFolder, value.GetString()!));
                    break;
                case "open":
                    UIPanelManager._Instance.ShowPanel(value.GetString()!);
                    Host.Step();
                    break;
                case "case":
                    CaseDoor.Open(value.GetString()!);
                    Host.Step();
                    break;
                case "comic":
                    UIPanelManager._Instance.ShowPanel(UICommon.COMIC_PANEL, value.GetString());
                    Host.Step();
                    break;
                case "room":
                    OpenRoom(value.GetString()!);
                    break;
                case "enter":
                    Enter(value.GetString()!);
                    break;
                case "reenter":
                    Reenter(Seconds(value));
                    break;
                case "found":
                    Found(value.GetString()!);
                    break;
                case "tap":
                    for (var taps = step.TryGetProperty("times", out var times) ? times.GetInt32() : 1; taps > 0; taps--) Host.Tap(tapped = Place(value));
                    break;
                case "again":
                    Host.Advance(value.GetDouble());
                    Host.Tap(tapped);
                    break;
                case "hold":
                    Host.Press(Place(value));
                    Host.Advance(step.TryGetProperty("for", out var time) ? time.GetDouble() : 1);
                    Host.Lift(Place(value));
                    break;
                case "drag":
                    Host.Drag(Place(value), Place(step.GetProperty("to")), step.TryGetProperty("for", out var length) ? length.GetDouble() : 0.4);
                    break;
                case "turn":
                    Turn(Place(value), step.GetProperty("by").GetSingle());
                    break;
                case "hear":
                    Hear(value.GetString()!, Limit(step));
                    break;
                case "back":
                    Host.Back();
                    break;
                case "wait":
                    Host.Advance(value.GetDouble());
                    break;
                case "until":
                    WaitUntil(value, Limit(step));
                    break;
                case "upright":
                    WaitUntil(() => Find(value.GetString()!) is { Rect.Rotation: < NearlyUpright or > 360 - NearlyUpright }, Limit(step));
                    break;
                case "keepHouse":
                    KeepHouse(value, Limit(step));
                    break;
                case "expect":
                    if (!Holds(value)) throw new PlayFailure($"it isn't so{Instead(value)}.");
                    break;
                case "clock":
                    Clock().Advance(TimeSpan.FromSeconds(value.GetDouble()));
                    Host.Step();
                    break;
                case "online":
                    TellTime();
                    break;
                case "shot":
                    Shoot(value.GetString()!);
                    break;
                case "restart":
                    Restart(Seconds(value));
                    break;
                case "play":
                    PlayOther(value.GetString()!, step.TryGetProperty("from", out var mark) ? mark.GetString() : null);
                    break;
                case "for" or "to" or "within" or "from" or "times" or "by" or "note":
                    break;
                default:
                    throw new PlayFailure($"there is no step \"{property.Name}\".");
            }
        }
    }

    private double Limit(JsonElement step) => step.TryGetProperty("within", out var limit) ? limit.GetDouble() : Patience;

    /// <summary>A number says for how many seconds the game stays closed.</summary>
    private static double Seconds(JsonElement value) => value.ValueKind == JsonValueKind.Number ? value.GetDouble() : 0;

    private void Restart(double secondsClosed)
    {
        start = inWindow && secondsClosed == 0 ? null : Clock().Now.AddSeconds(secondsClosed);
        running?.Dispose();
        running = null;
    }

    private ManualClock Clock() =>
        (Host as HeadlessHost)?.Clock ?? throw new PlayFailure("time can't be set forward in a real window.");

    /// <summary>Plays another file in the midst of this one, all of it or what follows a note in it.</summary>
    private void PlayOther(string path, string? from)
    {
        var file = PlayFile.Read(Path.Combine(playFolder, path));
        var steps = from is null ? file.Steps : [.. file.Steps.SkipWhile(step => !step.TryGetProperty("note", out var note) || note.GetString() != from)];
        if (steps.Count == 0) throw new PlayFailure($"{file.Name} has no note \"{from}\".");
        Run(file with { Steps = steps });
    }

    /// <summary>Writes records into the store before the game starts, texts and whole numbers.</summary>
    private void Prepare(JsonElement records)
    {
        if (running is not null) throw new PlayFailure("the game runs already.");
        using var store = new KeyValueStore(dataFolder);
        foreach (var record in records.EnumerateObject())
        {
            if (record.Value.ValueKind == JsonValueKind.Number) store.SetInt(record.Name, record.Value.GetInt32());
            else store.SetString(record.Name, record.Value.ValueKind == JsonValueKind.String ? record.Value.GetString()! : record.Value.GetRawText());
        }
    }

    /// <summary>Lets somebody outside tell the game the time: that of the clock in the player's hand.</summary>
    private void TellTime()
    {
        Host.Step();
        Application.Current.InternetReachable = true;
        var time = UnstableTimeManager.Instance;
        time.Source = new ToldTime();
        time.RequestTime();
        // It is asked on another thread, which takes real time.
        for (var patience = Stopwatch.StartNew(); !time.Valid && patience.Elapsed < TimeSpan.FromSeconds(UsualPatience); Host.Step()) Thread.Sleep(1);
        if (!time.Valid) throw new PlayFailure("nobody told the time.");
    }

    /// <summary>Starts the game in one of the authors' rooms, or in any other template.</summary>
    private void OpenRoom(string key)
    {
        if (running is not null) throw new PlayFailure("the game runs already.");
        running = Start(RoomGame.Setup(dataFolder, () => { }));
        running.Step();
        if (RoomGame.Open(key) is null) throw new PlayFailure($"the room can't be opened. {string.Join(' ', errors)}");
    }

    private void WaitUntil(JsonElement condition, double seconds) => WaitUntil(() => Holds(condition), seconds);

    /// <summary>Runs the hotel until something holds.</summary>
    private void KeepHouse(JsonElement condition, double seconds)
    {
        var housekeeper = new Housekeeper(Host);
        for (var end = Host.Stage.Frame + (long)(seconds * 60); !Holds(condition);)
        {
            if (Host.Stage.Frame > end) throw new PlayFailure($"it didn't happen in {seconds} seconds.");
            housekeeper.DoNext();
        }
    }

    private void Until(string name, double? seconds = null) => WaitUntil(() => Holds(name), seconds ?? Patience);

    private void WaitUntil(Func<bool> holds, double seconds)
    {
        for (var frames = (int)(seconds * 60); frames > 0; frames--)
        {
            if (holds()) return;
            Host.Step();
        }

        if (!holds()) throw new PlayFailure($"it didn't happen in {seconds} seconds.");
    }

    /// <summary>"Name" is on the screen, "!Name" isn't; {"Name": "text"} shows that text.</summary>
    private bool Holds(JsonElement condition)
    {
        if (condition.ValueKind == JsonValueKind.Object)
            return condition.EnumerateObject().All(pair => Find(pair.Name) is { } item && Reads(item, pair.Value.ToString()));
        return Holds(condition.GetString()!);
    }

    private bool Holds(string name) => name.StartsWith('!') ? Find(name[1..]) is null : Find(name) is not null;

    /// <summary>What is there in place of an expected text.</summary>
    private string Instead(JsonElement condition) => condition.ValueKind != JsonValueKind.Object
        ? string.Empty
        : string.Concat(condition.EnumerateObject().Select(pair => $"; {pair.Name} reads \"{(Find(pair.Name) is { } item ? TextOf(item) : null)}\""));

    private bool Reads(SceneObject item, string words) =>
        interpreter?.Finds(words, TextOf(item)) ?? TextOf(item).Contains(words, StringComparison.Ordinal);

    private static string TextOf(SceneObject item) => string.Join(' ', item.AllBelow<Label>().Select(label => label.Text));

    private Vector2 Place(JsonElement place) => place.ValueKind == JsonValueKind.Array ? Pair(place) : Place(place.GetString()!);

    private Vector2 Place(string name)
    {
        // Nobody touches anything before which the loading bar stands.
        WaitUntil(() => !UIPanelManager._Instance.CheckPanelShow(UICommon.LOADING_PANEL), Patience);
        var item = Find(name) ?? throw new PlayFailure($"\"{name}\" isn't on the screen. If it is still to come, wait for it before: {{\"until\": \"{name}\"}}.");
        return item.Rect.ToWorld((item.Rect.LocalMin + item.Rect.LocalMax) / 2);
    }

    /// <summary>The frontmost visible object of a name; "Panel/name" looks inside another one.</summary>
    internal SceneObject? Find(string path)
    {
        if (path == Guided) return Find(UICommon.TUTORIAL_PANEL)?.AllBelow<HollowOutImage>().FirstOrDefault()?.targetRect?.Object;
        SceneObject? found = Host.Stage.Root;
        foreach (var step in path.Split('/'))
            found = found is null ? null : Search(found, step);
        return found;
    }

    private static SceneObject? Search(SceneObject item, string name)
    {
        for (var i = item.Children.Count - 1; i >= 0; i--)
        {
            var child = item.Children[i];
            if (!child.ActiveInTree || child.Alpha <= 0) continue;
            if (Search(child, name) is { } inside) return inside;
            if (child.Name == name) return child;
        }

        return null;
    }
}
