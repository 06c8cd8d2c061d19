namespace BrassKey.Game.Bridge.Transport;

public static class Schedulers
{
    /// <summary>The game's main thread.</summary>
    public static IScheduler MainNet => GameRun.Current.Need<KilnSchedulerNet>();
}
