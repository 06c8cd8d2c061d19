using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// Finds the areas in which a picture differs from the one before. It is told what both show, part by part from back to
/// front.
/// </summary>
internal sealed class PictureChanges
{
    private const int MostAreas = 8;

    /// <summary>To draw this many pixels takes about as long as to go through a screen once more.</summary>
    private const int CloseEnough = 4096;

    private readonly List<SKRectI> areas = [];
    private readonly List<SKRectI> covers = [];
    private List<Part> before = [];
    private List<Part> parts = [];
    private List<Piece> piecesBefore = [];
    private List<Piece> pieces = [];
    private int firstPiece;
    private HashCode look;
    private SKRectI area;
    private SKRectI cover;

    /// <summary>Where the last picture differs from the one before.</summary>
    public IReadOnlyList<SKRectI> Areas => areas;

    /// <summary>The number of the hindmost part that isn't as it was, seen or not.</summary>
    public int FirstChanged { get; private set; }

    /// <summary>Adds something to the present part.</summary>
    /// <param name="look">Another number for whatever looks different.</param>
    /// <param name="area">What it may cover.</param>
    public void Add(int look, SKRectI area)
    {
        this.look.Add(look);
        this.area = Join(this.area, area);
        pieces.Add(new Piece(look, area));
    }

    /// <summary>Adds what is drawn with triangles.</summary>
    public void Add(int look, ReadOnlySpan<Vector2> points, ReadOnlySpan<Vector2> texels, ReadOnlySpan<uint> colours, SKRectI visible)
    {
        var triangles = default(HashCode);
        triangles.Add(look);
        triangles.AddBytes(MemoryMarshal.AsBytes(points));
        triangles.AddBytes(MemoryMarshal.AsBytes(texels));
        triangles.AddBytes(MemoryMarshal.AsBytes(colours));
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        Add(triangles.ToHashCode(), SKRectI.Intersect(visible, SKRectI.Ceiling(new SKRect(min.X, min.Y, max.X, max.Y), outwards: true)));
    }

    /// <summary>Nothing behind the present part is seen in an area.</summary>
    public void Cover(SKRectI area)
    {
        if (Size(area) > Size(cover)) cover = area;
    }

    public void EndPart()
    {
        parts.Add(new Part(look.ToHashCode(), area, cover, pieces.Count - firstPiece) { FirstPiece = firstPiece });
        firstPiece = pieces.Count;
        look = default;
        area = cover = SKRectI.Empty;
    }

    /// <summary>Compares the picture with the last one, and takes it for the last one from now on.</summary>
    public void End()
    {
        covers.Clear();
        areas.Clear();
        // What came or went in the midst gives a new number to all in front of it.
        var moved = before.Count - parts.Count;
        var same = 0;
        while (moved != 0 && same < Math.Min(before.Count, parts.Count) && before[same] == parts[same]) same++;
        FirstChanged = moved != 0 ? same : parts.Count;
        for (var i = parts.Count - 1; i >= same; i--)
        {
            var old = i + moved >= same ? before[i + moved] : default;
            if (parts[i] != old)
            {
                Change(old, parts[i]);
                FirstChanged = Math.Min(FirstChanged, i);
            }

            if (Size(parts[i].Cover) > 0) covers.Add(parts[i].Cover);
        }

        for (var i = same; i < same + moved; i++) Change(before[i].Area);
        (before, parts) = (parts, before);
        (piecesBefore, pieces) = (pieces, piecesBefore);
        parts.Clear();
        pieces.Clear();
        firstPiece = 0;
    }

    /// <summary>The number of the last picture's hindmost part that is seen in an area.</summary>
    public int FirstSeen(SKRectI area)
    {
        var part = before.Count - 1;
        while (part > 0 && Size(area = Uncovered(area, before[part].Cover)) > 0) part--;
        return part;
    }

    /// <summary>Whether a part of the last picture shows anything in an area.</summary>
    public bool Reaches(int part, SKRectI area) => part < before.Count && before[part].Area.IntersectsWith(area);

    private static long Size(SKRectI area) => (long)area.Width * area.Height;

    private static SKRectI Join(SKRectI one, SKRectI other) =>
        Size(other) == 0 ? one : Size(one) == 0 ? other : SKRectI.Union(one, other);

    /// <summary>Of somebody who only waves, the arm is drawn anew.</summary>
    private void Change(in Part old, in Part now)
    {
        if (old.Pieces != now.Pieces || old.Cover != now.Cover)
        {
            Change(now.Area);
            Change(old.Area);
            return;
        }

        for (var i = 0; i < now.Pieces; i++)
        {
            var (then, piece) = (piecesBefore[old.FirstPiece + i], pieces[now.FirstPiece + i]);
            if (then == piece) continue;
            Change(piece.Area);
            Change(then.Area);
        }
    }

    private void Change(SKRectI area)
    {
        foreach (var cover in covers) area = Uncovered(area, cover);
        if (Size(area) > 0) AddArea(area);
    }

    /// <summary>What is left is a rectangle wherever a cover reaches from side to side.</summary>
    private static SKRectI Uncovered(SKRectI area, SKRectI cover)
    {
        if (cover.Left <= area.Left && cover.Right >= area.Right)
        {
            if (cover.Top <= area.Top) area.Top = Math.Clamp(cover.Bottom, area.Top, area.Bottom);
            if (cover.Bottom >= area.Bottom) area.Bottom = Math.Clamp(cover.Top, area.Top, area.Bottom);
        }
        else if (cover.Top <= area.Top && cover.Bottom >= area.Bottom)
        {
            if (cover.Left <= area.Left) area.Left = Math.Clamp(cover.Right, area.Left, area.Right);
            if (cover.Right >= area.Right) area.Right = Math.Clamp(cover.Left, area.Left, area.Right);
        }

        return area;
    }

    /// <summary>People who stand apart are drawn apart, and not the room between them.</summary>
    private void AddArea(SKRectI area)
    {
        while (areas.Count > 0)
        {
            var (nearest, between) = (0, long.MaxValue);
            for (var i = 0; i < areas.Count; i++)
            {
                var more = Size(SKRectI.Union(areas[i], area)) - Size(areas[i]) - Size(area);
                if (more < between) (nearest, between) = (i, more);
            }

            if (between > CloseEnough && areas.Count < MostAreas) break;
            area = SKRectI.Union(areas[nearest], area);
            areas.RemoveAt(nearest);
        }

        areas.Add(area);
    }

    private readonly record struct Piece(int Look, SKRectI Area);

    /// <param name="Look">Another number for whatever looks different.</param>
    /// <param name="Area">What it may cover.</param>
    /// <param name="Cover">Where nothing is seen behind it.</param>
    /// <param name="Pieces">How many there are of it.</param>
    private readonly record struct Part(int Look, SKRectI Area, SKRectI Cover, int Pieces)
    {
        public int FirstPiece { get; init; }

        public bool Equals(Part other) => (Look, Area, Cover, Pieces) == (other.Look, other.Area, other.Cover, other.Pieces);

        public override int GetHashCode() => Look;
    }
}
