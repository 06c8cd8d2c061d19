namespace BrassKey.Game.Case.Screens.List;

/// <summary>A section of the case list: a chapter with its cases, or a murder case between two chapters.</summary>
public sealed class LevelChapterData
{
    /// <summary>Whether this is a chapter.</summary>
    public bool chapter;

    /// <summary>What lies behind the murder case's picture.</summary>
    public Sprite? murderMask;
    public LevelConfigAssetData? murder;

    /// <summary>Two digits; names the chapter's title and comic.</summary>
    public string key = string.Empty;
    public Sprite? logoSprite;
    public List<LevelConfigAssetData> datas = [];
}
