using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Widgets;

/// <summary>Plays one clip at a time and calls those who wait for a moment of it.</summary>
public abstract class ClipComponent<T> : Component
    where T : TimedClip
{
    private readonly List<(string Clip, float Time, Action Call)> calls = [];
    private float time;
    private int hand;

    [Authored] public T[] Clips { get; set; } = [];

    /// <summary>The clip that plays whenever the object appears; without one nothing does until somebody asks.</summary>
    [Authored] public string? First { get; set; }
    [Authored] public float Speed { get; set; } = 1;

    /// <summary>What plays now; null while nothing does.</summary>
    public T? Playing { get; private set; }

    /// <summary>What plays or played last.</summary>
    public T? Last { get; private set; }

    /// <summary>Where in that clip it is, in seconds.</summary>
    public float Time => time;

    /// <summary>The length of a clip in seconds; 0 for one that isn't there.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    /// <summary>Begins a clip at its start.</summary>
    /// <returns>Whether there is such a clip; else what plays goes on.</returns>
    public bool Play(string clip)
    {
        if (Find(clip) is not { } found)
        {
            Log.Warning($"\"{Object.FullName}\" has no clip \"{clip}\".");
            return false;
        }

        hand++;
        (Playing, Last, time) = (found, found, 0);
        Show(found, 0);
        return true;
    }

    /// <summary>Shows a later moment of the last clip, and stops there.</summary>
    public void StopAt(float seconds)
    {
        Stop();
        if (Last is null) return;
        time = Math.Min(seconds, Last.Length);
        Show(Last, time);
    }

    /// <summary>Stops where it is. Nobody is called.</summary>
    public void Stop()
    {
        hand++;
        Playing = null;
    }

    /// <summary>Calls whenever a clip ends, after each pass if it loops. The last listener of a clip counts; null removes it.</summary>
    public void OnEnd(string clip, Action? call) => OnTime(clip, float.PositiveInfinity, call);

    /// <summary>Calls whenever a clip passes a moment, given in seconds. One listener a moment.</summary>
    public void OnTime(string clip, float seconds, Action? call)
    {
        calls.RemoveAll(known => known.Clip == clip && known.Time == seconds);
        if (call is not null) calls.Add((clip, seconds, call));
    }

    protected internal override void Awake() => PlayFirst();

    protected internal override void ActiveChanged(bool active)
    {
        if (active) PlayFirst();
    }

    protected internal override void Animate(float seconds)
    {
        if (Playing is not { } clip || clip.Length <= 0) return;
        var before = hand;
        var left = seconds * Math.Max(Speed, 0);
        while (left > 0)
        {
            var from = time;
            time = Math.Min(time + left, clip.Length);
            left -= time - from;
            var ended = time >= clip.Length;
            Show(clip, time);
            if (ended && !clip.Loop) Playing = null;
            Call(clip, from, ended ? float.PositiveInfinity : time, before);
            if (hand != before || !ended || !clip.Loop) return;
            time = 0;
        }
    }

    /// <summary>Shows a moment of a clip.</summary>
    protected abstract void Show(T clip, float time);

    private void PlayFirst()
    {
        if (!string.IsNullOrEmpty(First)) Play(First);
    }

    private T? Find(string clip) => Array.Find(Clips, known => known.Name == clip);

    private void Call(T clip, float from, float to, int before)
    {
        // A listener may take itself off the list.
        for (var i = calls.Count - 1; i >= 0; i--)
        {
            if (i >= calls.Count) continue;
            var (name, moment, call) = calls[i];
            if (name != clip.Name || moment > to || (moment <= from && (moment > 0 || from > 0))) continue;
            call();
            if (hand != before) return;
        }
    }
}
