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
            if (letters[i].Leads) faces[i] = fonts.FaceFor(letters[i].CodePoint) ?? fonts.Fallback;

        // Spaces, marks and punctuation go with the word beside them, so that a sentence has one hand.
        FontFace? after = null;
        for (var i = faces.Length - 1; i >= 0; i--)
            if (faces[i] is { } own) after = own;
            else if (Opens(letters[i]) && after?.Has(letters[i].CodePoint) == true) faces[i] = after;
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
            if (LineBreaks.IsForbidden(letters, i))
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
            var splits = !last && LineBreaks.SplitsWord(letters, end);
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

    private static bool Opens(TextLetter letter) =>
        letter.Category is UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation;

    /// <summary>A sign stands at the left of its number in any direction, where the general rules would put it at the right.</summary>
    private static bool IsSign(IReadOnlyList<TextLetter> letters, int at) =>
        letters[at].CodePoint is '+' or '-' && at + 1 < letters.Count && letters[at + 1].IsDigit
        && (at == 0 || letters[at - 1] is { Leads: false } or { CodePoint: TextMarkup.IconCharacter });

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
