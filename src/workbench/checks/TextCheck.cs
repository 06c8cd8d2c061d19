using System.Text.RegularExpressions;
using BrassKey.Engine.Run;
using BrassKey.Engine.Text;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Checks;

/// <summary>Looks through everything that is read: whether it is there, in each language, and in letters that the fonts have.</summary>
public static partial class TextCheck
{
    public static IEnumerable<string> Run(string root) => Letters(root).Concat(Translations(root)).Concat(Cards(root)).Concat(UsedTexts(root));

    private static IEnumerable<string> Letters(string root)
    {
        var fonts = GameRun.Current.Need<FontLibrary>();
        foreach (var file in TextFile.Folders(root).SelectMany(folder => Directory.EnumerateFiles(folder, "*.txt")))
        {
            var shown = Path.GetRelativePath(root, file);
            var language = Path.GetFileNameWithoutExtension(file);
            foreach (var (id, text) in TextFile.Read(file).Texts)
            {
                var written = language == Traditional.Simplified ? text + Traditional.Write(text) : text;
                var missing = fonts.Missing(written.Replace("\n", " ", StringComparison.Ordinal));
                if (missing.Length > 0) yield return $"{shown}: {id} has characters that no font shows: {missing}";
                if (language == "Thai" && LongThai().IsMatch(text)) yield return $"{shown}: {id} has Thai words without the marks (U+200B) at which lines break.";
            }
        }
    }

    /// <summary>What translators have overlooked in the texts that they wrote.</summary>
    private static IEnumerable<string> Translations(string root)
    {
        var packer = new TextPacker(Path.Combine(root, "texts", "main", "languages.txt"));
        using var output = new TemporaryFolder();
        var known = 0;
        foreach (var folder in TextFile.Folders(root))
        {
            packer.PackExtension(folder, Path.Combine(output.Path, "texts"));
            foreach (var problem in packer.Problems.Skip(known)) yield return Path.Combine(Path.GetRelativePath(root, Path.GetDirectoryName(folder)!), problem);
            known = packer.Problems.Count;
        }
    }

    /// <summary>What the case list says of each case.</summary>
    private static IEnumerable<string> Cards(string root) =>
        from item in CaseFolder.In(root)
        where File.Exists(item.ListEntry)
        let texts = TextFile.Read(Path.Combine(item.Texts, $"{TextPacker.Base}.txt")).Texts
        from id in new[] { "Level_title", "List_detail" }
        where !texts.ContainsKey(id)
        select $"cases/{item.Key}/texts/{TextPacker.Base}.txt: \"{id}\" is missing, and its card on the list is incomplete.";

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
