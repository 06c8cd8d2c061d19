using System.Numerics;

namespace BrassKey.Engine.Scene;

/// <summary>A box that notices others. Size and offset may change at any time; the object's own rectangle doesn't matter.</summary>
public sealed class ContactBox : Component
{
    [Authored] public Vector2 Size { get; set; } = new(100);

    /// <summary>The box's centre as seen from the object's pivot.</summary>
    [Authored] public Vector2 Offset { get; set; }

    /// <summary>Contacts arise between a mover and any other box; boxes that never move don't meet each other.</summary>
    [Authored] public bool Mover { get; set; }

    public bool Contains(Vector2 worldPoint)
    {
        var place = Vector2.Abs(Rect.ToLocal(worldPoint) - Offset) * 2;
        return place.X <= Size.X && place.Y <= Size.Y;
    }

    internal bool Touches(ContactBox other)
    {
        Span<Vector2> own = stackalloc Vector2[4];
        Span<Vector2> others = stackalloc Vector2[4];
        Corners(own);
        other.Corners(others);
        return !Parted(own, others) && !Parted(others, own);
    }

    protected internal override void Awake() => Object.Stage.Contacts.Add(this);

    protected internal override void Destroyed() => Object.Stage.Contacts.Remove(this);

    /// <summary>Whether a line along an edge of the first box keeps the second one away from it.</summary>
    private static bool Parted(ReadOnlySpan<Vector2> box, ReadOnlySpan<Vector2> other)
    {
        for (var edge = 0; edge < 2; edge++)
        {
            var axis = box[edge + 1] - box[edge];
            var (min, max) = Reach(box, axis);
            var (otherMin, otherMax) = Reach(other, axis);
            if (max < otherMin || otherMax < min) return true;
        }

        return false;
    }

    private static (float Min, float Max) Reach(ReadOnlySpan<Vector2> corners, Vector2 axis)
    {
        var (min, max) = (float.MaxValue, float.MinValue);
        foreach (var corner in corners)
        {
            var place = Vector2.Dot(corner, axis);
            min = Math.Min(min, place);
            max = Math.Max(max, place);
        }

        return (min, max);
    }

    private void Corners(Span<Vector2> corners)
    {
        var half = Size / 2;
        corners[0] = Rect.ToWorld(Offset - half);
        corners[1] = Rect.ToWorld(Offset + new Vector2(half.X, -half.Y));
        corners[2] = Rect.ToWorld(Offset + half);
        corners[3] = Rect.ToWorld(Offset + new Vector2(-half.X, half.Y));
    }
}
