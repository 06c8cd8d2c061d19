namespace BrassKey.Game.Frame.Wallet;

/// <summary>
/// The player's wallet. It never refuses to pay: who spends looks first whether there is enough, and tells the player if
/// there isn't.
/// </summary>
public static partial class PropertyManager
{
    public static PropertySaveData PropertySaveData =>
        Now.Data ??= FileUtils.ReadData<PropertySaveData>(Common.PropertySaveDataPath) ?? new();

    private static State Now => GameRun.Current.Get<State>();

    public static void SaveProperty() => FileUtils.SaveData(Common.PropertySaveDataPath, PropertySaveData);

    public static BigNum UserGetProfit() => PropertySaveData.profit;

    /// <summary>The player's coins as the counters show them.</summary>
    public static string ProfitText() => UserGetProfit().ToOwnedString();

    public static void UserAddProfit(BigNum num, bool save)
    {
        var data = PropertySaveData;
        data.change += num;
        var all = data.profit + data.change;
        // To a million a few coins add nothing. They wait until there are enough of them.
        if (all != data.profit) (data.profit, data.change) = (all, BigNum.Zero);
        Changed(save);
    }

    public static void UserReduceProfit(BigNum num, bool save)
    {
        PropertySaveData.profit -= num;
        Changed(save);
    }

    public static int UserGetDiamond() => PropertySaveData.diamond;

    /// <summary>The player's diamonds as the counters show them.</summary>
    public static string DiamondText() => new BigNum(UserGetDiamond()).ToOwnedString();

    public static void UserAddDiamond(int value, bool save)
    {
        PropertySaveData.diamond += value;
        Changed(save);
    }

    public static void UserReduceDiamond(int value, bool save) => UserAddDiamond(-value, save);

    public static int UserGetTips() => PropertySaveData.tips;

    public static void UserAddTips(int n, bool save)
    {
        PropertySaveData.tips += n;
        Changed(save);
    }

    public static void UserReduceTips(int n, bool save)
    {
        PropertySaveData.tips = Math.Max(0, PropertySaveData.tips - n);
        Changed(save);
        EventManager.UserTips(n);
    }

    /// <summary>Puts in what a reward map holds. Outfits don't go into the wallet.</summary>
    public static void UserAdd(LevelRewardType kind, int amount, bool save)
    {
        switch (kind)
        {
            case LevelRewardType.coin:
                UserAddProfit(new BigNum(amount), save);
                break;
            case LevelRewardType.diamond:
                UserAddDiamond(amount, save);
                break;
            case LevelRewardType.stamina:
                UserAddAP(amount, save);
                break;
            case LevelRewardType.star:
                UserAddStar(amount, save);
                break;
            case LevelRewardType.hint:
                UserAddTips(amount, save);
                break;
        }
    }

    private static void Changed(bool save)
    {
        UIPanelManager._Instance.PropertyRefresh();
        if (save) SaveProperty();
    }

    private sealed class State
    {
        public PropertySaveData? Data { get; set; }

        /// <summary>Hears how long the next point of stamina takes.</summary>
        public Action<TimeSpan>? ApTimmerCall { get; set; }
    }
}
