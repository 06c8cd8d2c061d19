namespace BrassKey.Game.Case.Screens.List;

/// <summary>How far the player has come in the case list.</summary>
public sealed class LevelListSaveData
{
    /// <summary>The chapter that the player is in.</summary>
    public string? curChapter = TutorialManager.TUT_START_CHAPTER;

    /// <summary>The chapter whose cases lie spread out.</summary>
    public string? curChapterSpread = TutorialManager.TUT_START_CHAPTER;

    /// <summary>The ordinary case and the murder case that were entered last; none after a change of chapter.</summary>
    public string? curLvKey = TutorialManager.TUT_1_LEVEL;
    public string? curLvKeyMurder;

    /// <summary>The last one of either.</summary>
    public string curLevelKey = TutorialManager.TUT_1_LEVEL;

    /// <summary>One record for every case that was ever listed.</summary>
    public List<LevelListData> levelDatas = [];

    /// <summary>The cases whose reward was paid.</summary>
    public List<string>? rewardLvs;

    /// <summary>Chapters whose comic can be seen, and those whose comic was.</summary>
    public List<string>? comicUnlock;
    public List<string>? comicShow;

    /// <summary>The boxes that were opened.</summary>
    public List<int>? boxRewardIds;

    /// <summary>Chapters that were seen opening.</summary>
    public List<string>? chapterOpen;

    /// <summary>Murder cases that were announced.</summary>
    public List<string>? murderShowd;

    public List<string> RewardLevels => rewardLvs ??= [];

    public List<string> ComicUnlock => comicUnlock ??= [];

    public List<string> ComicShow => comicShow ??= [];

    public List<int> BoxRewardIds => boxRewardIds ??= [];

    public List<string> ChapterOpen => chapterOpen ??= [];

    public List<string> MurderShowd => murderShowd ??= [];
}
