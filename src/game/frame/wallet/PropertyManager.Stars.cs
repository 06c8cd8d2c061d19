namespace BrassKey.Game.Frame.Wallet;

/// <content>Stars, and the level that they make.</content>
public static partial class PropertyManager
{
    public static int UserStar() => PropertySaveData.star;

    /// <summary>The level that the stars are worth; 0 while the hotel's table isn't loaded.</summary>
    public static int UserStarLv()
    {
        if (HotelCrossResources.StarDatas is not { Length: > 0 } levels) return 0;
        var level = Array.FindIndex(levels, row => row.starValue > PropertySaveData.star);
        return level < 0 ? levels.Length - 1 : level;
    }

    /// <summary>Level and stars as the counters write them, and how much of the way to the next level is done, 0 to 1.</summary>
    /// <returns>Nothing while the hotel's table isn't loaded, or when it doesn't know the level.</returns>
    public static (string Level, string Stars, float Part)? StarProgress()
    {
        var (level, stars) = (PropertySaveData.starLevel, PropertySaveData.star);
        if (HotelCrossResources.StarDatas?.ElementAtOrDefault(level) is not { starValue: var need }) return null;
        return need < 1 ? ($"Lv.{level}", $"{stars}", 1) : ($"Lv.{level}", $"{stars}/{need}", Math.Clamp((float)stars / need, 0, 1));
    }

    public static void UserAddStar(int n, bool save)
    {
        PropertySaveData.star += n;
        var before = PropertySaveData.starLevel;
        var risen = RaiseStarLevel();
        Changed(save);
        if (risen) ShowStarLevel(before);
    }

    /// <summary>Catches up on a level that the stars reached while the table wasn't loaded.</summary>
    public static void DealStar()
    {
        var before = PropertySaveData.starLevel;
        if (!RaiseStarLevel()) return;
        Changed(save: true);
        ShowStarLevel(before);
    }

    private static bool RaiseStarLevel()
    {
        var level = UserStarLv();
        if (PropertySaveData.starLevel >= level) return false;
        PropertySaveData.starLevel = level;
        GetOfflineProfit(true);
        EventManager.StarLv(level);
        return true;
    }

    /// <summary>Whatever celebrates a level already celebrates the newest one.</summary>
    private static void ShowStarLevel(int before)
    {
        var panels = UIPanelManager._Instance;
        if (panels.CheckPanelShow(UICommon.STAR_LEVEL_UP_PANEL)) panels.ShowPanel(UICommon.STAR_LEVEL_UP_PANEL, before);
        else if (!panels.IsWaiting(UICommon.STAR_LEVEL_UP_PANEL)) panels.EnqueuePanelPop(UICommon.STAR_LEVEL_UP_PANEL, before);
    }
}
