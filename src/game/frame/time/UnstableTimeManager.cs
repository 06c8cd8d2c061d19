using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Frame.Time;

/// <summary>
/// The time, whatever the device's clock says: asked from outside once, and counted on from there. Without an answer from
/// outside it starts from the device's clock after all.
/// </summary>
public sealed class UnstableTimeManager
{
    /// <summary>What was told, and when by the count that no player can change.</summary>
    private volatile Answer? latest;
    private volatile bool request;

    public enum State
    {
        /// <summary>There is a time.</summary>
        Nice = 0,

        /// <summary>There is no network to ask.</summary>
        Failed = 1,
        Wait = 2,
        None = 3,
    }

    public event Action<State>? Listeners;

    /// <summary>Hears only of answers from outside.</summary>
    public event Action<State>? ActualListeners;

    public static UnstableTimeManager Instance => GameRun.Current.Get<UnstableTimeManager>();

    /// <summary>Who is asked.</summary>
    public ITimeSource Source { get; set; } = new NetworkTimeSource();

    public State CurrentState { get; set; } = State.None;

    /// <summary>False without any answer, and when the device's count has started anew since.</summary>
    public bool Valid =>
        latest is { } answer && answer.Time > NetworkTimeSource.Earliest && KilnAgent.TickCount >= answer.TickCount;

    public bool WaitRequestTime => request;

    /// <returns>Milliseconds since 1970, or 0.</returns>
    public long Now() => Valid && latest is { } answer ? answer.Time + KilnAgent.TickCount - answer.TickCount : 0;

    public DateTime NowDateTime() => DateTimeOffset.FromUnixTimeMilliseconds(Now()).LocalDateTime;

    /// <summary>Asks for the time, unless that is being done already. The listeners hear what comes of it.</summary>
    public void RequestTime()
    {
        if (request) return;
        if (!Application.Current.InternetReachable)
        {
            Tell(State.Failed, Listeners);
            return;
        }

        request = true;
        var (servers, main) = (ServiceSettings.Current.TimeServers, Schedulers.MainNet);
        Task.Run(() => Fetch(servers, main));
    }

    private void Fetch(TimeServers servers, IScheduler main)
    {
        var answered = false;
        main.IntoQueue(() => Tell(State.Wait, Listeners));
        try
        {
            answered = Ask(Source.RequestTimestampFromNtp, servers.FirstNtp)
                || Ask(Source.RequestTimestampFromHttp, servers.Https)
                || Ask(Source.RequestTimestampFromNtp, servers.SecondNtp);
            if (!answered) latest = new Answer(KilnAgent.Timestamp, KilnAgent.TickCount);
        }
        finally
        {
            request = false;
        }

        main.IntoQueue(() => Tell(State.Nice, Listeners));
        if (answered) main.IntoQueue(() => Tell(State.Nice, ActualListeners));
    }

    private bool Ask(Func<string, long> ask, string server)
    {
        var time = ask(server);
        if (time <= 0) return false;
        latest = new Answer(time, KilnAgent.TickCount);
        return true;
    }

    private void Tell(State state, Action<State>? listeners)
    {
        CurrentState = state;
        listeners?.Invoke(state);
    }

    private sealed record Answer(long Time, long TickCount);
}
