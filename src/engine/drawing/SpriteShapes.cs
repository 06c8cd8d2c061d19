/*
 * Turns pictures into points and triangles in a batch, with shapes given as parts of the picture
 * from (0, 0) to (1, 1), y down. Cells and Parts need only rectangles and go through Quad. Filled
 * and Shine first build a convex shape, which Piece cuts along the grid's cells and adds as
 * triangles, coloured corner by corner. Everything passes through ToPixels on its way to the
 * batch.
 */
using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Cuts pictures into the triangles that show them: whole, in part, with borders that keep their size.</summary>
internal sealed class SpriteShapes(SheetBatch batch)
{
    /// <summary>
    /// Applied at the moment a point is added, so it has to be set before the call that draws.
    /// </summary>
    public Matrix3x2 ToPixels { get; set; } = Matrix3x2.Identity;

    public void Quad(Vector2 min, Vector2 max, Vector2 pixelMin, Vector2 pixelMax, uint colour)
    {
        var (start, end) = (Vector2.Transform(min, ToPixels), Vector2.Transform(max, ToPixels));
        // Without rotation or slant the rectangle stays upright, and the batch may take it whole;
        // if it declines, two triangles follow.
        if (ToPixels is { M12: 0, M21: 0 } && batch.Copy(start, end, pixelMin, pixelMax, colour)) return;
        var first = batch.Reserve(4, 6);
        batch.Point(start, pixelMin, colour);
        batch.Point(Vector2.Transform(new Vector2(max.X, min.Y), ToPixels), new Vector2(pixelMax.X, pixelMin.Y), colour);
        batch.Point(end, pixelMax, colour);
        batch.Point(Vector2.Transform(new Vector2(min.X, max.Y), ToPixels), new Vector2(pixelMin.X, pixelMax.Y), colour);
        batch.Triangle(first, first + 1, first + 2);
        batch.Triangle(first, first + 2, first + 3);
    }

    /// <summary>The whole picture in one colour. Of a frame there is nothing in the middle.</summary>
    public void Cells(in SpriteGrid grid, SKRect place, uint colour, bool isHollow)
    {
        var (origin, size) = (new Vector2(place.Left, place.Top), new Vector2(place.Width, place.Height));
        for (var i = 0; i < grid.Count; i++)
        {
            if (isHollow && i == SpriteGrid.Middle) continue;
            var (min, max, pixelMin, pixelMax) = grid[i];
            // A border of 0 leaves cells without any area.
            if (min.X < max.X && min.Y < max.Y) Quad(origin + (min * size), origin + (max * size), pixelMin, pixelMax, colour);
        }
    }

    /// <summary>The parts in which a picture shows anything, in one colour.</summary>
    public void Parts(IReadOnlyList<(Vector2 Min, Vector2 Max)> parts, in SpriteGrid grid, SKRect place, uint colour)
    {
        var (origin, size) = (new Vector2(place.Left, place.Top), new Vector2(place.Width, place.Height));
        // Cell 0 has the whole picture's pixels only in a grid without borders, so this needs such
        // a grid. With pixels 10 to 110, a part from 0.25 to 0.5 takes 35 to 60.
        var (_, _, pixelMin, pixelMax) = grid[0];
        for (var i = 0; i < parts.Count; i++)
        {
            var (min, max) = parts[i];
            Quad(origin + (min * size), origin + (max * size), Lerp(pixelMin, pixelMax, min), Lerp(pixelMin, pixelMax, max), colour);
        }

        static Vector2 Lerp(Vector2 from, Vector2 to, Vector2 part) => from + ((to - from) * part);
    }

    /// <summary>The part of a picture that its look shows.</summary>
    public void Filled(in SpriteGrid grid, SKRect place, in ColourRamp ramp, in SpriteLook look)
    {
        Span<Vector2> shape = stackalloc Vector2[ConvexShape.Capacity];
        var fill = Math.Clamp(look.FillAmount, 0, 1);
        if (look.Fill is FillKind.Clockwise or FillKind.CounterClockwise)
        {
            // A pie of more than half a turn isn't convex, so it is drawn by quarters. A fill of
            // 0.6 makes 2.4 of them: two whole ones, then 0.4 of the third.
            for (var quarter = 0; quarter < fill * 4; quarter++)
                Piece(grid, place, shape, Quarter(shape, look, quarter, (fill * 4) - quarter), ramp);
            return;
        }

        var (min, max) = look.Fill switch
        {
            FillKind.FromLeft => (Vector2.Zero, new Vector2(fill, 1)),
            FillKind.FromRight => (new Vector2(1 - fill, 0), Vector2.One),
            FillKind.FromTop => (Vector2.Zero, new Vector2(1, fill)),
            FillKind.FromBottom => (new Vector2(0, 1 - fill), Vector2.One),
            _ => (Vector2.Zero, Vector2.One),
        };
        if (min.X < max.X && min.Y < max.Y) Piece(grid, place, shape, ConvexShape.Box(shape, min, max), ramp);
    }

    /// <summary>One of the four quarters of a round fill, and of the last one only the part that is reached.</summary>
    private static int Quarter(Span<Vector2> shape, in SpriteLook look, int quarter, float part)
    {
        var turn = look.Fill == FillKind.Clockwise ? 1 : -1;
        var from = ((int)look.FillStart + (turn * quarter)) * MathF.PI / 2;
        var middle = new Vector2(0.5f);
        // Half the sum of two neighbouring directions leads from the middle to a corner: up (0,
        // -1) and right (1, 0) end at (1, 0), the upper right.
        var corner = middle + ((Towards(from) + Towards(from + (turn * MathF.PI / 2))) / 2);
        var count = ConvexShape.Box(shape, Vector2.Min(middle, corner), Vector2.Max(middle, corner));
        if (part >= 1) return count;
        var hand = from + (turn * part * MathF.PI / 2);
        // At a right angle to the hand, towards what it has already passed; the cut through the
        // middle keeps that side. Angles count in the unit square, so half a quarter ends at the
        // corner even of a picture that isn't square.
        var behind = -turn * new Vector2(MathF.Cos(hand), MathF.Sin(hand));
        return ConvexShape.Cut(shape, count, behind, Vector2.Dot(middle, behind));
    }

    /// <summary>The direction of a clock's hand.</summary>
    private static Vector2 Towards(float angle) => new(MathF.Sin(angle), -MathF.Cos(angle));

    /// <summary>A band of light across the picture.</summary>
    public void Shine(in SpriteGrid grid, SKRect place, float position, float alpha)
    {
        const float slant = 0.35f, half = 0.16f;
        var across = new Vector2(1, slant);
        // Measured along the slanted direction the picture reaches from 0 to 1.35. The centre runs
        // from -0.16 to 1.51, so the band, 0.16 to each side, just clears the picture at both
        // ends.
        var centre = -half + (position * (1 + slant + (2 * half)));
        var (clear, light) = (Rgba.White.WithAlpha(0), Rgba.White.WithAlpha(0.75f * alpha));
        Span<Vector2> shape = stackalloc Vector2[ConvexShape.Capacity];
        // Colours are given only at corners, so the brightest line must be an edge: one half rises
        // to it, the other falls from it.
        for (var side = 0; side < 2; side++)
        {
            var start = centre - half + (side * half);
            var count = ConvexShape.Box(shape, Vector2.Zero, Vector2.One);
            count = ConvexShape.Cut(shape, count, across, start);
            count = ConvexShape.Cut(shape, count, -across, -start - half);
            var ramp = new ColourRamp(side == 0 ? clear : light, side == 0 ? light : clear, across / half, -start / half);
            Piece(grid, place, shape, count, ramp);
        }
    }

    /// <summary>Draws of each cell what lies inside a shape.</summary>
    private void Piece(in SpriteGrid grid, SKRect place, ReadOnlySpan<Vector2> shape, int count, in ColourRamp ramp)
    {
        var (origin, size) = (new Vector2(place.Left, place.Top), new Vector2(place.Width, place.Height));
        Span<Vector2> corners = stackalloc Vector2[ConvexShape.Capacity];
        for (var i = 0; i < grid.Count; i++)
        {
            var (min, max, pixelMin, pixelMax) = grid[i];
            // Skipping empty cells also keeps the division by their size below from meeting zero.
            if (min.X >= max.X || min.Y >= max.Y) continue;
            // The cuts change the corners in place, so each cell starts again from the whole
            // shape.
            shape[..count].CopyTo(corners);
            var left = count;
            if (grid.IsSliced)
            {
                left = ConvexShape.Cut(corners, left, Vector2.UnitX, min.X);
                left = ConvexShape.Cut(corners, left, -Vector2.UnitX, -max.X);
                left = ConvexShape.Cut(corners, left, Vector2.UnitY, min.Y);
                left = ConvexShape.Cut(corners, left, -Vector2.UnitY, -max.Y);
            }

            if (left < 3) continue;
            var first = batch.Reserve(left, (left - 2) * 3);
            foreach (var corner in corners[..left])
            {
                var pixel = pixelMin + ((corner - min) / (max - min) * (pixelMax - pixelMin));
                batch.Point(Vector2.Transform(origin + (corner * size), ToPixels), pixel, ramp.At(corner));
            }

            // A convex shape splits into a fan around its first corner: 5 corners give 3
            // triangles, hence the 9 indices reserved.
            for (var corner = 2; corner < left; corner++) batch.Triangle(first, first + corner - 1, first + corner);
        }
    }
}
