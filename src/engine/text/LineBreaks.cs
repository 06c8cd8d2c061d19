using System.Globalization;

namespace BrassKey.Engine.Text;

/// <summary>Where no line may end, as each language wants it. The layouter knows only the general rules.</summary>
internal static class LineBreaks
{
    /// <summary>Latin and Cyrillic. The great Latin O is missing: it begins half the sentences of Portuguese, where it may end a line.</summary>
    private const string Prepositions = "KkoSsUuVvWwZzВвЗзКкОоСсУу";

    /// <summary>So short a part of a word doesn't stand alone beside its hyphen.</summary>
    private const int ShortPart = 2;

    /// <summary>Whether a letter has to stay in the line of the one before it.</summary>
    public static bool IsForbidden(IReadOnlyList<TextLetter> letters, int at) =>
        at > 0 && (IsKoreanWord(letters[at - 1], letters[at]) || IsLastIdeograph(letters, at) || HoldsSpace(letters, at) || HoldsHyphen(letters, at));

    /// <summary>Whether a line that begins here, for want of room, has torn a word apart.</summary>
    public static bool SplitsWord(IReadOnlyList<TextLetter> letters, int at) => IsWord(letters[at - 1]) && Follows(letters[at]);

    /// <summary>Letters of scripts that write words in one piece; Chinese and Japanese lines may end anywhere.</summary>
    private static bool IsWord(TextLetter letter) =>
        letter.Leads && letter.CodePoint is not (>= 0x2E80 and <= 0xABFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00);

    /// <summary>What belongs to the word before it: more of its letters, or the full stop, comma or mark behind it.</summary>
    private static bool Follows(TextLetter letter) =>
        IsWord(letter) || letter.Category is UnicodeCategory.OtherPunctuation or UnicodeCategory.ClosePunctuation or UnicodeCategory.FinalQuotePunctuation;

    /// <summary>Korean parts words with spaces, yet the general rules would end a line after any syllable.</summary>
    private static bool IsKoreanWord(TextLetter before, TextLetter after) =>
        (IsHangul(before) && after.Leads) || (before.Leads && IsHangul(after));

    /// <summary>The last Chinese or Japanese character of a paragraph keeps its neighbour: alone in a line it looks lost.</summary>
    private static bool IsLastIdeograph(IReadOnlyList<TextLetter> letters, int at)
    {
        if (!IsIdeograph(letters[at]) || !IsIdeograph(letters[at - 1])) return false;
        do at++;
        while (at < letters.Count && letters[at].CodePoint != '\n' && !letters[at].Leads);
        return at == letters.Count || letters[at].CodePoint == '\n';
    }

    /// <summary>
    /// No line ends after an initial, as in "M. Kolb", between a colon and its number, at the spaces that French has inside its
    /// quotation marks, nor after a preposition of one letter, as Slavic languages have them.
    /// </summary>
    private static bool HoldsSpace(IReadOnlyList<TextLetter> letters, int at)
    {
        if (at < 2 || letters[at - 1].CodePoint != ' ') return false;
        var initial = letters[at - 2].CodePoint == '.' && Leads(at - 3) && !Leads(at - 4) && char.IsUpper((char)letters[at - 3].CodePoint);
        var counts = letters[at - 2].CodePoint == ':' && letters[at].IsDigit;
        // The marks point the other way in German, and stand close to their word.
        var opened = letters[at - 2].CodePoint == '«' && !Leads(at - 3);
        var closes = letters[at].CodePoint == '»' && !Leads(at + 1);
        var preposition = Prepositions.Contains((char)letters[at - 2].CodePoint) && (at < 3 || letters[at - 3].CodePoint is ' ' or '\n');
        return initial || counts || opened || closes || preposition;

        bool Leads(int place) => place >= 0 && place < letters.Count && letters[place].Leads;
    }

    /// <summary>What hangs on a word by a hyphen stays with it, as in "s-au" or "disse-me".</summary>
    private static bool HoldsHyphen(IReadOnlyList<TextLetter> letters, int at)
    {
        if (at < 2 || letters[at - 1].CodePoint != '-') return false;
        var (before, after) = (0, 0);
        while (at - 2 - before >= 0 && IsWord(letters[at - 2 - before])) before++;
        while (at + after < letters.Count && IsWord(letters[at + after])) after++;
        return before > 0 && after > 0 && (before <= ShortPart || after <= ShortPart);
    }

    private static bool IsIdeograph(TextLetter letter) => letter.Leads && !IsWord(letter);

    private static bool IsHangul(TextLetter letter) => letter.CodePoint is >= 0xAC00 and <= 0xD7A3;
}
