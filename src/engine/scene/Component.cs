using BrassKey.Engine.Motion;

namespace BrassKey.Engine.Scene;

/// <summary>
/// A part of a scene object's behaviour. Awake runs when the component is made, Start before its first frame (so after
/// whatever its maker called on it), Update each frame while the object is active in the tree.
/// </summary>
public abstract class Component
{
    private SceneObject? owner;

    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} was made without an object: use SceneObject.Add.");

    public RectTransform Rect => Object.Rect;

    /// <summary>A disabled component gets no Update and no Animate, and a disabled graphic isn't drawn.</summary>
    public bool Enabled { get; set; } = true;

    internal bool IsAttached => owner is not null;

    /// <summary>Whether the component was taken off its object, or went with it.</summary>
    internal bool IsGone => IsRemoved || Object.IsDestroyed;

    internal bool IsRemoved { get; set; }

    internal bool Started { get; set; }

    /// <summary>The last frame this component was updated in, so that waking it twice doesn't step it twice.</summary>
    internal long SteppedFrame { get; set; } = -1;

    internal bool Runs => Enabled && !IsGone && Object.ActiveInTree;

    /// <summary>Starts a routine that ends with this component's object, or when the object is deactivated.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Object.Stage.Routines.Start(Object, steps);

    public void StopRoutines() => Object.Stage.Routines.StopAll(Object);

    internal void Attach(SceneObject to) => owner = to;

    protected internal virtual void Awake()
    {
    }

    protected internal virtual void Start()
    {
    }

    protected internal virtual void Update()
    {
    }

    /// <summary>Moves pictures, clips and figures on; runs after the tweens of the frame.</summary>
    protected internal virtual void Animate(float seconds)
    {
    }

    /// <summary>The object became active or inactive in the tree.</summary>
    protected internal virtual void ActiveChanged(bool active)
    {
    }

    protected internal virtual void Destroyed()
    {
    }
}
