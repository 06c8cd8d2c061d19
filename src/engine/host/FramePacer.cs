namespace BrassKey.Engine.Host;

/// <summary>Says how many of the game's steps are due, 60 a second whatever the display does.</summary>
/// <param name="onDisplay">Whether showing a picture waits for the display.</param>
public sealed class FramePacer(bool onDisplay)
{
    public const long StepNanoseconds = 1_000_000_000 / 60;

    /// <summary>What is later than this is forgiven: a machine that slept must not play hours in a second.</summary>
    private const int MostSteps = 4;

    private long? last;
    private long owed;

    /// <summary>The time until the next step is due.</summary>
    public long Wait => Math.Max(0, StepNanoseconds - owed);

    public int StepsDue(long now)
    {
        owed += last is { } before ? Smooth(now - before) : StepNanoseconds;
        last = now;
        var steps = owed / StepNanoseconds;
        owed -= steps * StepNanoseconds;
        return (int)Math.Min(steps, MostSteps);
    }

    /// <summary>Forgets the time that passed while the game rested.</summary>
    public void Restart() => (last, owed) = (null, 0);

    /// <summary>
    /// A display of about 60 pictures a second sets the pace itself: were its small deviations counted, a step would be
    /// left out or doubled every few seconds, which is seen as a jerk.
    /// </summary>
    private long Smooth(long elapsed)
    {
        if (!onDisplay) return elapsed;
        var whole = (elapsed + (StepNanoseconds / 2)) / StepNanoseconds * StepNanoseconds;
        return whole > 0 && Math.Abs(elapsed - whole) < StepNanoseconds / 8 ? whole : elapsed;
    }
}
