using BrassKey.Engine.Logging;

namespace BrassKey.Engine.Run;

/// <summary>
/// Everything that belongs to one running game. The static services of engine and game keep their state in here, so
/// closing the run throws all of it away and the next game of the same process starts from nothing.
/// </summary>
public sealed class GameRun : IDisposable
{
    private static GameRun? current;

    private readonly List<object> services = [];

    private GameRun(IClock clock, Dice dice)
    {
        Clock = clock;
        Dice = dice;
    }

    /// <summary>The game that runs now.</summary>
    public static GameRun Current => current ?? throw new InvalidOperationException("No game is running.");

    public static bool IsRunning => current is not null;

    public IClock Clock { get; }

    public Dice Dice { get; }

    /// <summary>Starts a game. One runs at a time: the one before must have been closed.</summary>
    public static GameRun Begin(IClock? clock = null, Dice? dice = null)
    {
        if (current is not null) throw new InvalidOperationException("Another game is still running.");
        var run = new GameRun(clock ?? new SystemClock(), dice ?? new Dice(Random.Shared.Next()));
        // Other threads may log from the first moment on, so the hub must never be made by whoever comes first.
        run.Set(new LogHub());
        current = run;
        return run;
    }

    /// <summary>The run's one object of this kind, made at the first request.</summary>
    public T Get<T>()
        where T : class, new()
    {
        if (Slot<T>.Owner == this) return Slot<T>.Value!;
        var service = new T();
        Set(service);
        return service;
    }

    /// <summary>Puts a ready-made object in the place that <see cref="Get{T}"/> answers with.</summary>
    public void Set<T>(T service)
        where T : class
    {
        Slot<T>.Owner = this;
        Slot<T>.Value = service;
        services.Add(service);
    }

    public bool Has<T>()
        where T : class => Slot<T>.Owner == this;

    /// <summary>The run's object of a kind that somebody must have put there with <see cref="Set{T}"/>.</summary>
    public T Need<T>()
        where T : class =>
        Slot<T>.Owner == this ? Slot<T>.Value! : throw new InvalidOperationException($"The running game has no {typeof(T).Name}.");

    public void Dispose()
    {
        if (current != this) return;
        for (var i = services.Count - 1; i >= 0; i--) Close(services[i]);
        services.Clear();
        current = null;
    }

    /// <summary>One that fails must not cost the others their end: the store comes last.</summary>
    private static void Close(object service)
    {
        try
        {
            (service as IDisposable)?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Closing {service.GetType().Name}");
        }
    }

    /// <summary>One static place for each kind makes the look-up a comparison, cheap enough for every frame.</summary>
    private static class Slot<T>
    {
        public static GameRun? Owner;
        public static T? Value;
    }
}
