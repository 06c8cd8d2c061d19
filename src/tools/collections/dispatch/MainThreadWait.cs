namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>Another thread that stands still until a condition holds on the main thread.</summary>
internal sealed class MainThreadWait(Func<bool> tester, Action awaiter) : IMainThreadCall
{
    private readonly TaskCompletionSource done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public bool IsOver => done.Task.IsCompleted;

    public void Run()
    {
        try
        {
            if (!tester()) return;
            awaiter();
            done.TrySetResult();
        }
        catch (Exception exception)
        {
            GiveUp(exception);
        }
    }

    public void GiveUp(Exception reason) => done.TrySetException(reason);

    /// <summary>Blocks the calling thread. What the tester or the awaiter threw is thrown here.</summary>
    public void Block() => done.Task.GetAwaiter().GetResult();
}
