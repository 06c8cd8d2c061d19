using System.Globalization;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;
using Kit = Topten.RichTextKit;

namespace BrassKey.Engine.Text;

/// <summary>Turns letters into shaped glyphs in lines, in any script and both directions.</summary>
internal static class Typesetter
{
    /// <summary>The room on each side of an inline picture, in letter sizes: a coin must not touch its number.</summary>
    public const float IconMargin = 0.13f;

    /// <summary>Those of one consonant, Latin and Cyrillic.</summary>
    private const string Prepositions = "KkSsVvWwZzВвКкСсЗз";

    /// <summary>So short a part of a word doesn't stand alone beside its hyphen.</summary>
    private const int ShortPart = 2;

    private const char WordJoiner = '\u2060';
    private const char LeftToRightMark = '\u200E';

    [ThreadStatic]
    private static Kit.TextBlock? shared;

    static Typesetter() => FontFallback.CharacterMatcher = new NobodyElse();

    /// <summary>Chooses the face of each letter.</summary>
    public static FontFace[] ChooseFaces(IReadOnlyList<TextLetter> letters, FontLibrary fonts)
    {
        var faces = new FontFace?[letters.Count];
        for (var i = 0; i < faces.Length; i++)
            if (Leads(letters[i].CodePoint)) faces[i] = fonts.FaceFor(letters[i].CodePoint) ?? fonts.Fallback;

        // Spaces, marks and punctuation go with the word beside them, so that a sentence has one hand.
        FontFace? after = null;
        for (var i = faces.Length - 1; i >= 0; i--)
            if (faces[i] is { } own) after = own;
            else if (Opens(letters[i].CodePoint) && after?.Has(letters[i].CodePoint) == true) faces[i] = after;
        var before = Array.Find(faces, face => face is not null);
        for (var i = 0; i < faces.Length; i++)
        {
            var character = letters[i].CodePoint;
            faces[i] ??= before is not null && (before.Has(character) || FontLibrary.IsInvisible(new Rune(character)))
                ? before
                : fonts.FaceFor(character) ?? before ?? fonts.Fallback;
            before = faces[i];
        }
        return faces!;
    }

    /// <param name="letters">The text.</param>
    /// <param name="faces">The face of each letter.</param>
    /// <param name="style">The look of the whole text.</param>
    /// <param name="size">The letter size; sizes in tags keep their proportion to it.</param>
    /// <param name="width">Where lines are broken, or null.</param>
    public static ShapedText Shape(IReadOnlyList<TextLetter> letters, FontFace[] faces, TextStyle style, float size, float? width)
    {
        var kit = shared ??= new Kit.TextBlock { FontMapper = new StyleMapper() };
        kit.Clear();
        kit.MaxWidth = width;
        kit.BaseDirection = style.RightToLeft ? TextDirection.RTL : TextDirection.LTR;
        var words = new StringBuilder();
        var letterAt = new List<int>(letters.Count + 1);
        for (var i = 0; i < letters.Count; i++)
        {
            if (i > 0 && (IsKoreanWord(letters[i - 1].CodePoint, letters[i].CodePoint) || IsLastIdeograph(letters, i) || HoldsSpace(letters, i) || HoldsHyphen(letters, i)))
            {
                words.Append(WordJoiner);
                letterAt.Add(i);
            }
            if (style.RightToLeft && IsSign(letters, i))
            {
                words.Append(LeftToRightMark);
                letterAt.Add(i);
            }
            words.Append(new Rune(letters[i].CodePoint));
            letterAt.Add(i);
            if (i + 1 < letters.Count && faces[i + 1] == faces[i] && letters[i + 1].Span == letters[i].Span) continue;
            kit.AddText(words.ToString(), new RunStyle(letters[i].Span, faces[i], style.Size, size));
            words.Clear();
        }
        letterAt.Add(letters.Count);
        kit.Layout();
        return Copy(kit, letters, letterAt, size, style.RightToLeft);
    }

    private static ShapedText Copy(
        Kit.TextBlock kit, IReadOnlyList<TextLetter> letters, List<int> letterAt, float size, bool rightToLeft)
    {
        var text = new ShapedText();
        var paragraph = 0f;
        foreach (var line in kit.Lines)
        {
            float width = 0, largest = 0, blank = 0;
            foreach (var run in line.Runs)
            {
                largest = Math.Max(largest, ((RunStyle)run.Style).LetterSize);
                if (run.RunKind == FontRunKind.TrailingWhitespace) blank += run.Width;
                else width += run.Width;
            }
            paragraph += width + blank;
            var end = letterAt[line.End];
            var last = end == letters.Count;
            if (last || letters[end - 1].CodePoint == '\n')
            {
                text.UnbrokenWidth = Math.Max(text.UnbrokenWidth, paragraph - blank);
                paragraph = 0;
            }
            var splits = !last && IsWord(letters[end - 1].CodePoint) && Follows(letters[end].CodePoint);
            AddGlyphs(text, line, letterAt, rightToLeft);
            text.Lines.Add(new ShapedLine(width, largest > 0 ? largest : size, splits));
        }
        return text;
    }

    private static void AddGlyphs(ShapedText text, TextLine line, List<int> letterAt, bool rightToLeft)
    {
        var baseline = line.YCoord + line.BaseLine;
        var x = 0f;
        foreach (var run in ReadingOrder.FromLeft(line, rightToLeft))
        {
            var look = ((RunStyle)run.Style).Look;
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                var place = run.GlyphPositions[i] - new SKPoint(run.XCoord - x, baseline);
                text.Glyphs.Add(new ShapedGlyph(
                    run.Glyphs[i], look, letterAt[run.Clusters[i]], text.Lines.Count, place.X, place.Y));
            }
            x += run.Width;
        }
    }

    private static bool Leads(int codePoint) => Category(codePoint) is
        UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter
        or UnicodeCategory.ModifierLetter or UnicodeCategory.OtherLetter
        or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber or UnicodeCategory.OtherNumber
        || codePoint == TextMarkup.IconCharacter;

    private static bool Opens(int codePoint) =>
        Category(codePoint) is UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation;

    /// <summary>Letters of scripts that write words in one piece; Chinese and Japanese lines may end anywhere.</summary>
    private static bool IsWord(int codePoint) =>
        Leads(codePoint) && codePoint is not (>= 0x2E80 and <= 0xABFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00);

    /// <summary>What belongs to the word before it: more of its letters, or the full stop, comma or mark behind it.</summary>
    private static bool Follows(int codePoint) =>
        IsWord(codePoint) || Category(codePoint) is UnicodeCategory.OtherPunctuation or UnicodeCategory.ClosePunctuation or UnicodeCategory.FinalQuotePunctuation;

    /// <summary>Korean parts words with spaces, yet the general rules would end a line after any syllable.</summary>
    private static bool IsKoreanWord(int before, int after) =>
        (IsHangul(before) && Leads(after)) || (Leads(before) && IsHangul(after));

    /// <summary>A sign stands at the left of its number in any direction, where the general rules would put it at the right.</summary>
    private static bool IsSign(IReadOnlyList<TextLetter> letters, int at) =>
        letters[at].CodePoint is '+' or '-' && at + 1 < letters.Count && IsDigit(letters[at + 1].CodePoint)
        && (at == 0 || !Leads(letters[at - 1].CodePoint));

    private static bool IsDigit(int codePoint) => Category(codePoint) == UnicodeCategory.DecimalDigitNumber;

    /// <summary>The last Chinese or Japanese character of a paragraph keeps its neighbour: alone in a line it looks lost.</summary>
    private static bool IsLastIdeograph(IReadOnlyList<TextLetter> letters, int at)
    {
        if (!IsIdeograph(letters[at].CodePoint) || !IsIdeograph(letters[at - 1].CodePoint)) return false;
        do at++;
        while (at < letters.Count && letters[at].CodePoint != '\n' && !Leads(letters[at].CodePoint));
        return at == letters.Count || letters[at].CodePoint == '\n';
    }

    /// <summary>
    /// No line ends after an initial, as in "M. Kolb", between a colon and its number, at the spaces that French has inside its
    /// quotation marks, nor after a preposition of one letter, as Slavic languages have them.
    /// </summary>
    private static bool HoldsSpace(IReadOnlyList<TextLetter> letters, int at)
    {
        if (at < 2 || letters[at - 1].CodePoint != ' ') return false;
        var initial = letters[at - 2].CodePoint == '.' && IsLetter(at - 3) && !IsLetter(at - 4) && char.IsUpper((char)letters[at - 3].CodePoint);
        var counts = letters[at - 2].CodePoint == ':' && IsDigit(letters[at].CodePoint);
        // The marks point the other way in German, and stand close to their word.
        var opened = letters[at - 2].CodePoint == '«' && !IsLetter(at - 3);
        var closes = letters[at].CodePoint == '»' && !IsLetter(at + 1);
        var preposition = Prepositions.Contains((char)letters[at - 2].CodePoint) && (at < 3 || letters[at - 3].CodePoint is ' ' or '\n');
        return initial || counts || opened || closes || preposition;

        bool IsLetter(int place) => place >= 0 && place < letters.Count && Leads(letters[place].CodePoint);
    }

    /// <summary>What hangs on a word by a hyphen stays with it, as in "s-au" or "disse-me".</summary>
    private static bool HoldsHyphen(IReadOnlyList<TextLetter> letters, int at)
    {
        if (at < 2 || letters[at - 1].CodePoint != '-') return false;
        var (before, after) = (0, 0);
        while (at - 2 - before >= 0 && IsWord(letters[at - 2 - before].CodePoint)) before++;
        while (at + after < letters.Count && IsWord(letters[at + after].CodePoint)) after++;
        return before > 0 && after > 0 && (before <= ShortPart || after <= ShortPart);
    }

    private static bool IsIdeograph(int codePoint) => Leads(codePoint) && !IsWord(codePoint);

    private static bool IsHangul(int codePoint) => codePoint is >= 0xAC00 and <= 0xD7A3;

    private static UnicodeCategory Category(int codePoint) => CharUnicodeInfo.GetUnicodeCategory(codePoint);

    /// <summary>A run's look in the layouter's terms, together with our own.</summary>
    private sealed class RunStyle : Style
    {
        public RunStyle(TextSpan span, FontFace face, float textSize, float size)
        {
            LetterSize = span.Size is { } own ? own * size / textSize : size;
            Look = new GlyphLook(face.Typeface(span.Bold), LetterSize * face.Scale, span.Italic, span.Colour);
            FontSize = Look.Size;
            if (span.Icon >= 0) LetterSpacing = Look.Size * 2 * IconMargin;
        }

        public GlyphLook Look { get; }

        public float LetterSize { get; }
    }

    private sealed class StyleMapper : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => ((RunStyle)style).Look.Typeface;
    }

    /// <summary>Keeps the layouter from asking the machine's fonts for a character that ours lack.</summary>
    private sealed class NobodyElse : ICharacterMatcher
    {
        public SKTypeface? MatchCharacter(
            string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character) => null;
    }
}
