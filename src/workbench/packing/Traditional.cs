using System.Text;

namespace BrassKey.Workbench.Packing;

/// <summary>Writes Simplified Chinese as Traditional, by the longest words known.</summary>
internal static class Traditional
{
    public const string Simplified = "ChineseSimplified";
    private const string Language = "ChineseTraditional";

    private static readonly Dictionary<string, string> Words = ReadWords();
    private static readonly int Longest = Words.Keys.Max(word => word.Length);

    /// <summary>The language in whose words another one is written, or itself.</summary>
    public static string Source(string language) => language == Language ? Simplified : language;

    /// <summary>What stands in for the texts that a language lacks: English, unless there is something nearer.</summary>
    /// <param name="language">The language.</param>
    /// <param name="texts">All texts of a folder, by language.</param>
    public static IReadOnlyDictionary<string, string> StandIns(string language, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> texts)
    {
        var english = texts[TextPacker.Base];
        return language == Language && texts.TryGetValue(Simplified, out var simplified)
            ? english.ToDictionary(text => text.Key, text => simplified.TryGetValue(text.Key, out var near) ? Write(near) : text.Value)
            : english;
    }

    public static string Write(string simplified)
    {
        var words = Words.GetAlternateLookup<ReadOnlySpan<char>>();
        var written = new StringBuilder(simplified.Length);
        for (var i = 0; i < simplified.Length;)
        {
            var length = Math.Min(Longest, simplified.Length - i);
            string? word;
            while (!words.TryGetValue(simplified.AsSpan(i, length), out word) && length > 1) length--;
            written.Append(word ?? simplified[i..(i + 1)]);
            i += length;
        }

        return written.ToString();
    }

    private static Dictionary<string, string> ReadWords()
    {
        using var table = new StreamReader(typeof(Traditional).Assembly.GetManifestResourceStream("traditional.txt")!);
        return table.ReadToEnd().Split('\n')
            .Where(line => !line.StartsWith('#'))
            .SelectMany(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToDictionary(entry => entry[..(entry.Length / 2)], entry => entry[(entry.Length / 2)..]);
    }
}
