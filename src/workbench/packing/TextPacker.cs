using System.Text.Json;
using System.Text.RegularExpressions;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;

namespace BrassKey.Workbench.Packing;

/// <summary>
/// Packs folders of readable texts, one file a language, into the tables that the game reads. English decides which
/// texts there are and fills the gaps of the others, so every language has every text. Traditional Chinese is filled from
/// Simplified first.
/// </summary>
public sealed partial class TextPacker
{
    /// <summary>The language that every text is written in first.</summary>
    public const string Base = "English";

    private const string Index = "i18n";

    private readonly List<string> problems = [];
    private readonly Dictionary<string, string> displayNames = [];
    private readonly string languageList;

    /// <param name="languageList">The file that says which languages the game has, each with its own name.</param>
    public TextPacker(string languageList)
    {
        this.languageList = Path.GetFileName(languageList);
        var languages = TextFile.Read(languageList);
        problems.AddRange(languages.Problems);
        foreach (var (name, display) in languages.Texts)
        {
            if (SystemLanguageExtend.CreateFrom(name, false) != SystemLanguageExtend.Unknown) displayNames.Add(name, display);
            else problems.Add($"{this.languageList}: the game knows no language \"{name}\".");
        }
    }

    /// <summary>What the authors should know, in plain sentences.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>Writes the main table as a content folder: the index and a file for each language.</summary>
    /// <param name="keyPrefix">What stands before the names of the tables in their content keys.</param>
    public void PackMain(string folder, string output, string keyPrefix = "KilnI18n/")
    {
        Directory.CreateDirectory(output);
        var tables = Tables(folder);
        foreach (var (name, bytes) in tables) File.WriteAllBytes(Path.Combine(output, name + ".bytes"), bytes);
        var assets = tables.Select(table => new { key = keyPrefix + table.Key, file = table.Key + ".bytes" });
        File.WriteAllText(Path.Combine(output, "assets.json"), JsonSerializer.Serialize(new { assets }));
    }

    /// <summary>Writes the texts of a chapter or a case, all languages in one file.</summary>
    /// <param name="folder">The texts.</param>
    /// <param name="file">Where to write them.</param>
    /// <param name="more">What a language's table holds besides, from other places.</param>
    public void PackExtension(string folder, string file, Func<string, IEnumerable<KeyValuePair<string, string>>>? more = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        FilePackageTextAsset.Write(stream, Tables(folder, more));
    }

    [GeneratedRegex(@"\{\d+[^}]*\}|</?\w[^>]*>|#")]
    private static partial Regex Marks();

    private static byte[] Table(IEnumerable<KeyValuePair<string, string>> texts)
    {
        using var stream = new MemoryStream();
        LanguageTextAsset.Write(stream, texts.Select(text => KeyValuePair.Create(text.Key, (string?)text.Value)));
        return stream.ToArray();
    }

    private static string MarksOf(string text) => string.Join(' ', Marks().Matches(text).Select(mark => mark.Value).Order(StringComparer.Ordinal));

    private List<KeyValuePair<string, byte[]>> Tables(string folder, Func<string, IEnumerable<KeyValuePair<string, string>>>? more = null)
    {
        var topic = Path.GetFileName(Path.TrimEndingDirectorySeparator(folder));
        var files = Directory.EnumerateFiles(folder, "*.txt")
            .Where(path => Path.GetFileName(path) != languageList)
            .Order(StringComparer.Ordinal)
            .ToDictionary(path => Path.GetFileNameWithoutExtension(path), Read);
        foreach (var stranger in files.Keys.Except(displayNames.Keys))
            problems.Add($"{topic}/{stranger}.txt belongs to no language of {languageList}.");
        if (!files.ContainsKey(Base))
            throw new FileNotFoundException($"{topic} has no {Base}.txt, from which all other languages are filled.");

        var tables = new List<KeyValuePair<string, byte[]>> { new(Index, Table(displayNames)) };
        foreach (var language in displayNames.Keys)
        {
            var standIns = Traditional.StandIns(language, files);
            var texts = files.TryGetValue(language, out var own) ? Complete(own, standIns, $"{topic}/{language}.txt") : standIns;
            tables.Add(new(language, Table(more is null ? texts : texts.Concat(more(language)))));
        }

        return tables;
    }

    private IReadOnlyDictionary<string, string> Read(string path)
    {
        var file = TextFile.Read(path);
        problems.AddRange(file.Problems);
        return file.Texts;
    }

    private Dictionary<string, string> Complete(
        IReadOnlyDictionary<string, string> own, IReadOnlyDictionary<string, string> standIns, string name)
    {
        foreach (var id in own.Keys.Except(standIns.Keys)) problems.Add($"{name}: \"{id}\" has no English text and is left out.");
        var complete = new Dictionary<string, string>();
        foreach (var (id, original) in standIns)
        {
            if (own.TryGetValue(id, out var text) && MarksOf(text) is var marks && MarksOf(original) is var wanted && marks != wanted)
                problems.Add($"{name}: \"{id}\" has the marks \"{marks}\", but the English text has \"{wanted}\".");
            complete.Add(id, text ?? original);
        }

        return complete;
    }
}
