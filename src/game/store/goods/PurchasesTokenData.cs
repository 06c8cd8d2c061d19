namespace BrassKey.Game.Store.Goods;

/// <summary>The store's ledger.</summary>
public sealed class PurchasesTokenData
{
    /// <summary>The welcome basket was handed out.</summary>
    public bool gift;

    /// <summary>So was the big pack of stamina.</summary>
    public bool apGift;

    /// <summary>The free diamonds of the day were taken.</summary>
    public bool delayGift;

    /// <summary>Sets of furniture that were bought.</summary>
    public List<string>? furnitures = [];

    /// <summary>Those of them that the hotel has not unpacked yet.</summary>
    public List<string>? furnitureSuitReady;

    /// <summary>Purchases that were handed out already.</summary>
    public List<string>? tokens = [];

    /// <summary>The day that the daily counters belong to.</summary>
    public string? adMarkDT;

    /// <summary>When the last film for diamonds was watched, while the next one has to wait.</summary>
    public string? adMarkDTPer;

    /// <summary>Films watched for diamonds, today and ever.</summary>
    public int adTimes;
    public int adAllTimes;

    /// <summary>All films watched today.</summary>
    public int ADTIMES_ALL_DEILY;

    // The texts keep whole seconds only, and are read once.
    private DateTime day;
    private DateTime film;

    public List<string> Furnitures => furnitures ??= [];

    public List<string> FurnitureSuitReady => furnitureSuitReady ??= [];

    public List<string> Tokens => tokens ??= [];

    public DateTime GetAdDTMark()
    {
        if (day == default) day = Utils.StringToDateTime(adMarkDT) ?? Clock.Now;
        // The clock was set back: the counters stay, but the next day must not be years away.
        if (day > Clock.Now) SetAdDTMark();
        return day;
    }

    /// <summary>The counters belong to today.</summary>
    public void SetAdDTMark() => SavedMark.Write(out adMarkDT, out day, Clock.Now.Date);

    /// <summary>Only to be asked while the next film has to wait.</summary>
    public DateTime GetAdDTMarkPer() => SavedMark.ReadOrBegin(ref adMarkDTPer, ref film);

    /// <summary>A film for diamonds was watched just now.</summary>
    public void SetAdDTMarkPer() => SavedMark.Write(out adMarkDTPer, out film, Clock.Now);
}
