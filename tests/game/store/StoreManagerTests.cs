/*
 * Runs purchases, films and diamond spending through the static StoreManager inside a real game
 * and reads the outcome from PropertyManager, UserManager and the purchase ledger. Every test
 * opens its own StoreGame first, since the managers work on the game that is running. Paid
 * purchases reach the game through Tell or through the answer built from Owned; the other goods go
 * straight into StoreManager.Payment. Time moves only when a test moves the host or its clock, and
 * a restart shows what was really saved.
 */
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Store;

public class StoreManagerTests
{
    /// <summary>
    /// Asked anew at each use, so that no test holds on to a ledger from before a restart.
    /// </summary>
    private static PurchasesTokenData Ledger => StoreManager.PurchasesTokenData;

    [Fact]
    public void A_purchase_is_handed_out_once_however_often_it_is_told()
    {
        using var game = new StoreGame();
        game.Tell(InAppTransactionState.Purchasing, "a", Common.GOODS_DIAMOND_2);
        Assert.Equal(0, PropertyManager.UserGetDiamond());
        game.Tell(InAppTransactionState.Purchased, "a", Common.GOODS_DIAMOND_2);
        Assert.Equal(75, PropertyManager.UserGetDiamond());

        // A purchase that failed makes the game ask what else was paid.
        game.Owned["a"] = Common.GOODS_DIAMOND_2;
        // The failed purchase "g" makes the game fetch Owned, so the entries must stand there
        // before Tell. "a" was handed out already and its 75 diamonds count once; "c" names no
        // known product and gives nothing, yet it is noted in the ledger like the others. "g"
        // itself isn't noted.
        game.Owned["b"] = Common.GOODS_TIPS_3;
        game.Owned["c"] = "something else";
        game.Owned["d"] = Common.GOODS_GIFT;
        game.Owned["e"] = Common.GOODS_GIFT;
        game.Owned["f"] = Common.GOODS_NOADS;
        game.Tell(InAppTransactionState.Failed, "g", Common.GOODS_DIAMOND_4);
        // The second round reads the same sums after a restart, in which the platform offers the
        // same purchases again. The 1 hint and 200 of the coins are what a new game starts with.
        for (var start = 0; start < 2; start++)
        {
            Assert.Equal(75 + 50, PropertyManager.UserGetDiamond());
            Assert.Equal(1 + 12 + 3, PropertyManager.UserGetTips());
            Assert.Equal(new BigNum(2200), PropertyManager.UserGetProfit());
            Assert.True(UserManager.UserData.noads);
            Assert.Equal(["a", "b", "c", "d", "e", "f"], Ledger.Tokens);
            game.Restart(TimeSpan.FromHours(1));
        }
    }

    [Fact]
    public void Ten_films_a_day_pay_diamonds_with_a_pause_between()
    {
        using var game = new StoreGame(new DateTime(2030, 3, 4, 12, 0, 0, DateTimeKind.Local));
        for (var film = 1; film <= 12; film++)
        {
            // The second tap falls into the pause after the first film and must not count, so each
            // round adds one film at most, and none after the tenth.
            for (var tap = 0; tap < 2; tap++) Watch(game, GoodsEnum.diamond_1);
            Assert.Equal(Math.Min(film, 10), Ledger.adTimes);
            game.Host.Clock.Advance(TimeSpan.FromMinutes(2));
            game.Host.Step();
            // This limit is only about the pause: two minutes later it is off, even when the ten
            // films of the day are used up.
            Assert.False(StoreManager.DiamondPerLimit());
        }

        Watch(game, GoodsEnum.tip_1);
        // Ten films at 15 diamonds make 150. The film for a hint isn't held up by the diamond
        // limit: it lifts the hints from 1 to 2 and the day's total to 11.
        Assert.Equal((150, 2, 11), (PropertyManager.UserGetDiamond(), PropertyManager.UserGetTips(), Ledger.ADTIMES_ALL_DEILY));
    }

    [Theory]
    [InlineData("open")]
    [InlineData("closed")]
    [InlineData("film")]
    [InlineData("clock put back")]
    public void The_days_counters_turn_over_at_midnight(string meanwhile)
    {
        using var game = new StoreGame(new DateTime(2030, 3, 4, 23, 50, 0, DateTimeKind.Local));
        Watch(game, GoodsEnum.diamond_1);
        StoreManager.Payment(GoodsEnum.diamond_daily, true, 0, BigNum.Zero, null);
        StoreManager.Payment(GoodsEnum.diamond_daily, true, 0, BigNum.Zero, null);
        // The film pays 15 and the daily gift 10; the second request for the gift pays nothing.
        Assert.Equal(15 + 10, PropertyManager.UserGetDiamond());
        game.Host.Clock.Advance(TimeSpan.FromMinutes(5));
        game.Host.Step();
        // At about 23:55 it is still the same day, so nothing may have been reset yet. Six more
        // minutes lead past midnight.
        Assert.Equal((1, 1, true), (Ledger.adTimes, Ledger.ADTIMES_ALL_DEILY, Ledger.delayGift));

        var films = 0;
        switch (meanwhile)
        {
            case "open":
                game.Host.Clock.Advance(TimeSpan.FromMinutes(6));
                break;
            case "closed":
                game.Restart(TimeSpan.FromMinutes(6));
                break;
            case "film":
                // The film starts before midnight and ends after it, so it counts for the new day
                // and both counters end at 1 instead of 0.
                StoreManager.Payment(GoodsEnum.diamond_1, true, 0, BigNum.Zero, null);
                game.Host.Clock.Advance(TimeSpan.FromMinutes(6));
                films = 1;
                break;
            default:
                // Going back to an earlier date alone resets nothing. Twelve hours after that noon
                // a midnight passes on the changed clock, and then the counters turn over, though
                // the date is still earlier than that of the film.
                game.Host.Clock.SetWall(new DateTime(2029, 1, 1, 12, 0, 0, DateTimeKind.Local));
                game.Host.Step();
                Assert.Equal(1, Ledger.adTimes);
                game.Host.Clock.Advance(TimeSpan.FromHours(12));
                break;
        }

        game.Host.Step(3);
        Assert.Equal((films, films, false), (Ledger.adTimes, Ledger.ADTIMES_ALL_DEILY, Ledger.delayGift));
    }

    /// <summary>
    /// A new game has no diamonds, 1 hint, 80 stamina and 200 coins. So tip_5 gives 1 + 5 = 6
    /// hints, ap_60 gives 80 + 60 = 140 stamina and leaves 31 - 30 = 1 diamond. Where one diamond
    /// is missing, as with 1249 of 1250, everything stays as it was.
    /// </summary>
    [Theory]
    [InlineData(GoodsEnum.tip_5, 75, 75, 0, 6, 80, 200)]
    [InlineData(GoodsEnum.ap_60, 31, 30, 1, 1, 140, 200)]
    [InlineData(GoodsEnum.coins_1, 80, 80, 0, 1, 80, 2600)]
    [InlineData(GoodsEnum.coins_5, 1249, 1250, 1249, 1, 80, 200)]
    [InlineData(GoodsEnum.fur_xk, 59, 60, 59, 1, 80, 200)]
    public void Diamonds_pay_for_goods(GoodsEnum goods, int diamonds, int price, int left, int hints, int stamina, int coins)
    {
        using var game = new StoreGame();
        var tooFew = 0;
        PropertyManager.UserAddDiamond(diamonds, true);
        // The caller passes the price, and the last argument is called once if the diamonds don't
        // reach; having exactly the price is enough.
        StoreManager.Payment(goods, true, price, BigNum.Zero, () => tooFew++);
        Assert.Equal(diamonds < price ? 1 : 0, tooFew);
        Assert.Equal((left, hints, stamina), (PropertyManager.UserGetDiamond(), PropertyManager.UserGetTips(), PropertyManager.UserGetAP()));
        Assert.Equal(new BigNum(coins), PropertyManager.UserGetProfit());
    }

    [Fact]
    public void Furniture_waits_for_the_hotel()
    {
        using var game = new StoreGame();
        PropertyManager.UserAddDiamond(200, true);
        HotelManagers.I.HotelDataManager.FurnitureUnlock("ft_xy_chuang");
        // 200 - 90 = 110: the second tap on a set already bought costs nothing.
        for (var tap = 0; tap < 2; tap++) StoreManager.Payment(GoodsEnum.fur_xy, true, 90, BigNum.Zero, null);
        Assert.Equal(110, PropertyManager.UserGetDiamond());
        // Without the hotel's unlock data the bought pieces can't be handed out yet, so the set
        // has to wait, even over a restart.
        StoreManager.DealFurnitureSuitReady();
        game.Restart(TimeSpan.Zero);
        Assert.False(HotelManagers.I.HotelDataManager.FurnitureIsUnlock("ft_xy_hua"));

        HotelManagers.I.HotelResources.FurnitureUnlockDataPair =
            Common.FURNITURE_SUITS["inapp_fur_xy"].ToDictionary(id => id, id => new FurnitureUnLockData { ID = id, starReward = 2 });
        // With the data there, the first visit unlocks the pieces at 2 stars each, and the second
        // must not pay the stars again. The total of 12 is six pieces' worth.
        for (var visit = 0; visit < 2; visit++) StoreManager.DealFurnitureSuitReady();
        game.Restart(TimeSpan.Zero);
        Assert.True(HotelManagers.I.HotelDataManager.FurnitureIsUnlock("ft_xy_hua"));
        Assert.Equal(12, PropertyManager.UserStar());
    }

    private static void Watch(StoreGame game, GoodsEnum goods)
    {
        // Payment only starts the film; the reward is there once the host has moved on, so
        // balances are read after this.
        StoreManager.Payment(goods, true, 0, BigNum.Zero, null);
        game.Host.Advance(1.1);
    }
}
