using System.Globalization;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;
using Kit = Topten.RichTextKit;

namespace BrassKey.Engine.Text;

/// <summary>Turns letters into shaped glyphs in lines, in any script and both directions.</summary>
internal static class Typesetter
{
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
        for (var i = 0; i < letters.Count; i++)
        {
            words.Append(new Rune(letters[i].CodePoint));
            if (i + 1 < letters.Count && faces[i + 1] == faces[i] && letters[i + 1].Span == letters[i].Span) continue;
            kit.AddText(words.ToString(), new RunStyle(letters[i].Span, faces[i], style.Size, size));
            words.Clear();
        }
        kit.Layout();
        return Copy(kit, letters, size);
    }

    private static ShapedText Copy(Kit.TextBlock kit, IReadOnlyList<TextLetter> letters, float size)
    {
        var text = new ShapedText();
        var paragraph = 0f;
        foreach (var line in kit.Lines)
        {
            float left = float.MaxValue, right = float.MinValue, largest = 0, blank = 0;
            foreach (var run in line.Runs)
            {
                paragraph += run.Width;
                largest = Math.Max(largest, ((RunStyle)run.Style).LetterSize);
                if (run.RunKind == FontRunKind.TrailingWhitespace)
                {
                    blank += run.Width;
                    continue;
                }
                left = Math.Min(left, run.XCoord);
                right = Math.Max(right, run.XCoord + run.Width);
            }
            if (right < left) left = right = 0;
            var last = line.End >= letters.Count;
            if (last || letters[line.End - 1].CodePoint == '\n')
            {
                text.UnbrokenWidth = Math.Max(text.UnbrokenWidth, paragraph - blank);
                paragraph = 0;
            }
            var splits = !last && line.End > 0 && IsWord(letters[line.End - 1].CodePoint) && IsWord(letters[line.End].CodePoint);
            AddGlyphs(text, line, left);
            text.Lines.Add(new ShapedLine(right - left, largest > 0 ? largest : size, splits));
        }
        return text;
    }

    private static void AddGlyphs(ShapedText text, TextLine line, float left)
    {
        var baseline = line.YCoord + line.BaseLine;
        foreach (var run in line.Runs)
        {
            var look = ((RunStyle)run.Style).Look;
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                var place = run.GlyphPositions[i];
                text.Glyphs.Add(new ShapedGlyph(run.Glyphs[i], look, run.Clusters[i], text.Lines.Count, place.X - left, place.Y - baseline));
            }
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
        Leads(codePoint) && codePoint is not (>= 0x2E80 and <= 0xABFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 or TextMarkup.IconCharacter);

    private static UnicodeCategory Category(int codePoint) => CharUnicodeInfo.GetUnicodeCategory(codePoint);

    /// <summary>A run's look in the layouter's terms, together with our own.</summary>
    private sealed class RunStyle : Style
    {
        public RunStyle(TextSpan span, FontFace face, float textSize, float size)
        {
            LetterSize = span.Size is { } own ? own * size / textSize : size;
            Look = new GlyphLook(face.Typeface(span.Bold), LetterSize * face.Scale, span.Italic, span.Colour);
            FontSize = Look.Size;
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
