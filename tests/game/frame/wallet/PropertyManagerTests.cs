/*
 * Checks the player's wallet: stamina, coins, stars, and what the hotel earns while nobody plays.
 * The tests change it through the static PropertyManager, then move the clock of the FrameGame or
 * restart the game, and read the result from the save data. A full wallet holds 80 stamina, and
 * below that limit one point comes back every two minutes. The hotel earns 11 coins a minute at
 * the plain rate.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Frame.Wallet;

public sealed class PropertyManagerTests : IDisposable
{
    private readonly FrameGame game = new();

    /// <summary>
    /// Asked for anew at each use, because a restart may put another object in its place.
    /// </summary>
    private static PropertySaveData Data => PropertyManager.PropertySaveData;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A point takes 120 seconds. 600 seconds bring 50 to 55, while 100 seconds bring nothing. A
    /// long absence stops at 80, a stock of 100 is neither raised nor cut, and a mark that lies in
    /// the future (minus 900,000 seconds) takes nothing away.
    /// </summary>
    [Theory]
    [InlineData(79, 130, 80, 80)]
    [InlineData(50, 600, 55, 56)]
    [InlineData(50, 100, 50, 50)]
    [InlineData(10, 900_000, 80, 80)]
    [InlineData(100, 900_000, 100, 100)]
    [InlineData(50, -900_000, 50, 50)]
    public void Stamina_comes_back_while_the_game_is_closed(int before, int seconds, int atStart, int soonAfter)
    {
        Data.ap = before;
        Data.apMarkDT = Utils.GetDateTimeStr(game.Host.Clock.Now.AddSeconds(-seconds));
        // The mark set back by hand has to be saved before the restart, which reads the wallet
        // from what was stored.
        PropertyManager.SaveProperty();
        game.Restart();
        Assert.Equal(atStart, Data.ap);
        game.Host.Step(3);
        Assert.Equal(soonAfter, Data.ap);
        Assert.Equal(soonAfter < 80, Data.showTimmer);
        // At or above the limit no further point is due, so these rows end here.
        if (soonAfter == 80 || soonAfter == 100) return;
        // One second more than a point takes.
        game.Host.Advance(121);
        Assert.Equal(soonAfter + 1, Data.ap);
    }

    [Fact]
    public void Stamina_comes_back_while_the_machine_sleeps_and_when_its_clock_is_set_back()
    {
        // 80 less 60 leaves 20, and an hour brings 30 points, hence the 50 below.
        PropertyManager.UserReduceAP(60, true);
        Assert.Contains("""message 2 1 {"item":"Level_unlock","num":60,"price":2}""", game.Reported());
        game.Host.Clock.Advance(TimeSpan.FromHours(1));
        game.Host.Step();
        Assert.Equal(50, Data.ap);

        // The wall clock jumps back a year, yet the next point still comes after two minutes of
        // real waiting.
        game.Host.Clock.SetWall(game.Host.Clock.Now.AddYears(-1));
        game.Host.Advance(121);
        Assert.Equal(51, Data.ap);
    }

    [Fact]
    public void Stamina_above_the_limit_stops_the_wait()
    {
        var heard = new List<TimeSpan>();
        PropertyManager.UserReduceAP(10, false);
        // Both delegates have the same target and method and so are equal. The single entry
        // expected below shows that a listener added twice is called once.
        PropertyManager.AddApCallBack(heard.Add);
        PropertyManager.AddApCallBack(heard.Add);
        // The stock goes 70, 100, 97. It is still above 80 after the last payment, so no new wait
        // may begin and nothing more is heard.
        PropertyManager.UserAddAP(30, false);
        PropertyManager.UserReduceAP(3, false);
        game.Host.Step(5);
        Assert.Equal([TimeSpan.FromMinutes(2)], heard);
        Assert.Equal((97, false), (Data.ap, Data.showTimmer));
    }

    [Fact]
    public void Small_payments_reach_a_rich_player_too()
    {
        // This stands for 3,000,000, beside which a payment of 100 is tiny. Fifty of them must
        // still add up to 5,000, and the restart halfway shows that saving loses none of it.
        PropertyManager.UserAddProfit(new BigNum(3, 2), true);
        for (var payment = 0; payment < 25; payment++) PropertyManager.UserAddProfit(new BigNum(100), true);
        game.Restart();
        for (var payment = 0; payment < 25; payment++) PropertyManager.UserAddProfit(new BigNum(100), true);
        Assert.Equal(3_005_000, PropertyManager.UserGetProfit().ToDouble(), 3);
    }

    [Fact]
    public void The_hotel_earns_up_to_its_limit_while_the_player_is_away()
    {
        // With no room lived in there is nothing to earn, so no mark is set.
        PropertyManager.SetOfflineDT();
        Assert.Null(Data.offlineMarkDT);
        HotelManagers.I.HotelDataManager.LivingRoom.Add(100001);
        PropertyManager.SetOfflineDT();
        game.Restart(TimeSpan.FromHours(5));
        game.Host.Step();

        // Five hours away count as two: 120 minutes at 11 coins make 1320.
        Assert.Equal(new BigNum(1320), PropertyManager.GetOfflineProfit(false));
        Assert.Equal(0, Data.totalSecond);
        // Asking with true writes down the 7200 seconds counted, asking with false leaves them at
        // 0. A second call must not add them again.
        Assert.Equal(new BigNum(1320), PropertyManager.GetOfflineProfit(true));
        Assert.Equal(new BigNum(1320), PropertyManager.GetOfflineProfit(true));
        Assert.Equal(7200, Data.totalSecond);

        PropertyManager.ClearOffline();
        Assert.Equal(BigNum.Zero, PropertyManager.GetOfflineProfit(false));
    }

    [Fact]
    public void Each_stretch_of_time_counts_at_its_own_rate()
    {
        game.Host.Step();
        PropertyManager.ClearOffline();
        game.Host.Clock.Advance(TimeSpan.FromMinutes(10));
        // A change of rate has to settle the time before it at the old rate. The three stretches
        // run at 1, 2 and 4 times 11 coins, which makes 770. If the last rate were used for all
        // thirty minutes it would be 1320.
        PropertyManager.SetOfflineMulti(1, RoomType.plus, false, false);
        game.Host.Clock.Advance(TimeSpan.FromMinutes(10));
        PropertyManager.SetEventMulti(2);
        game.Host.Clock.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal(11 * (10 + 20 + 40), PropertyManager.GetOfflineProfit(false).ToDouble(), 2);

        // A clock that is set back takes nothing away and doesn't stop the income, whether the game is open or closed.
        game.Host.Clock.SetWall(game.Host.Clock.Now.AddHours(-3));
        Assert.Equal(11 * (10 + 20 + 40), PropertyManager.GetOfflineProfit(false).ToDouble(), 2);
        game.Host.Clock.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal(11 * (10 + 20 + 80), PropertyManager.GetOfflineProfit(false).ToDouble(), 2);
        // The game is opened three hours earlier than it was closed. The 1210 coins must survive,
        // compared here to the whole coin.
        game.Restart(TimeSpan.FromHours(-3));
        game.Host.Step();
        Assert.Equal(11 * (10 + 20 + 80), PropertyManager.GetOfflineProfit(false).ToDouble(), 0);
    }

    [Fact]
    public void Enough_stars_raise_the_level_once()
    {
        game.Host.Step(2);
        game.Reported();
        // The first level needs ten stars, so nine open no panel.
        PropertyManager.UserAddStar(9, true);
        Assert.Empty(game.Panels);
        PropertyManager.UserAddStar(1, true);
        // Asked once more, to show that the same ten stars don't raise the level twice.
        PropertyManager.DealStar();
        Assert.Equal(["StarLevelUpPanel 0"], game.Panels);
        Assert.Contains("event UMeng kd_star starLevel=1", game.Reported());
        game.Restart();
        game.Host.Step();
        Assert.Equal((10, 1), (Data.star, Data.starLevel));
        Assert.Equal(2, PropertyManager.GetProfitMulti());
    }

    [Fact]
    public void Only_a_long_absence_is_spoken_of()
    {
        PropertyManager.ClearOffline();
        // Ten minutes to the second are still too short; one second more is enough.
        game.Host.Clock.Advance(TimeSpan.FromMinutes(10));
        TutorialManager.TutorialData.hotel_offline = true;
        Assert.False(PropertyManager.ShowOfflinePanel());
        game.Host.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.True(PropertyManager.ShowOfflinePanel());
        Assert.Equal(["OfflinePanel"], game.Panels);
    }

    [Fact]
    public void Outfits_raise_the_limit_for_good()
    {
        PropertyManager.SetSkinMulti(5, 0, 0, 0.05f);
        // The smaller bonus comes second and must neither replace the 5 nor be added to it: the
        // limit is 85, not 83 or 88. The stock is filled up to the new limit as well.
        PropertyManager.SetSkinMulti(3, 0, 0, 0.05f);
        game.Restart();
        Assert.Equal((85, 85, false), (Data.ap, Common.REAL_AP_RECOVER_LIMIT, Data.showTimmer));
    }

    [Fact]
    public void Amounts_can_be_reported()
    {
        Assert.Equal(
            "coins:1.5K,Diamonds:20,:5",
            PropertyManager.GetProfitString(new Dictionary<LevelRewardType, object>
            {
                [LevelRewardType.coin] = new BigNum(1500),
                [LevelRewardType.diamond] = 20,
                [LevelRewardType.star] = 5,
            }));
        // Without amounts of their own, the kinds are written with fixed ones.
        Assert.Equal("coins:200,stamina:80,hint:1", PropertyManager.GetProfitString(LevelRewardType.coin, LevelRewardType.stamina, LevelRewardType.hint));
        Assert.Equal(string.Empty, PropertyManager.GetProfitString());
    }
}
