/*
 * Checks the rules of the case list without its panel: which case or chapter opens after which,
 * what is paid, how the time limit runs and how a saved record is read. Make hands the manager a
 * small list of two chapters with a murder case between them, and it must run before a test asks
 * for a case. StartFrom, where it is used, comes before Make, because it stores a record and puts
 * a new LevelManager in place. Run drives the manager's update without stepping the host.
 */
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.List;

public sealed class LevelManagerTests : IDisposable
{
    private readonly PanelGame game = new();

    private static LevelManager Cases => LevelManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_case_gets_its_place_and_a_solved_one_opens_the_way_to_the_next_alone()
    {
        // Status 2 reads back as open. The record knows a3 alone, so the other five entries have
        // to be filled in.
        StartFrom("""{"levelDatas": [{"ID": "a3", "status": 2, "sucessTime": 30}]}""");
        Make();

        // The first number counts all cases, the second leaves out the murder case: b1 is fifth in
        // the list (4) but fourth on display (3). Solving a3 makes m1 wait for its unlocking,
        // while a2 before it and b1 behind it stay locked.
        Assert.Equal(
            [
                "a1 0 0 00 open", "a2 1 1 00 lock", "a3 2 2 00 open end", "m1 3 0 00 waitUnlock end", "b1 4 3 01 lock", "b2 5 4 01 lock end",
            ],
            Enumerable.Range(0, Cases.MaxLevel).Select(place => Cases.GetLevelData(place)!)
                .Select(data => $"{data.ID} {data.index} {data.index_display} {data.chapterID} {data.status}{(data.breakMark ? " end" : "")}"));
    }

    [Fact]
    public void The_last_won_case_may_have_left_the_list()
    {
        // The current case is not in the list that Make builds, so there is nothing to pay for and
        // the coins must stay as they are.
        StartFrom("""{"curLevelKey": "gone", "levelDatas": [{"ID": "gone", "completed": true}]}""");
        Make();
        var coins = PropertyManager.UserGetProfit();
        Cases.EndLastApplause();
        Assert.Equal(coins, PropertyManager.UserGetProfit());
    }

    /// <summary>
    /// Winning a3 reaches the murder case and also b1 behind it, so the next chapter needn't wait
    /// for m1. After b2 nothing is left to reach.
    /// </summary>
    [Theory]
    [InlineData("a1", "a2")]
    [InlineData("a3", "m1 b1")]
    [InlineData("m1", "b1")]
    [InlineData("b2", "")]
    public void A_murder_case_never_bars_the_way(string won, string reached)
    {
        Make();
        Cases.NextLevelWaitUnlock(Cases.GetLevelData(won)!);
        Assert.Equal(reached, string.Join(' ', Cases.LevelSaveData.levelDatas.Where(data => data.status == LevelStatus.waitUnlock).Select(data => data.ID)));
    }

    /// <summary>
    /// Unlocking costs 5 in the level variant: 4 is too little, so nothing is taken and the guide
    /// comes up, while 7 leaves 2. In the focus variant the case opens for nothing.
    /// </summary>
    [Theory]
    [InlineData(ABType_AP.level, 4, true, 0, LevelStatus.waitUnlock, 4)]
    [InlineData(ABType_AP.level, 7, false, 5, LevelStatus.open, 2)]
    [InlineData(ABType_AP.focus, 4, false, 0, LevelStatus.open, 4)]
    public void A_case_is_opened_for_stamina_or_for_nothing(ABType_AP variant, int stamina, bool isShort, int paid, LevelStatus status, int left)
    {
        Make();
        ABTestManager.ABType_AP = variant;
        PropertyManager.PropertySaveData.ap = stamina;
        var data = Cases.GetLevelData("a2")!;
        data.status = LevelStatus.waitUnlock;

        Assert.Equal((isShort, paid), Cases.DecodeUnlock(data, Cases.GetLevelConfig("a2")));
        Assert.Equal((status, left), (data.status, PropertyManager.UserGetAP()));
        Assert.Equal(isShort, PanelGame.Panels.CheckPanelShow(UICommon.AP_GUIDE_PANEL));
    }

    [Fact]
    public void A_murder_case_owes_its_coins_until_the_player_has_taken_them()
    {
        Make();
        var config = Cases.GetLevelConfig("m1");
        Assert.True(Cases.LevelReward(config, 3, showPanel: false));
        Assert.False(Cases.LevelReward(config, 3, showPanel: false));
        // The second call has nothing more to give, yet the stored record must not list m1 as
        // rewarded. It is read from storage here, because the manager in memory could tell
        // otherwise.
        Assert.DoesNotContain("m1", FileUtils.ReadData<LevelListSaveData>(Common.LevelSaveDataPath)!.RewardLevels);
    }

    [Fact]
    public void The_last_case_of_the_first_chapter_unlocks_two_comics_and_the_chapter_opens_after_the_first()
    {
        var chapters = Make();
        foreach (var key in (string[])["a1", "a2", "a3"]) Cases.GetLevelData(key)!.sucessTime = 30;
        Cases.SetCurLvKey("a3");

        Cases.ChapterUnlock(murder: false);
        // The current case is cleared but the chapter stays 00, since 01 has yet to open. Both
        // comics are noted, the newer one first.
        Assert.Equal(("00", null, "01 00"), (Cases.CurChapter, Cases.CurLvKey, string.Join(' ', Cases.LevelSaveData.ComicUnlock)));
        var (reached, completed) = Cases.GetUnlockAndCompleted(chapters);
        Assert.Equal((2, "00"), (reached.Count, Assert.Single(completed)));
        // Asking uses the comic up: the first call says yes, the second no.
        Assert.True(Cases.CheckComicShow("00"));
        Assert.False(Cases.CheckComicShow("00"));

        // The murder case is announced first, the chapter after it.
        Cases.CheckChapterOpen();
        Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.MURDER_UNLOCK_PANEL));
        Assert.False(Cases.ChapterIsOpend("01"));
        Cases.CheckChapterOpen();
        Assert.True(Cases.ChapterIsOpend("01"));

        // Who plays it again comes back to it.
        Cases.SetCurLvKey("a3");
        // Chapter 01 is open by now, so unlocking has nothing new to do and a3 remains the current
        // case.
        Cases.ChapterUnlock(murder: false);
        Assert.Equal("a3", Cases.CurLvKey);
    }

    [Fact]
    public void The_next_button_goes_on_within_a_chapter_and_back_to_the_list_at_its_end()
    {
        Make();
        Cases.SetCurLvKey("a1");
        Cases.NextLevelWaitUnlock(Cases.GetLevelData("a1")!);
        // The number is the price of the next case, and true means going back to the list. Here a2
        // waits to be unlocked for 5.
        Assert.Equal((false, 5), Cases.DecodeNextReady(murder: false));

        // Lost, the next one opens by itself, whether or not anybody looks at the list.
        var lost = Cases.GetLevelData("a2")!;
        (lost.status, lost.timeCold) = (LevelStatus.freeze, 600);
        lost.SetDTMark();
        Assert.Equal((true, 0), Cases.DecodeNextReady(murder: false));
        // One second more than the cold time of 600 thaws a2, which can then be entered for 0.
        game.Host.Advance(601);
        Assert.Equal((false, 0), Cases.DecodeNextReady(murder: false));

        Cases.SetCurLvKey("a3");
        Assert.Equal((true, 0), Cases.DecodeNextReady(murder: false));
        Assert.Equal("m1", Cases.CurLvKeyMurder);

        Cases.SetCurLvKey("b2");
        Assert.Equal((true, 0), Cases.DecodeNextReady(murder: false));
        Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.TIPS_PANEL));

        // The murder has waited until now.
        Cases.GetLevelData("b1")!.sucessTime = 30;
        // Once b1 is solved, the way on from the murder case leads to b2.
        Assert.Equal((true, 0), Cases.DecodeNextReady(murder: true));
        Assert.Equal("b2", Cases.CurLvKey);
    }

    [Fact]
    public void The_hotel_opens_with_its_case()
    {
        Make();
        Cases.CheckHotelOpen2();
        Assert.False(TutorialManager.TutorialData.hotel_enter);
        // Going on from m1 makes b1 wait for its unlocking, and the check that did nothing before
        // now opens the hotel.
        Cases.NextLevelWaitUnlock(Cases.GetLevelData("m1")!);
        Cases.CheckHotelOpen2();
        Assert.True(TutorialManager.TutorialData.hotel_enter);
    }

    /// <summary>A win in no time at all must count, or the next chapter never opens.</summary>
    [Fact]
    public void A_win_is_counted_however_quick_and_a_solved_case_starts_anew()
    {
        Make();
        var (data, config) = (Cases.GetLevelData("a1")!, Cases.GetLevelConfig("a1"));
        Cases.DecodeEnter(data, config);
        Cases.LevelCompleted(data, real: true);
        // No time has passed, but 0 would look like an unsolved case, so the win is stored as 1.
        Assert.Equal((1, true), (data.sucessTime, data.completed));

        data.timeLimitTotal = 12;
        DecodeUtils.SaveData(new() { showGuide = true }, "a1");
        // Entering a solved case again clears the win, the time used and the saved progress, here
        // showGuide.
        Cases.DecodeEnter(data, config);
        Assert.Equal((false, 0f), (data.completed, data.timeLimitTotal));
        Assert.False(FileUtils.ReadData<DecodeLevelSaveData>("LevelProcessData_a1")!.showGuide);
        game.Host.Advance(75);
        // The wall clock jumps an hour ahead, but only the 75 seconds that the host has run may
        // count. They replace the earlier 1.
        game.Host.Clock.SetWall(game.Host.Clock.Now.AddHours(1));
        Cases.LevelCompleted(data, real: true);
        Assert.Equal(75, data.sucessTime);
    }

    [Fact]
    public void The_clock_runs_only_while_it_may_warns_once_and_marks_the_case_for_a_new_start()
    {
        Make();
        var data = Cases.GetLevelData("a1")!;
        var (shown, warnings) = (string.Empty, 0);
        Cases.TimeLimitInit(new() { timeLimit = true, timeLimitValue = 60 }, data, text => shown = text, () => warnings++);
        // The clock has been set up but not begun, so ten seconds change nothing.
        Run(10);
        Assert.Equal("01:00", Cases.GetTimeLimitValue());

        Cases.TimeLimitBegin();
        // The display rounds up: 59.2 seconds left still read 01:00. After 43 more, 16.2 are left
        // and read 00:17, and the 100 seconds of the pause take nothing away.
        Run(0.8);
        Assert.Equal("01:00", shown);
        Run(43);
        Cases.TimeLimitPause(true);
        Run(100);
        Assert.Equal(("00:17", 0), (shown, warnings));

        Cases.TimeLimitPause(false);
        Run(17);
        Assert.Equal(("00:00", 1, true), (shown, warnings, data.restartMark));
        Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.TIME_OUT_PANEL));
        // Time goes on after the end, but the warning must not come a second time.
        Run(5);
        Assert.Equal(1, warnings);
    }

    /// <summary>The countdown of a case that was left may still want to start the clock.</summary>
    [Fact]
    public void A_clock_that_was_taken_away_cannot_be_started()
    {
        Make();
        var data = Cases.GetLevelData("a1")!;
        Cases.TimeLimitInit(new() { timeLimit = true, timeLimitValue = 5 }, data, _ => { }, () => { });
        Cases.TimeLimitClear();
        Cases.TimeLimitBegin();
        // Ten seconds would use up the limit of 5 twice over, so a clock that had started after
        // all would set restartMark.
        Run(10);
        Assert.Equal((5f, false), (data.timeLimitTotal, data.restartMark));
    }

    [Fact]
    public void An_old_or_damaged_record_reads_as_far_as_it_makes_sense()
    {
        StartFrom("""{"curChapter": "01", "rewardLvs": null, "levelDatas": [{"ID": "a1", "status": 3, "timeCold": 600, "markDT": "03/0?/2030", "unlockTips": null}, null, {"ID": null}]}""");
        Make();
        var data = Cases.GetLevelData("a1")!;
        // Status 3 is freeze. The date can't be read, so the mark falls back to the present
        // moment, and a missing list of tips counts as empty.
        Assert.Equal((LevelStatus.freeze, Clock.Now, false), (data.status, data.GetDTMark(), data.TipsUnlock("t")));
        data.AddUnlockTips("t");
        Assert.True(data.TipsUnlock("t"));
        Assert.Empty(Cases.LevelSaveData.RewardLevels);
    }

    /// <summary>Two chapters, and a murder case between them.</summary>
    private static List<LevelChapterData> Make()
    {
        List<LevelChapterData> chapters =
        [
            new() { chapter = true, key = "00", datas = [Case("a1"), Case("a2"), Case("a3")] },
            new() { murder = Case("m1") },
            new() { chapter = true, key = "01", datas = [Case("b1"), Case("b2")] },
        ];
        Cases.RepairListData(chapters);
        return chapters;

        static LevelConfigAssetData Case(string key) => new() { key = key, unlockCost = 5 };
    }

    /// <summary>
    /// Stores the record first and sets the new manager after it, so that the manager finds this
    /// text whenever it reads.
    /// </summary>
    private static void StartFrom(string record)
    {
        GameRun.Current.Need<KeyValueStore>().SetString(Common.LevelSaveDataPath, record);
        GameRun.Current.Set(new LevelManager());
    }

    private static void Run(double seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++) Cases.OnUpdate();
    }
}
