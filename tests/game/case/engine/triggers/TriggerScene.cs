using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Frame.Start;
using BrassKey.Tests.Shared;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

/// <summary>A scene of touchable objects with triggers, each stepped as a case does it.</summary>
public sealed class TriggerScene : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly VoTrigger[] triggers;

    /// <param name="objects">The objects as templates write them.</param>
    public TriggerScene(params string[] objects)
    {
        var scene = $$"""{"name": "scene", "children": [{{string.Join(",", objects)}}]}""";
        Host = new HeadlessHost(new GameSetup
        {
            Start = () => { },
            Components = [typeof(BrassKeyGame).Assembly, Assembly.GetExecutingAssembly()],
            Content = SmallContent.Write(Path.Combine(folder, "content"), [("scene", ".json", scene)], "drawings", "puppets", "sounds"),
            DataFolder = Path.Combine(folder, "data"),
            LogSink = Log.Add,
        });
        var template = AssetLibrary.Current.Load<Template>("scene");
        Root = template?.Create(Host.Stage.Root) ?? throw new InvalidOperationException(string.Join('\n', Log.Select(entry => entry.Text)));
        triggers = [.. Root.AllBelow<VoTrigger>(includeInactive: true)];
        var adapter = DispatchProxy.Create<IVoTriggerAdapter, RecordingAdapter>();
        Panel = (RecordingAdapter)(object)adapter;
        foreach (var trigger in triggers) trigger.SetWindow(adapter, null);
        new SceneObject("driver", Host.Stage.Root).Add<Driver>().Scene = this;
    }

    public HeadlessHost Host { get; }

    public SceneObject Root { get; }

    public List<LogEntry> Log { get; } = [];

    public RecordingAdapter Panel { get; }

    /// <summary>What the panel was asked for, on one line.</summary>
    public string Calls => string.Join(" ", Panel.Calls);

    public bool IsShaken { get; set; }

    public VoTrigger this[string name] => Root.Find(name)!.Need<VoTrigger>();

    /// <summary>A touchable object of 200 by 200 in the middle of the canvas.</summary>
    /// <param name="name">Its name.</param>
    /// <param name="trigger">The inside of its trigger.</param>
    /// <param name="more">Further keys of the object, each with a comma in front.</param>
    public static string Thing(string name, string trigger, string more = "") =>
        $$"""{"name": "{{name}}", "fill": "#FFFFFF", "rect": [0, 0, 200, 200], "touch": true, "trigger": { {{trigger}} } {{more}} }""";

    /// <summary>A clause with one event, which marks that it fired.</summary>
    /// <param name="type">What it waits for.</param>
    /// <param name="mark">What it notes.</param>
    /// <param name="more">Further keys of the event, each with a comma in front.</param>
    public static string Clause(string type, string mark, string more = "") =>
        $$"""{"events": [{{Event(type, mark, more)}}]}""";

    public static string Event(string type, string mark, string more = "") =>
        $$"""{"actionType": "{{type}}", "results": [{{Mark(mark)}}] {{more}} }""";

    public static string Mark(string mark) => $$"""{"resultType": "TutorialNextStep", "turMark": "{{mark}}"}""";

    /// <summary>The marks that were noted since the last time that somebody asked.</summary>
    public string Marks()
    {
        var marks = string.Concat(Panel.Calls.Where(call => call.StartsWith("TutorialNextStep", StringComparison.Ordinal)).Select(call => call[17..^1]));
        Panel.Calls.Clear();
        return marks;
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Step()
    {
        foreach (var trigger in triggers)
        {
            if (trigger.Object.ActiveInTree) trigger.OnUpdate(IsShaken);
        }
    }

    private sealed class Driver : Component
    {
        public TriggerScene? Scene { get; set; }

        protected override void Update() => Scene?.Step();
    }
}
