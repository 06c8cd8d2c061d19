namespace BrassKey.Engine.Run;

/// <summary>Short ways to the running game's clock.</summary>
public static class Clock
{
    public static DateTime Now => GameRun.Current.Clock.Now;

    public static DateTime UtcNow => GameRun.Current.Clock.UtcNow;

    public static long Milliseconds => GameRun.Current.Clock.Milliseconds;
}
