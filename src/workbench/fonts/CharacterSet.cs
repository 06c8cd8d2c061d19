using System.Text;

namespace BrassKey.Workbench.Fonts;

/// <summary>
/// The characters that a country agreed to need. A font cut to such a set serves every text that will ever be written,
/// at a fraction of the whole font's size.
/// </summary>
public static class CharacterSet
{
    private static readonly Dictionary<string, (int CodePage, (int From, int To)[] Leads, (int From, int To) Trails)> Sets = new()
    {
        ["gb2312"] = (936, [(0xA1, 0xF7)], (0xA1, 0xFE)),
        ["big5"] = (950, [(0xA1, 0xC6)], (0x40, 0xFE)),
        ["jisx0208"] = (932, [(0x81, 0x9F), (0xE0, 0xEA)], (0x40, 0xFC)),
        ["ksx1001"] = (949, [(0xA1, 0xFD)], (0xA1, 0xFE)),
    };

    // The Korean set lists the syllables that were common when it was made; the language forms others every day.
    private static readonly IEnumerable<int> KoreanSyllables = Enumerable.Range(0xAC00, 11172);

    public static IEnumerable<string> Names => Sets.Keys;

    /// <summary>The set's own characters with Latin letters and the punctuation that every text uses.</summary>
    public static IReadOnlySet<int> Read(string name)
    {
        var set = Sets[name];
        var encoding = CodePagesEncodingProvider.Instance.GetEncoding(
            set.CodePage, EncoderFallback.ReplacementFallback, new DecoderReplacementFallback(""))!;
        var characters = new SortedSet<int>(
            [.. Enumerable.Range(0x20, 0x5F), .. Enumerable.Range(0xA0, 0x60), .. Enumerable.Range(0x2010, 0x18)]);
        foreach (var (from, to) in set.Leads)
            for (var lead = from; lead <= to; lead++)
                for (var trail = set.Trails.From; trail <= set.Trails.To; trail++)
                    foreach (var rune in encoding.GetString([(byte)lead, (byte)trail]).EnumerateRunes())
                        if (rune.Value >= 0x20 && !IsPrivate(rune.Value)) characters.Add(rune.Value);
        if (name == "ksx1001") characters.UnionWith(KoreanSyllables);
        return characters;
    }

    private static bool IsPrivate(int codePoint) => codePoint is >= 0xE000 and <= 0xF8FF;
}
