using System.Reflection;
using System.Runtime.ExceptionServices;
using BrassKey.Engine.Run;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>
/// Lets any thread hand work to the main thread. The work is done once a frame, within a time limit; what doesn't fit waits
/// for the next frame. Called from the main thread itself, <c>Invoke</c> and <see cref="Await"/> do the work at once. The
/// main thread calls <see cref="Initialize"/> before anybody else uses the class.
/// </summary>
public static class MainThreadDispatch
{
    /// <summary>How many milliseconds a frame may spend on the work; 30 unless set.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The value is not positive.</exception>
    public static int MaxWorkTimeMs
    {
        get => GameRun.Current.Get<MainThreadWork>().MaxTimeMs;
        set
        {
            if (value <= 0) throw new ArgumentOutOfRangeException(nameof(value), "The max work time must be larger than zero.");
            GameRun.Current.Get<MainThreadWork>().MaxTimeMs = value;
        }
    }

    /// <summary>Makes the calling thread the main thread. Calling it again from there changes nothing.</summary>
    /// <exception cref="InvalidOperationException">Another thread is the main thread already.</exception>
    public static void Initialize()
    {
        var work = GameRun.Current.Get<MainThreadWork>();
        if (work.MainThread == Thread.CurrentThread) return;
        if (work.MainThread is not null)
        {
            throw new InvalidOperationException(
                "The main thread dispatch has already been initialized from another thread, are you sure you only call initialize from the main thread?");
        }

        CallProvider.AddUpdateListener(work.Drain);
        work.MainThread = Thread.CurrentThread;
    }

    /// <summary>Whether the caller runs on the main thread.</summary>
    /// <exception cref="InvalidOperationException"><see cref="Initialize"/> was not called.</exception>
    public static bool CheckAccess() => Work().MainThread == Thread.CurrentThread;

    /// <summary>Runs the action on the main thread. What it throws is found in the task.</summary>
    public static Task Invoke(Action action) => Invoke(action, Timeout.InfiniteTimeSpan);

    /// <summary>Runs the action on the main thread, or never when it could not begin within the time.</summary>
    /// <returns>A task that fails with what the action throws, or with a <see cref="TimeoutException"/>.</returns>
    public static Task Invoke(Action action, TimeSpan timeout) =>
        Run<object?>(
            () =>
            {
                action();
                return null;
            },
            timeout);

    /// <summary>Runs the function on the main thread. Its result, or what it throws, is found in the task.</summary>
    public static Task<T> Invoke<T>(Func<T> function) => Run(function, Timeout.InfiniteTimeSpan);

    /// <summary>Runs the function on the main thread, or never when it could not begin within the time.</summary>
    /// <returns>A task with the result, which fails with what the function throws, or with a <see cref="TimeoutException"/>.</returns>
    public static Task<T> Invoke<T>(Func<T> function, TimeSpan timeout) => Run(function, timeout);

    /// <summary>Runs any method on the main thread. Its result, or what it throws, is found in the task.</summary>
    public static Task<object?> Invoke(Delegate method, params object?[]? arguments) =>
        Run(() => Call(method, arguments), Timeout.InfiniteTimeSpan);

    /// <summary>Runs any method on the main thread, or never when it could not begin within the time.</summary>
    /// <returns>A task with the result, which fails with what the method throws, or with a <see cref="TimeoutException"/>.</returns>
    public static Task<object?> Invoke(Delegate method, TimeSpan timeout, params object?[]? arguments) =>
        Run(() => Call(method, arguments), timeout);

    /// <summary>
    /// Lets the main thread run the action in a later frame, also when the caller is the main thread. Nobody waits for it;
    /// what it throws is logged.
    /// </summary>
    /// <exception cref="InvalidOperationException"><see cref="Initialize"/> was not called.</exception>
    public static void InvokeAsync(Action action)
    {
        ArgumentNullException.ThrowIfNull(action);
        Work().Queue(action);
    }

    /// <summary>Lets the main thread run any method in a later frame. Its result is dropped, what it throws is logged.</summary>
    /// <exception cref="InvalidOperationException"><see cref="Initialize"/> was not called.</exception>
    public static void InvokeAsync(Delegate method, params object?[]? arguments)
    {
        ArgumentNullException.ThrowIfNull(method);
        InvokeAsync(() => Call(method, arguments));
    }

    /// <summary>
    /// Blocks the calling thread until a condition holds and a follow-up has run; the main thread tests it once a frame.
    /// The main thread can't wait for itself: there the follow-up runs at once, and the condition isn't asked.
    /// </summary>
    /// <param name="tester">The condition.</param>
    /// <param name="awaiter">The follow-up, run in the frame in which the condition holds. What it throws is thrown here.</param>
    /// <exception cref="InvalidOperationException"><see cref="Initialize"/> was not called.</exception>
    public static void Await(Func<bool> tester, Action awaiter)
    {
        ArgumentNullException.ThrowIfNull(tester);
        ArgumentNullException.ThrowIfNull(awaiter);
        if (CheckAccess())
        {
            awaiter();
            return;
        }

        var wait = new MainThreadWait(tester, awaiter);
        Work().Queue(wait);
        wait.Block();
    }

    private static Task<T> Run<T>(Func<T> function, TimeSpan timeout)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(function);
            if (CheckAccess()) return Task.FromResult(function());
            var call = new MainThreadCall<T>(function);
            Work().Queue(call);
            return timeout == Timeout.InfiniteTimeSpan ? call.Result : call.ResultWithin(timeout);
        }
        catch (Exception exception)
        {
            return Task.FromException<T>(exception);
        }
    }

    private static object? Call(Delegate method, object?[]? arguments)
    {
        try
        {
            return method.DynamicInvoke(arguments);
        }
        catch (TargetInvocationException exception) when (exception.InnerException is not null)
        {
            // The caller is told what went wrong in the method, not how it was called.
            ExceptionDispatchInfo.Throw(exception.InnerException);
            throw;
        }
    }

    private static MainThreadWork Work()
    {
        var work = GameRun.IsRunning && GameRun.Current.Has<MainThreadWork>() ? GameRun.Current.Need<MainThreadWork>() : null;
        return work is { MainThread: not null }
            ? work
            : throw new InvalidOperationException(
                "The main thread dispatcher has not been initialized. Make sure to call Initialize() at least once from the main thread before using the dispatcher.");
    }
}
