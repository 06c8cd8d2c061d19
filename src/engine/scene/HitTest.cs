using System.Numerics;

namespace BrassKey.Engine.Scene;

/// <summary>Finds what lies under a point.</summary>
internal static class HitTest
{
    /// <summary>Adds the objects whose graphics take the point, topmost first.</summary>
    /// <returns>Whether to stop.</returns>
    public static bool Collect(SceneObject item, Vector2 point, List<SceneObject> hits, bool firstOnly)
    {
        if (!item.Active || !item.Touchable || item.Alpha <= 0) return false;
        if (item.Mask is not { Enabled: true } mask || Inside(mask, point))
        {
            for (var i = item.ChildList.Count - 1; i >= 0; i--)
            {
                if (Collect(item.ChildList[i], point, hits, firstOnly)) return true;
            }
        }

        if (item.Graphic is not { Touch: true, Enabled: true } graphic) return false;
        if (!(item.Rect.Contains(point) && graphic.Catches(point)) && !(graphic.CatchesWhereSeen && IsSeen(item, point))) return false;
        hits.Add(item);
        return firstOnly;
    }

    /// <summary>Whether the pictures in it show anything at the point. Those that take fingers themselves count for themselves.</summary>
    private static bool IsSeen(SceneObject item, Vector2 point)
    {
        foreach (var child in item.ChildList)
        {
            if (!child.Active || child.Alpha <= 0 || child.Graphic is { Touch: true }) continue;
            if (child.Graphic is { Enabled: true } picture && picture.Shows(point)) return true;
            if (IsSeen(child, point)) return true;
        }

        return false;
    }

    private static bool Inside(RectMask mask, Vector2 point)
    {
        var local = mask.Rect.ToLocal(point);
        var (min, max, inset) = (mask.Rect.LocalMin, mask.Rect.LocalMax, mask.Inset);
        return local.X >= min.X + inset.Left && local.X <= max.X - inset.Right
            && local.Y >= min.Y + inset.Bottom && local.Y <= max.Y - inset.Top;
    }
}
