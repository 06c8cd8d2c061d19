namespace BrassKey.Game.Case.Screens.List;

/// <content>The clock of cases that have to be solved in time.</content>
public sealed partial class LevelManager
{
    private const float BubbleTime = 15;

    /// <summary>The record in which the time is kept, so that it survives leaving the case.</summary>
    private LevelListData? curTLData;
    private bool timeBgin;
    private bool timePause = true;
    private Action<string>? TimeLimitCall;
    private Action? TimeBubbleCall;

    /// <param name="levelConfig">The case. One without a time limit gets no clock.</param>
    /// <param name="listData">Its record.</param>
    /// <param name="action">Hears the time that is left, each frame.</param>
    /// <param name="bubbleCall">Hears once that little is left.</param>
    public void TimeLimitInit(LevelConfigAssetData levelConfig, LevelListData listData, Action<string> action, Action bubbleCall)
    {
        curTLData = null;
        if (!levelConfig.timeLimit) return;
        curTLData = listData;
        if (listData.timeLimitTotal <= 0) listData.timeLimitTotal = levelConfig.timeLimitValue;
        (timeBgin, timePause, TimeLimitCall, TimeBubbleCall) = (false, true, action, bubbleCall);
    }

    public void TimeLimitBegin() => (timeBgin, timePause) = (true, false);

    public void TimeLimitPause(bool value) => timePause = value;

    /// <summary>Takes the clock away. A late start finds none to run.</summary>
    public void TimeLimitClear()
    {
        StopClock();
        curTLData = null;
    }

    public string GetTimeLimitValue() =>
        Utils.ToStringFormat(Utils.ToTimeSpan((int)MathF.Ceiling(Math.Max(0, curTLData?.timeLimitTotal ?? 0))), Common.DT_FORMAT_MINUTE);

    public override void OnUpdate()
    {
        if (curTLData is not { } data || !timeBgin || timePause) return;
        data.timeLimitTotal -= GameLoop.StepSeconds;
        TimeLimitCall?.Invoke(GetTimeLimitValue());
        if (data.timeLimitTotal <= BubbleTime)
        {
            var bubble = TimeBubbleCall;
            TimeBubbleCall = null;
            bubble?.Invoke();
        }

        if (data.timeLimitTotal > 0) return;
        StopClock();
        if (data.completed) return;
        data.restartMark = true;
        SaveLevelDatas();
        UIPanelManager._Instance.ShowPanel(UICommon.TIME_OUT_PANEL);
    }

    private void StopClock() => (timeBgin, timePause, TimeLimitCall, TimeBubbleCall) = (false, true, null, null);
}
