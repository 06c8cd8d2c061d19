namespace BrassKey.Game.Case.Screens.List;

/// <summary>How far the player has come in the case list.</summary>
public sealed class LevelSaveData
{
    /// <summary>The case that was begun last.</summary>
    public string curLevelKey = "021";

    /// <summary>One record for every case that was ever listed.</summary>
    public List<LevelListData> levelDatas = [];

    /// <summary>The cases whose reward was paid.</summary>
    public List<string>? rewardLvs;

    public List<string> RewardLevels => rewardLvs ??= [];
}
