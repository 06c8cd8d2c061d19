namespace BrassKey.Game.Store.Goods;

/// <content>Films that pay, and what may be had only so often a day.</content>
public static partial class StoreManager
{
    /// <summary>Whether the next film for diamonds has to wait a little.</summary>
    public static bool DiamondPerLimit() => PurchasesTokenData.adMarkDTPer is { Length: > 0 } && FilmWait() > TimeSpan.Zero;

    /// <summary>Whether no film pays diamonds now: for a little, or for the rest of the day.</summary>
    public static bool DiamondVideoClosed() => IsAllowanceUsed || DiamondPerLimit();

    /// <summary>What a button says while a film would pay diamonds: the word on it, and how many were watched today.</summary>
    public static string DiamondVideoText(string? label) => string.Format(
        CultureInfo.InvariantCulture,
        UserManager.RTL() ? Common.ADTIMES_PER_DAY_FORMAT_AR : Common.ADTIMES_PER_DAY_FORMAT,
        label,
        PurchasesTokenData.adTimes,
        Common.ADTIMES_PER_DAY);

    /// <returns>The time until tomorrow, once all of today's films for diamonds were watched; else null.</returns>
    public static string? DiamondDayWait() =>
        IsAllowanceUsed ? Countdown(PurchasesTokenData.GetAdDTMark() + Common.DIAMOND_VIDEO_INTERVAL - Clock.Now) : null;

    /// <summary>Begins a new day's counters, if one has come.</summary>
    public static void CheckDaily()
    {
        var ledger = PurchasesTokenData;
        if (ledger.adMarkDT is { Length: > 0 } && Clock.Now - ledger.GetAdDTMark() < Common.DIAMOND_VIDEO_INTERVAL) return;
        ledger.delayGift = false;
        ledger.adTimes = 0;
        ledger.ADTIMES_ALL_DEILY = 0;
        ledger.adMarkDTPer = null;
        ledger.SetAdDTMark();
        TellFilmReady();
        Now.LedgerChanged?.Invoke();
    }

    /// <summary>Counts a film that was watched to its end, whatever it paid.</summary>
    public static void AddDailyADTimes()
    {
        // It may have begun yesterday.
        CheckDaily();
        PurchasesTokenData.ADTIMES_ALL_DEILY++;
        SaveData();
    }

    /// <summary>Plays a film and hands out the goods that it pays for.</summary>
    /// <param name="goods">Diamonds, a hint or stamina.</param>
    /// <param name="offer">Where the player asked for them.</param>
    /// <param name="place">The screen, for the report.</param>
    /// <param name="paid">Runs when everything was handed out.</param>
    public static void WatchFor(GoodsEnum goods, VideoOffer offer, string? place, Action? paid = null)
    {
        if (goods == GoodsEnum.diamond_1 && DiamondVideoClosed()) return;
        offer.Watch(() =>
        {
            if (goods == GoodsEnum.diamond_1) CountDiamondFilm();
            var amount = GetAmount(goods);
            var reward = Give(goods.Kind(), amount);
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token(goods.ToString()));
            UIPanelManager._Instance.EnqueueRewardPop(goods.Kind(), goods);
            ProfitDataEventAdd(amount, reward, offer.AdID, null, place);
            paid?.Invoke();
        });
    }

    private static bool IsAllowanceUsed => PurchasesTokenData.adTimes >= Common.ADTIMES_PER_DAY;

    private static TimeSpan FilmWait() => PurchasesTokenData.GetAdDTMarkPer() + Common.DIAMOND_VIDEO_INTERVAL_PER - Clock.Now;

    private static void CountDiamondFilm()
    {
        CheckDaily();
        var ledger = PurchasesTokenData;
        ledger.adTimes++;
        ledger.adAllTimes++;
        ledger.SetAdDTMarkPer();
        SaveData();
        Now.LedgerChanged?.Invoke();
    }

    private static void UpdateFilmWait()
    {
        var ledger = PurchasesTokenData;
        if (IsAllowanceUsed || string.IsNullOrEmpty(ledger.adMarkDTPer)) return;
        var left = FilmWait();
        if (left > TimeSpan.Zero)
        {
            Now.FilmWaits?.Invoke(Countdown(left));
            return;
        }

        ledger.adMarkDTPer = null;
        TellFilmReady();
    }

    /// <summary>Buttons show it in every frame, but there is something new to write only once a second.</summary>
    private static string Countdown(TimeSpan left)
    {
        var (state, second) = (Now, (int)left.TotalSeconds);
        if (state.Countdown.Second != second) state.Countdown = (second, Utils.ToStringFormat(left, Common.DT_FORMAT_HOUR));
        return state.Countdown.Text;
    }

    private static void TellFilmReady()
    {
        Now.FilmReady?.Invoke();
        SDKManager.InvokeIncentiveListener();
    }

    /// <summary>Puts diamonds, hints or stamina into the wallet.</summary>
    /// <returns>What it was, for the report.</returns>
    private static LevelRewardType Give(IncentiveType kind, int amount)
    {
        var reward = kind switch
        {
            IncentiveType.diamond => LevelRewardType.diamond,
            IncentiveType.tips => LevelRewardType.hint,
            _ => LevelRewardType.stamina,
        };
        PropertyManager.UserAdd(reward, amount, true);
        return reward;
    }
}
