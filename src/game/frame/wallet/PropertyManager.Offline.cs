namespace BrassKey.Game.Frame.Wallet;

/// <content>
/// What the hotel earns while nobody looks. Before anything changes the rate, the time that has passed goes into the pool,
/// so that it counts at the rate that was in force.
/// </content>
public static partial class PropertyManager
{
    /// <summary>Starts counting once the hotel has its first guests.</summary>
    public static void SetOfflineDT()
    {
        var data = PropertySaveData;
        if (HotelManagers.I.HotelDataManager.LivingRoom.Count == 0 || data.offlineMarkDT is not null) return;
        data.totalSecond = 0;
        data.SetOfflineDTMark();
        SaveProperty();
    }

    /// <summary>Sets what the staff of a kind of room adds to its income.</summary>
    public static void SetOfflineMulti(float multi, RoomType roomType, bool save, bool forceSave)
    {
        var data = PropertySaveData;
        var changed = roomType switch
        {
            RoomType.normal or RoomType.plus => ChangeRate(ref data.offlineMulti, multi),
            RoomType.spa => ChangeRate(ref data.offlineMultiSPA, multi),
            RoomType.gym => ChangeRate(ref data.offlineMultiGYM, multi),
            _ => false,
        };
        if ((changed && save) || forceSave) SaveProperty();
    }

    /// <summary>Takes over what all outfits of the player add together.</summary>
    public static void SetSkinMulti(int apMax, int apRecover, int offlineMax, float offlineMulti)
    {
        var data = PropertySaveData;
        var changed = data.apRecover != apRecover || data.offlineMax != offlineMax;
        data.apRecover = apRecover;
        data.offlineMax = offlineMax;

        // A limit once reached stays, also when an outfit was only lent.
        if (apMax > data.apMax)
        {
            var more = apMax - data.apMax;
            data.apMax = apMax;
            UserAddAP(more, false);
            changed = true;
        }

        if (ChangeRate(ref data.offlineMultiSkin, offlineMulti) || changed) SaveProperty();
    }

    /// <summary>Sets what a special event adds to all income.</summary>
    public static void SetEventMulti(float multi)
    {
        if (ChangeRate(ref PropertySaveData.eventMulti, multi)) SaveProperty();
    }

    /// <param name="offline">Whether it is about the income of an absence, or about coins collected by hand.</param>
    /// <param name="roomType">The kind of room that earns.</param>
    public static float GetProfitMulti(bool offline, RoomType roomType)
    {
        var data = PropertySaveData;
        if (!offline) return 1 + data.eventMulti;
        var staff = roomType switch
        {
            RoomType.gym => data.offlineMultiGYM,
            RoomType.spa => data.offlineMultiSPA,
            _ => data.offlineMulti,
        };
        return StarMultiple() * (staff + data.offlineMultiSkin + 1 + data.eventMulti);
    }

    /// <summary>What coins sold by the hour are multiplied by.</summary>
    public static float GetProfitMulti() => StarMultiple() * (PropertySaveData.offlineMultiSkin + 1);

    /// <summary>All that was earned since the player collected last.</summary>
    /// <param name="cumulate">Puts it into the pool; otherwise nothing changes.</param>
    public static BigNum GetOfflineProfit(bool cumulate)
    {
        var data = PropertySaveData;
        var profit = data.offlinePool;
        if (HotelCrossResources.StarDatas is not { Length: > 0 } levels) return profit;
        var away = (Clock.Now - data.GetOfflineDTMark()).TotalSeconds;
        var paid = Math.Min(away, levels[UserStarLv()].offlineTime);
        if (paid <= data.totalSecond) return profit;

        profit = Earned((paid - data.totalSecond) / 60) + profit;
        if (!cumulate) return profit;
        data.totalSecond = paid;
        data.offlinePool = profit;
        return profit;
    }

    public static BigNum GetOfflineProfitWithSecond(int second) => Earned(second / 60f);

    public static BigNum GetOfflineProfitWithSecondStore(int second)
    {
        var (rooms, spas, gyms) = HotelManagers.I.HotelDataManager.GetRoomProfit();
        return (rooms + spas + gyms) * (second / 60f * GetProfitMulti());
    }

    /// <summary>Sees to it that there is something to collect.</summary>
    public static void FillOffline(BigNum least)
    {
        if (GetOfflineProfit(true) >= least) return;
        PropertySaveData.offlinePool = least;
        SaveProperty();
    }

    /// <summary>The player has collected; counting starts anew.</summary>
    public static void ClearOffline()
    {
        var data = PropertySaveData;
        data.totalSecond = 0;
        data.offlinePool.Clear();
        data.SetOfflineDTMark();
    }

    /// <returns>Whether there was enough of an absence to speak of.</returns>
    public static bool ShowOfflinePanel()
    {
        if (!TutorialManager.TutorialData.hotel_offline) return false;
        if (Clock.Now - PropertySaveData.GetOfflineDTMark() <= HotelCommon.OFFLINE_MIN) return false;
        UIPanelManager._Instance.EnqueuePanelPop(UICommon.OFFLINE_PANEL);
        return true;
    }

    private static bool ChangeRate(ref float rate, float value)
    {
        if (rate == value) return false;
        GetOfflineProfit(true);
        rate = value;
        return true;
    }

    private static BigNum Earned(double minutes)
    {
        var (rooms, spas, gyms) = HotelManagers.I.HotelDataManager.GetRoomProfit();
        return (rooms * (minutes * GetProfitMulti(true, RoomType.normal)))
            + (spas * (minutes * GetProfitMulti(true, RoomType.spa)))
            + (gyms * (minutes * GetProfitMulti(true, RoomType.gym)));
    }

    private static float StarMultiple() =>
        HotelCrossResources.StarDatas?.ElementAtOrDefault(PropertySaveData.starLevel)?.profitMultiple ?? 1;
}
