namespace BrassKey.Game.Case.Screens.List;

/// <content>What becomes of a case, and what it pays.</content>
public sealed partial class LevelManager
{
    /// <summary>How analytics know the coins of a case.</summary>
    public const string RewardSource = "case_Reward";

    private const int Entered = 1;
    private const int Ended = 2;

    public void LevelBegin(LevelListData data)
    {
        EventManager.DecodeEnter(data.ID);
        if (data.murderMark) SetCurLvKeyMurder(data.ID);
        else SetCurLvKey(data.ID);
        LevelSaveData.curLevelKey = data.ID;
        data.SetStartDTMark();
        SaveLevelDatas();
        SDKManager.OnEvent_Adjust_Case_start(data.index + 1);
        LevelEvent(data, LevelState.Started);
        EventManager.DepthDecodeEnter(Entered, data.index, data.ID, (int)LevelFinish.None);
    }

    /// <param name="data">The case.</param>
    /// <param name="real">False for a story that the player skipped.</param>
    public void LevelCompleted(LevelListData data, bool real)
    {
        data.completed = true;
        data.status = LevelStatus.open;
        // A quick hand, or a clock that was set back, must not leave the case unsolved.
        data.sucessTime = Math.Max(1, (int)data.AttemptTime().TotalSeconds);
        data.ResetStartDTMark();
        SaveLevelDatas();
        SDKManager.OnEvent_Adjust_Case_end(data.index + 1);
        string[] hints = [.. data.unlockTips ?? []];
        EventManager.DecodeSucess(data.ID, hints.Length);
        if (!real) return;
        Report(data, hints.Length == 0 ? LevelFinish.SolvedAlone : LevelFinish.SolvedWithHints, hints);
        LevelEvent(data, LevelState.Won);
    }

    public void LevelFail(LevelListData data)
    {
        EventManager.DecodeLose(data.ID);
        LevelEvent(data, LevelState.Lost);
        Report(data, LevelFinish.Lost);
    }

    public void LevelSkip(LevelListData data)
    {
        EventManager.DecodeSkip(data.ID);
        LevelEvent(data, LevelState.Skipped);
        Report(data, LevelFinish.Skipped);
    }

    /// <param name="data">The case.</param>
    /// <param name="winRestart">Whether it was won before, so that no attempt was broken off.</param>
    public void LevelRestart(LevelListData data, bool winRestart)
    {
        EventManager.DecodeRestart(data.ID);
        LevelEvent(data, LevelState.Restarted);
        if (!winRestart) Report(data, LevelFinish.Restarted);
        LevelBegin(data);
    }

    public void LevelExit(LevelListData data)
    {
        EventManager.DecodeExit(data.ID);
        LevelEvent(data, LevelState.Left);
        Report(data, LevelFinish.Left);
    }

    public void LevelEvent(LevelListData data, LevelState type) =>
        SDKManager.OnEvent_UMeng_LevelInfo(new EventLevelStatus(type, data.ID));

    /// <summary>Pays for a murder case, once.</summary>
    /// <returns>Whether it was not paid before.</returns>
    public bool LevelReward(LevelConfigAssetData configAssetData, int lvIndex, bool showPanel)
    {
        if (GotLevelReward(configAssetData)) return false;
        // Saved with the coins, when the player takes them: a game that ends before still owes them.
        LevelSaveData.RewardLevels.Add(configAssetData.key);
        if (showPanel) UIPanelManager._Instance.ShowPanel(UICommon.MULTI_REWARD_PANEL, configAssetData.coin, lvIndex, configAssetData.key);
        return true;
    }

    public bool GotLevelReward(LevelConfigAssetData configAssetData) => LevelSaveData.RewardLevels.Contains(configAssetData.key);

    public void LevelRewardGet(LevelConfigAssetData configAssetData) => Note(LevelSaveData.RewardLevels, configAssetData.key, save: true);

    /// <summary>Pays for an ordinary case, unless that was done before.</summary>
    /// <param name="config">The case.</param>
    /// <param name="times">How often its coins are paid.</param>
    /// <param name="source">What they are paid for, for the report.</param>
    public void PayWin(LevelConfigAssetData config, int times, string source)
    {
        if (GotLevelReward(config)) return;
        var coins = new BigNum(config.coin * times);
        PropertyManager.UserAddProfit(coins, true);
        LevelRewardGet(config);
        StoreManager.ProfitDataEventAdd(coins, LevelRewardType.coin, source, null, config.key);
    }

    /// <summary>Makes up for the last applause, where the game ended in its midst: it pays, leads on, and ends the first lesson.</summary>
    public void EndLastApplause()
    {
        if (GetLevelData(LevelSaveData.curLevelKey) is not { completed: true } won) return;
        // It may have left the list since.
        if (LevelConfigPair.TryGetValue(won.ID, out var config))
        {
            PayWin(config, 1, RewardSource);
            ChapterUnlock(won.murderMark);
        }

        if (TutorialManager.TutorialData.decodeLevel_1) return;
        TutorialManager.TutorialData.decodeLevel_1 = true;
        TutorialManager.SaveData();
    }

    public bool GotBoxReward(int id) => LevelSaveData.BoxRewardIds.Contains(id);

    public void BoxRewardGet(int id)
    {
        if (GotBoxReward(id)) return;
        LevelSaveData.BoxRewardIds.Add(id);
        SaveLevelDatas();
    }

    /// <summary>The box that the player is on the way to.</summary>
    /// <returns>Whether it was taken, the ordinary cases solved so far, how many it takes, and the box, if one is left.</returns>
    public (bool Got, int Solved, int Threshold, LevelRewardData? Box) GetCurrentRewardData()
    {
        var solved = LevelSaveData.levelDatas.Count(data => data is { success: true, murderMark: false });
        foreach (var (threshold, box) in LevelListResources.RewardPairWithLevelIndex)
        {
            if (threshold >= solved) return (GotBoxReward(box.id), solved, threshold, box);
        }

        return (false, solved, 0, null);
    }

    /// <returns>The box that the last solved case has earned, until it is opened.</returns>
    public LevelRewardData? DueBox() =>
        UserManager.UserData.boxReward && GetCurrentRewardData() is { Got: false, Box: { } box } next && next.Solved == next.Threshold ? box : null;

    private static void Report(LevelListData data, LevelFinish finish, string[]? hints = null) =>
        EventManager.DepthDecodeExit(Ended, data.index, data.ID, (int)finish, hints);
}
