namespace BrassKey.Game.Store.Goods;

/// <summary>The store's ledger.</summary>
public sealed class PurchasesTokenData
{
    public bool gift;
    public bool apGift;

    /// <summary>The free diamonds of the day were taken.</summary>
    public bool delayGift;

    /// <summary>Sets of furniture that were bought.</summary>
    public List<string> furnitures = [];

    /// <summary>Those of them that the hotel has not unpacked yet.</summary>
    public List<string>? furnitureSuitReady;

    /// <summary>Purchases that were handed out already.</summary>
    public List<string> tokens = [];

    /// <summary>The day that the daily counters belong to.</summary>
    public string? adMarkDT;

    /// <summary>When the last film for diamonds was watched, while the next one has to wait.</summary>
    public string? adMarkDTPer;

    /// <summary>Films watched for diamonds, today and ever.</summary>
    public int adTimes;
    public int adAllTimes;

    /// <summary>All films watched today.</summary>
    public int ADTIMES_ALL_DEILY;
}
