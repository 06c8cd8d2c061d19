namespace BrassKey.Engine.Scene;

/// <summary>
/// One thing of the scene: a rectangle with a name, components and children, which are drawn back to front. An object
/// without a parent stands off stage: it exists, but is neither shown nor stepped.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> children = [];
    private List<Component> components = [];
    private bool active = true;
    private float alpha = 1;

    public SceneObject(string name, SceneObject? parent = null)
        : this(name, parent?.Stage ?? Stage.Current)
    {
        if (parent is not null) SetParent(parent, keepPlace: false);
    }

    internal SceneObject(string name, Stage stage)
    {
        Name = name;
        Stage = stage;
        Rect = new RectTransform(this);
    }

    public string Name { get; set; }

    /// <summary>A word by which touches and contacts tell kinds of objects apart.</summary>
    public string Tag { get; set; } = string.Empty;

    public RectTransform Rect { get; }

    public Stage Stage { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The picture, text or shape that this object shows; it has at most one.</summary>
    public Graphic? Graphic { get; private set; }

    /// <summary>The object's own switch. Whether it is really on depends on its parents too: <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Parent?.ContentChanged();
            UpdateActiveInTree();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>The frame in which it was last switched on.</summary>
    public long AppearedAt { get; private set; }

    /// <summary>Fades the object with all it holds. What is wholly faded takes no touches.</summary>
    public float Alpha
    {
        get => alpha;
        set => alpha = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>Whether the object and what it holds can be touched at all.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Cuts what the object holds to its rectangle, for eyes and fingers.</summary>
    public RectMask? Mask { get; private set; }

    public bool IsDestroyed { get; private set; }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.ContentChanged();
        }
    }

    internal List<SceneObject> ChildList => children;

    internal ILayout? Layout { get; private set; }

    public static SceneObject? Find(SceneObject? root, string path)
    {
        var found = root;
        foreach (var step in path.Split('/'))
            found = found?.children.Find(child => child.Name == step);
        return found;
    }

    /// <summary>The child at a path of names such as "Ctrl/content".</summary>
    public SceneObject? Find(string path) => Find(this, path);

    public void ToFront() => SiblingIndex = int.MaxValue;

    public void ToBack() => SiblingIndex = 0;

    /// <param name="parent">The new parent; null takes the object off stage.</param>
    /// <param name="keepPlace">Whether it stays where it is seen, or keeps its own numbers under the new parent.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (IsDestroyed) return;
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this) throw new ArgumentException($"\"{Name}\" can't be hung below itself.", nameof(parent));
        }

        var place = keepPlace ? Rect.LocalToWorld : default;
        if (Parent is not null)
        {
            Parent.children.Remove(this);
            Parent.ContentChanged();
        }

        Parent = parent is { IsDestroyed: true } ? null : parent;
        Parent?.children.Add(this);
        Rect.Resized();
        if (keepPlace) Rect.PlaceAt(place);
        Parent?.ContentChanged();
        UpdateActiveInTree();
    }

    public T Add<T>()
        where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        Attach(component);
        Stage.Adopt(component);
        return component;
    }

    /// <summary>Takes a component off the object: at once for everybody who asks, though it hears of it at the end of the frame.</summary>
    public void Remove(Component component)
    {
        if (!components.Contains(component)) return;
        // Somebody may be walking the old list, and must not miss what comes next in it.
        components = [.. components.Where(other => other != component)];
        component.IsRemoved = true;
        if (Graphic == component) Graphic = null;
        if (Layout == component) Layout = null;
        if (Mask == component) Mask = null;
        Stage.Bury(component);
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found) return found;
        }

        return null;
    }

    public T Need<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"\"{FullName}\" has no {typeof(T).Name}.");

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first such component here or below, depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
        {
            if (child.GetBelow<T>(includeInactive) is { } found) return found;
        }

        return null;
    }

    /// <summary>Every such component here and below, depth first, in drawing order.</summary>
    public List<T> AllBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(this, includeInactive, found);
        return found;
    }

    /// <summary>
    /// Takes the object out of the game: at once for everybody who asks, though its components hear of it at the end of
    /// the frame, when nobody is in the middle of using them.
    /// </summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Parent?.children.Remove(this);
        Parent?.ContentChanged();
        Parent = null;
        MarkDestroyed();
        Stage.Bury(this);
    }

    /// <summary>A copy of the object with all it holds, as it looks now, without any running state.</summary>
    public SceneObject Clone(SceneObject? parent = null) => new SceneCopier().Copy(this, parent);

    public override string ToString() => FullName;

    /// <summary>The names from the top down to this object, for messages.</summary>
    public string FullName => Parent is null || Parent == Stage.Root ? Name : $"{Parent.FullName}/{Name}";

    internal void SizeChanged()
    {
        Layout?.Invalidate();
        Parent?.Layout?.Invalidate();
        foreach (var child in children)
        {
            if (child.Rect.AnchorMin != child.Rect.AnchorMax) child.SizeChanged();
        }
    }

    /// <summary>Children came, went, changed places or were switched on or off.</summary>
    internal void ContentChanged()
    {
        Layout?.Invalidate();
        Parent?.Layout?.Invalidate();
    }

    /// <summary>
    /// Hangs a component on the object without waking it yet, for those who fill its members first; they hand it to
    /// <see cref="Stage.Adopt"/> afterwards.
    /// </summary>
    internal void Attach(Component component)
    {
        if (component.IsAttached) throw new InvalidOperationException($"This {component.GetType().Name} belongs to an object already.");
        if (component is Graphic graphic)
        {
            if (Graphic is not null)
                throw new InvalidOperationException($"\"{Name}\" shows a {Graphic.GetType().Name} already; put the {component.GetType().Name} on a child.");
            Graphic = graphic;
        }

        component.Attach(this);
        components.Add(component);
        if (component is ILayout layout) Layout = layout;
        if (component is RectMask mask) Mask = mask;
    }

    /// <summary>Calls each enabled component. What one of them throws is logged, and the others are called all the same.</summary>
    internal void Tell<T>(T news, Action<Component, T> call, string name)
    {
        // Whoever is called may add a component, which lengthens this list, or remove one, which makes another list.
        var told = components;
        var count = told.Count;
        for (var i = 0; i < count && !IsDestroyed; i++)
        {
            if (told[i] is { Enabled: true, IsRemoved: false }) Stage.Guard(told[i], news, call, name);
        }
    }

    internal void NotifyDestroyed()
    {
        foreach (var child in children) child.NotifyDestroyed();
        foreach (var component in components) Stage.Guard(component, static item => item.Destroyed(), "Destroyed");
    }

    internal void UpdateActiveInTree()
    {
        var now = active && !IsDestroyed && (Parent?.ActiveInTree ?? this == Stage.Root);
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        if (now) AppearedAt = Stage.Frame;
        if (!now) Stage.Routines.StopAll(this);
        var own = components;
        for (var i = 0; i < own.Count; i++)
        {
            if (own[i].IsRemoved) continue;
            if (now) Stage.Wake(own[i]);
            Stage.Guard(own[i], now, static (item, on) => item.ActiveChanged(on), "ActiveChanged");
        }

        for (var i = 0; i < children.Count; i++) children[i].UpdateActiveInTree();
    }

    private static void Collect<T>(SceneObject item, bool includeInactive, List<T> found)
        where T : class
    {
        if (!includeInactive && !item.ActiveInTree) return;
        foreach (var component in item.components)
        {
            if (component is T match) found.Add(match);
        }

        foreach (var child in item.children) Collect(child, includeInactive, found);
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInTree = false;
        Stage.Routines.StopAll(this);
        foreach (var child in children) child.MarkDestroyed();
    }
}
