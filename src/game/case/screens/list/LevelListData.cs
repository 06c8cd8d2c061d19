namespace BrassKey.Game.Case.Screens.List;

/// <summary>What the case list remembers of one case.</summary>
public sealed class LevelListData
{
    public string ID = string.Empty;

    /// <summary>The place in the whole list, from 0.</summary>
    public int index;

    /// <summary>The place among its own kind, from 0.</summary>
    public int index_display;
    public string? chapterID;

    /// <summary>A section of the list ends with this case.</summary>
    public bool breakMark;
    public bool murderMark;

    /// <summary>Seconds left on the case's clock; 0 before it was started.</summary>
    public float timeLimitTotal;

    /// <summary>The time ran out, so the case starts anew.</summary>
    public bool restartMark;

    /// <summary>The player got rid of the clock.</summary>
    public bool timeFree;

    /// <summary>Solved since it was entered last.</summary>
    public bool completed;
    public LevelStatus status;

    /// <summary>When the case was lost.</summary>
    public string? markDT;

    /// <summary>Seconds for which a lost case stays closed.</summary>
    public int timeCold;

    /// <summary>The hints that were used.</summary>
    public List<string>? unlockTips = [];

    /// <summary>The close-ups that were paid for.</summary>
    public List<string>? unlockFocus = [];

    /// <summary>When the present attempt began.</summary>
    public string? startLvDT;

    /// <summary>Seconds that the last solution took. Above 0 the case counts as solved for good.</summary>
    public int sucessTime;
    private DateTime? dtMark;
    private DateTime? startDtMark;

    /// <summary>When an attempt began that nobody has closed the game over, by the clock that can't be set.</summary>
    private long? startMoment;

    public LevelListData()
    {
    }

    public LevelListData(string id, int ind)
    {
        ID = id;
        index = ind;
        status = ind == 0 ? LevelStatus.open : LevelStatus.@lock;
    }

    public bool success => sucessTime > 0;

    public bool TipsUnlock(string? id) => id is not null && unlockTips?.Contains(id) == true;

    public bool FocusUnlock(string? key) => key is not null && unlockFocus?.Contains(key) == true;

    public void AddUnlockTips(string id) => Add(unlockTips ??= [], id);

    public void AddUnlockFocus(string key) => Add(unlockFocus ??= [], key);

    /// <summary>Begins an attempt, unless one is under way.</summary>
    public void SetStartDTMark()
    {
        if (!string.IsNullOrEmpty(startLvDT)) return;
        Mark(ref startLvDT, ref startDtMark);
        startMoment = Clock.Milliseconds;
    }

    public DateTime GetStartDTMark() => startDtMark ??= Utils.StringToDateTime(startLvDT) ?? Clock.Now;

    /// <summary>How long the present attempt has taken.</summary>
    public TimeSpan AttemptTime() => startMoment is { } began ? TimeSpan.FromMilliseconds(Clock.Milliseconds - began) : Clock.Now - GetStartDTMark();

    public void ResetStartDTMark() => (startLvDT, startDtMark, startMoment) = (null, null, null);

    /// <summary>The case was lost now.</summary>
    public void SetDTMark() => Mark(ref markDT, ref dtMark);

    public DateTime GetDTMark() => dtMark ??= Utils.StringToDateTime(markDT) ?? Clock.Now;

    public TimeSpan GetTimeColdTS() => TimeSpan.FromSeconds(timeCold);

    /// <summary>How long a lost case stays closed from now on.</summary>
    public TimeSpan FreezeLeft()
    {
        if (GetDTMark() > Clock.Now)
        {
            // The clock was set back: the case must not stay closed until the old hour comes again.
            SetDTMark();
            LevelManager.Instance.SaveLevelDatas();
        }

        return GetDTMark() + GetTimeColdTS() - Clock.Now;
    }

    private static void Mark(ref string? text, ref DateTime? moment)
    {
        moment = Clock.Now;
        text = Utils.GetDateTimeStr(moment.Value);
    }

    private static void Add(List<string> unlocked, string id)
    {
        if (unlocked.Contains(id)) return;
        unlocked.Add(id);
        LevelManager.Instance.SaveLevelDatas();
    }
}
