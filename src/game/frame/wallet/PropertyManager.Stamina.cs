namespace BrassKey.Game.Frame.Wallet;

/// <content>Stamina, which comes back with time, also while the game is closed.</content>
public static partial class PropertyManager
{
    private const double CoinsPerAP = 30;

    private static readonly TimeSpan RecoverTime = TimeSpan.FromSeconds(Common.AP_RECOVER_TIMECOLD);

    /// <summary>Pays the stamina of the time in which the game was closed.</summary>
    public static void Init()
    {
        var data = PropertySaveData;
        if (data.ap < Common.REAL_AP_RECOVER_LIMIT) data.SetAPDTMark();
        if (!data.showTimmer) return;
        var points = PointsDue(data);
        if (points == 0) return;
        // The interval that was cut off counts as a whole one: its point comes with the first frame.
        data.SetAPDTMark(Clock.Now - RecoverTime);
        UserAddAP(Math.Clamp(Common.REAL_AP_RECOVER_LIMIT - data.ap, 0, points), true);
    }

    public static void OnUpdate()
    {
        var data = PropertySaveData;
        // Whoever asks for the mark sees how much of the absence has passed, also where no screen shows it.
        if (data.offlineMarkDT is not null) data.GetOfflineDTMark();
        if (!data.showTimmer) return;
        var left = data.GetAPDTMark() + RecoverTime - Clock.Now;
        if (left < TimeSpan.Zero)
        {
            // A machine that slept owes every point of that time, not just one.
            data.ap += Math.Clamp(Common.REAL_AP_RECOVER_LIMIT - data.ap, 0, PointsDue(data));
            data.apMarkDT = null;
            if (data.ap < Common.REAL_AP_RECOVER_LIMIT) data.SetAPDTMark();
            Changed(save: true);
        }

        Now.ApTimmerCall?.Invoke(left);
    }

    public static int UserGetAP() => PropertySaveData.ap;

    /// <summary>Adds stamina, also beyond the limit up to which it comes back by itself.</summary>
    public static void UserAddAP(int ap, bool save)
    {
        var data = PropertySaveData;
        data.ap = (int)Math.Min((long)data.ap + ap, int.MaxValue);
        if (data.ap >= Common.REAL_AP_RECOVER_LIMIT)
        {
            data.apMarkDT = null;
            Now.ApTimmerCall?.Invoke(RecoverTime);
        }

        Changed(save);
    }

    public static void UserReduceAP(int ap, bool save)
    {
        var data = PropertySaveData;
        data.ap = Math.Max(0, data.ap - ap);
        if (data.ap < Common.REAL_AP_RECOVER_LIMIT) data.SetAPDTMark();
        Changed(save);
        SDKManager.OnEvent_UMeng_Property(new EventProperty("Level_unlock", ap, ap / CoinsPerAP));
    }

    public static void AddApCallBack(Action<TimeSpan> action)
    {
        RemoveApCallBack(action);
        Now.ApTimmerCall += action;
    }

    public static void RemoveApCallBack(Action<TimeSpan> action) => Now.ApTimmerCall -= action;

    public static void ClearApCallBack() => Now.ApTimmerCall = null;

    /// <summary>Whole intervals since the mark; more than the limit are never needed.</summary>
    private static int PointsDue(PropertySaveData data) =>
        (int)Math.Min((Clock.Now - data.GetAPDTMark()) / RecoverTime, Common.REAL_AP_RECOVER_LIMIT);
}
