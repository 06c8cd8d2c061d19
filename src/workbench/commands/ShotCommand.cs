/*
 * Renders one named thing to a picture file, or hands all panels to PanelGallery. A puppet's
 * motion is drawn by PuppetStrip straight after the first step; everything else is opened by Open
 * on the panel canvas, given time to settle and then saved. Failures heard from the log and texts
 * found too tight gather in one list, are printed at the end and make the command fail, though the
 * picture is still saved.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Play;
using BrassKey.Workbench.Rooms;

namespace BrassKey.Workbench.Commands;

/// <summary>Takes pictures without a window.</summary>
public sealed class ShotCommand : ICommand
{
    private const string CasePrefix = "case:";

    public string Name => "shot";

    public string Help =>
        "shot NAME OUT.png [--lang Arabic] [--after 2.5] [--scale 0.5] [--marks]\n" +
        "                                               pictures a panel, template:KEY, drawing:KEY#group,\n" +
        "                                               comic:CHAPTER,\n" +
        "                                               case:KEY, with --marks its floor and the names of its triggers,\n" +
        "                                               or a motion as a film strip, puppet:KEY#motion\n" +
        "  shot --all DIR [--lang Arabic]                 pictures every panel, and all of them on one sheet";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, ["marks"], ["lang", "after", "scale", "all"]);
        // This is decided before the two-word check, because --all takes its folder as its value
        // and needs no plain words. The language goes on as text, not as a parsed one.
        if (arguments.Option("all") is { } folder) return PanelGallery.Save(folder, arguments.Option("lang") ?? nameof(SystemLanguageExtend.English));
        if (arguments.Words is not [var name, var output]) throw new UsageException("shot takes a name and a file for the picture.");
        // The full path is taken first, so a bare "a.png" yields the current folder instead of an
        // empty name.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(output))!);
        ContentBuild.Refresh(ContentFolder.Find().Root);

        var language = arguments.Language ?? SystemLanguageExtend.English;
        var errors = new List<string>();
        using var data = new TemporaryFolder();
        // Setup is given this callback for the language, which goes into both the user data and
        // the text tables.
        using var host = new HeadlessHost(RoomGame.Setup(data.Path, () =>
        {
            UserManager.UserData.SetLanguage(language);
            I18n.Init(language);
        }) with { LogSink = entry => Hear(entry, errors) });
        // The callback and the asset library have to be ready before anything is looked up, so the
        // host takes a step first.
        host.Step();
        // Splitting at both marks turns "puppet:KEY#motion" into three parts. A puppet named
        // without a motion doesn't match and falls through to Open.
        if (name.Split(':', '#') is ["puppet", var puppet, var motion])
        {
            if (AssetLibrary.Current.Load<PuppetData>(puppet) is not { } figure || figure.Find(motion) is null)
                throw new UsageException($"There is no puppet \"{puppet}\" with a motion \"{motion}\".");
            PuppetStrip.Save(output, figure, motion, pixelsPerUnit: (float)arguments.Number("scale", 1));
            return true;
        }

        // Whatever is about a case looks it up in the list.
        LevelListResources.LoadResources(null);
        // Half a second passes before the screen is opened, and the wait chosen with --after
        // starts only once it is open.
        host.Advance(0.5);
        var isThere = Open(name, host);
        if (isThere)
        {
            // Without --after, PanelExamples supplies the moment that suits this name.
            host.Advance(arguments.Number("after", PanelExamples.Moment(name)));
            // A case is begun after the wait and before the save, so its marks are in the picture.
            if (name.StartsWith(CasePrefix, StringComparison.Ordinal)) CaseDoor.Begin(host, arguments.Has("marks"));
            host.Save(output, (float)arguments.Number("scale", 1));
            // Tight texts are looked for on the stage as it was saved, and count as errors like
            // log failures.
            errors.AddRange(TightTexts.On(host.Stage));
        }

        // What went wrong on a screen is mostly seen in its picture, so that is made all the same.
        errors.ForEach(Console.WriteLine);
        if (!isThere) Console.WriteLine($"There is no \"{name}\" that can be shown.{Groups(name)}");
        return isThere && errors.Count == 0;
    }

    /// <summary>What of a drawing can be shown instead.</summary>
    private static string Groups(string name) =>
        name.Split(':', '#') is ["drawing", var key, ..] && AssetLibrary.Current.Load<Drawing>(key) is { } drawing
            ? $" The drawing has these groups: {string.Join(", ", drawing.Ids)}."
            : string.Empty;

    private static void Hear(LogEntry entry, List<string> errors)
    {
        // Other entries are dropped, so warnings that don't count as failures can't make the
        // command fail.
        if (entry.IsFailure) errors.Add(entry.Text);
    }

    /// <summary>
    /// Returns false when nothing by that name can be shown. The split stops at the first colon, so
    /// "drawing:KEY#group" keeps "KEY#group" whole as the key. A name without a known prefix is
    /// taken for a panel.
    /// </summary>
    private static bool Open(string name, HeadlessHost host)
    {
        var canvas = UIPanelManager._Instance.CanvasRoot.Object;
        Backdrop(canvas);
        switch (name.Split(':', 2))
        {
            case ["template", var key]:
                return RoomGame.Open(key) is not null;
            case ["drawing", var key]:
                return ShowDrawing(canvas, key);
            case ["comic", var chapter]:
                UIPanelManager._Instance.ShowPanel(UICommon.COMIC_PANEL, chapter);
                return true;
            case ["case", var key]:
                return CaseDoor.OpenFromOutside(key);
            default:
                return ShowPanel(name, host);
        }
    }

    private static bool ShowPanel(string name, HeadlessHost host)
    {
        // To whoever looks at the game, all its rooms are open, and no lesson lies over them.
        foreach (var known in typeof(TutorialData).GetFields().Where(known => known.FieldType == typeof(bool))) known.SetValue(TutorialManager.TutorialData, true);
        try
        {
            // The example gets a way to step the host, for panels whose data needs the game to
            // move on first.
            UIPanelManager._Instance.ShowPanel(name, PanelExamples.For(name, () => host.Step()));
            return true;
        }
        catch (NotImplementedException)
        {
            // Run turns this false into the message that there is no such thing to show.
            return false;
        }
        catch (ArgumentException fault)
        {
            // Becomes a usage error, so the caller learns that the panel lacks fitting example
            // data.
            throw new UsageException($"{fault.Message} Give it an example in PanelExamples.");
        }
    }

    /// <summary>
    /// Puts a plain colour behind whatever is opened next.
    /// </summary>
    private static void Backdrop(SceneObject canvas)
    {
        var back = new SceneObject("backdrop", canvas);
        back.Rect.Stretch();
        back.Add<Fill>().Color = Engine.Rgba.Parse("#4b6089");
        back.ToBack();
    }

    /// <summary>One group of a drawing, in the middle.</summary>
    private static bool ShowDrawing(SceneObject canvas, string key)
    {
        var sprite = AssetLibrary.Current.Load<Sprite>(key);
        if (sprite is null) return false;
        var shown = new SceneObject(key, canvas);
        var image = shown.Add<Image>();
        image.Sprite = sprite;
        image.SetNativeSize();
        // Shrinks to fit and never enlarges. A sprite twice as wide as the stage and half as high
        // gives min(1, min(0.5, 2)), so both axes are scaled by 0.5.
        var fit = Math.Min(1, Math.Min(Stage.Width / sprite.Size.X, Stage.Height / sprite.Size.Y));
        shown.Rect.Scale = new Vector2(fit);
        return true;
    }
}
