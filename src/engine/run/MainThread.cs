using System.Collections.Concurrent;
using BrassKey.Engine.Logging;

namespace BrassKey.Engine.Run;

/// <summary>Takes work from any thread and runs it on the game's own, first in, first out, at the start of a frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> waiting = new();
    private readonly int thread = Environment.CurrentManagedThreadId;

    /// <summary>Whether the caller runs on the game's thread.</summary>
    public bool IsHere => Environment.CurrentManagedThreadId == thread;

    public override void Post(SendOrPostCallback work, object? state) => waiting.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (IsHere)
        {
            work(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                try
                {
                    work(state);
                }
                finally
                {
                    done.Set();
                }
            },
            null);
        done.Wait();
    }

    /// <summary>The same queue stays the context of the thread, so that it can be recognised.</summary>
    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what waits now; what that posts waits for the next frame.</summary>
    internal void Drain()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var item); left--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Work handed to the main thread");
            }
        }
    }
}
