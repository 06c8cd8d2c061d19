/*
 * Gathers the problems of all content as lines of text, one check after the other. Run chains the
 * checks of this class with those for cases, chats, murders, the hotel, texts and sounds, all on
 * the library of the running game. Most go through the listed entries, so Unlisted looks from the
 * other side, for files that no list names. Problems are returned and not thrown, so that one bad
 * file doesn't hide the next. Much of the chain is lazy and reads its files only while the caller
 * goes through the result.
 */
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
        // The library belongs to the current run, so the result should be gone through while that
        // game still runs.
        var library = AssetLibrary.Current;
        var content = library.Content;
        return content.Problems
            .Concat(Unlisted(content))
            .Concat(Templates(library))
            .Concat(Panels(library, typeof(UIPanelBase).Assembly))
            .Concat(CaseCheck.Run(library))
            .Concat(ChatCheck.Run(library))
            .Concat(MurderCheck.Run(library))
            .Concat(Tables(library))
            .Concat(HotelCheck.Run(library))
            .Concat(Drawings(library))
            .Concat(Puppets(library))
            .Concat(TextCheck.Run(content.Root))
            .Concat(CaseFolder.In(content.Root).Select(item => item.Path).Prepend(Path.Combine(content.Root, "sounds")).SelectMany(SoundCheck.Folder));
    }

    /// <summary>What lies in a folder with a list, and isn't on it: the game finds nothing of that.</summary>
    public static IEnumerable<string> Unlisted(ContentFolder content)
    {
        // The chapter list is added by hand, so that it counts as known without being an entry.
        // Paths are compared as plain text and must be spelled as the folder search spells them.
        var listed = content.Entries.Select(entry => entry.File).Append(ContentBuild.ChapterList(content.Root)).ToHashSet();
        // Each list answers for all folders below its own. The root's own list and the packed
        // folder are passed over. The three endings form one pattern, so the conditions after them
        // hold for each.
        return
            from list in Directory.EnumerateFiles(content.Root, ContentFolder.ListName, SearchOption.AllDirectories)
            let home = Path.GetDirectoryName(list)!
            where home != content.Root && !home.StartsWith(Path.Combine(content.Root, ContentBuild.Packed), StringComparison.Ordinal)
            from file in Directory.EnumerateFiles(home, "*", SearchOption.AllDirectories)
            where Path.GetExtension(file) is ".json" or ".svg" or ".ogg" && Path.GetFileName(file) != ContentFolder.ListName && !listed.Contains(file)
            select $"{Path.GetRelativePath(content.Root, file)} isn't listed: give it a key in {Path.GetRelativePath(content.Root, list)}.";
    }

    private static IEnumerable<string> Templates(AssetLibrary library)
    {
        // Filled at once and not lazily: with yield, the listener would stay on between two lines
        // and hear the log of other checks.
        var problems = new List<string>();
        void Hear(LogEntry entry) => problems.Add(entry.Text);

        // A template is JSON that says what it shows; tables of numbers lie in folders of their own.
        var hub = GameRun.Current.Need<LogHub>();
        // Loading reports its problems to the log, so whatever is logged between Listen and
        // Unlisten becomes a problem. The loaded templates themselves are not looked at.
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

    /// <summary>
    /// The row types name their tables themselves, through the keys in their attribute. A new table
    /// is thus checked as soon as its type carries one.
    /// </summary>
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

    /// <summary>
    /// Gives null for a table in order. It stands apart from Tables because C# allows no yield
    /// return in a try block with a catch.
    /// </summary>
    private static string? Mistake(string text, Type row, TableAttribute table)
    {
        try
        {
            var read = Json.ReadStrictly(text, table.IsOne ? row : row.MakeArrayType());
            // Both null and an empty array count as no rows, unless the table may be empty. So
            // "[]" is a mistake for an ordinary table, while a table of one object is never an
            // array and passes once it is read.
            return read is null or Array { Length: 0 } && !table.MayBeEmpty ? "has no rows." : null;
        }
        catch (JsonException exception)
        {
            return exception.Message;
        }
    }

    private static bool IsTemplate(ContentEntry entry) => TemplateStart().IsMatch(File.ReadAllText(entry.File));

    /// <summary>
    /// Goes by the first property alone, after any blank space and comment lines. {"name": ...} is
    /// a template; a file that starts with [ or with another property is not.
    /// </summary>
    [GeneratedRegex("""^(\s|//[^\n]*\n)*\{\s*"(name|use|ref)"\s*:""")]
    private static partial Regex TemplateStart();

    private static IEnumerable<string> Drawings(AssetLibrary library)
    {
        foreach (var entry in library.Content.Entries.Where(entry => entry.Is(".svg")))
        {
            var shown = library.Content.Shown(entry);
            // A drawing that can't be loaded is still searched as text, so that its other problems
            // show in the same run.
            if (library.Load<Drawing>(entry.Key) is null) yield return $"{shown} can't be drawn.";
            var text = File.ReadAllText(entry.File);
            foreach (Match element in ForbiddenElements().Matches(text))
                yield return $"{shown} uses <{element.Groups[1].Value}>, which the house's drawings do without.";
            // Except also removes repeats, so a missing part is named once however often it is
            // used. With href="#a", url(#b) and only id="a", the line names b.
            foreach (var part in Names(UsedParts(), text).Except(Names(Ids(), text))) yield return $"{shown} uses \"#{part}\", which isn't drawn in it.";
        }
    }

    /// <summary>
    /// The word boundary lets longer names pass: &lt;text is found, &lt;textPath is not. Closing
    /// tags don't match, so each element counts once.
    /// </summary>
    [GeneratedRegex("<(style|text|image|mask|pattern|foreignObject)\\b")]
    private static partial Regex ForbiddenElements();

    private static IEnumerable<string> Names(Regex mark, string text) => mark.Matches(text).Select(found => found.Groups[1].Value);

    [GeneratedRegex("""(?:href="|url\()#([^")]+)""")]
    private static partial Regex UsedParts();

    /// <summary>
    /// The boundary in front keeps the end of a longer word, as in grid="...", from passing for an
    /// id.
    /// </summary>
    [GeneratedRegex("""\bid="([^"]+)""")]
    private static partial Regex Ids();

    private static IEnumerable<string> Puppets(AssetLibrary library)
    {
        var reader = new PuppetReader(library);
        // The catch is inside the function for each entry, so a puppet that can't be read gives
        // its message and the others are still checked.
        return library.Content.Entries.Where(reader.Reads).SelectMany(entry =>
        {
            try
            {
                return reader.Read(entry, null).Problems;
            }
            catch (PuppetException exception)
            {
                return [exception.Message];
            }
        });
    }
}
