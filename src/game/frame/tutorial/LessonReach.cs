namespace BrassKey.Game.Frame.Tutorial;

/// <summary>
/// Tells whether the player can get at what a lesson wants touched. Its mask keeps her from all else, so a screen that it has
/// buried between the two would hold her for good.
/// </summary>
/// <param name="lesson">The panel that gives it.</param>
internal sealed class LessonReach(UIPanelBase lesson)
{
    /// <summary>Where fingers may land, as parts of the thing's size from its middle.</summary>
    private static readonly Vector2[] Spots = [default, new(-0.3f, -0.3f), new(0.3f, -0.3f), new(-0.3f, 0.3f), new(0.3f, 0.3f)];

    private readonly List<SceneObject> hits = [];

    public bool Includes(RectTransform target)
    {
        if (!IsShown(target)) return false;
        var (home, middle) = (Around<UIPanelBase>(target.Object), (target.LocalMin + target.LocalMax) / 2);
        foreach (var spot in Spots)
        {
            if (IsFree(target.ToWorld(middle + (spot * target.Size)), home)) return true;
        }

        return false;
    }

    /// <summary>Whether it can be seen and touched, as far as nothing lies over it.</summary>
    public static bool IsShown(RectTransform target)
    {
        if (target.Gone() || !target.Object.ActiveInTree) return false;
        for (var item = target.Object; item is not null; item = item.Parent)
        {
            if (item.Alpha <= 0 || !item.Touchable) return false;
        }

        return true;
    }

    /// <summary>What a thing belongs to.</summary>
    public static T? Around<T>(SceneObject? item)
        where T : Component
    {
        for (; item is not null; item = item.Parent)
        {
            if (item.Get<T>() is { } found) return found;
        }

        return null;
    }

    /// <summary>What lies before the lesson the player can deal with herself.</summary>
    private bool IsFree(Vector2 place, UIPanelBase? home)
    {
        if (!Stage.Current.Root.Rect.Contains(place)) return false;
        hits.Clear();
        Stage.Current.HitsAt(place, hits);
        foreach (var hit in hits)
        {
            if (Around<UIPanelBase>(hit) is var found && found != lesson) return found is null || found == home || IsBefore(found);
        }

        return true;
    }

    private bool IsBefore(UIPanelBase panel) => panel.PanelLayer == lesson.PanelLayer
        ? panel.Object.SiblingIndex > lesson.Object.SiblingIndex
        : panel.PanelLayer > lesson.PanelLayer;
}
