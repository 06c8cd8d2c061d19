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
    private const PlantEquipType Hamburger = PlantEquipType.hamburger;

    private readonly HotelGame game = new(ABType_plant.B);

    private static HotelPlantManager Plant => HotelManagers.I.HotelPlantManager;

    private static PlantOperateData Order => Plant.HotelPlantSaveData.GetOperateData(Hamburger);

    private static int Lying => Plant.HotelPlantSaveData.GetAssignmentDataByRoom(Kitchen).PlantProfitPair.GetValueOrDefault(Hamburger);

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
        const int Ordered = 4;
        OpenKitchen();
        var coins = Coins;
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, Ordered));
        Assert.Equal(10 * Ordered, coins - Coins, 1);
        game.SetClock(game.Now.AddSeconds(seconds - 1));
        game.Pass(1);
        Assert.Equal(made, Lying);

        game.SetClock(game.Now.AddHours(-1));
        game.Pass(60);
        game.Close(TimeSpan.FromHours(2));
        Assert.Equal((Ordered, 0, 0, 20), (Lying, Order.queue, Order.mission, Order.count));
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
        Assert.False(HotelTrade.OrderProducts(Kitchen, Hamburger, 8));
        Assert.True(HotelTrade.OrderProducts(Kitchen, Hamburger, 7));
        Assert.Equal((20, 22), (Order.queue, Order.mission));
        game.Pass(109);
        Assert.Equal((20, 2), (Lying, Order.queue));
        Plant.CompletedPlantAssign(Kitchen);
        Assert.Equal((22, 0), (Lying, Order.queue));
    }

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
