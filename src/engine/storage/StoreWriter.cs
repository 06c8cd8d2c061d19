namespace BrassKey.Engine.Storage;

/// <summary>Flushes a store once a second on a thread of its own, so that the game never waits for the disk.</summary>
public sealed class StoreWriter : IDisposable
{
    private readonly Timer timer;

    public StoreWriter(KeyValueStore store) =>
        timer = new Timer(static state => ((KeyValueStore)state!).Flush(), store, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));

    public void Dispose()
    {
        using var done = new ManualResetEvent(false);
        if (timer.Dispose(done)) done.WaitOne();
    }
}
