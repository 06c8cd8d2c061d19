namespace BrassKey.Engine.Run;

/// <summary>A clock that stands still until its owner moves it: a day passes in one call, and every game repeats exactly.</summary>
public sealed class ManualClock(DateTime start) : IClock
{
    private TimeSpan passed;

    /// <summary>How far the machine's clock was put forward or back, which monotonic time does not notice.</summary>
    private TimeSpan shift;

    public DateTime Now => start + passed + shift;

    public DateTime UtcNow => Now;

    public long Milliseconds => (long)passed.TotalMilliseconds;

    public void Advance(TimeSpan time) => passed += time;

    /// <summary>Sets the wall clock alone, as a player does in the settings of the machine.</summary>
    public void SetWall(DateTime now) => shift = now - start - passed;
}
