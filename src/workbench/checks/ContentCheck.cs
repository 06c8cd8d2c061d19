using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Text;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Workbench.Checks.Cases;
using BrassKey.Workbench.Checks.Hotel;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Sounds;

namespace BrassKey.Workbench.Checks;

/// <summary>Looks through all authored content for what a player would stumble over.</summary>
public static partial class ContentCheck
{
    /// <summary>Needs a running game, whose asset library it uses.</summary>
    public static IEnumerable<string> Run()
    {
        var library = AssetLibrary.Current;
        var content = library.Content;
        return content.Problems
            .Concat(Templates(library))
            .Concat(Panels(library, typeof(UIPanelBase).Assembly))
            .Concat(CaseCheck.Run(library))
            .Concat(ChatCheck.Run(library))
            .Concat(MurderCheck.Run(library))
            .Concat(Tables(library))
            .Concat(HotelCheck.Run(library))
            .Concat(Drawings(library))
            .Concat(Puppets(library))
            .Concat(Texts(content.Root))
            .Concat(UsedTexts(content.Root))
            .Concat(CaseFolder.In(content.Root).Select(item => item.Path).Prepend(Path.Combine(content.Root, "sounds")).SelectMany(SoundCheck.Folder));
    }

    private static IEnumerable<string> Templates(AssetLibrary library)
    {
        var problems = new List<string>();
        void Hear(LogEntry entry) => problems.Add(entry.Text);

        // A template is JSON that says what it shows; tables of numbers lie in folders of their own.
        var hub = GameRun.Current.Need<LogHub>();
        hub.Listen(Hear);
        foreach (var entry in library.Content.Entries.Where(entry => entry.Is(".json") && IsTemplate(entry))) library.Load<Template>(entry.Key);
        hub.Unlisten(Hear);
        return problems;
    }

    /// <summary>The panels of a program that nobody has drawn.</summary>
    public static IEnumerable<string> Panels(AssetLibrary library, Assembly program) =>
        from panel in program.GetTypes()
        where panel.IsSubclassOf(typeof(UIPanelBase)) && !panel.IsAbstract && !library.Content.Entries.Any(entry => entry.Key == UIPanelManager.TemplateOf(panel.Name))
        select $"{panel.Name} has no template: write one, and list it as \"{UIPanelManager.TemplateOf(panel.Name)}\" in its folder's assets.json.";

    private static IEnumerable<string> Tables(AssetLibrary library)
    {
        foreach (var row in typeof(TableAttribute).Assembly.GetTypes())
        {
            if (row.GetCustomAttribute<TableAttribute>() is not { } table) continue;
            foreach (var key in table.Keys)
            {
                var entry = library.Content.Entries.FirstOrDefault(entry => entry.Key == key);
                if (entry is null) yield return $"The table \"{key}\" isn't there.";
                else if (Mistake(File.ReadAllText(entry.File), row, table) is { } mistake) yield return $"{library.Content.Shown(entry)}: {mistake}";
            }
        }
    }

    private static string? Mistake(string text, Type row, TableAttribute table)
    {
        try
        {
            var read = Json.ReadStrictly(text, table.IsOne ? row : row.MakeArrayType());
            return read is null or Array { Length: 0 } && !table.MayBeEmpty ? "has no rows." : null;
        }
        catch (JsonException exception)
        {
            return exception.Message;
        }
    }

    private static bool IsTemplate(ContentEntry entry) => TemplateStart().IsMatch(File.ReadAllText(entry.File));

    [GeneratedRegex("""^(\s|//[^\n]*\n)*\{\s*"(name|use|ref)"\s*:""")]
    private static partial Regex TemplateStart();

    private static IEnumerable<string> Drawings(AssetLibrary library)
    {
        foreach (var entry in library.Content.Entries.Where(entry => entry.Is(".svg")))
        {
            var shown = library.Content.Shown(entry);
            if (library.Load<Drawing>(entry.Key) is null) yield return $"{shown} can't be drawn.";
            foreach (Match element in ForbiddenElements().Matches(File.ReadAllText(entry.File)))
                yield return $"{shown} uses <{element.Groups[1].Value}>, which the house's drawings do without.";
        }
    }

    [GeneratedRegex("<(style|text|image|mask|pattern|foreignObject)\\b")]
    private static partial Regex ForbiddenElements();

    private static IEnumerable<string> Puppets(AssetLibrary library)
    {
        var reader = new PuppetReader(library);
        foreach (var entry in library.Content.Entries.Where(reader.Reads))
        {
            if (library.Load<PuppetData>(entry.Key) is not { } puppet) yield return $"The puppet \"{entry.Key}\" can't be made.";
            else foreach (var problem in puppet.Problems) yield return problem;
        }
    }

    private static IEnumerable<string> Texts(string root)
    {
        var fonts = GameRun.Current.Need<FontLibrary>();
        var folders = CaseFolder.In(root).Select(item => item.Texts).Append(Path.Combine(root, "cast", "texts")).Where(Directory.Exists).Prepend(Path.Combine(root, "texts"));
        foreach (var file in folders.SelectMany(folder => Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)))
        {
            var shown = Path.GetRelativePath(root, file);
            var texts = TextFile.Read(file);
            foreach (var problem in texts.Problems) yield return problem;
            var language = Path.GetFileNameWithoutExtension(file);
            foreach (var (id, text) in texts.Texts)
            {
                var missing = fonts.Missing(text.Replace("\n", " ", StringComparison.Ordinal));
                if (missing.Length > 0) yield return $"{shown}: {id} has characters that no font shows: {missing}";
                if (language == "Thai" && LongThai().IsMatch(text)) yield return $"{shown}: {id} has Thai words without the marks (U+200B) at which lines break.";
            }
        }

        var packer = new TextPacker(Path.Combine(root, "texts", "main", "languages.txt"));
        using var output = new TemporaryFolder();
        packer.PackMain(Path.Combine(root, "texts", "main"), output.Path);
        foreach (var problem in packer.Problems.Where(problem => !problem.Contains("stay English", StringComparison.Ordinal))) yield return problem;
    }

    /// <summary>Thai that runs on for longer than any word has lost its marks.</summary>
    [GeneratedRegex("[\\u0E01-\\u0E4E]{23,}")]
    private static partial Regex LongThai();

    /// <summary>The ids that the code asks for, wherever the source lies beside the content.</summary>
    private static IEnumerable<string> UsedTexts(string root)
    {
        var source = Path.Combine(root, "..", "src", "game");
        if (!Directory.Exists(source)) yield break;
        var known = TextFile.Read(Path.Combine(root, "texts", "main", "English.txt")).Texts;
        foreach (var file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories))
        {
            foreach (Match use in TextUse().Matches(File.ReadAllText(file)))
            {
                var id = use.Groups[1].Value + use.Groups[2].Value;
                if (!known.ContainsKey(id)) yield return $"{Path.GetFileName(file)} shows the text \"{id}\", which nobody has written.";
            }
        }
    }

    // A second argument is another table's name, except for texts with places to fill.
    [GeneratedRegex("""I18n\.(?:Get(?:Text|TextOrNull)\("([^"]+)"\)|GetFormattedText\("([^"]+)"[,)])""")]
    private static partial Regex TextUse();
}
