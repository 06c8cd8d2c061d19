using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Tells that the player has just lost, and closes the case for ten minutes.</summary>
public abstract class LostCasePanel : FrozenCasePanel
{
    /// <summary>Seconds.</summary>
    private const int FreezeTime = 600;

    protected void Freeze(string caseKey)
    {
        AudioManager.PlayOnce(DecodeResources.GetAudioClip("sfx_caseFalling"), AudioType.decode);
        levelData = LevelManager.Instance.GetLevelData(caseKey);
        if (levelData is null) return;
        levelData.status = LevelStatus.freeze;
        levelData.timeCold = FreezeTime;
        levelData.SetDTMark();
        LevelManager.Instance.SaveLevelDatas();
        LevelManager.Instance.LevelFail(levelData);
    }

    protected override void Leave()
    {
        Close();
        UIPanelManager._Instance.DecodeExit(true);
    }

    protected override void Skip()
    {
        // The case may have opened by itself while the film ran.
        if (levelData is { status: LevelStatus.freeze }) Thawed();
    }

    protected override void Thawed()
    {
        Close();
        LevelManager.Instance.Thaw(levelData!);
    }
}
