namespace BrassKey.Game.Frame.Services;

/// <summary>What the game reports to analytics, most of it once for each player.</summary>
public static partial class EventManager
{
    private const int CountedCaseLoads = 3;

    /// <summary>Clocks that differ by less are taken to be right.</summary>
    private static readonly TimeSpan ClockTolerance = TimeSpan.FromMinutes(6);

    public static EventData EventData =>
        GameRun.Current.Get<Loaded>().Data ??= FileUtils.ReadData<EventData>(Common.EventDataPath) ?? new();

    private static KeyValueStore Store => GameRun.Current.Need<KeyValueStore>();

    /// <summary>Reads the record, if nobody has needed it yet.</summary>
    public static void Init() => _ = EventData;

    public static void SaveData() => FileUtils.SaveData(Common.EventDataPath, EventData);

    public static void SplashOpen() => Step(nameof(EventData.kd_user_step_ani));

    public static void SplashFinish() => Step(nameof(EventData.kd_user_step_anifin));

    public static void EnterGame() => Step(nameof(EventData.kd_user_step_main));

    /// <summary>Counts the first times that a case is loaded.</summary>
    public static void PlayCaseGame()
    {
        if (EventData.playGameCount >= CountedCaseLoads) return;
        switch (++EventData.playGameCount)
        {
            case 1:
                Step(nameof(EventData.kd_user_step_game_pre));
                Step(nameof(EventData.kd_user_step_game_1st));
                break;
            case 2:
                Step(nameof(EventData.kd_user_step_game_2nd));
                break;
            default:
                Step(nameof(EventData.kd_user_step_game_3th));
                break;
        }

        SaveData();
    }

    /// <summary>Compares the device's clock with the true time, and reports once if it is wrong.</summary>
    public static void ActualTime(DateTime actualTime)
    {
        Once("ActualTimeAllKey", "kd_actual", "actual_all", 1);
        var ahead = Clock.Now - actualTime;
        if (ahead.Duration() < ClockTolerance) return;
        var hours = Math.Round(ahead.TotalHours, 1, MidpointRounding.ToEven);
        Once("ActualTimeLieKey", "kd_actual", "kd_actual", hours);
    }

    /// <summary>Sets a flag of the record.</summary>
    /// <returns>False when it was set before, and when there is no such flag.</returns>
    internal static bool MarkFlag(string name)
    {
        if (typeof(EventData).GetField(name) is not { } flag || flag.GetValue(EventData) is not false) return false;
        flag.SetValue(EventData, true);
        SaveData();
        return true;
    }

    private static void Step(string name)
    {
        if (MarkFlag(name)) SDKManager.OnEvent_UMeng(name, "count", "1");
    }

    /// <summary>Sends an event unless its key is in the store already.</summary>
    private static void Once(string key, string name, string field, object value)
    {
        if (MarkKey(key)) SDKManager.OnEvent_UMeng(name, field, $"{value}");
    }

    private static bool MarkKey(string key)
    {
        if (Store.Has(key)) return false;
        Store.SetInt(key, 1);
        return true;
    }

    private sealed class Loaded
    {
        public EventData? Data { get; set; }
    }
}
