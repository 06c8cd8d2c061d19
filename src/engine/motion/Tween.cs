using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>
/// A change over time that belongs to a scene object. It starts in the frame after it was made, runs also while the
/// object is inactive, and ends silently when the object is destroyed.
/// </summary>
public abstract class Tween
{
    /// <summary>Sums of sixtieths miss a tween's exact end by a hair, which must not cost a frame.</summary>
    private const double Hair = 0.0001;

    private int passesDone;
    private bool begun;
    private bool finished;
    private Action? started;
    private Action? completed;

    protected Tween(SceneObject owner)
    {
        Owner = owner;
        BornFrame = owner.Stage.Frame;
    }

    public SceneObject Owner { get; }

    /// <summary>Whether it is neither completed nor killed.</summary>
    public bool IsAlive { get; private set; } = true;

    public bool IsPaused { get; private set; }

    /// <summary>Seconds since the start of the delay, all passes counted.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of one pass, without the delay.</summary>
    public abstract float Duration { get; }

    internal long BornFrame { get; }

    internal float Delay { get; private set; }

    internal int Loops { get; private set; } = 1;

    internal LoopType LoopType { get; private set; }

    /// <summary>Seconds from the start of the delay to the end of the last pass.</summary>
    internal double Total => Loops < 0 ? double.PositiveInfinity : Delay + ((double)Duration * Loops);

    /// <summary>A tween that a sequence plays is not stepped by itself.</summary>
    internal bool InSequence { get; set; }

    public static Tween Value(SceneObject owner, float from, float to, float seconds, Action<float> step) =>
        Start(new ValueTween<float>(owner, () => from, step, to, seconds, Mix));

    /// <summary>Calls back after a time, as long as the owner lives.</summary>
    public static Tween Wait(SceneObject owner, float seconds, Action action) =>
        Start(new ValueTween<float>(owner, static () => 0, static _ => { }, 1, seconds, Mix)).OnComplete(action);

    /// <summary>Moves through points at constant speed.</summary>
    public static PathTween Path(SceneObject owner, PathLine line, float seconds, Action<Vector2> step) =>
        (PathTween)Start(new PathTween(owner, line, seconds, step));

    public static float Mix(float from, float to, float part) => from + ((to - from) * part);

    public Tween SetDelay(float seconds)
    {
        Delay = seconds;
        return this;
    }

    /// <param name="count">Passes in all; -1 for ever.</param>
    /// <param name="type">What happens after each pass.</param>
    public Tween SetLoops(int count, LoopType type = LoopType.Restart)
    {
        Loops = count == 0 ? 1 : count;
        LoopType = type;
        return this;
    }

    public virtual Tween SetEase(Ease ease) => this;

    public virtual Tween SetEase(Curve curve) => this;

    /// <summary>Runs when the delay is over and the first value is about to be set.</summary>
    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Stops where it is. Completion is never called.</summary>
    public void Kill() => IsAlive = false;

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Goes on to a later time at once, with all that happens on the way.</summary>
    public void SkipTo(double time)
    {
        Time = time;
        Seek(time);
    }

    internal static T Start<T>(T tween)
        where T : Tween
    {
        tween.Owner.Stage.Tweens.Add(tween);
        return tween;
    }

    /// <summary>Shows the state at a time that counts from the start of the delay, and runs the callbacks passed on the way.</summary>
    internal void Seek(double time)
    {
        time -= Delay;
        if (time < -Hair || finished || !IsAlive) return;
        if (!begun)
        {
            begun = true;
            // Without a length, an endless tween would turn for ever inside one frame.
            if (Duration <= 0 && Loops < 0) Loops = 1;
            started?.Invoke();
            if (!IsAlive) return;
            Begin();
        }

        var reached = Duration <= 0 ? Loops : (int)Math.Min((time + Hair) / Duration, int.MaxValue);
        if (Loops >= 0 && reached > Loops) reached = Loops;
        while (passesDone < reached)
        {
            Show(Duration, passesDone);
            passesDone++;
            if (!IsAlive) return;
            if (passesDone != Loops) PassBegins(passesDone);
        }

        if (passesDone == Loops)
        {
            finished = true;
            IsAlive = InSequence;
            completed?.Invoke();
            // Makers often keep a tween, and with it whatever its end was to call: a screen that is gone by then.
            if (!IsAlive) completed = null;
            return;
        }

        Show((float)Math.Max(0, time - ((double)passesDone * Duration)), passesDone);
    }

    /// <summary>Shows an earlier state again, for a sequence that runs backwards; no callbacks.</summary>
    internal void SeekBack(double time)
    {
        if (!begun || !IsAlive) return;
        finished = false;
        time = Math.Clamp(time - Delay, 0, (double)Duration * Loops);
        passesDone = Duration <= 0 ? 0 : Math.Min((int)(time / Duration), Loops - 1);
        Show((float)(time - ((double)passesDone * Duration)), passesDone);
    }

    /// <summary>Back to before the start, for the next pass of a sequence; the remembered start values stay.</summary>
    internal void Rewind()
    {
        passesDone = 0;
        finished = false;
        if (begun && IsAlive) ShowStart();
    }

    /// <summary>Moves start and end on by one pass, for a sequence whose passes add up.</summary>
    internal abstract void Shift();

    /// <summary>Remembers where the change starts from.</summary>
    protected abstract void Begin();

    /// <param name="time">Seconds into the pass, forwards.</param>
    /// <param name="added">Whole passes to add to the value.</param>
    protected abstract void Render(float time, int added);

    /// <summary>Puts the first state back without any callback.</summary>
    protected virtual void ShowStart() => Render(0, 0);

    /// <summary>A further pass starts.</summary>
    protected virtual void PassBegins(int pass)
    {
    }

    private void Show(float time, int pass)
    {
        var backwards = LoopType == LoopType.Yoyo && pass % 2 == 1;
        Render(backwards ? Duration - time : time, LoopType == LoopType.Incremental ? pass : 0);
    }
}
