using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Lets an object follow the finger while a trigger is dragged.</summary>
internal sealed class DragFollower
{
    private VoTrigger? item;
    private Vector2 limit;
    private bool staysPut;
    private int lastSibingIndex;

    /// <summary>Raises the object in front of its siblings; it follows from now on, at later drags too, until it is removed.</summary>
    /// <param name="dragItem">The object.</param>
    /// <param name="lines">Lines of its parent that hold it; 0 leaves it free.</param>
    /// <param name="moveScene">It doesn't follow after all.</param>
    public void Add(VoTrigger? dragItem, Vector2 lines, bool moveScene)
    {
        if (dragItem.Gone()) return;
        if (item != dragItem) lastSibingIndex = dragItem.Object.SiblingIndex;
        (item, limit, staysPut) = (dragItem, lines, moveScene);
        dragItem.Object.ToFront();
        Follow(Fingers.Current.Position);
    }

    public void Follow(Vector2 finger)
    {
        if (staysPut || item.Gone()) return;
        item.ShowItem();
        var held = item.Object.Parent?.Rect.ToWorld(limit) ?? limit;
        item.Rect.WorldPosition = new Vector2(limit.X == 0 ? finger.X : held.X, limit.Y == 0 ? finger.Y : held.Y);
    }

    public DragInfo? Save() => item.Gone() ? null : new() { voID = item.id, limitX = limit.X, limitY = limit.Y, staysPut = staysPut };

    /// <summary>Lets an object that followed before the case was left follow again at the next drag.</summary>
    public void Restore(DragInfo info, VoTrigger? dragItem)
    {
        (item, limit, staysPut) = (dragItem, new Vector2(info.limitX, info.limitY), info.staysPut);
        lastSibingIndex = dragItem?.Object.SiblingIndex ?? 0;
    }

    /// <summary>Puts the object back behind those that were in front of it.</summary>
    public void Remove(VoTrigger? dragItem)
    {
        if (dragItem is null || item != dragItem) return;
        item.Object.SiblingIndex = lastSibingIndex;
        (item, staysPut) = (null, false);
    }
}
