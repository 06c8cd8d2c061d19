/*
 * Checks the case list as the player sees it: cards, chapter files, the panels a tap leads to and
 * the place the list scrolls to. Open shows the panel and gives it two seconds to load. Set
 * changes the data of a case but not its card, so a test shows the panel again afterwards. Where a
 * test calls ShowPanel directly, it does so to act before those two seconds are over.
 */
using System.Numerics;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.List;

public sealed class LevelPanelTests : IDisposable
{
    private readonly PanelGame game = new();

    private static LevelManager Cases => LevelManager.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_is_taken_straight_into_the_first_case_until_it_is_won(bool won)
    {
        // The win is saved before the restart, so that the game starts from this record.
        if (won) FileUtils.SaveData(Common.LevelSaveDataPath, new LevelListSaveData { levelDatas = [new("021", 0) { completed = true, sucessTime = 90 }] });
        game.Restart();
        // Both players count as new for the tutorial, so the saved win alone decides between the
        // case and the list.
        Open(isNew: true);
        Assert.Equal((!won, won), (IsUp(UICommon.DECODE_PANEL), IsUp(UICommon.LEVEL_PANEL)));
        Assert.Equal("021", Cases.LevelSaveData.curLevelKey);
    }

    /// <summary>
    /// Only the waiting case costs anything: 80 goes down to 75, while 4 is too little for the
    /// price of 5 and stays. An open case is entered even with no stamina at all.
    /// </summary>
    [Theory]
    [InlineData(LevelStatus.@lock, 80, UICommon.TIPS_PANEL, LevelStatus.@lock, 80)]
    [InlineData(LevelStatus.waitUnlock, 4, UICommon.AP_GUIDE_PANEL, LevelStatus.waitUnlock, 4)]
    [InlineData(LevelStatus.waitUnlock, 80, UICommon.DECODE_PANEL, LevelStatus.open, 75)]
    [InlineData(LevelStatus.open, 0, UICommon.DECODE_PANEL, LevelStatus.open, 0)]
    [InlineData(LevelStatus.freeze, 80, UICommon.FREEZE_PANEL, LevelStatus.freeze, 80)]
    public void A_tap_on_a_card_does_what_the_case_allows(LevelStatus status, int stamina, string panel, LevelStatus after, int left)
    {
        Open();
        var data = Set("025", status);
        PropertyManager.PropertySaveData.ap = stamina;
        Open();

        game.Tap(Card("025").thisBtn);
        game.Host.Advance(1);
        Assert.True(IsUp(panel));
        Assert.Equal((after, left), (data.status, PropertyManager.UserGetAP()));
    }

    /// <summary>The energy takes half a second from its counter to the card.</summary>
    [Theory]
    [InlineData(UICommon.COMIC_PANEL, "00")]
    [InlineData(UICommon.AP_GUIDE_PANEL)]
    public void A_case_waits_for_whoever_turns_to_something_else_while_its_energy_flies(string panel, params object?[] shown)
    {
        Open();
        Set("025", LevelStatus.waitUnlock);
        Open();
        game.Tap(Card("025").thisBtn);
        // The other panel comes up while the energy is under way. Three seconds later it must
        // still be there with no case over it, although the card has lost its waiting mark.
        PanelGame.Panels.ShowPanel(panel, shown);
        game.Host.Advance(3);
        Assert.Equal((true, false, false), (IsUp(panel), IsUp(UICommon.DECODE_PANEL), Card("025").markWait.Active));

        PanelGame.Panels.HidePanel(panel);
        game.Host.Advance(1);
        game.Tap(Card("025").thisBtn);
        Assert.Equal((true, 75), (IsUp(UICommon.DECODE_PANEL), PropertyManager.UserGetAP()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void A_frozen_case_thaws_under_the_players_eyes_whatever_the_clock_says(int years)
    {
        Open();
        var data = Set("021", LevelStatus.freeze);
        // Shown directly, as Open would use up two more of the 600 seconds that the case stays
        // frozen.
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        game.Host.Clock.SetWall(game.Host.Clock.Now.AddYears(years));
        game.Tap(Card("021").thisBtn);
        // Cold time follows the time the host has run, so a wall clock set back by a year changes
        // nothing. After 597 seconds the case is still frozen; 3 more open it and close the panel
        // about it.
        game.Host.Advance(597);
        Assert.Equal((LevelStatus.freeze, true, true), (data.status, Card("021").markFreeze.Active, IsUp(UICommon.FREEZE_PANEL)));
        game.Host.Advance(3);
        Assert.Equal((LevelStatus.open, false, false), (data.status, Card("021").markFreeze.Active, IsUp(UICommon.FREEZE_PANEL)));
    }

    [Theory]
    [InlineData("05", "More cases are on their way.")]
    [InlineData("06", "This is the last chapter.")]
    [InlineData("07", "The story is told.")]
    public void The_end_of_the_list_promises_more_until_the_last_chapter_is_reached(string chapter, string words)
    {
        Open();
        // Solves the cases of all chapters before the given one and no others. Chapter IDs have
        // two digits, so comparing them as text gives their order.
        Cases.LevelSaveData.levelDatas.ForEach(data => data.sucessTime = string.CompareOrdinal(data.chapterID, chapter) < 0 ? 90 : 0);
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        Assert.StartsWith(words, PanelGame.Find<LevelPanel>().LevelEnd.guideText.text);
    }

    /// <summary>The next chapter lies above the solved one, where nobody would look for it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_solved_chapter_leads_on_to_the_next_however_its_last_case_is_left(bool byButton)
    {
        Open();
        Cases.LevelSaveData.levelDatas.FindAll(data => data.chapterID == "00").ForEach(data => data.sucessTime = 90);
        var last = Cases.GetLevelData("036")!;
        Cases.LevelBegin(last);
        last.completed = true;
        // Without the button nobody has called ChapterUnlock, and showing the list must lead to
        // the same place.
        if (byButton) Cases.ChapterUnlock(murder: false);
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        // Files stand in reverse order, the first chapter last, so ^2 is the second chapter. Its
        // title has to lie within the stated range of heights to count as in view.
        var next = PanelGame.Find<LevelPanel>().Object.AllBelow<LevelChapter>()[^2];
        Assert.InRange(next.titleText.Rect.WorldPosition.Y, 400, 1500);
    }

    [Fact]
    public void A_list_that_is_opened_again_while_it_loads_is_there_once()
    {
        // No time passes before Open shows the panel again, so the second call meets a list that
        // is still loading.
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        Open();
        Assert.Distinct(PanelGame.Find<LevelPanel>().Object.AllBelow<LevelChapter>().Select(chapter => chapter.titleText.text));
    }

    [Fact]
    public void A_file_grows_with_its_cards_and_shrinks_when_they_are_taken_back()
    {
        Open();
        var chapters = PanelGame.Find<LevelPanel>().Object.AllBelow<LevelChapter>();
        var (next, first) = (chapters[^2], chapters[^1]);
        Assert.Equal(("Lost and Found", "Rain at the Door"), (next.titleText.text, first.titleText.text));
        // A closed file is 680 high; the first one is open with four cards and measures 1551.
        Assert.Equal((680f, 2 * 548 + 16 + 44 + 395f, 4), (next.Rect.Height, first.Rect.Height, first.levelCount));

        game.Tap(first.titleText);
        Assert.Equal(680, first.Rect.Height);
        // Still tied up: a tap opens nothing.
        game.Tap(next.titleText);
        game.Host.Advance(0.5);
        Assert.True(IsUp(UICommon.TIPS_PANEL));
        Assert.Equal((680, "00"), (next.Rect.Height, Cases.CurChapter));
    }

    /// <summary>Its cards slide in under the finger that has opened it.</summary>
    [Fact]
    public void A_double_click_opens_a_file_and_none_of_its_cases()
    {
        Open();
        // An open case would be entered without any cost, so a stray second tap would show up as
        // the decode panel.
        Set("030", LevelStatus.open);
        var file = PanelGame.Find<LevelPanel>().Object.AllBelow<LevelChapter>()[^1];
        // This tap closes the file, which starts open. The two quick taps below must then open it
        // and do no more.
        game.Tap(file.titleText);
        game.Host.Advance(1);
        var place = file.titleText.Rect.WorldPosition - new Vector2(240, 100);
        game.Host.Tap(place);
        game.Host.Advance(0.25);
        game.Host.Tap(place);
        game.Host.Advance(1);
        Assert.Equal((4, false), (file.levelCount, IsUp(UICommon.DECODE_PANEL)));
    }

    [Fact]
    public void A_card_that_has_only_just_slid_in_is_not_entered()
    {
        Open();
        Set("030", LevelStatus.open);
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        // The first tap comes right after the list is shown and must be ignored. The second, a
        // second later, enters the case.
        foreach (var enters in (ReadOnlySpan<bool>)[false, true])
        {
            game.Tap(Card("030").thisBtn);
            game.Host.Advance(1);
            Assert.Equal(enters, IsUp(UICommon.DECODE_PANEL));
        }
    }

    private static bool IsUp(string panel) => PanelGame.Panels.CheckPanelShow(panel);

    /// <summary>
    /// Takes the card by the index of its case, which holds as long as the cards stand in the tree
    /// in that order from the first case on. It is looked up on each call, as the list may have
    /// been shown anew.
    /// </summary>
    private static LevelSimpleOption Card(string key) => PanelGame.Find<LevelPanel>().Object.AllBelow<LevelSimpleOption>()[Cases.GetLevelData(key)!.index];

    /// <summary>
    /// Gives the case 600 seconds of cold time counted from now, which matters when the status is
    /// freeze.
    /// </summary>
    private static LevelListData Set(string key, LevelStatus status)
    {
        var data = Cases.GetLevelData(key)!;
        data.status = status;
        data.timeCold = 600;
        data.SetDTMark();
        return data;
    }

    private void Open(bool isNew = false)
    {
        TutorialManager.TutorialData.decodeLevel_1 = !isNew;
        PanelGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        game.Host.Advance(2);
    }
}
