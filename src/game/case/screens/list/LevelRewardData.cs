namespace BrassKey.Game.Case.Screens.List;

/// <summary>A box that some solved cases earn.</summary>
[Table(Key)]
public sealed class LevelRewardData
{
    public const string Key = "LevelList/LevelRewardData.json";

    public int id;

    /// <summary>How many cases it takes after the box before.</summary>
    public int levelNum;

    /// <summary>Opening one box always gives the first reward.</summary>
    public bool isLimit;
    public Dictionary<LevelRewardType, int> reward1 = [];
    public Dictionary<LevelRewardType, int> reward2 = [];
    public Dictionary<LevelRewardType, int> reward3 = [];
}
