/*
 * Writes a clip's curves, at the moment the base class asks for, straight onto the objects that
 * the clip's parts name by path.
 */
using System.Numerics;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Widgets;

/// <summary>Moves the objects below it by keyed curves.</summary>
public sealed class ClipPlayer : ClipComponent<MoveClip>
{
    private readonly Dictionary<string, SceneObject?> items = [];

    protected override void Show(MoveClip clip, float time)
    {
        foreach (var part in clip.Parts)
        {
            if (Find(part.Item) is not { } item) continue;
            // An axis without a curve gets its present value back: with only X keyed, Y stays
            // where it is.
            var (rect, place, scale) = (item.Rect, item.Rect.AnchoredPosition, item.Rect.Scale);
            rect.AnchoredPosition = new Vector2(part.X?.At(time) ?? place.X, part.Y?.At(time) ?? place.Y);
            rect.Scale = new Vector2(part.ScaleX?.At(time) ?? scale.X, part.ScaleY?.At(time) ?? scale.Y);
            if (part.Rotation is not null) rect.Rotation = part.Rotation.At(time);
            if (part.Alpha is not null) item.Alpha = part.Alpha.At(time);
        }
    }

    private SceneObject? Find(string path)
    {
        if (path.Length == 0) return Object;
        // A stored null counts as known, so a path that led nowhere is warned of once and not
        // searched again; a destroyed object is looked up anew.
        if (items.TryGetValue(path, out var known) && known?.IsDestroyed != true) return known;
        var found = Object.Find(path);
        if (found is null) Log.Warning($"\"{Object.FullName}\" has no \"{path}\" to move.");
        return items[path] = found;
    }
}
