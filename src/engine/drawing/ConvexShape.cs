using System.Numerics;

namespace BrassKey.Engine.Drawing;

/// <summary>Pieces of a picture whose corners are (0, 0) and (1, 1).</summary>
internal static class ConvexShape
{
    /// <summary>Four corners, and one more for each of the cuts that a shape can meet.</summary>
    public const int Capacity = 12;

    public static int Box(Span<Vector2> corners, Vector2 min, Vector2 max)
    {
        corners[0] = min;
        corners[1] = new Vector2(max.X, min.Y);
        corners[2] = max;
        corners[3] = new Vector2(min.X, max.Y);
        return 4;
    }

    /// <summary>Keeps what lies on the side of a line to which its normal points. Gives the number of corners left.</summary>
    public static int Cut(Span<Vector2> corners, int count, Vector2 normal, float distance)
    {
        Span<Vector2> old = stackalloc Vector2[Capacity];
        corners[..count].CopyTo(old);
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (a, b) = (old[i], old[(i + 1) % count]);
            var (beyondA, beyondB) = (Vector2.Dot(a, normal) - distance, Vector2.Dot(b, normal) - distance);
            if (beyondA >= 0) corners[kept++] = a;
            if (beyondA * beyondB < 0) corners[kept++] = Vector2.Lerp(a, b, beyondA / (beyondA - beyondB));
        }

        return kept;
    }
}
