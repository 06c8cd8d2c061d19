using System.Text.Json;

namespace BrassKey.Workbench.Packing;

/// <summary>Makes what the game reads but nobody authors by hand, whenever what it is made of has changed.</summary>
public static class ContentBuild
{
    /// <summary>The folder that holds all of it, and whatever an earlier build has left there.</summary>
    public const string Packed = "packed";

    private const string Texts = "texts";
    private const string MainTable = "main";
    private const string Cases = "cases";
    private const string CaseListTexts = "LevelList";
    private const string Cast = "cast";

    /// <summary>The chapters, to which the build adds the cases.</summary>
    public static string ChapterList(string content) => Path.Combine(content, Cases, "list", "chapters.json");

    /// <param name="content">The content folder.</param>
    public static void Refresh(string content)
    {
        var source = Path.Combine(content, Texts);
        var output = Path.Combine(content, Packed);
        var stamp = Path.Combine(output, "assets.json");
        using var turn = WaitForTurn(output);
        // Folders count too: they are younger than what was taken out of them.
        var newest = new[] { source, Path.Combine(content, Cases), Path.Combine(content, Cast) }
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFileSystemEntries(folder, "*", SearchOption.AllDirectories).Append(folder))
            .Append(typeof(ContentBuild).Assembly.Location)
            .Max(File.GetLastWriteTimeUtc);
        if (File.Exists(stamp) && File.GetLastWriteTimeUtc(stamp) > newest) return;

        var packer = new TextPacker(Path.Combine(source, MainTable, "languages.txt"));
        var cases = CaseFolder.In(content);
        PackCases(packer, cases, content, Path.Combine(output, Cases));
        PackTopics(packer, source, output, cases);
        packer.PackMain(Path.Combine(source, MainTable), output);
    }

    /// <summary>Commands that run side by side would read each other's half-written files.</summary>
    private static FileStream WaitForTurn(string output)
    {
        Directory.CreateDirectory(output);
        for (var patience = 600;; patience--)
        {
            try
            {
                return new FileStream(Path.Combine(output, "turn.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (patience > 0)
            {
                Thread.Sleep(50);
            }
        }
    }

    private static void PackCases(TextPacker packer, IReadOnlyList<CaseFolder> cases, string content, string output)
    {
        Directory.CreateDirectory(output);
        var assets = new List<object>();
        // Who speaks is called the same everywhere.
        var names = TextFile.ByLanguage(Path.Combine(content, Cast, Texts));

        void Add(string key, string file, string text)
        {
            File.WriteAllText(Path.Combine(output, file), text);
            assets.Add(new { key, file });
        }

        foreach (var item in cases)
        {
            assets.AddRange(item.Assets().Select(asset => new { key = asset.Key, file = Path.GetRelativePath(output, asset.File) }));
            foreach (var (key, template) in item.DrawnItems()) Add(key, $"{key.Replace('/', '_')}.json", template);
            if (!Directory.Exists(item.Texts)) continue;
            packer.PackExtension(item.Texts, Path.Combine(output, $"{item.Key}.bytes"), names);
            assets.Add(new { key = item.TextTable, file = $"{item.Key}.bytes" });
        }

        Add("LevelList/LevelConfigAsset.asset", "LevelConfigAsset.json", CaseList.Join(ChapterList(content), cases));
        File.WriteAllText(Path.Combine(output, "assets.json"), JsonSerializer.Serialize(new { assets }));
    }

    /// <summary>Every other folder holds the texts of one screen, which are called like it.</summary>
    private static void PackTopics(TextPacker packer, string source, string output, IReadOnlyList<CaseFolder> cases)
    {
        foreach (var folder in Directory.EnumerateDirectories(source))
        {
            var name = Path.GetFileName(folder);
            if (name == MainTable) continue;
            var file = $"{name}.bytes";
            packer.PackExtension(folder, Path.Combine(output, name, file), name == CaseListTexts ? CaseList.Texts(cases) : null);
            var assets = new[] { new { key = $"{name}/{file}", file } };
            File.WriteAllText(Path.Combine(output, name, "assets.json"), JsonSerializer.Serialize(new { assets }));
        }
    }
}
