namespace BrassKey.Game.Case.Screens.List;

/// <content>Chapters with their comics, murder cases between them, and the hotel, which opens on the way.</content>
public sealed partial class LevelManager
{
    /// <summary>A murder case behind the section that was just finished; it is still to be announced.</summary>
    private string? nextMurderKey;

    private static bool IsVariantB => ABTestManager.ABType_StoreAndUnlock == ABType_StoreAndUnlock.B;

    /// <summary>The last case but the murders is solved.</summary>
    public bool StoryIsTold =>
        LevelDataKeyWithIndexPair.Values.Select(GetLevelData).LastOrDefault(data => data is { murderMark: false }) is { success: true };

    /// <summary>Nothing comes after the chapter that the player has reached.</summary>
    public bool LastChapterIsReached => ChapterList.Count > 0 && ComicIsUnlock(ChapterList[^1]);

    public bool ComicIsUnlock(string chapterID) => LevelSaveData.ComicUnlock.Contains(chapterID);

    public bool ComicIsShowed(string chapterID) => LevelSaveData.ComicShow.Contains(chapterID);

    public bool ChapterIsOpend(string chapterID) => LevelSaveData.ChapterOpen.Contains(chapterID);

    public bool MurderIsShowd(string key) => LevelSaveData.MurderShowd.Contains(key);

    public void ComicUnlock(string chapterID, bool save) => Note(LevelSaveData.ComicUnlock, chapterID, save);

    public void ComicShowed(string chapterID, bool save) => Note(LevelSaveData.ComicShow, chapterID, save);

    public void ChapterOpen(string chapterID, bool save) => Note(LevelSaveData.ChapterOpen, chapterID, save);

    public void MurderShowd(string key, bool save) => Note(LevelSaveData.MurderShowd, key, save);

    /// <summary>Tells which chapters the player has reached and which are solved, and unlocks the comics of the reached ones.</summary>
    public (List<string> Reached, List<string> Completed) GetUnlockAndCompleted(IEnumerable<LevelChapterData> chapterDatas)
    {
        var (reached, completed) = (new List<string>(), new List<string>());
        var changed = false;
        foreach (var chapter in chapterDatas.Where(section => section.chapter))
        {
            reached.Add(chapter.key);
            var solved = chapter.datas.All(data => GetLevelData(data.key) is { success: true });
            if (solved) completed.Add(chapter.key);
            var isFirst = chapter.key == TutorialManager.TUT_START_CHAPTER;
            // The first comic is the reward for the first chapter.
            if (!(isFirst && (IsVariantB || !solved)))
            {
                ComicUnlock(chapter.key, save: false);
                changed = true;
            }

            if (!solved) break;
        }

        // The player is never ahead of the first unsolved chapter.
        if (!string.IsNullOrEmpty(CurChapter) && reached.Count > 0 && ChapterList.IndexOf(reached[^1]) < ChapterList.IndexOf(CurChapter))
            SetCurChapter(reached[^1]);
        if (changed) SaveLevelDatas();
        return (reached, completed);
    }

    /// <summary>Goes on to the next chapter when the player leaves the last case of one. Who played an old case again stays there.</summary>
    public void ChapterUnlock(bool murder)
    {
        if (Current(murder) is not { } current || current.index + 1 >= MaxLevel) return;
        if (ChapterAfter(current) is not { } next || !ChapterIsOpend(next)) CheckComicUnlock(current);
    }

    public void CheckComicUnlock(LevelListData listData)
    {
        nextMurderKey = null;
        if (!listData.breakMark) return;
        var following = GetLevelData(listData.index + 1);
        if (following is { murderMark: true }) nextMurderKey = following.ID;
        var chapter = listData.chapterID;
        if (ChapterAfter(listData) is { } next)
        {
            if (IsVariantB || next != TutorialManager.COMIC_HOTEL_NEXT || ComicIsUnlock(next)) SetCurChapter(next);
            if (IsVariantB && next == TutorialManager.COMIC_02 && !ChapterIsOpend(next))
            {
                SetChapterSpread(next);
                ShowOpening(next);
            }

            ComicUnlock(next, save: false);
            // The list opens where the story goes on: at this case, or at its chapter if a murder comes first.
            SetCurLvKey(following is { murderMark: false } ? following.ID : null);
            // After a murder, too, the story goes on among the ordinary cases.
            UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.ShowOrdinaryCases);
        }

        if (chapter is not null && !(IsVariantB && chapter == TutorialManager.COMIC_00)) ComicUnlock(chapter, save: false);
        SaveLevelDatas();
    }

    /// <returns>Whether the chapter's comic was due, and is on now.</returns>
    public bool CheckComicShow(string chapterID)
    {
        if (!ComicIsUnlock(chapterID) || ComicIsShowed(chapterID)) return false;
        UIPanelManager._Instance.ShowPanel(UICommon.COMIC_PANEL, chapterID);
        ComicShowed(chapterID, save: true);
        return true;
    }

    /// <summary>The game ended in the midst of the first comic, which announces the hotel.</summary>
    public bool FirstComicIsOwed => !TutorialManager.TutorialData.hotel_enter2 && ComicIsShowed(TutorialManager.COMIC_00);

    public void TakeUpFirstComic()
    {
        if (FirstComicIsOwed) LevelSaveData.ComicShow.Remove(TutorialManager.COMIC_00);
    }

    /// <summary>Lets the player see what has opened: a murder case first, chapters after it.</summary>
    public void CheckChapterOpen()
    {
        if (CheckMurderUnlock()) return;
        foreach (var chapter in ChapterList.Where(chapter => ComicIsUnlock(chapter) && !ChapterIsOpend(chapter))) ShowOpening(chapter);
    }

    public bool CheckMurderUnlock()
    {
        if (nextMurderKey is not { } key || MurderIsShowd(key) || GetLevelData(key) is not { } murder) return false;
        // The player finds it in the middle of the list, and not the last one that she solved.
        SetCurLvKeyMurder(key);
        MurderShowd(key, save: true);
        UIPanelManager._Instance.ShowPanel(UICommon.MURDER_UNLOCK_PANEL, murder, GetLevelConfig(key).stamp);
        return true;
    }

    /// <summary>Whether the player has reached any murder case, and whether one waits to be opened.</summary>
    public (bool Open, bool Waiting) MurderRedMark()
    {
        var cases = MurderList.ConvertAll(key => GetLevelData(key)!.status);
        return (cases.Exists(status => status > LevelStatus.@lock), cases.Contains(LevelStatus.waitUnlock));
    }

    /// <summary>Opens the hotel after the first comic, and leads the player there.</summary>
    public void CheckHotelOpen()
    {
        var lessons = TutorialManager.TutorialData;
        if (lessons.hotel_enter && !lessons.hotel_enter2) return;
        if (OpenHotel()) UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.GuideToHotel);
    }

    /// <summary>Opens the hotel if its case is within reach.</summary>
    public void CheckHotelOpen2() => OpenHotel();

    private string? ChapterAfter(LevelListData listData) => ChapterList.ElementAtOrDefault(ChapterList.IndexOf(listData.chapterID!) + 1);

    private bool OpenHotel()
    {
        if (ABTestManager.ABType_Hotel != ABType_hotel.levelFirst) return false;
        if (GetLevelData(TutorialManager.HOTEL_UNLOCK) is not { status: > LevelStatus.@lock }) return false;
        TutorialManager.TutorialData.hotel_enter = true;
        TutorialManager.SaveData();
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshHotelLock);
        return true;
    }

    private void ShowOpening(string chapter)
    {
        ChapterOpen(chapter, save: true);
        UIPanelManager._Instance.Notification(UICommon.LEVEL_PANEL, LevelPanelMessage.OpenChapter, chapter);
    }

    private void Note(List<string> list, string key, bool save)
    {
        if (list.Contains(key)) return;
        list.Add(key);
        if (save) SaveLevelDatas();
    }
}
