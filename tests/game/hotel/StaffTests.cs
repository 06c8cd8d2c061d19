/*
 * Checks how waiters choose their work, get hired, tire and rest, on the simulation alone. xUnit
 * creates the class anew for each test, so the constructor gives each one a fresh HotelGame with
 * two furnished rooms, and Dispose also fails a test if the game has gathered failures. The tests
 * hire through HotelTrade, move time with game.Pass or, while the hotel is closed, game.Close, and
 * read the outcome from WaiterManager and the saved data.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Staff;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>The staff at work, without pictures.</summary>
public sealed class StaffTests : IDisposable
{
    private const int Timo = 1;
    private const int Benno = 2;
    private const int Second = 100002;

    private readonly HotelGame game = new();

    public StaffTests()
    {
        TutorialManager.TutorialData.hotel_waiter = true;
        PropertyManager.UserAddProfit(new BigNum(5000), false);
        foreach (var room in new[] { FirstRoom, Second })
        {
            Assert.True(HotelTrade.BuyRoom(room));
            HotelTrade.SkipBuilding(room);
            HotelTrade.BuyPlace(room, FurnitureType.diningTable);
            game.Build();
        }
    }

    private static WaiterManager Staff => HotelManagers.I.WaiterManager;

    public void Dispose()
    {
        Assert.Empty(game.Failures);
        game.Dispose();
    }

    [Fact]
    public void Wishes_come_before_coins_and_nobody_goes_where_the_player_is()
    {
        Logic.SetTutorialRoomVisitor(FirstRoom);
        Data.GetRoomPurse(Second).Put(new BigNum(50), 0);
        var coins = Coins;
        // The player stands in the room with the wish, so the waiter has to take the coins in the
        // second room, although wishes rank higher.
        Staff.UserFocusRoom(FirstRoom, -1, true);
        HotelTrade.Hire(Timo, true);
        game.Pass(1);
        Assert.True(Staff.RoomHasAssignment(Second, -1));

        // She comes to where he is going: he turns round, and has a guest to serve now.
        Staff.UserFocusRoom(Second, -1, true);
        game.Pass(8);
        Assert.Equal(RoomState.free, Data.GetRoomSaveData(FirstRoom).CurRoomState);
        Assert.False(Data.ServicesTimeCold(HotelCommon.SERVICE_DEFAULT_UNLOCK[0]));
        // The coins still lie there because the player is now in that room.
        Assert.Contains(Second, Data.CoinRoom);

        Staff.UserFocusRoom(Second, -1, false);
        game.Pass(8);
        Assert.Empty(Data.CoinRoom);
        // This asks for more than the 50 put into the purse, so the guest served in the meantime
        // must have paid too.
        Assert.True(Coins > coins + 50);
    }

    [Fact]
    public void A_hasty_second_tap_hires_nobody_twice()
    {
        // There are diamonds for two hirings, so the second one isn't refused for lack of money,
        // and what remains shows that just one was charged.
        PropertyManager.UserAddDiamond(2 * Common.DIAMOND_PER_FURNITURE, false);
        Assert.True(HotelTrade.Hire(Timo, film: false));
        Assert.False(HotelTrade.Hire(Timo, film: false));
        Assert.Equal(Common.DIAMOND_PER_FURNITURE, PropertyManager.UserGetDiamond());
    }

    [Fact]
    public void They_work_rest_and_wait_to_be_hired_again_also_while_the_hotel_is_closed()
    {
        var timo = HotelManagers.I.HotelResources.GetWaiterData(Timo)!;
        HotelTrade.Hire(Timo, true);
        // After exactly workTime he still works. One second more sends him to rest.
        game.Pass(timo.workTime);
        Assert.Equal(WaiterStatus.work, Staff.GetWaiterStatus(Timo));
        Assert.Equal(timo.offlineMultiple[0], PropertyManager.PropertySaveData.offlineMulti);
        game.Pass(1);
        Assert.Equal(WaiterStatus.rest, Staff.GetWaiterStatus(Timo));
        game.Close(TimeSpan.FromSeconds(timo.restTime));
        Assert.Equal((WaiterStatus.idle, 0f), (Staff.GetWaiterStatus(Timo), PropertyManager.PropertySaveData.offlineMulti));

        // After enough hirings they stay for good.
        for (var hired = 1; hired < timo.adMax; hired++) HotelTrade.Hire(Timo, true);
        // The hiring at the start counts too, so the loop from 1 has brought the total to adMax.
        // With an adMax of 3 it would hire twice. Now even three days don't tire him.
        game.Close(TimeSpan.FromDays(3));
        Assert.Equal(WaiterStatus.work, Staff.GetWaiterStatus(Timo));

        // What is damaged costs one hiring at most.
        Data.WaiterSaveData.DataInfoPair[Benno] = null!;
        // Such a mark can't be read as a date, and Benno has no record at all. Both have to
        // survive the closing and opening that follow.
        Data.GetWaiterSaveDataInfo(Timo).markDT = "yesterday";
        game.Close();
        game.Pass(timo.workTime + 2);
        Assert.Equal((WaiterStatus.rest, WaiterStatus.idle), (Staff.GetWaiterStatus(Timo), Staff.GetWaiterStatus(Benno)));

        // Set back, the clock counts from now.
        HotelTrade.Hire(Timo, true);
        // His hiring now lies 30 days in the future. He must still rest after one workTime, not
        // work on until the clock has caught up.
        game.SetClock(game.Now.AddDays(-30));
        game.Pass(timo.workTime + 2);
        Assert.Equal(WaiterStatus.rest, Staff.GetWaiterStatus(Timo));
    }
}
