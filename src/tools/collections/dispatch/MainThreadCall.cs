namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>One call that another thread waits for. It either runs once or is given up, never both.</summary>
internal sealed class MainThreadCall<T>(Func<T> work) : IMainThreadCall
{
    /// <summary>Those who wait go on in a thread of their own, not in the middle of the main thread's work.</summary>
    private readonly TaskCompletionSource<T> result = new(TaskCreationOptions.RunContinuationsAsynchronously);

    private int taken;

    public Task<T> Result => result.Task;

    public void Run()
    {
        if (!Take()) return;
        try
        {
            result.SetResult(work());
        }
        catch (Exception exception)
        {
            result.SetException(exception);
        }
    }

    public void GiveUp(Exception reason)
    {
        if (Take()) result.SetException(reason);
    }

    /// <summary>The result, unless the call has not even begun when the time is over.</summary>
    public async Task<T> ResultWithin(TimeSpan timeout)
    {
        // A timer refuses time that ran out before, and more than seven weeks.
        var due = (long)double.Clamp(timeout.TotalMilliseconds, 0, uint.MaxValue - 1);
        await using var timer = new Timer(_ => GiveUp(new TimeoutException()), null, due, Timeout.Infinite);
        return await Result.ConfigureAwait(false);
    }

    private bool Take() => Interlocked.Exchange(ref taken, 1) == 0;
}
