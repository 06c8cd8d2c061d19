using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Screens.List;

/// <summary>
/// The one owner of the player's way through the cases. Every case is entered through it, and every result reaches it.
/// </summary>
public sealed partial class LevelManager : Manager
{
    private readonly Dictionary<string, LevelListData> LevelDataWithKeyPair = [];
    private readonly Dictionary<int, string> LevelDataKeyWithIndexPair = [];
    private readonly Dictionary<string, LevelConfigAssetData> LevelConfigPair = [];
    private readonly List<string> ChapterList = [];
    private readonly List<string> MurderList = [];
    private readonly Dictionary<string, DecodeLevelSaveData> decodeLevelSaveDataPair = [];
    private bool loaded;

    public LevelManager()
    {
        LevelSaveData = FileUtils.ReadData<LevelListSaveData>(Common.LevelSaveDataPath) ?? new();
        Init();
    }

    public static LevelManager Instance => GameRun.Current.Get<LevelManager>();

    public LevelListSaveData LevelSaveData { get; }

    /// <summary>The kind of the case that was entered last.</summary>
    public LevelType CurLevelType { get; private set; }

    /// <summary>How many cases there are; 0 until the list was made.</summary>
    public int MaxLevel => LevelConfigPair.Count;

    public string? CurChapter => LevelSaveData.curChapter;

    public string? CurChapterSpread => LevelSaveData.curChapterSpread;

    public string? CurLvKey => LevelSaveData.curLvKey;

    public string? CurLvKeyMurder => LevelSaveData.curLvKeyMurder;

    public override void Init()
    {
        // Of a list that was damaged once, the whole parts count.
        LevelSaveData.levelDatas = [.. (LevelSaveData.levelDatas ?? []).Where(data => data?.ID is not null)];
        foreach (var data in LevelSaveData.levelDatas) LevelDataWithKeyPair[data.ID] = data;
    }

    public override void Disposeable(bool disposing)
    {
    }

    public void SaveLevelDatas() => FileUtils.SaveData(Common.LevelSaveDataPath, LevelSaveData);

    public void SetCurChapter(string? chapter) => LevelSaveData.curChapter = chapter;

    public void SetCurLvKey(string? key) => LevelSaveData.curLvKey = key;

    public void SetCurLvKeyMurder(string? key) => LevelSaveData.curLvKeyMurder = key;

    public string SetChapterSpread(string chapter) => LevelSaveData.curChapterSpread = chapter;

    /// <summary>Gives every case its place in the list, and a record if it has none. Done once.</summary>
    public void RepairListData(IReadOnlyList<LevelChapterData> chapters)
    {
        if (loaded) return;
        loaded = true;
        ChapterOpen(TutorialManager.TUT_START_CHAPTER, save: false);
        var (place, ordinary) = (0, 0);
        string? chapter = null;
        LevelListData? before = null;
        foreach (var section in chapters)
        {
            if (section.chapter)
            {
                if (ComicIsUnlock(section.key)) ChapterOpen(section.key, save: false);
                ChapterList.Add(section.key);
                chapter = section.key;
                foreach (var config in section.datas) Place(config, ordinary++, last: config == section.datas[^1], murder: false);
            }
            else if (section.murder is { } murder)
            {
                Place(murder, MurderList.Count, last: true, murder: true);
                MurderList.Add(murder.key);
            }
        }

        SaveLevelDatas();

        void Place(LevelConfigAssetData config, int display, bool last, bool murder)
        {
            LevelConfigPair.Add(config.key, config);
            LevelDataKeyWithIndexPair.Add(place, config.key);
            if (!LevelDataWithKeyPair.TryGetValue(config.key, out var data))
            {
                LevelDataWithKeyPair[config.key] = data = new LevelListData(config.key, place);
                LevelSaveData.levelDatas.Add(data);
            }

            if (before is { success: true }) Reach(data);
            (data.index, data.index_display, data.chapterID, data.breakMark, data.murderMark) = (place++, display, chapter, last, murder);
            before = data;
        }
    }

    /// <returns>Null for a case that isn't in the list.</returns>
    public LevelListData? GetLevelData(string? ID) => string.IsNullOrEmpty(ID) ? null : LevelDataWithKeyPair.GetValueOrDefault(ID);

    public LevelListData? GetLevelData(int index) => GetLevelData(LevelDataKeyWithIndexPair.GetValueOrDefault(index));

    public LevelConfigAssetData GetLevelConfig(string ID) => LevelConfigPair[ID];

    /// <summary>Opens a case that waits for it.</summary>
    /// <returns>Whether the player lacks the stamina, and how much was paid.</returns>
    public (bool Short, int Paid) DecodeUnlock(LevelListData listData, LevelConfigAssetData configData)
    {
        // The list opens a lost case when its time has come, but the player may have been elsewhere.
        if (listData.status == LevelStatus.freeze && listData.FreezeLeft() <= TimeSpan.Zero) Thaw(listData);
        if (listData.status != LevelStatus.waitUnlock) return (false, 0);
        var cost = ABTestManager.LooksCost ? 0 : configData.unlockCost;
        if (PropertyManager.UserGetAP() < cost)
        {
            UIPanelManager._Instance.ShowStorePanel(StoreType.Ap, intern: true, banner: false);
            UIPanelManager._Instance.ShowTips(I18n.GetText("Case_text_energylack"));
            return (true, 0);
        }

        listData.status = LevelStatus.open;
        SaveLevelDatas();
        if (ABTestManager.LooksCost) return (false, 0);
        PropertyManager.UserReduceAP(cost, true);
        StoreManager.ProfitDataEventReduce(cost, LevelRewardType.stamina, "level_unlock", null, configData.key);
        return (false, cost);
    }

    /// <summary>Opens a lost case again.</summary>
    public void Thaw(LevelListData listData)
    {
        listData.status = LevelStatus.open;
        listData.timeCold = 0;
        SaveLevelDatas();
    }

    public void DecodeEnter(LevelListData listData, LevelConfigAssetData configData)
    {
        LevelBegin(listData);
        // What was solved, or ran out of time, is played from its beginning.
        var restart = listData.completed || listData.restartMark;
        if (restart)
        {
            listData.completed = listData.restartMark = false;
            listData.timeLimitTotal = 0;
            SaveLevelDatas();
            // If the game ends while the case loads, it must not come back solved. A chat begins anew in any case.
            if (configData.type == LevelType.Decode) DecodeUtils.SaveData(new(), configData.key);
        }

        var panels = UIPanelManager._Instance;
        panels.HotelExit();
        panels.DecodeExit(false);
        panels.DecodeEnter();
        CurLevelType = configData.type;
        panels.ShowPanel(configData.type == LevelType.TAVG ? UICommon.TAVG_PANEL : UICommon.DECODE_PANEL, new DecodeLevelCommand
        {
            curLvConfigAsset = configData,
            LevelListData = listData,
            chapterID = CurChapter,
            restart = restart,
        });
    }

    /// <summary>Brings the cases after a solved one within reach. A murder case never bars the way to the next.</summary>
    public void NextLevelWaitUnlock(LevelListData data)
    {
        var changed = false;
        for (var next = GetLevelData(data.index + 1); next is not null; next = next.murderMark ? GetLevelData(next.index + 1) : null)
            changed |= Reach(next);
        if (changed) SaveLevelDatas();
    }

    /// <summary>Prepares the way from a solved case to the next.</summary>
    /// <returns>Whether the player has to go back to the list instead, and the stamina that was paid.</returns>
    public (bool Blocked, int Paid) DecodeNextReady(bool murder)
    {
        if (Current(murder) is not { } current) return (true, 0);
        if (GetLevelData(current.index + 1) is not { } next)
        {
            UIPanelManager._Instance.ShowTips(I18n.GetText("Hotel_text_nomore"));
            return (true, 0);
        }

        if (!current.breakMark)
        {
            var (isShort, paid) = DecodeUnlock(next, GetLevelConfig(next.ID));
            return (isShort || next.status != LevelStatus.open, paid);
        }

        // Who solves a murder late has long gone on behind it, and must not be sent back there.
        if (murder && next.success) return (true, 0);
        CheckComicUnlock(current);
        if (next.murderMark) SetCurLvKeyMurder(next.ID);
        // A chapter that is open already has no opening to show, but its cases.
        if (next.chapterID is { } chapter && ChapterIsOpend(chapter)) SetChapterSpread(chapter);
        return (true, 0);
    }

    public void DecodeNextEnter(bool murder)
    {
        if (Current(murder) is { } current && GetLevelData(current.index + 1) is { } next) DecodeEnter(next, GetLevelConfig(next.ID));
    }

    /// <summary>The player's progress in a case. The same record is given out for the whole run.</summary>
    public DecodeLevelSaveData GetDecodeLevelSaveData(string key)
    {
        if (decodeLevelSaveDataPair.TryGetValue(key, out var record))
        {
            SkinStoreManager.I.SetTrialSkinEndLvs(false);
            return record;
        }

        record = DecodeUtils.ReadData(key);
        SkinStoreManager.I.SetTrialSkinEndLvs(record is not null);
        return decodeLevelSaveDataPair[key] = record ?? new();
    }

    private static bool Reach(LevelListData data)
    {
        if (data.status != LevelStatus.@lock) return false;
        data.status = LevelStatus.waitUnlock;
        return true;
    }

    private LevelListData? Current(bool murder) => GetLevelData(murder ? CurLvKeyMurder : CurLvKey);
}
