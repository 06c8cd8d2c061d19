/*
 * Decodes the native answer to one call into a record and hands it to the callback, at once or
 * through the scheduler's queue.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Transport;

/// <summary>The callback of one call that waits for its answer.</summary>
internal sealed class RunT1<T>(Action<T?> callback, CallbackDisposable disposable, IScheduler? scheduler) : ITaskRun
    where T : class, INativeDataReader, new()
{
    public CallbackDisposable Disposable { get; } = disposable;

    public void Run(nint data, int size)
    {
        // Decoded before anything is queued: the data stays the caller's and need not outlive this
        // call.
        var answer = NativeBlock.ReadRecord<T>(data, size);
        if (scheduler is null || scheduler.EqSchedulerThread()) callback(answer);
        else scheduler.IntoQueue(() => callback(answer));
    }
}
