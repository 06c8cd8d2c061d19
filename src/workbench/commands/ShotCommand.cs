using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Workbench.Play;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Commands;

/// <summary>Takes pictures without a window.</summary>
public sealed class ShotCommand : ICommand
{
    public string Name => "shot";

    public string Help =>
        "shot NAME OUT.png [--lang Arabic] [--after 2.5] [--scale 0.5] [--marks]\n" +
        "                                               pictures a panel, template:KEY, drawing:KEY[#part],\n" +
        "                                               case:KEY, with --marks its floor and trigger ids,\n" +
        "                                               or a motion as a film strip, puppet:KEY#motion";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, ["marks"], ["lang", "after", "scale"]);
        if (arguments.Words is not [var name, var output]) throw new UsageException("shot takes a name and a file for the picture.");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(output))!);
        ContentBuild.Refresh(ContentFolder.Find().Root);

        var language = arguments.Option("lang") is { } wanted ? SystemLanguageExtend.CreateFrom(wanted, throwErrorName: true) : SystemLanguageExtend.English;
        using var data = new TemporaryFolder();
        var mistakes = new List<string>();
        var setup = BrassKeyGame.Setup(data.Path, () =>
        {
            UserManager.UserData.SetLanguage(language);
            I18n.Init(language);
            Open(name);
        });
        using var host = new HeadlessHost(setup with { LogSink = entry => Hear(entry, mistakes) });
        if (name.Split(':', '#') is ["puppet", var puppet, var motion])
        {
            if (AssetLibrary.Current.Load<PuppetData>(puppet) is not { } figure || figure.Find(motion) is null)
                throw new UsageException($"There is no puppet \"{puppet}\" with a motion \"{motion}\".");
            PuppetStrip.Save(output, figure, motion, pixelsPerUnit: (float)arguments.Number("scale", 1));
            return true;
        }

        host.Advance(arguments.Number("after", 1.5));
        if (name.StartsWith("case:", StringComparison.Ordinal)) BeginCase(host, arguments.Has("marks"));
        host.Save(output, (float)arguments.Number("scale", 1));
        mistakes.ForEach(Console.WriteLine);
        return mistakes.Count == 0;
    }

    /// <summary>Taps the case's goal away, which covers its first picture.</summary>
    private static void BeginCase(HeadlessHost host, bool marks)
    {
        for (var taps = 0; taps < 10 && UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_TARGET_DETAIL_PANEL); taps++)
        {
            host.Tap(new Vector2(Stage.Width, Stage.Height) / 2);
            host.Advance(1);
        }

        host.Advance(1);
        if (!marks) return;
        SceneMarks.Cover(host.Stage.Root.GetBelow<DecodeCtrl>() ?? throw new UsageException("The case doesn't begin by itself."));
        host.Step();
    }

    private static void Hear(LogEntry entry, List<string> mistakes)
    {
        if (entry.Kind is LogKind.Error or LogKind.Exception or LogKind.Assertion) mistakes.Add(entry.Text);
    }

    private static void Open(string name)
    {
        var canvas = UIPanelManager._Instance.CanvasRoot.Object;
        switch (name.Split(':', 2))
        {
            case ["template", var key]:
                Backdrop(canvas);
                (AssetLibrary.Current.Load<Template>(key) ?? throw new UsageException($"There is no template \"{key}\" that can be shown.")).Create(canvas);
                break;
            case ["drawing", var key]:
                Backdrop(canvas);
                ShowDrawing(canvas, key);
                break;
            case ["case", var key]:
                // The scene as it is played later, without the first lesson over it.
                TutorialManager.TutorialData.decodeLevel_1 = true;
                LevelListResources.LoadResources(() => CaseDoor.Open(key));
                break;
            case ["puppet", _]:
                break;
            default:
                // To whoever looks at the game, all its rooms are open.
                TutorialManager.TutorialData.hotel_enter = TutorialManager.TutorialData.decode_Open = true;
                UIPanelManager._Instance.ShowPanel(name);
                Backdrop(canvas);
                break;
        }
    }

    private static void Backdrop(SceneObject canvas)
    {
        var back = new SceneObject("backdrop", canvas);
        back.Rect.Stretch();
        back.Add<Fill>().Color = Engine.Rgba.Parse("#4b6089");
        back.ToBack();
    }

    /// <summary>One picture in the middle, or every picture of a drawing where it stands.</summary>
    private static void ShowDrawing(SceneObject canvas, string key)
    {
        var sprite = AssetLibrary.Current.Load<Sprite>(key);
        if (sprite is null) throw new UsageException($"There is no picture \"{key}\".");
        var shown = new SceneObject(key, canvas);
        var image = shown.Add<Image>();
        image.Sprite = sprite;
        image.SetNativeSize();
        var fit = Math.Min(1, Math.Min(Stage.Width / sprite.Size.X, Stage.Height / sprite.Size.Y));
        shown.Rect.Scale = new Vector2(fit);
    }
}
