namespace BrassKey.Game.Frame.Wallet;

/// <summary>What the player owns.</summary>
public sealed class PropertySaveData
{
    public BigNum profit = Common.PROPERTY_INIT_COIN;

    /// <summary>Coins too few to be seen beside what a rich player has.</summary>
    public BigNum change;
    public int ap = Common.PROPERTY_INIT_AP;
    public int tips = Common.PROPERTY_INIT_TIPS;

    /// <summary>Stays in the record for older saves; nothing depends on it.</summary>
    public float adRingProcess = 0.8f;
    public int star;

    /// <summary>The star level that the player was congratulated on last.</summary>
    public int starLevel;
    public int diamond;

    /// <summary>Since when the next point of stamina is on its way; null while there is enough.</summary>
    public string? apMarkDT;

    /// <summary>The part of the current absence, in seconds, whose income lies in the pool already.</summary>
    public double totalSecond;

    /// <summary>How many seconds of the current absence have been seen to pass. No clock can take them back.</summary>
    public double seenSecond;
    public BigNum offlinePool;
    public string? offlineMarkDT;

    // What the income is raised by, as parts of the whole: through staff, a special event, and outfits.
    public float offlineMulti;
    public float offlineMultiSPA;
    public float offlineMultiGYM;
    public float eventMulti;

    /// <summary>What outfits add to the limit of stamina.</summary>
    public int apMax;
    public int apRecover;
    public int offlineMax;
    public float offlineMultiSkin;

    // The texts keep whole seconds only.
    private DateTime apMark;
    private DateTime offlineMark;

    public bool showTimmer => apMarkDT is not null;

    /// <summary>Only to be asked while a point is on its way.</summary>
    public DateTime GetAPDTMark() => SavedMark.ReadOrBegin(ref apMarkDT, ref apMark);

    /// <summary>Starts the wait for the next point, unless it runs already.</summary>
    public void SetAPDTMark()
    {
        if (!showTimmer) SetAPDTMark(Clock.Now);
    }

    public void SetAPDTMark(DateTime mark) => SavedMark.Write(out apMarkDT, out apMark, mark);

    public DateTime GetOfflineDTMark()
    {
        var now = Clock.Now;
        if (offlineMark == default) offlineMark = Utils.StringToDateTime(offlineMarkDT) ?? now;
        var (passed, seen) = ((now - offlineMark).TotalSeconds, Math.Max(seenSecond, totalSecond));
        if (passed >= seen)
        {
            if (offlineMarkDT is not null) seenSecond = passed;
            return offlineMark;
        }

        // The clock was set back, and the absence goes on from where it was.
        offlineMark = now.AddSeconds(-seen);
        if (offlineMarkDT is not null) offlineMarkDT = Utils.GetDateTimeStr(offlineMark);
        return offlineMark;
    }

    public void SetOfflineDTMark()
    {
        seenSecond = 0;
        SavedMark.Write(out offlineMarkDT, out offlineMark, Clock.Now);
    }
}
