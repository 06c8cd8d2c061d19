namespace BrassKey.Game.Store.Skins;

/// <content>One outfit is lent to the player once, for the next case or two.</content>
public sealed partial class SkinStoreManager
{
    /// <summary>Puts the borrowed outfit on.</summary>
    public void ChangeTrialSkin()
    {
        var data = SkinSaveData;
        data.curID = SkinStoreResources.TrialID;
        if (!data.ownIDs.Contains(data.curID)) data.ownIDs.Add(data.curID);
        data.levelListTrialMark = false;
        data.skinStoreTrialMark = false;
        data.isTrialing = true;
        TellOfChange();
        SaveData();
    }

    /// <summary>A case is opened. The first one of the loan decides how long that lasts.</summary>
    /// <param name="isPlaying">Whether the case was begun before; it doesn't count then.</param>
    public void SetTrialSkinEndLvs(bool isPlaying)
    {
        if (!SkinSaveData.isTrialing || SkinSaveData.trialEndMark != 0) return;
        SkinSaveData.trialEndMark = isPlaying ? 2 : 1;
        SaveData();
    }

    /// <summary>A case was won, and its reward paid.</summary>
    public void SetTrialMark()
    {
        SetSkinTrialEndMark();
        SetSkinTrialMark();
    }

    /// <returns>Whether the case list is to offer the loan; it is told so once.</returns>
    public bool ShowLevelListSkinTrial() => Consume(ref SkinSaveData.levelListTrialMark);

    /// <returns>Whether the case list is to tell that the loan is over; it is told so once.</returns>
    public bool ShowLevelListSkinTrialEnd() => Consume(ref SkinSaveData.closeTrialMark);

    /// <summary>Whether the case list has to tell either.</summary>
    public bool ShowLevelListMark() => SkinSaveData.levelListTrialMark || SkinSaveData.closeTrialMark;

    private bool Consume(ref bool mark)
    {
        if (!mark) return false;
        mark = false;
        SaveData();
        return true;
    }

    private void SetSkinTrialEndMark()
    {
        var data = SkinSaveData;
        if (data.trialComplete || !data.isTrialing || data.trialEndMark == 0) return;
        if (++data.trialEndCount >= data.trialEndMark) EndTrial(data);
        SaveData();
    }

    private void SetSkinTrialMark()
    {
        var data = SkinSaveData;
        if (data.trialComplete || data.openTrialMark) return;
        if (LevelManager.Instance.LevelSaveData.RewardLevels.Count < Common.SKIN_TRIAL_BEGIN_LEVEL_COUNT) return;
        data.levelListTrialMark = data.skinStoreTrialMark = data.openTrialMark = true;
        SaveData();
    }

    private static void EndTrial(SkinSaveData data)
    {
        data.closeTrialMark = data.trialComplete = true;
        data.curID = Common.SKIN_DEFAULT_ID;
        data.ownIDs.Remove(SkinStoreResources.TrialID);
        data.isTrialing = false;
        TellOfChange();
    }
}
