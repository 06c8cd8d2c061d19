/*
 * Plays the practice case on the real case screen: walking, talking, finding the key, running
 * against the clock, pausing, leaving and winning. CaseScreen opens the case and moves the host's
 * time, while the outcome is read from its ListData, the places in the bag and the panels that
 * UIPanelManager shows. Where the case itself doesn't have what a test needs, StartClock gives it
 * a time limit and WinAfterTalk rewrites two of its triggers. Both change the case that is open
 * now, so they come after it was opened and before the walk that matters. Time spent in WalkTo
 * counts for clocks and waits too.
 */
using System.Numerics;
using BrassKey.Engine.Input;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Widgets;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Case.Screens.Case;

public sealed class DecodePanelTests : IDisposable
{
    /// <summary>
    /// Ids of triggers in the practice case. WalkTo and Middle find things by them, so they have to
    /// match the scene.
    /// </summary>
    private const int WayOn = 3, Books = 4, Desk = 5, Parrot = 7, Table = 8, Trunk = 24, Key = 44, Drawer = 45, Lock = 53;

    private readonly CaseScreen game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A killed game gets its save file back as it was before the shutdown, so the case must go on
    /// without anything that is written while closing.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_case_is_won_though_the_game_ended_in_its_middle(bool killed)
    {
        game.WalkTo(Parrot);
        var talk = new Vector2(540, 500);
        for (var taps = 0; taps < 3; taps++) game.Host.Tap(talk);
        game.Host.Step(10);
        game.WalkTo(Desk);
        // The key can be taken only once the drawer has been pulled down.
        game.Host.Drag(game.Middle(Drawer), game.Middle(Drawer) - new Vector2(0, 120));
        game.Host.Tap(game.Middle(Key));
        game.Host.Advance(1);
        Assert.Equal("p_key - - - - -", game.Places);

        game.CloseGameAndReturn(killed);
        Assert.Equal("p_key - - - - -", game.Places);
        game.WalkTo(WayOn);
        game.WalkTo(Trunk);
        // Closing the game made a new panel, so the bag is looked up afresh. Its first place holds
        // the key.
        game.Host.Drag(game.Bag.GetBelow<PckGridOption>()!.Rect.WorldPosition, game.Middle(Lock));
        Assert.Equal("- - - - - -", game.Places);
        // The key is used up at once, but the win follows later, so the bag is checked before this
        // wait.
        game.Host.Advance(2.5);
        Assert.True(game.ListData.completed);
        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.WIN_PANEL));
    }

    [Fact]
    public void A_mouse_has_a_second_finger_as_long_as_the_case_is_open()
    {
        // Read before the panel is hidden, as hiding it takes the second finger away.
        var isOpen = Fingers.Current.TakesTwo;
        UIPanelManager._Instance.HidePanel(UICommon.DECODE_PANEL);
        Assert.Equal((true, false), (isOpen, Fingers.Current.TakesTwo));
    }

    /// <summary>Who comes back from the door must not find the case lost, nor a shop without one.</summary>
    [Theory]
    [InlineData(UICommon.DECODE_PAUSE_PANEL)]
    [InlineData(UICommon.DECODE_STORE_PANEL, StoreType.Tips, true)]
    public void The_clock_stands_still_behind_a_popup(string popup, params object[] data)
    {
        StartClock();
        UIPanelManager._Instance.ShowPanel(popup, data);
        // A minute is twice the limit of 30, so a clock that ran on would be at zero. After the
        // popup, 10 seconds bring it to 20, give or take a step.
        game.Host.Advance(60);
        Assert.Equal(30, game.ListData.timeLimitTotal);
        UIPanelManager._Instance.HidePanel(popup);
        game.Host.Advance(10);
        Assert.Equal(20, game.ListData.timeLimitTotal, 0.1);
    }

    [Fact]
    public void The_clock_stands_still_while_the_last_words_are_read()
    {
        WinAfterTalk(2);
        StartClock();

        game.WalkTo(Parrot);
        var left = game.ListData.timeLimitTotal;
        // The walk takes 7 seconds, which leaves about 23 of 30. The range proves that the clock
        // did run before the last words stopped it.
        Assert.InRange(left, 22, 29);
        for (var taps = 0; taps < 4; taps++)
        {
            game.Host.Advance(2);
            game.Host.Tap(new Vector2(540, 500));
        }

        game.Host.Advance(3);
        // About 11 seconds have passed since, and not one step of them may have been counted.
        Assert.Equal((left, true), (game.ListData.timeLimitTotal, game.ListData.completed));
    }

    /// <summary>
    /// The third tap closes the talk and cuts a wait of 5 seconds short, so the win is there within
    /// ten steps. A wait of 900 is not cut short.
    /// </summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(900, false)]
    public void Whoever_has_read_the_last_words_taps_on_to_the_applause(float time, bool won)
    {
        WinAfterTalk(time);
        game.WalkTo(Parrot);
        var talk = new Vector2(540, 500);
        for (var taps = 0; taps < 2; taps++) game.Host.Tap(talk);
        game.Host.Step(10);
        Assert.False(game.ListData.completed);
        game.Host.Tap(talk);
        game.Host.Step(10);
        Assert.Equal(won, game.ListData.completed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_the_room_or_the_case_after_the_last_words_has_won(bool leavesCase)
    {
        WinAfterTalk(5);
        game.WalkTo(Parrot);
        // Two taps leave the last words on the screen; a third would bring the win by itself.
        for (var taps = 0; taps < 2; taps++) game.Host.Tap(new Vector2(540, 500));
        game.Host.Step(10);
        if (!leavesCase) game.Panel.Invoke((int)DecodePanelMessage.EnterSubLevel, 1);
        else
        {
            UIPanelManager._Instance.ShowPanel(UICommon.DECODE_PAUSE_PANEL);
            game.Host.Advance(1);
            game.Tap(CaseScreen.Find<DecodePausePanel>().Object.AllBelow<ButtonPro>().Single(button => button.Object.Name == "exitBtn"));
        }

        game.Host.Step(10);
        Assert.True(game.ListData.completed);
        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.WIN_PANEL));
    }

    [Fact]
    public void A_case_that_fails_leaves_nobody_before_the_loading_bar()
    {
        UIPanelManager._Instance.ShowLoading(0.1f, LoadingMode.decode);
        game.Host.Advance(1);
        // The callback fails on purpose. The loading panel has to go all the same, and the log is
        // emptied because this error is expected.
        UIPanelManager._Instance.EndLoading(LoadingMode.decode, () => throw new InvalidOperationException("The case makes no sense."));
        game.Host.Advance(1);
        Assert.False(UIPanelManager._Instance.CheckPanelShow(UICommon.LOADING_PANEL));
        game.Log.Clear();
    }

    [Fact]
    public void Who_closes_the_game_before_the_map_meets_its_lesson_once_more()
    {
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.UnlockMap, true);
        // The first round shows the lesson, the second shows that it came back after the game was
        // closed without it being followed.
        for (var time = 0; time < 2; time++)
        {
            game.Host.Advance(0.5);
            Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.TUTORIAL_PANEL));
            game.CloseGameAndReturn();
        }

        // Tapping the button that the mask leaves open completes the lesson, and only that keeps
        // it away after the next start.
        game.Tap(CaseScreen.Find<TutorialPanel>().hollowMask.targetRect!.Object.Need<ButtonPro>());
        game.CloseGameAndReturn();
        Assert.False(UIPanelManager._Instance.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void Starting_again_forgets_what_was_found()
    {
        game.WalkTo(Desk);
        game.Host.Drag(game.Middle(Drawer), game.Middle(Drawer) - new Vector2(0, 120));
        game.Host.Tap(game.Middle(Key));
        game.Host.Advance(1);
        var old = game.Scene;
        game.Panel.Invoke((int)DecodePanelMessage.Restart);
        // The old scene has to be gone as soon as the message returns, before the host makes a
        // step.
        Assert.True(old.Gone());
        game.Host.Advance(2);
        UIPanelManager._Instance.HidePanel(UICommon.DECODE_TARGET_DETAIL_PANEL);
        Assert.Equal("- - - - - -", game.Places);
        game.WalkTo(Desk);
        // A drawer that was pulled out is no longer active, so this means that it is shut again.
        Assert.True(game.Scene.GetVoTriggerByID(Drawer)!.Object.ActiveInTree);
    }

    [Fact]
    public void Whoever_comes_back_to_the_game_finds_a_case_paused_but_not_its_loading()
    {
        Assert.True(IsPausedAfterBreak());
        // Without this the second check would still find the first pause panel.
        UIPanelManager._Instance.HidePanel(UICommon.DECODE_PAUSE_PANEL);
        game.Panel.Invoke((int)DecodePanelMessage.Restart);
        Assert.False(IsPausedAfterBreak());

        bool IsPausedAfterBreak()
        {
            game.Host.Minimise();
            game.Host.Restore();
            game.Host.Step(2);
            return UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL);
        }
    }

    [Fact]
    public void A_case_leaves_nothing_in_memory_when_the_player_leaves_it()
    {
        // The scene is touched only inside the called method, so no variable here keeps it alive
        // when the collector runs.
        var left = game.LeaveCaseAndReturn();
        GC.Collect();
        Assert.False(left.IsAlive);
    }

    private void StartClock()
    {
        (game.Config.timeLimit, game.Config.timeLimitValue) = (true, 30);
        // The case was opened before the limit was set, so its clock is prepared anew here and
        // then begun. The empty callbacks let it run out without consequences.
        LevelManager.Instance.TimeLimitInit(game.Config, game.ListData, _ => { }, () => { });
        LevelManager.Instance.TimeLimitBegin();
    }

    /// <summary>The parrot's last words win the case, some time after they were said.</summary>
    private void WinAfterTalk(float seconds)
    {
        var (listener, ending) = (game.Scene.GetVoTriggerByID(Books)!, game.Scene.GetVoTriggerByID(Table)!);
        // The wait doesn't run while its thing is hidden. It starts when the listener shows the
        // table, so the walk before the talk uses up none of its seconds.
        ending.Object.Active = false;
        ending.clauses = [new() { events = [new() { actionType = ActionType.WaitTime, waitTime = seconds, results = [new() { resultType = ResultType.LevelCompleted }] }] }];
        // The listener hears the call from the "parrot" dialog and shows the table through
        // showItems.
        listener.clauses = [new() { events = [new() { actionType = ActionType.Dialog_EffectCall, dialogAssetKey = "parrot", results = [new() { resultType = ResultType.ChangeSprite, showItems = [ending] }] }] }];
    }
}
