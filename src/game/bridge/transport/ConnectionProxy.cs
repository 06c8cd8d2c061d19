using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Transport;

/// <summary>The calls that wait for a late answer, by token.</summary>
internal sealed class ConnectionProxy : IDisposable
{
    private readonly Lock globalLock = new();
    private readonly Dictionary<long, ITaskRun> callbackDict = [];
    private readonly IKilnLibrary library = GameRun.Current.Need<IKilnLibrary>();

    public ConnectionProxy() => library.KilnAgent_SetConnectionCallback(OnAnswer);

    /// <summary>Makes a callback wait under its token, in place of the one that waits there already.</summary>
    public IKilnAgentDisposable Await<T>(long token, Action<T?> callback, IScheduler? scheduler)
        where T : class, INativeDataReader, new()
    {
        Take(token);
        var disposable = new CallbackDisposable(this, token);
        lock (globalLock) callbackDict.Add(token, new RunT1<T>(callback, disposable, scheduler));
        return disposable;
    }

    public void Forget(long token)
    {
        lock (globalLock) callbackDict.Remove(token);
    }

    public void Dispose() => library.KilnAgent_SetConnectionCallback(null);

    private ITaskRun? Take(long token)
    {
        ITaskRun? waiting;
        lock (globalLock) callbackDict.Remove(token, out waiting);
        waiting?.Disposable.Settle();
        return waiting;
    }

    private void OnAnswer(int reserved, long token, nint data, int size)
    {
        // The caller is foreign code that cannot take an exception.
        try
        {
            Take(token)?.Run(data, size);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Taking a native answer");
        }
    }
}
