namespace BrassKey.Game.Bridge.Transport;

/// <summary>What the bridge knows of the main thread, and the tokens of its calls.</summary>
public static class InternalKilnContext
{
    /// <summary>
    /// Run once, on the main thread, before the first scene and before any other thread can ask for the main one.
    /// </summary>
    public static void Install()
    {
        var main = SynchronizationContext.Current
            ?? throw new InvalidOperationException("The main loop must take posted work before the game starts.");
        GameRun.Current.Set(new KilnSchedulerNet(main));
        KilnStarted();
    }

    public static void KilnStarted()
    {
        try
        {
            GameRun.Current.Need<IKilnLibrary>().KilnAgent_KilnStarted();
        }
        catch (Exception exception)
        {
            Log.Warning(exception.ToString());
        }
    }

    public static bool IsKilnThread() => Schedulers.MainNet.EqSchedulerThread();

    internal static long NewID() => Interlocked.Increment(ref GameRun.Current.Get<Tokens>().Last);

    private sealed class Tokens
    {
        public long Last = 1;
    }
}
