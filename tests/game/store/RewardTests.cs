/*
 * Checks the pop-ups that hand out rewards: their queue, the flight of the coins, the reward after
 * a case and the daily offer of diamonds. Rewards enter the queue through EnqueueRewardPop, which
 * shows them one at a time in a single RewardPanel. Its OK button closes the current reward, runs
 * that reward's callback and makes way for the next. The tests let time pass between taps, because
 * panels and coins need it to come and go.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Store.Offers;
using BrassKey.Game.Store.Rewards;

namespace BrassKey.Game.Tests.Store;

public class RewardTests
{
    [Fact]
    public void Rewards_show_one_after_another()
    {
        using var game = new StoreGame();
        var closed = new List<string>();
        // The callback of the first reward queues another one while three are still waiting. It
        // has to go to the end, so its "+60" is seen last.
        Queue(GoodsEnum.diamond_2, () =>
        {
            closed.Add("diamonds");
            Queue(GoodsEnum.ap_60, () => closed.Add("stamina"));
        });
        Queue(GoodsEnum.tip_5, () => closed.Add("hints"));
        StoreGame.Panels.EnqueueRewardPop(IncentiveType.ap, GoodsEnum.apGift, null, null, () => closed.Add("gift"));
        // Here the sum is given, and 2500000 is shortened to "+2.5M". The rewards before it pass
        // null, and their amounts follow from the goods: diamond_2 shows "+75".
        StoreGame.Panels.EnqueueRewardPop(IncentiveType.coin, GoodsEnum.none, new BigNum(2500000), null, () => closed.Add("coins"));
        // The panel is looked up once, since the same one shows all five rewards.
        var panel = StoreGame.Find<RewardPanel>();
        foreach (var amount in new[] { "+75", "+5", "+9999", "+2.5M", "+60" })
        {
            game.Host.Advance(1);
            Assert.Equal(amount, panel.gizmos.valueText.text);
            game.Tap(panel.okBtn);
        }

        Assert.Equal(["diamonds", "hints", "gift", "coins", "stamina"], closed);
        Assert.False(StoreGame.Panels.CheckPanelShow(UICommon.REWARD_PANEL));
        game.Host.Advance(3);
        Assert.False(StoreGame.Panels.CheckPanelShow(UICommon.TIPS_REWARD_PANEL));

        static void Queue(GoodsEnum goods, Action then) => StoreGame.Panels.EnqueueRewardPop(goods.Kind(), goods, null, null, then);
    }

    [Fact]
    public void A_reward_waits_for_the_end_of_a_lesson()
    {
        using var game = new StoreGame();
        StoreGame.Panels.ShowPanel(UICommon.TUTORIAL_PANEL, TutMode.none);
        StoreGame.Panels.EnqueueRewardPop(IncentiveType.diamond, GoodsEnum.diamond_daily, 5);
        game.Host.Advance(1);
        Assert.False(StoreGame.Panels.CheckPanelShow(UICommon.REWARD_PANEL));
        StoreGame.Panels.HidePanel(UICommon.TUTORIAL_PANEL);
        // One step after the lesson has closed is enough; the reward needs no further call.
        game.Host.Step();
        Assert.True(StoreGame.Panels.CheckPanelShow(UICommon.REWARD_PANEL));
    }

    [Fact]
    public void Coins_are_seen_until_the_last_of_them_have_landed()
    {
        using var game = new StoreGame();
        // Two rewards are collected in quick succession, so the coins of the second set off while
        // those of the first are still flying.
        for (var reward = 0; reward < 2; reward++) StoreGame.Panels.EnqueueRewardPop(IncentiveType.coin, GoodsEnum.none, new BigNum(100));
        for (var reward = 0; reward < 2; reward++) game.Tap(StoreGame.Find<RewardPanel>().okBtn);
        // At 0.6 seconds the coins must still be seen, at 1.6 seconds no longer.
        game.Host.Advance(0.6);
        Assert.True(StoreGame.Panels.CheckPanelShow(UICommon.TIPS_REWARD_PANEL));
        game.Host.Advance(1);
        Assert.False(StoreGame.Panels.CheckPanelShow(UICommon.TIPS_REWARD_PANEL));
    }

    /// <summary>
    /// The wallet holds 200 apart from the case. Collecting gives 200 + 500 = 700, the film 200 + 2
    /// * 500 = 1200, and a case without coins leaves 200.
    /// </summary>
    [Theory]
    [InlineData(500, "collect", 700)]
    [InlineData(500, "double", 1200)]
    [InlineData(0, "collect", 200)]
    [InlineData(0, "go back", 200)]
    public void A_cases_coins_are_paid_once(int coins, string choice, int wallet)
    {
        using var game = new StoreGame();
        var panel = (MultiRewardPanel)StoreGame.Panels.ShowPanel(UICommon.MULTI_REWARD_PANEL, coins, 0, "021");
        // Going back must pay just as the button does.
        if (choice == "go back") game.Host.Back();
        else game.Tap(choice == "double" ? panel.ADButton.thisBtn : panel.closeBtn);
        game.Host.Advance(1);
        Assert.False(StoreGame.Panels.CheckPanelShow(UICommon.MULTI_REWARD_PANEL));
        Assert.Equal(new BigNum(wallet), PropertyManager.UserGetProfit());
        // Only the film makes it another sum than the one she has read.
        Assert.Equal(choice == "double", StoreGame.Panels.CheckPanelShow(UICommon.REWARD_PANEL));
    }

    [Fact]
    public void The_offer_of_diamonds_comes_back_at_midnight()
    {
        // The game starts a minute before local midnight, when the offers of the day are counted
        // anew.
        using var game = new StoreGame(new DateTime(2030, 3, 4, 23, 59, 0, DateTimeKind.Local));
        // All ten offers of the day are used up, so the panel shows the time left instead of an
        // offer.
        StoreManager.PurchasesTokenData.adTimes = 10;
        var panel = (DiamondGuidePanel)StoreGame.Panels.ShowPanel(UICommon.DIAMOND_GUIDE_PANEL);
        game.Host.Advance(1);
        // About 59 seconds remain. Only the beginning is compared, so a second more or less does
        // no harm.
        Assert.StartsWith("00:00:5", panel.adText.text, StringComparison.Ordinal);
        game.Host.Clock.Advance(TimeSpan.FromMinutes(1));
        game.Host.Step(2);
        // Past midnight the count is back at 0 of 10, with the panel open all the while.
        Assert.Equal("+15 diamonds\n(0/10)", panel.adText.text);
        game.Tap(panel.ADButton.thisBtn);
        game.Host.Advance(1);
        Assert.Equal(15, PropertyManager.UserGetDiamond());
        // Right after a film the next one has to wait, with just under two minutes left a second
        // later.
        Assert.StartsWith("00:01:5", panel.adText.text, StringComparison.Ordinal);
    }
}
