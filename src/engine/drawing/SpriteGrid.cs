using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// How a picture's pixels are spread over its place: evenly, or in three columns and rows whose outer ones keep their size.
/// </summary>
internal readonly struct SpriteGrid
{
    /// <summary>The cell between all borders.</summary>
    public const int Middle = 4;

    private readonly Vector4 columns;
    private readonly Vector4 rows;
    private readonly Vector4 pixelColumns;
    private readonly Vector4 pixelRows;

    /// <param name="place">Where the picture is shown.</param>
    /// <param name="source">Its pixels.</param>
    /// <param name="size">The size in which it was drawn.</param>
    /// <param name="slice">The borders that keep their size.</param>
    public SpriteGrid(SKRect place, SKRect source, Vector2 size, Borders? slice)
    {
        IsSliced = slice is not null;
        var borders = slice ?? default;
        (columns, pixelColumns) = Lines(place.Width, source.Left, source.Width, size.X, borders.Left, borders.Right);
        (rows, pixelRows) = Lines(place.Height, source.Top, source.Height, size.Y, borders.Top, borders.Bottom);
    }

    public bool IsSliced { get; }

    public int Count => IsSliced ? 9 : 1;

    /// <summary>A cell in the picture's own space, where it reaches from (0, 0) to (1, 1), and its pixels.</summary>
    public (Vector2 Min, Vector2 Max, Vector2 PixelMin, Vector2 PixelMax) this[int cell]
    {
        get
        {
            if (!IsSliced)
                return (Vector2.Zero, Vector2.One, new(pixelColumns[0], pixelRows[0]), new(pixelColumns[3], pixelRows[3]));
            var (x, y) = (cell % 3, cell / 3);
            return (
                new(columns[x], rows[y]),
                new(columns[x + 1], rows[y + 1]),
                new(pixelColumns[x], pixelRows[y]),
                new(pixelColumns[x + 1], pixelRows[y + 1]));
        }
    }

    private static (Vector4 Place, Vector4 Pixels) Lines(
        float length, float start, float pixels, float size, float before, float after)
    {
        // Borders that don't fit beside each other shrink together.
        var shrink = before + after > length ? length / (before + after) : 1;
        return (
            new Vector4(0, before * shrink / length, 1 - (after * shrink / length), 1),
            new Vector4(start, start + (before / size * pixels), start + ((1 - (after / size)) * pixels), start + pixels));
    }
}
