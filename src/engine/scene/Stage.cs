using System.Numerics;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Run;

namespace BrassKey.Engine.Scene;

/// <summary>All scene objects of a game, hung below one canvas, and the callbacks they get in each frame.</summary>
public sealed class Stage
{
    public const float Width = 1080;
    public const float Height = 1920;

    /// <summary>Two layouts that never agree must not hold the frame.</summary>
    private const int MostLayouts = 5000;

    private readonly List<Component> starting = [];
    private readonly List<Component> updating = [];
    private readonly List<Component> animating = [];
    private readonly List<Component> woken = [];
    private readonly List<SceneObject> buried = [];
    private readonly List<Component> removed = [];
    private readonly List<ILayout> unplaced = [];
    private bool inUpdate;

    public Stage()
    {
        Root = new SceneObject("Canvas", this);
        Root.Rect.Pivot = Vector2.Zero;
        Root.Rect.SizeDelta = new Vector2(Width, Height);
        Root.UpdateActiveInTree();
    }

    public static Stage Current => GameRun.Current.Get<Stage>();

    /// <summary>The canvas. Its lower left corner is the world's origin.</summary>
    public SceneObject Root { get; }

    public RoutineRunner Routines { get; } = new();

    public TweenRunner Tweens { get; } = new();

    public Contacts Contacts { get; } = new();

    /// <summary>Frames stepped so far.</summary>
    public long Frame { get; private set; }

    /// <summary>
    /// Fills the list with every touchable object under a point, topmost first. What hangs over the canvas's edge can't be
    /// seen there, so it can't be touched there either, though the window may go on.
    /// </summary>
    public void HitsAt(Vector2 point, List<SceneObject> hits, bool firstOnly = false)
    {
        if (Root.Rect.Contains(point)) HitTest.Collect(Root, point, hits, firstOnly);
    }

    /// <summary>The topmost component of a kind under a point, looked for on the touched objects themselves.</summary>
    public T? HitAt<T>(Vector2 point)
        where T : class
    {
        var hits = new List<SceneObject>();
        HitsAt(point, hits);
        return hits.Select(item => item.Get<T>()).FirstOrDefault(found => found is not null);
    }

    /// <summary>Runs one callback of a component; what it throws is logged and the game goes on.</summary>
    internal static void Guard(Component component, Action<Component> callback, string name) =>
        Guard(component, callback, static (item, call) => call(item), name);

    internal static void Guard<T>(Component component, T argument, Action<Component, T> callback, string name)
    {
        try
        {
            callback(component, argument);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{component.GetType().Name}.{name} of \"{component.Object.FullName}\"");
        }
    }

    internal void QueueLayout(ILayout layout) => unplaced.Add(layout);

    /// <summary>Lets every layout that something changed for place its children; one may change another's size.</summary>
    internal void PlaceAll()
    {
        for (var i = 0; i < unplaced.Count && i < MostLayouts; i++) unplaced[i].Rebuild();
        unplaced.Clear();
    }

    internal void Adopt(Component component)
    {
        var kind = ComponentKind.Of(component.GetType());
        Guard(component, static item => item.Awake(), "Awake");
        if (kind.HasUpdate) updating.Add(component);
        if (kind.HasAnimate) animating.Add(component);
        if (component.Object.ActiveInTree) Wake(component);
    }

    /// <summary>The component's object became active: it is started, and stepped still in this frame.</summary>
    internal void Wake(Component component)
    {
        if (!component.Started) starting.Add(component);
        if (inUpdate) woken.Add(component);
    }

    internal void Bury(SceneObject item) => buried.Add(item);

    internal void Bury(Component component) => removed.Add(component);

    internal void Update()
    {
        Frame++;
        StartAll();
        inUpdate = true;
        for (var i = 0; i < updating.Count; i++) Step(updating[i]);
        // Those that an update made or woke come late in the list or were passed already: they get their turn now.
        for (var i = 0; i < woken.Count; i++)
        {
            if (!woken[i].Object.IsDestroyed) Step(woken[i]);
        }

        woken.Clear();
        inUpdate = false;
    }

    /// <summary>Starts what was made or activated since the last call; nothing is drawn before its start.</summary>
    internal void StartAll()
    {
        for (var i = 0; i < starting.Count; i++) StartOnce(starting[i]);
        starting.Clear();
    }

    internal void Animate(float seconds)
    {
        for (var i = 0; i < animating.Count; i++)
        {
            var component = animating[i];
            if (component.Runs) Guard(component, seconds, static (item, time) => item.Animate(time), "Animate");
        }
    }

    /// <summary>Tells what was destroyed in this frame, and forgets it.</summary>
    internal void BuryAll()
    {
        if (buried.Count == 0 && removed.Count == 0) return;
        for (var i = 0; i < removed.Count; i++) Guard(removed[i], static item => item.Destroyed(), "Destroyed");
        removed.Clear();
        for (var i = 0; i < buried.Count; i++) buried[i].NotifyDestroyed();
        buried.Clear();
        updating.RemoveAll(static component => component.IsGone);
        animating.RemoveAll(static component => component.IsGone);
    }

    private static void StartOnce(Component component)
    {
        if (component.Started || component.IsGone || !component.Object.ActiveInTree) return;
        component.Started = true;
        if (ComponentKind.Of(component.GetType()).HasStart) Guard(component, static item => item.Start(), "Start");
    }

    private void Step(Component component)
    {
        if (component.SteppedFrame == Frame || !component.Runs) return;
        StartOnce(component);
        if (!component.Runs) return;
        component.SteppedFrame = Frame;
        Guard(component, static item => item.Update(), "Update");
    }
}
