/*
 * Hands out places on a rectangle of fixed size and takes them back. Place looks for a gap on the
 * shelves and opens a new shelf where none fits well; Free gives an area's width back to its shelf
 * and joins what is free. Both rely on gaps that run from left to right, with touching ones
 * joined.
 */
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Finds room for small rectangles on a large one: they stand side by side on shelves.</summary>
internal sealed class ShelfPacker(int width, int height)
{
    /// <summary>From top to bottom, without gaps; the last one may end above the ground.</summary>
    private readonly List<Shelf> shelves = [];

    private int Ground => shelves.Count == 0 ? 0 : shelves[^1].Top + shelves[^1].Height;

    /// <summary>
    /// Null means that nothing fits. For a height of 20 the first search takes shelves from 20 to
    /// 29 high: 20 + 20 / 4 + 4.
    /// </summary>
    public SKRectI? Place(int wide, int high)
    {
        if (wide > width || high > height) return null;
        // A shelf that fits well comes first, then new ground, then any shelf that is high enough.
        var spot = Best(wide, high, high + (high / 4) + 4);
        if (spot is null && Ground + high <= height)
        {
            shelves.Add(new Shelf(Ground, high, [new Gap(0, width)]));
            spot = (shelves[^1], 0);
        }

        spot ??= Best(wide, high, int.MaxValue);
        if (spot is not var (shelf, index)) return null;
        var gap = shelf.Gaps[index];
        if (gap.Width == wide) shelf.Gaps.RemoveAt(index);
        else shelf.Gaps[index] = new Gap(gap.Left + wide, gap.Width - wide);
        return SKRectI.Create(gap.Left, shelf.Top, wide, high);
    }

    /// <summary>
    /// The area must be one that Place returned and that is still taken: its top finds the shelf,
    /// and an unknown top throws.
    /// </summary>
    public void Free(SKRectI area)
    {
        var at = shelves.FindIndex(shelf => shelf.Top == area.Top);
        var gaps = shelves[at].Gaps;
        var next = gaps.FindIndex(gap => gap.Left > area.Left);
        if (next < 0) next = gaps.Count;
        gaps.Insert(next, new Gap(area.Left, area.Width));
        // The right neighbour goes first, so that the index still names the new gap. Freeing 10 to
        // 30 between gaps 0 to 10 and 30 to 50 leaves one, 0 to 50.
        if (next + 1 < gaps.Count && gaps[next].Right == gaps[next + 1].Left) Join(gaps, next);
        if (next > 0 && gaps[next - 1].Right == gaps[next].Left) Join(gaps, next - 1);

        if (!IsFree(at)) return;
        if (at + 1 < shelves.Count && IsFree(at + 1)) JoinShelves(at);
        if (at > 0 && IsFree(at - 1)) JoinShelves(--at);
        // A free shelf at the end becomes ground again, open to any height.
        if (at == shelves.Count - 1) shelves.RemoveAt(at);
    }

    private static void Join(List<Gap> gaps, int index)
    {
        gaps[index] = new Gap(gaps[index].Left, gaps[index].Width + gaps[index + 1].Width);
        gaps.RemoveAt(index + 1);
    }

    private (Shelf Shelf, int Gap)? Best(int wide, int high, int highest)
    {
        (Shelf Shelf, int Gap)? best = null;
        foreach (var shelf in shelves)
        {
            if (shelf.Height < high || shelf.Height > highest || shelf.Height >= best?.Shelf.Height) continue;
            var gap = shelf.Gaps.FindIndex(gap => gap.Width >= wide);
            if (gap >= 0) best = (shelf, gap);
        }

        return best;
    }

    private bool IsFree(int index) => shelves[index].Gaps is [{ Left: 0 } gap] && gap.Width == width;

    /// <summary>
    /// Both shelves must be free, for the lower one's gaps are dropped.
    /// </summary>
    private void JoinShelves(int index)
    {
        shelves[index] = shelves[index] with { Height = shelves[index].Height + shelves[index + 1].Height };
        shelves.RemoveAt(index + 1);
    }

    private readonly record struct Gap(int Left, int Width)
    {
        public int Right => Left + Width;
    }

    private sealed record Shelf(int Top, int Height, List<Gap> Gaps);
}
