namespace BrassKey.Game.Case.Engine.Record;

/// <summary>What opens a case.</summary>
public sealed class DecodeLevelCommand
{
    public string? chapterID;
    public required LevelConfigAssetData curLvConfigAsset;
    public required LevelListData LevelListData;

    /// <summary>The sub-scene to start; -1 until it is chosen.</summary>
    public int subLevelIndex = -1;

    /// <summary>The case starts from the beginning.</summary>
    public bool restart;

    /// <summary>What the player sees of the case when it is won.</summary>
    public PckItem? winThumb;
}
