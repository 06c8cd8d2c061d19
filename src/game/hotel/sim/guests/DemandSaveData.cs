namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>
/// When guests come and ask for something, and what the player hasn't seen of it. The clock of wishes stands still while
/// nobody could have one.
/// </summary>
public sealed class DemandSaveData
{
    /// <summary>Seconds between two wishes.</summary>
    public int timeCold;

    /// <summary>When the last wish came.</summary>
    public string? markDT;

    /// <summary>Since when the clock stands still.</summary>
    public string? pauseMarkDT;

    /// <summary>When a guest was given a room while the clock stood still. If the hotel closes now, it ran from there on.</summary>
    public string? pauseFakeMarkDT;

    /// <summary>The album has new entries.</summary>
    public bool illustrationsNewMark;

    /// <summary>When the last guest came by himself.</summary>
    public string? spawnMarkStr;

    private DateTime dtMark;
    private DateTime pauseDtMark;
    private DateTime pauseFakeMark;
    private DateTime spawnDtMark;

    public DateTime GetDTMark() => SavedMark.ReadOrBegin(ref markDT, ref dtMark);

    public void SetDTMark() => SetDTMark(Clock.Now);

    public void SetDTMark(DateTime dateTime) => SavedMark.Write(out markDT, out dtMark, dateTime);

    public DateTime GetPauseDTMark() => SavedMark.Read(ref pauseMarkDT, ref pauseDtMark) ?? Clock.Now;

    /// <summary>Stops the clock, unless it stands still already or never ran.</summary>
    public void SetPauseDTMark()
    {
        if (markDT is not null && pauseMarkDT is null) SetPauseDTMark(Clock.Now);
    }

    public void SetPauseDTMark(DateTime dt) => SavedMark.Write(out pauseMarkDT, out pauseDtMark, dt);

    public void PauseDTClear()
    {
        SavedMark.Clear(out pauseMarkDT, out pauseDtMark);
        SavedMark.Clear(out pauseFakeMarkDT, out pauseFakeMark);
    }

    /// <summary>Lets the clock go on from where it stopped.</summary>
    /// <returns>Whether it stood still.</returns>
    public bool RepairDTMark()
    {
        if (pauseMarkDT is null) return false;
        SetDTMark(GetDTMark() + (Clock.Now - GetPauseDTMark()));
        PauseDTClear();
        return true;
    }

    /// <returns>Whether there was anything to mark.</returns>
    public bool SetPauseFakeDTMark()
    {
        if (markDT is null || pauseMarkDT is null || pauseFakeMarkDT is not null) return false;
        SavedMark.Write(out pauseFakeMarkDT, out pauseFakeMark, Clock.Now);
        return true;
    }

    /// <summary>The hotel opens again: the time since the last guest got his room counts.</summary>
    /// <returns>Whether anything changed.</returns>
    public bool RepairPauseDTMark()
    {
        if (SavedMark.Read(ref pauseFakeMarkDT, ref pauseFakeMark) is not { } given) return false;
        if (pauseMarkDT is not null) SetPauseDTMark(GetPauseDTMark() + (Clock.Now - given));
        SavedMark.Clear(out pauseFakeMarkDT, out pauseFakeMark);
        return true;
    }

    public DateTime GetSpawnDTMark() => SavedMark.ReadOrBegin(ref spawnMarkStr, ref spawnDtMark);

    /// <param name="dt">Now, unless given.</param>
    public void SetSpawnDTMark(DateTime? dt = null) => SavedMark.Write(out spawnMarkStr, out spawnDtMark, dt ?? Clock.Now);
}
