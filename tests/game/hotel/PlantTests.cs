/*
 * Checks the kitchen's orders from payment to stock, in variant B and across moves to A and back.
 * A paid hamburger is first queued, then lies in the room when its six seconds are over, and
 * reaches the stock only through Collect. Most tests start with OpenKitchen, order through
 * HotelTrade, move the clock with Pass or SetClock, and compare Lying with the fields of Order.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Plant;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class PlantTests : IDisposable
{
    private const int Kitchen = 100101;
    private const int SecondRoom = 100002;
    private const PlantEquipType Hamburger = PlantEquipType.hamburger;

    private readonly HotelGame game = new(ABType_plant.B);

    private static HotelPlantManager Plant => HotelManagers.I.HotelPlantManager;

    private static PlantOperateData Order => Plant.HotelPlantSaveData.GetOperateData(Hamburger);

    /// <summary>
    /// A product with no entry counts as 0, so this can be read before anything is made.
    /// </summary>
    private static int Lying => Plant.HotelPlantSaveData.GetAssignmentDataByRoom(Kitchen).PlantProfitPair.GetValueOrDefault(Hamburger);

    /// <summary>
    /// Runs after each test case, so a failure that the game only noted still fails the test.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(game.Failures);
        game.Dispose();
    }

    /// <summary>A hamburger takes six seconds.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(6, 1)]
    [InlineData(23, 3)]
    [InlineData(24, 4)]
    [InlineData(-9000, 0)]
    [InlineData(9000, 4)]
    public void An_order_brings_what_was_paid_whatever_the_clock_does(int seconds, int made)
    {
        // At 23 seconds three are done, as the fourth needs 24; 9000 seconds bring four and not
        // 1500, because no more than the order is made.
        const int Ordered = 4;
        OpenKitchen();
        var coins = Coins;
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, Ordered));
        Assert.Equal(10 * Ordered, coins - Coins, 1);
        // The clock jumps to one second before the goal and the last second is played, so that the
        // hotel takes a step and notices the jump.
        game.SetClock(game.Now.AddSeconds(seconds - 1));
        game.Pass(1);
        Assert.Equal(made, Lying);

        game.SetClock(game.Now.AddHours(-1));
        game.Pass(60);
        game.Close(TimeSpan.FromHours(2));
        // All four lie in the kitchen, yet the stock is still the 20 it began with, since nobody
        // has collected.
        Assert.Equal((Ordered, 0, 0, 20), (Lying, Order.queue, Order.mission, Order.count));
        // The second call finds nothing lying and must not add the four again: 20 + 4 = 24.
        Plant.Collect(Kitchen);
        Plant.Collect(Kitchen);
        game.Close();
        Assert.Equal((0, 20 + Ordered), (Lying, Order.count));
    }

    [Fact]
    public void A_machine_takes_on_only_so_much()
    {
        Assert.False(HotelTrade.OrderProducts(Kitchen, Hamburger, 1));
        OpenKitchen();
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, 15));
        game.Pass(13);
        // After 13 seconds two of the 15 are done and 13 are queued. Eight more would make 21, one
        // above the limit of 20; seven fit exactly.
        Assert.False(HotelTrade.OrderProducts(Kitchen, Hamburger, 8));
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, 7));
        // The queue counts what is still to be made, the mission all 15 + 7 = 22 that were
        // ordered.
        Assert.Equal((20, 22), (Order.queue, Order.mission));
        game.Pass(109);
        // 13 + 109 = 122 seconds make 20 hamburgers, which leaves two for CompletedPlantAssign to
        // finish at once.
        Assert.Equal((20, 2), (Lying, Order.queue));
        Plant.CompletedPlantAssign(Kitchen);
        Assert.Equal((22, 0), (Lying, Order.queue));
    }

    [Fact]
    public void Who_sets_the_clock_back_waits_for_no_hamburger_twice()
    {
        OpenKitchen();
        HotelTrade.OrderProducts(Kitchen, Hamburger, 20);
        game.Pass(109);
        // 18 hamburgers take 108 seconds, so the nineteenth has just begun when the clock goes
        // back an hour. Thirteen more seconds are enough for the last two, and the 18 stay made.
        Assert.Equal((18, 2), (Lying, Order.queue));
        game.SetClock(game.Now.AddHours(-1));
        game.Pass(13);
        Assert.Equal((20, 0), (Lying, Order.queue));
    }

    [Fact]
    public void A_house_can_do_without_its_plant_for_a_while()
    {
        OpenKitchen();
        HotelTrade.OrderProducts(Kitchen, Hamburger, 10);
        game.Pass(13);
        HotelTrade.BuyRoom(SecondRoom);
        HotelTrade.SkipBuilding(SecondRoom);

        // Variant A runs without the plant while the kitchen's record, with eight hamburgers still
        // to make, stays in the save.
        game.Move(ABType_plant.A);
        game.Pass(700);
        game.Close();
        Assert.Equal([FirstRoom, SecondRoom], Data.OpenRoom.Order());
        Assert.Equal(2, Data.GuestCount);
        // Once each time that the hotel opens.
        Assert.Equal(2, game.Log.Count(entry => entry.Text.Contains($"{Kitchen}")));

        game.Move(ABType_plant.B);
        // The 700 seconds under A count for the order too: all ten are done on return, and none
        // has slipped into the stock uncollected.
        Assert.Equal((10, 0, 20), (Lying, Order.queue, Order.count));
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, 1));
        Assert.Equal(2, Data.GuestCount);
    }

    [Fact]
    public void A_house_without_a_plant_gets_one_below_its_rooms()
    {
        game.Move(ABType_plant.A);
        PropertyManager.UserAddProfit(new BigNum(9000), false);
        foreach (var id in new[] { FirstRoom, SecondRoom })
        {
            HotelTrade.BuyRoom(id);
            game.Build();
            HotelTrade.SkipBuilding(id);
            HotelTrade.BuyPlace(id, FurnitureType.diningTable);
        }

        game.Pass(700);
        game.Move(ABType_plant.B);
        var room = Data.GetRoomSaveData(SecondRoom);
        // The guest came under A, and its wish has to be servable after the move to B.
        Logic.InvokeVisitorDemand(room, null);
        Assert.Equal((2, RoomVisitorState.action), (Data.GuestCount, room.RoomVisitorState));
        Assert.True(HotelTrade.BuyRoom(Kitchen));
        Assert.True(HotelTrade.SkipBuilding(Kitchen));
    }

    /// <summary>
    /// Buys the first room before the kitchen and builds the floors in between. Only the last
    /// purchase is asserted; it needs the steps before it to have worked.
    /// </summary>
    private void OpenKitchen()
    {
        PropertyManager.UserAddProfit(new BigNum(9000), false);
        HotelTrade.BuyRoom(FirstRoom);
        game.Build();
        HotelTrade.BuyRoom(Kitchen);
        HotelTrade.SkipBuilding(Kitchen);
        Assert.True(HotelTrade.BuyPlace(Kitchen, FurnitureType.plantMachine));
    }
}
