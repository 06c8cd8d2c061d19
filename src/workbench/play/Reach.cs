using System.Numerics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;

namespace BrassKey.Workbench.Play;

/// <summary>What a finger can touch on the screen as it is now.</summary>
internal sealed class Reach(DrivenHost host)
{
    private readonly List<SceneObject> hits = [];

    public static Vector2 MiddleOf(RectTransform rect) => rect.ToWorld((rect.LocalMin + rect.LocalMax) / 2);

    public List<T> All<T>()
        where T : Component => host.Stage.Root.AllBelow<T>();

    /// <summary>What a finger on a place meets first.</summary>
    public SceneObject? At(Vector2 place)
    {
        hits.Clear();
        host.Stage.HitsAt(place, hits, firstOnly: true);
        return hits.FirstOrDefault();
    }

    /// <summary>Whether a finger on a place meets it, or something of it.</summary>
    public bool Meets(Vector2 place, SceneObject item)
    {
        for (var touched = At(place); touched is not null; touched = touched.Parent)
        {
            if (touched == item) return true;
        }

        return false;
    }

    /// <summary>Whether a finger on its middle does.</summary>
    public bool CanTouch(SceneObject item) => Meets(MiddleOf(item.Rect), item);

    public bool CanTouch(Component item) => CanTouch(item.Object);

    public bool Touch(Component item)
    {
        if (!CanTouch(item)) return false;
        host.Tap(MiddleOf(item.Rect));
        return true;
    }
}
