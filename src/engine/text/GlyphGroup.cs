using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Text;

/// <summary>
/// Glyphs of one look in reading order, kept ready for the canvas. It is built anew only when another number of them shows.
/// </summary>
internal sealed class GlyphGroup(GlyphLook look) : IDisposable
{
    // The usual slant of a letter that has no italic of its own.
    private const float Slant = -0.2f;

    private readonly List<(int Letter, ushort Id, SKPoint Place)> glyphs = [];
    private readonly SKFont font = new(look.Typeface, look.Size, 1, look.Italic ? Slant : 0)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    private SKTextBlob? blob;
    private int built = -1;

    public GlyphLook Look => look;

    /// <summary>What was drawn last, as seen from the corner of the box.</summary>
    public SKRect Reach { get; private set; }

    public void Add(int letter, ushort id, SKPoint place) => glyphs.Add((letter, id, place));

    /// <summary>To be called once, after the last glyph: right-to-left lines come from their end.</summary>
    public void Order() => glyphs.Sort((one, other) => one.Letter.CompareTo(other.Letter));

    /// <param name="canvas">Where to.</param>
    /// <param name="at">The upper left corner of the box.</param>
    /// <param name="letters">How many letters of the text show.</param>
    /// <param name="paint">Colour, and stroke for an outline.</param>
    public void Draw(SKCanvas canvas, Vector2 at, int letters, SKPaint paint)
    {
        var count = glyphs.Count;
        while (count > 0 && glyphs[count - 1].Letter >= letters) count--;
        if (count != built) Build(count);
        if (blob is not null) canvas.DrawText(blob, at.X, at.Y, paint);
    }

    public void Dispose()
    {
        blob?.Dispose();
        font.Dispose();
    }

    private void Build(int count)
    {
        blob?.Dispose();
        blob = null;
        built = count;
        Reach = SKRect.Empty;
        if (count == 0) return;
        using var builder = new SKTextBlobBuilder();
        var run = builder.AllocatePositionedRun(font, count);
        for (var i = 0; i < count; i++)
        {
            run.Glyphs[i] = glyphs[i].Id;
            run.Positions[i] = glyphs[i].Place;
        }
        blob = builder.Build();

        // The blob's own bounds hold the largest letter of the whole font at each place.
        var shapes = new SKRect[count];
        font.GetGlyphWidths(run.Glyphs, [], shapes);
        for (var i = 0; i < count; i++)
        {
            shapes[i].Offset(glyphs[i].Place);
            Reach = i == 0 ? shapes[i] : SKRect.Union(Reach, shapes[i]);
        }
    }
}
