using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>The length of a line of positions, each with an attribute that does not count.</summary>
    public static float PolylineLength(IReadOnlyList<(Vector3 Position, Vector3 Attribute)> polyline)
    {
        var length = 0f;
        for (var i = 1; i < polyline.Count; i++) length += Vector3.Distance(polyline[i - 1].Position, polyline[i].Position);
        return length;
    }

    /// <summary>
    /// Cuts a piece out of a line of positions. The attributes, such as normals, are interpolated at the cuts like the positions.
    /// </summary>
    /// <param name="polyline">Positions, each with its attribute.</param>
    /// <param name="start">Where the piece begins, as a length from the first position.</param>
    /// <param name="size">
    /// The piece's length. It ends early at the last position; a negative size or a start beyond the end gives nothing.
    /// </param>
    /// <exception cref="ArgumentOutOfRangeException"><paramref name="start"/> is negative.</exception>
    public static (Vector3 Position, Vector3 Attribute)[] PolylineSegment(
        IReadOnlyList<(Vector3 Position, Vector3 Attribute)> polyline, float start, float size)
    {
        if (start < 0) throw new ArgumentOutOfRangeException(nameof(start), "Start cannot be negative.");
        if (size < 0) return [];
        var piece = new List<(Vector3, Vector3)>();
        for (var i = 1; i < polyline.Count; i++)
        {
            var length = Vector3.Distance(polyline[i - 1].Position, polyline[i].Position);
            if (piece.Count == 0)
            {
                if (start > length || length == 0)
                {
                    start -= length;
                    continue;
                }
                piece.Add(Between(i, start / length));
                size += start;
            }
            if (length >= size)
            {
                piece.Add(Between(i, size / length));
                break;
            }
            piece.Add(polyline[i]);
            size -= length;
        }
        return [.. piece];

        (Vector3, Vector3) Between(int i, float t)
        {
            var (from, to) = (polyline[i - 1], polyline[i]);
            return (from.Position + (to.Position - from.Position) * t, from.Attribute + (to.Attribute - from.Attribute) * t);
        }
    }
}
