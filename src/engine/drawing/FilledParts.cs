using System.Numerics;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// Finds where a large picture shows anything. A frame round a whole scene is mostly nothing, which takes as long to draw as
/// all else.
/// </summary>
internal static class FilledParts
{
    private const int Cells = 16;

    /// <param name="pixels">Row by row.</param>
    /// <param name="width">Of one row.</param>
    /// <param name="height">How many rows.</param>
    /// <param name="edge">How many of the outermost pixels aren't the picture's own.</param>
    /// <returns>Rectangles in the picture's own space, where it reaches from (0, 0) to (1, 1). Null if it is filled everywhere.</returns>
    public static IReadOnlyList<(Vector2 Min, Vector2 Max)>? Find(ReadOnlySpan<uint> pixels, int width, int height, int edge)
    {
        var (inner, rows) = (width - (2 * edge), height - (2 * edge));
        var parts = new List<(int Left, int Right, int Top, int Bottom)>();
        for (var row = 0; row < Cells; row++)
        {
            for (var left = 0; left < Cells; left++)
            {
                var right = left;
                while (right < Cells && IsFilled(pixels, right, row)) right++;
                if (right == left) continue;
                // What goes on from the row above is one part with it.
                var above = parts.FindIndex(part => part.Left == left && part.Right == right && part.Bottom == row);
                if (above >= 0) parts[above] = parts[above] with { Bottom = row + 1 };
                else parts.Add((left, right, row, row + 1));
                left = right;
            }
        }

        return parts is [(0, Cells, 0, Cells)] ? null : parts.ConvertAll(part => (new Vector2(part.Left, part.Top) / Cells, new Vector2(part.Right, part.Bottom) / Cells));

        bool IsFilled(ReadOnlySpan<uint> all, int column, int row)
        {
            // One pixel more on each side, for what is mixed with its neighbours.
            var (from, to) = (Math.Max(column * inner / Cells, 0), Math.Min(((column + 1) * inner / Cells) + edge + 2, width));
            for (var y = row * rows / Cells; y < Math.Min(((row + 1) * rows / Cells) + edge + 2, height); y++)
            {
                if (all[((y * width) + from)..((y * width) + to)].ContainsAnyExcept(0u)) return true;
            }

            return false;
        }
    }
}
