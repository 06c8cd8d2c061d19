namespace BrassKey.Engine.Storage;

/// <summary>Writes a store's notes on another thread, so that the game never waits for the disk.</summary>
public sealed class StoreWriter(KeyValueStore store) : IDisposable
{
    private Task writing = Task.CompletedTask;

    /// <summary>Begins to write what is new, unless the disk is still busy with what came before.</summary>
    public void Write()
    {
        if (!store.HasNews || !writing.IsCompleted) return;
        // A thread of its own: those of the pool may all be busy with the loads of a case.
        writing = Task.Factory.StartNew(store.Write, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    public void Dispose() => writing.Wait();
}
