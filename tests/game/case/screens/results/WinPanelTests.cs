/*
 * Checks what happens between winning a case and leaving its win panel: the coins, the film that
 * doubles them, the reward box, and the way on to the next case. Each test starts its own
 * ResultsGame with as many cases won as it needs, calls Win, taps its way out and compares coins,
 * energy and open panels. Coins are compared with a balance taken before the win, since the
 * starting sum doesn't matter. The waits are part of the checks, because the panel pays and moves
 * on step by step.
 */
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.Results;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Standins;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Frame.Widgets;
using BrassKey.Game.Store.Rewards;
using BrassKey.Game.Store.Skins;

namespace BrassKey.Game.Tests.Case.Screens.Results;

public sealed class WinPanelTests
{
    /// <summary>While the coins fly every other way out is closed, or two screens open and the next case is paid for in vain.</summary>
    [Fact]
    public void A_case_is_paid_once_and_left_by_one_way()
    {
        using var game = new ResultsGame(solved: 1);
        var coins = Coins();
        game.Win("021");
        var panel = ResultsGame.Find<WinPanel>();
        // Three ways out are tapped without any time between them. The first one counts: the main
        // panel opens, no film poster appears, and the energy stays at 80 because the next case
        // was not entered.
        game.Tap(panel.closeBtn);
        game.Tap(panel.ADButton);
        Assert.False(ResultsGame.IsUp(nameof(PosterPanel)));
        game.Tap(panel.nextBtn);
        game.Wait(3);
        Assert.Equal((true, false), (ResultsGame.IsUp(UICommon.MAIN_PANEL), ResultsGame.IsUp(UICommon.DECODE_PANEL)));
        Assert.Equal((coins + 200, 80), (Coins(), PropertyManager.UserGetAP()));

        // Winning the same case again pays nothing, so the balance stays at 200 above the start
        // and the plain next button stands in place of the film. Going on to "025" takes the
        // energy from 80 to 75.
        game.Win("021");
        panel = ResultsGame.Find<WinPanel>();
        Assert.Equal((true, false), (panel.nextBtnNormal.Object.ActiveInTree, panel.ADButton.Object.ActiveInTree));
        game.Tap(panel.nextBtnNormal);
        game.Wait(2);
        Assert.Equal((true, "025"), (ResultsGame.IsUp(UICommon.DECODE_PANEL), ResultsGame.Cases.LevelSaveData.curLevelKey));
        Assert.Equal((coins + 200, 75), (Coins(), PropertyManager.UserGetAP()));
    }

    [Fact]
    public void The_back_key_waits_for_the_end_of_the_applause_and_nobody_who_leaves_is_asked_what_she_thinks()
    {
        using var game = new ResultsGame(solved: 4);
        var coins = Coins();
        // One second is still within the applause, where the back key must neither pay nor leave.
        game.Win("030", time: 1);
        game.Back();
        Assert.Equal(coins, Coins());
        var panel = ResultsGame.Find<WinPanel>();
        while (!panel.btnGroup.Active) game.Wait(0.1);
        game.Back();
        game.Wait(1);
        Assert.Equal((coins + 280, false), (Coins(), ResultsGame.IsUp(UICommon.RATE_PANEL)));
    }

    [Fact]
    public void A_word_about_the_borrowed_outfit_only_holds_up_the_way_to_the_next_case()
    {
        using var game = new ResultsGame(solved: 1);
        // These two flags bring up the panel about the borrowed outfit on the way out. It holds
        // the next case back until it is cancelled, after which the way goes on to "025" without
        // another tap on the win panel.
        SkinStoreManager.I.SkinSaveData.closeTrialMark = true;
        TutorialManager.TutorialData.decode_Open = true;
        game.Win("021");
        game.Tap(ResultsGame.Find<WinPanel>().nextBtn);
        game.Wait(3);
        Assert.False(ResultsGame.IsUp(UICommon.DECODE_PANEL));
        game.Tap(ResultsGame.Find<SkinStoreTrialPanel>().cancelBtn);
        game.Wait(2);
        Assert.Equal((true, "025"), (ResultsGame.IsUp(UICommon.DECODE_PANEL), ResultsGame.Cases.LevelSaveData.curLevelKey));
    }

    [Fact]
    public void What_the_next_case_lacks_is_said_when_the_coins_have_landed()
    {
        using var game = new ResultsGame(solved: 1);
        // With no energy the next case can't be paid for. The guide must not cover the flying
        // coins, so it is still absent 0.3 seconds after the tap and there 2 seconds later.
        PropertyManager.PropertySaveData.ap = 0;
        game.Win("021");
        game.Tap(ResultsGame.Find<WinPanel>().nextBtn);
        game.Wait(0.3);
        Assert.False(ResultsGame.IsUp(UICommon.AP_GUIDE_PANEL));
        game.Wait(2);
        Assert.True(ResultsGame.IsUp(UICommon.AP_GUIDE_PANEL));
    }

    [Fact]
    public void A_film_doubles_the_coins()
    {
        using var game = new ResultsGame(solved: 1);
        var coins = Coins();
        game.Win("021");
        var panel = ResultsGame.Find<WinPanel>();
        game.Tap(panel.ADButton);
        game.Wait(6);
        // The label doubles from 200 to 400 once the film is over. The balance is checked after
        // leaving, which is when the coins are paid out, and must hold 400 in all, not 200 and
        // then 400 more.
        Assert.Equal("+400", panel.coinValueText.Text);
        game.Tap(panel.closeBtn);
        game.Wait(3);
        Assert.Equal(coins + 400, Coins());
    }

    [Fact]
    public void The_third_case_opens_its_box_first_and_the_box_gives_once()
    {
        using var game = new ResultsGame(solved: 3);
        game.Win("030");
        var panel = ResultsGame.Find<BoxRewardPanel>();
        var win = ResultsGame.Find<WinPanel>();
        // The box covers the coins: their group stays hidden until the reward has been accepted.
        Assert.False(win.coinCon.ActiveInTree);

        // Choosing a box and closing straight away are two ways to take the reward. The list must
        // hold the id 1 a single time, or the box would have given twice.
        game.Tap(panel.boxImgs[2]);
        game.Tap(panel.closeBtn);
        game.Wait(1);
        Assert.Equal([1], ResultsGame.Cases.LevelSaveData.BoxRewardIds);
        game.Tap(ResultsGame.Find<RewardPanel>().okBtn);
        game.Wait(2);
        Assert.Equal((true, false), (win.coinCon.ActiveInTree, ResultsGame.IsUp(UICommon.REWARD_PANEL)));
        Assert.False(win.processCon.Object.ActiveInTree);
    }

    [Fact]
    public void A_game_that_ended_in_the_applause_makes_up_for_it_on_the_list()
    {
        using var game = new ResultsGame(solved: 3);
        // Builds the save of a game that ended after the win but before the payment: the case is
        // current and marked completed, yet its coins are missing. Opening the list must then pay
        // the 280 and show the box.
        var coins = Coins();
        (ResultsGame.Cases.LevelSaveData.curLevelKey, ResultsGame.Cases.GetLevelData("030")!.completed) = ("030", true);
        ResultsGame.Show(UICommon.LEVEL_PANEL);
        game.Wait(1);
        Assert.Equal((coins + 280, true), (Coins(), ResultsGame.IsUp(UICommon.BOX_REWARD_PANEL)));
    }

    [Fact]
    public void Whoever_plays_the_last_case_of_a_chapter_again_at_once_still_hears_of_the_murder()
    {
        using var game = new ResultsGame(solved: 10);
        game.Win("031");
        game.Tap(ResultsGame.Find<WinPanel>().restartBtn);
        // The button is found by its object name below the restart panel; Single throws if there
        // is not exactly one. Restarting skips the usual ways out, and the murder must be unlocked
        // all the same.
        game.Tap(ResultsGame.Find<DecodeRestartPanel>().Object.AllBelow<ButtonPro>().Single(button => button.Object.Name == "restartBtn"));
        game.Wait(2);
        Assert.True(ResultsGame.Cases.CheckMurderUnlock());
    }

    /// <summary>
    /// Goes through text and a double to get a plain int that can be compared and added to; a
    /// fraction would be cut off.
    /// </summary>
    private static int Coins() => (int)double.Parse(PropertyManager.UserGetProfit().ToString(), System.Globalization.CultureInfo.InvariantCulture);
}
