using System.Numerics;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Text;

/// <summary>
/// A text laid out in a box. The layout is made once and again only when text, style, box or language change; typing shows
/// more and more of the finished layout, so lines never jump and joined letters keep their shape.
/// </summary>
public sealed class TextBlock(FontLibrary fonts) : IDisposable
{
    // Fixed for all scripts, so that a line with a foreign name stands no lower than its neighbours.
    private const float Ascent = 0.96f;
    private const float Descent = 0.30f;
    private const float IconBelowBaseline = 0.15f;

    // A box made to a text's own measure must hold it, whatever was rounded on the way.
    private const float Tolerance = 0.5f;

    private readonly List<GlyphGroup> groups = [];
    private readonly List<(int Letter, int Icon, SKRect Place)> icons = [];
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private List<TextLetter> letters = [];
    private int[] clusterStarts = [];
    private float preferredWidth;
    private float preferredHeight;
    private bool hasRoom;
    private int revision = -1;

    public string Text
    {
        get;
        set => Change(ref field, value);
    } = "";

    public TextStyle Style
    {
        get;
        set
        {
            // Colours change while things fade; that must not cost a layout each frame.
            if (field with { Colour = value.Colour, Outline = value.Outline } == value) field = value;
            else Change(ref field, value);
        }
    } = new();

    /// <summary>The width of the box. Without one no line is broken.</summary>
    public float Width
    {
        get;
        set => Change(ref field, value);
    }

    public float Height
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Draws the inline pictures; without one their places stay empty.</summary>
    public IconPainter? Icons { get; set; }

    /// <summary>The width that the text would like, each paragraph in one line.</summary>
    public float PreferredWidth => Ready().preferredWidth;

    /// <summary>The height of all lines at the box's width.</summary>
    public float PreferredHeight => Ready().preferredHeight;

    /// <summary>How many separate signs the layout has; letters that melt into one sign count once.</summary>
    public int ClusterCount => Ready().clusterStarts.Length;

    /// <summary>Whether the box holds the text, be it in its smallest letters.</summary>
    public bool HasRoom => Ready().hasRoom;

    /// <summary>The letter size in use, which best fit may have lowered.</summary>
    public float FittedSize { get; private set; }

    /// <summary>Shows the text as far as its first units as written; tags, spaces and line ends count.</summary>
    public Trace Draw(SKCanvas canvas, Vector2 topLeft, int shownUnits = int.MaxValue, float alpha = 1)
    {
        Ready();
        var shown = letters.Count;
        while (shown > 0 && letters[shown - 1].End > shownUnits) shown--;
        return DrawLetters(canvas, topLeft, shown, alpha);
    }

    /// <summary>Shows the first signs in reading order, counted like <see cref="ClusterCount"/>.</summary>
    public Trace DrawClusters(SKCanvas canvas, Vector2 topLeft, int shownClusters, float alpha = 1)
    {
        Ready();
        var shown = shownClusters < clusterStarts.Length ? clusterStarts[Math.Max(shownClusters, 0)] : letters.Count;
        return DrawLetters(canvas, topLeft, shown, alpha);
    }

    public void Dispose()
    {
        Clear();
        paint.Dispose();
    }

    private Trace DrawLetters(SKCanvas canvas, Vector2 topLeft, int shown, float alpha)
    {
        var reach = SKRect.Empty;
        if (Style.Outline is { Width: > 0 } outline)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = outline.Width * 2;
            paint.ColorF = Colour(outline.Colour, alpha);
            foreach (var group in groups) group.Draw(canvas, topLeft, shown, paint);
            paint.Style = SKPaintStyle.Fill;
        }
        foreach (var group in groups)
        {
            paint.ColorF = Colour(group.Look.Colour ?? Style.Colour, alpha);
            group.Draw(canvas, topLeft, shown, paint);
            reach = reach.IsEmpty ? group.Reach : SKRect.Union(reach, group.Reach);
        }
        foreach (var (letter, icon, place) in icons)
        {
            if (letter >= shown || Icons is null) continue;
            Icons(canvas, icon, SKRect.Create(place.Left + topLeft.X, place.Top + topLeft.Y, place.Width, place.Height), alpha);
            reach = reach.IsEmpty ? place : SKRect.Union(reach, place);
        }
        var outlined = Style.Outline?.Width ?? 0;
        reach.Inflate(outlined, outlined);
        reach.Offset(topLeft.X, topLeft.Y);
        return new Trace(HashCode.Combine(Text, Style, Width, Height, topLeft, shown, alpha, revision), reach);
    }

    private static SKColorF Colour(Rgba colour, float alpha) => new(colour.R, colour.G, colour.B, colour.A * alpha);

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        revision = -1;
    }

    private TextBlock Ready()
    {
        if (revision == fonts.Revision) return this;
        revision = fonts.Revision;
        Clear();
        hasRoom = true;
        letters = TextMarkup.Read(Text, Style.RichText, Style.Bold || fonts.OnlyBold, Style.Italic);
        if (letters.Count == 0) return this;
        var faces = Typesetter.ChooseFaces(letters, fonts);
        FittedSize = Style.Size;
        var shaped = Shape(Style.Size);
        preferredWidth = shaped.UnbrokenWidth;
        preferredHeight = HeightOf(shaped, shaped.Lines.Count);
        if (Style.BestFit) shaped = Fit(shaped);
        hasRoom = Fits(shaped, evenHeight: false);
        Place(shaped);
        return this;

        ShapedText Shape(float size) => Typesetter.Shape(
            letters, faces, Style, size, Style.Horizontal == HorizontalWrap.Wrap && Width > 0 ? Width + Tolerance : null);

        ShapedText Fit(ShapedText natural)
        {
            float low = Math.Min(Style.MinSize, Style.MaxSize), high = Style.MaxSize;
            var best = high == Style.Size ? natural : Shape(high);
            FittedSize = high;
            if (Fits(best)) return best;
            best = Shape(low);
            FittedSize = low;
            while (high - low > 1)
            {
                var middle = MathF.Floor((low + high) / 2);
                if (middle <= low) break;
                var attempt = Shape(middle);
                if (Fits(attempt)) (best, low, FittedSize) = (attempt, middle, middle);
                else high = middle;
            }
            return best;
        }
    }

    // A line's own height leaves room for marks that few letters have; a single line may do without.
    private bool Fits(ShapedText text, bool evenHeight = true) =>
        ((text.Lines.Count == 1 && !evenHeight) || HeightOf(text, text.Lines.Count) <= Height + Tolerance)
        && text.Lines.TrueForAll(line => !line.SplitsWord && (Width <= 0 || line.Width <= Width + Tolerance));

    private float HeightOf(ShapedText text, int lines)
    {
        var height = 0f;
        for (var i = 0; i < lines; i++)
            height += text.Lines[i].Size * (Ascent + Descent) * (i == 0 ? 1 : Style.LineSpacing);
        return height;
    }

    private void Place(ShapedText text)
    {
        var lines = text.Lines.Count;
        // The first line stays whatever the height: a label in a box cut too low is better than no label.
        if (Style.Vertical == VerticalWrap.Truncate && Height > 0)
            while (lines > 1 && HeightOf(text, lines) > Height + Tolerance) lines--;

        var (column, row) = ((int)Style.Anchor % 3 / 2f, (int)Style.Anchor / 3 / 2f);
        var first = (Height - HeightOf(text, lines)) * row;
        var origins = new SKPoint[lines];
        for (var i = 0; i < lines; i++)
        {
            var line = text.Lines[i];
            origins[i] = new SKPoint((Width - line.Width) * column, first + HeightOf(text, i + 1) - (line.Size * Descent));
        }

        var starts = new SortedSet<int>();
        foreach (var glyph in text.Glyphs)
        {
            starts.Add(glyph.Letter);
            if (glyph.Line >= lines) continue;
            var place = origins[glyph.Line] + new SKPoint(glyph.X, glyph.Rise);
            var letter = letters[glyph.Letter];
            if (letter.Span.Icon >= 0)
            {
                var size = glyph.Look.Size;
                var top = place.Y - (size * (1 - IconBelowBaseline));
                icons.Add((glyph.Letter, letter.Span.Icon, SKRect.Create(place.X + (size * Typesetter.IconMargin), top, size, size)));
            }
            else if (letter.CodePoint > ' ')
            {
                GroupFor(glyph.Look).Add(glyph.Letter, glyph.Id, place);
            }
        }
        clusterStarts = [.. starts];
        foreach (var group in groups) group.Order();
    }

    private GlyphGroup GroupFor(GlyphLook look)
    {
        var group = groups.Find(known => known.Look == look);
        if (group is null) groups.Add(group = new GlyphGroup(look));
        return group;
    }

    private void Clear()
    {
        foreach (var group in groups) group.Dispose();
        groups.Clear();
        icons.Clear();
        clusterStarts = [];
        preferredWidth = preferredHeight = 0;
    }
}
