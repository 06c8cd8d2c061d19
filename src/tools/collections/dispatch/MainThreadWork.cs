using System.Collections.Concurrent;
using System.Diagnostics;
using BrassKey.Engine.Logging;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>What one game's main thread still has to do for other threads.</summary>
internal sealed class MainThreadWork : IDisposable
{
    private readonly ConcurrentQueue<IMainThreadCall> calls = new();
    private readonly ConcurrentQueue<Action> asyncCalls = new();
    private readonly ConcurrentQueue<MainThreadWait> waits = new();
    private volatile Thread? mainThread;
    private volatile bool isOver;

    /// <summary>How long a frame may work, in milliseconds.</summary>
    public int MaxTimeMs { get; set; } = 30;

    /// <summary>The thread that does the work; null until somebody says so.</summary>
    public Thread? MainThread
    {
        get => mainThread;
        set => mainThread = value;
    }

    public void Queue(IMainThreadCall call) => Queue(call, calls);

    public void Queue(Action call) => asyncCalls.Enqueue(call);

    public void Queue(MainThreadWait wait) => Queue(wait, waits);

    /// <summary>Does what fits into a frame. The time is looked at before each call, so the last one may run over.</summary>
    public void Drain()
    {
        var start = Stopwatch.GetTimestamp();
        while (HasTime(start) && calls.TryDequeue(out var call)) call.Run();
        // What these calls queue in their turn is for a later frame.
        for (var left = asyncCalls.Count; left > 0 && HasTime(start) && asyncCalls.TryDequeue(out var call); left--) RunAsyncCall(call);
        for (var left = waits.Count; left > 0 && waits.TryDequeue(out var wait); left--)
        {
            wait.Run();
            if (!wait.IsOver) waits.Enqueue(wait);
        }
    }

    /// <summary>The game is over: nobody may wait for it any longer.</summary>
    public void Dispose()
    {
        isOver = true;
        GiveUpAll(calls);
        GiveUpAll(waits);
    }

    private static void GiveUpAll<T>(ConcurrentQueue<T> queue)
        where T : IMainThreadCall
    {
        while (queue.TryDequeue(out var call)) call.GiveUp(new OperationCanceledException("The game ended before the main thread could do this."));
    }

    private static void RunAsyncCall(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Log.Error($"An asynchronous call on the main thread caused an exception:\n{exception}");
        }
    }

    private void Queue<T>(T call, ConcurrentQueue<T> queue)
        where T : IMainThreadCall
    {
        queue.Enqueue(call);
        // The game may have ended since the caller found it running.
        if (isOver) GiveUpAll(queue);
    }

    private bool HasTime(long start) => (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds <= MaxTimeMs;
}
