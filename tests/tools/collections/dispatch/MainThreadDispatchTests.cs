/*
 * Checks how MainThreadDispatch hands work from other threads to the thread that runs the game. A
 * test calls Initialize on its own thread, queues work directly or through Elsewhere, and then
 * calls game.Step, which is when queued work runs. Results are read from the returned tasks with
 * Outcome, or from the string done that the calls append to. The dispatcher is static, so the
 * tests need each new game to begin with it uninitialized and with its default time limit.
 */
using System.Diagnostics;
using BrassKey.Tools.Collections.Dispatch;

namespace BrassKey.Tools.Tests.Collections.Dispatch;

[Collection(RunningGame.Collection)]
public sealed class MainThreadDispatchTests : IDisposable
{
    private readonly RunningGame game = new();
    /// <summary>
    /// Volatile, because one test polls it in a loop while another thread writes to it. Appending
    /// is not atomic, so only one thread may append at a time.
    /// </summary>
    private volatile string done = "";

    /// <summary>
    /// One test has already disposed the game by itself, so a second call must do no harm.
    /// </summary>
    public void Dispose() => game.Dispose();

    [Fact]
    public void The_main_thread_is_made_known_once()
    {
        const string Unknown = "The main thread dispatcher has not been initialized.";
        Assert.StartsWith(Unknown, Assert.Throws<InvalidOperationException>(() => MainThreadDispatch.CheckAccess()).Message);
        Assert.StartsWith(Unknown, Assert.Throws<InvalidOperationException>(() => MainThreadDispatch.InvokeAsync(() => { })).Message);
        // Invoke does not throw by itself: the refusal arrives in the returned task, wrapped in an
        // AggregateException.
        Assert.StartsWith(Unknown, MainThreadDispatch.Invoke(() => 1).Exception!.InnerException!.Message);

        MainThreadDispatch.Initialize();
        // A repeated call from the same thread is accepted; only another thread is refused.
        MainThreadDispatch.Initialize();
        Assert.True(MainThreadDispatch.CheckAccess());
        Elsewhere(() =>
        {
            Assert.False(MainThreadDispatch.CheckAccess());
            var refused = Assert.Throws<InvalidOperationException>(MainThreadDispatch.Initialize);
            Assert.StartsWith("The main thread dispatch has already been initialized from another thread", refused.Message);
        });
        var tooShort = Assert.Throws<ArgumentOutOfRangeException>("value", () => MainThreadDispatch.MaxWorkTimeMs = 0);
        Assert.StartsWith("The max work time must be larger than zero.", tooShort.Message);
        // The refused zero has left the default in place.
        Assert.Equal(30, MainThreadDispatch.MaxWorkTimeMs);
    }

    [Fact]
    public void The_main_thread_serves_itself_at_once()
    {
        MainThreadDispatch.Initialize();
        // Queued first but run last: InvokeAsync waits for a frame even on the main thread, while
        // Invoke runs its action at once.
        MainThreadDispatch.InvokeAsync(() => done += "later");
        var outer = MainThreadDispatch.Invoke(() => MainThreadDispatch.Invoke(() => done += "inner").IsCompletedSuccessfully);
        Assert.True(outer.IsCompletedSuccessfully);
        // On the main thread waiting would stop the very frames it waits for, so the action runs
        // at once although the condition is false.
        MainThreadDispatch.Await(() => false, () => done += ",");
        Assert.Equal("inner,", done);
        game.Step();
        Assert.Equal("inner,later", done);
    }

    [Fact]
    public void Other_threads_get_results_and_failures()
    {
        var failure = new InvalidDataException("broken");
        Task<int>? sum = null;
        Task<object?>? method = null;
        Task? failed = null, methodFailed = null;
        MainThreadDispatch.Initialize();
        Elsewhere(() =>
        {
            sum = MainThreadDispatch.Invoke(() => MainThreadDispatch.CheckAccess() ? 3 : 0);
            // The cast to Delegate selects the overload that takes the arguments separately: 7 - 2
            // gives 5.
            method = MainThreadDispatch.Invoke((Delegate)(Func<int, int, int>)((a, b) => a - b), 7, 2);
            failed = MainThreadDispatch.Invoke(() => throw failure);
            methodFailed = MainThreadDispatch.Invoke((Delegate)(Action<int>)(_ => throw failure), TimeSpan.FromMinutes(1), 5);
        });
        // The other thread has ended by now, but its calls still wait for a frame.
        Assert.False(sum!.IsCompleted);
        game.Step();
        Assert.Equal((3, 5), (Outcome(sum), Outcome(method!)));
        Assert.Same(failure, Outcome(failed!));
        // The very same exception must come out, with no TargetInvocationException around it.
        Assert.Same(failure, Outcome(methodFailed!));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1000)]
    public void A_call_that_timed_out_never_runs(int milliseconds)
    {
        Task? late = null, next = null;
        MainThreadDispatch.Initialize();
        Elsewhere(() => late = MainThreadDispatch.Invoke(() => { done += "late"; }, TimeSpan.FromMilliseconds(milliseconds)));
        // No frame has passed yet, so the call fails by time alone: 1 ms runs out while waiting,
        // and -1000 ms is over from the start.
        Assert.IsType<TimeoutException>(Outcome(late!));
        // TimeSpan.MaxValue is longer than a .NET timer can be set to, yet the call has to be
        // accepted and run.
        Elsewhere(() => next = MainThreadDispatch.Invoke(() => { done += "next"; }, TimeSpan.MaxValue));
        game.Step();
        Assert.Equal("next", done);
        Assert.Null(Outcome(next!));
    }

    [Fact]
    public void What_does_not_fit_into_a_frame_waits_for_the_next()
    {
        MainThreadDispatch.Initialize();
        MainThreadDispatch.MaxWorkTimeMs = 20;
        foreach (var name in "abc")
        {
            MainThreadDispatch.InvokeAsync(() =>
            {
                done += name;
                // One call of 30 ms exceeds the limit of 20, so each frame gets through just one
                // of the three.
                Thread.Sleep(30);
            });
        }

        game.Step();
        Assert.Equal("a", done);
        game.Step(2);
        Assert.Equal("abc", done);
    }

    [Fact]
    public void A_call_that_asks_for_another_gets_it_in_the_next_frame()
    {
        var calls = 0;
        MainThreadDispatch.Initialize();
        MainThreadDispatch.InvokeAsync(CountOn);
        game.Step(3);
        Assert.Equal(3, calls);

        void CountOn()
        {
            calls++;
            // Queued while the queue is being worked off. If it still ran in the same frame, three
            // frames would count more than three calls.
            MainThreadDispatch.InvokeAsync(CountOn);
        }
    }

    [Fact]
    public void A_failure_nobody_waits_for_is_logged()
    {
        MainThreadDispatch.Initialize();
        MainThreadDispatch.MaxWorkTimeMs = 10_000;
        MainThreadDispatch.InvokeAsync(() => throw new InvalidDataException("broken"));
        MainThreadDispatch.InvokeAsync((Delegate)(Func<string, string>)(text => done += text), "next");
        game.Step();
        Assert.Equal("next", done);
        Assert.StartsWith(
            "Error: An asynchronous call on the main thread caused an exception:\nSystem.IO.InvalidDataException: broken",
            Assert.Single(game.Logged));
    }

    [Fact]
    public void A_thread_stands_still_until_its_condition_holds()
    {
        MainThreadDispatch.Initialize();
        var frames = 0;
        Exception? ended = null;
        var waiting = new Thread(() =>
        {
            // The condition is checked once a frame and no more after it held, which is why frames
            // ends at exactly 3.
            MainThreadDispatch.Await(() => ++frames == 3, () => done += "ready");
            done += ", gone on";
            ended = Record.Exception(() => MainThreadDispatch.Await(() => false, () => { }));
        });
        waiting.Start();
        // The limit of 20 seconds turns a thread that never goes on into a failed assertion
        // instead of a hanging test.
        var time = Stopwatch.StartNew();
        while (!done.EndsWith("on") && time.Elapsed.TotalSeconds < 20) game.Step();
        Assert.Equal("ready, gone on", done);
        Assert.Equal(3, frames);

        // Nobody can wait for a game that has ended.
        game.Dispose();
        Assert.True(waiting.Join(20_000));
        // The thread may reach its second wait before or after the game ends, so either exception
        // is accepted.
        Assert.True(ended is OperationCanceledException or InvalidOperationException);
    }

    /// <summary>The result of a task, or what it failed with.</summary>
    private static object? Outcome(Task task)
    {
        Assert.True(SpinWait.SpinUntil(() => task.IsCompleted, 20_000));
        // The exception is looked at first, because reading Result of a failed task would throw. A
        // plain task that succeeded gives null.
        return task.Exception?.InnerException ?? task switch
        {
            Task<int> number => number.Result,
            Task<object?> value => value.Result,
            _ => null,
        };
    }

    /// <summary>
    /// Runs the action on a new thread and blocks until it ends. No frame passes meanwhile, so the
    /// action must not wait for a queued call. A failed assertion is carried back here, since an
    /// unhandled exception on that thread would end the process.
    /// </summary>
    private static void Elsewhere(Action action)
    {
        Exception? failure = null;
        var thread = new Thread(() => failure = Record.Exception(action));
        thread.Start();
        thread.Join();
        Assert.Null(failure);
    }
}
