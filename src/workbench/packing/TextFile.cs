using System.Text;

namespace BrassKey.Workbench.Packing;

/// <summary>
/// A readable file of texts, one "id = text" a line; \n stands for a line break and # begins a remark.
/// </summary>
public sealed class TextFile
{
    private readonly Dictionary<string, string> texts = [];
    private readonly List<string> problems = [];

    private TextFile()
    {
    }

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>What is wrong with the file, in plain sentences.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>The folders with one file a language.</summary>
    /// <param name="content">The content folder.</param>
    public static IEnumerable<string> Folders(string content) =>
        Directory.EnumerateDirectories(Path.Combine(content, "texts"))
            .Append(Path.Combine(content, "cast", "texts"))
            .Concat(CaseFolder.In(content).Select(item => item.Texts))
            .Where(Directory.Exists);

    public static TextFile Read(string path) =>
        Parse(File.ReadLines(path), $"{Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(path)))}/{Path.GetFileName(path)}");

    /// <summary>The texts of a folder with one file a language; gaps are filled as <see cref="TextPacker"/> does it.</summary>
    public static Func<string, IEnumerable<KeyValuePair<string, string>>> ByLanguage(string folder)
    {
        var files = !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*.txt").ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => Read(file).Texts);
        if (!files.ContainsKey(TextPacker.Base)) files.Add(TextPacker.Base, new Dictionary<string, string>());
        return language => (files.GetValueOrDefault(language) ?? new Dictionary<string, string>()).Concat(Traditional.StandIns(language, files)).DistinctBy(text => text.Key);
    }

    public static TextFile Parse(IEnumerable<string> lines, string name)
    {
        var file = new TextFile();
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            if (string.IsNullOrWhiteSpace(line) || line.TrimStart().StartsWith('#')) continue;
            var middle = line.IndexOf('=');
            var id = middle < 0 ? string.Empty : line[..middle].Trim();
            if (id.Length == 0) file.problems.Add($"{name}, line {number}: this is no \"id = text\".");
            else if (!file.texts.TryAdd(id, Unescape(line[(middle + 1)..].Trim())))
                file.problems.Add($"{name}, line {number}: \"{id}\" is there already; the first text counts.");
        }

        return file;
    }

    private static string Unescape(string text)
    {
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            var escaped = text[i] == '\\' && i + 1 < text.Length ? text[i + 1] : default;
            if (escaped is 'n' or '\\') i++;
            plain.Append(escaped switch { 'n' => '\n', '\\' => '\\', _ => text[i] });
        }

        return plain.ToString();
    }
}
