using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>Work that goes on over several frames.</summary>
public sealed class Routine
{
    internal Routine(SceneObject host, IEnumerator<Wait> steps)
    {
        Host = host;
        Steps = steps;
    }

    /// <summary>Whether it still has steps to come.</summary>
    public bool IsRunning { get; internal set; } = true;

    internal SceneObject Host { get; }

    internal IEnumerator<Wait> Steps { get; }

    internal float Left { get; set; }

    /// <summary>Waiting begins with the frame after the last step.</summary>
    internal long SteppedFrame { get; set; }

    internal bool AtEnd { get; set; }

    /// <summary>Ends the routine where it is; none of its later steps runs.</summary>
    public void Stop() => IsRunning = false;
}
