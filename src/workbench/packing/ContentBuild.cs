using System.Text.Json;

namespace BrassKey.Workbench.Packing;

/// <summary>Makes what the game reads but nobody authors by hand, whenever what it is made of has changed.</summary>
public static class ContentBuild
{
    private const string Texts = "texts";
    private const string MainTable = "main";
    private const string CaseTables = "cases";
    private const string Packed = "packed";

    /// <param name="content">The content folder.</param>
    /// <returns>What the authors should know, in plain sentences; nothing when all is as it was.</returns>
    public static IReadOnlyList<string> Refresh(string content)
    {
        var source = Path.Combine(content, Texts);
        var output = Path.Combine(content, Packed);
        var stamp = Path.Combine(output, "assets.json");
        var newest = Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories)
            .Append(typeof(ContentBuild).Assembly.Location)
            .Max(File.GetLastWriteTimeUtc);
        if (File.Exists(stamp) && File.GetLastWriteTimeUtc(stamp) > newest) return [];

        var cases = new List<object>();
        var packer = new TextPacker(Path.Combine(source, MainTable, "languages.txt"));
        // Each case brings one file with its texts in all languages, named like the case.
        foreach (var folder in Directory.EnumerateDirectories(Path.Combine(source, CaseTables)))
        {
            var name = Path.GetFileName(folder);
            packer.PackExtension(folder, Path.Combine(output, CaseTables, $"{name}.bytes"));
            cases.Add(new { key = $"LvCommon/Language/{name}.bytes", file = $"{name}.bytes" });
        }

        File.WriteAllText(Path.Combine(output, CaseTables, "assets.json"), JsonSerializer.Serialize(new { assets = cases }));
        PackTopics(packer, source, output);
        packer.PackMain(Path.Combine(source, MainTable), output);
        return packer.Problems;
    }

    /// <summary>Every other folder holds the texts of one screen, which are called like it.</summary>
    private static void PackTopics(TextPacker packer, string source, string output)
    {
        foreach (var folder in Directory.EnumerateDirectories(source))
        {
            var name = Path.GetFileName(folder);
            if (name is MainTable or CaseTables) continue;
            var file = $"{name}.bytes";
            packer.PackExtension(folder, Path.Combine(output, name, file));
            var assets = new[] { new { key = $"{name}/{file}", file } };
            File.WriteAllText(Path.Combine(output, name, "assets.json"), JsonSerializer.Serialize(new { assets }));
        }
    }
}
