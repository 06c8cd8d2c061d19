/*
 * Runs the order panel against the real tables and taps its buttons through the host, with time
 * moved on by hand. Variant B is chosen before the tables load, five hamburgers are queued
 * beforehand, and the panel's figures are then compared with the order and the wallet.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Plant;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Plant;

namespace BrassKey.Game.Tests.Hotel;

public sealed class PlantPanelTests : RealGame
{
    private const int Kitchen = 100101;

    [Fact]
    public void A_finger_that_rests_orders_as_much_as_the_machine_takes_on_and_no_more()
    {
        Open(() => { });
        ABTestManager.ABType_Plant = ABType_plant.B;
        var isThere = false;
        // Loading ends in a callback, so the host has to be stepped until it has come; the lines
        // below read the tables.
        HotelManagers.I.HotelResources.LoadTables(_ => isThere = true);
        while (!isThere) Host.Step();
        var burger = HotelManagers.I.HotelResources.GetServiceDataByPlantType(PlantEquipType.hamburger)!;
        var order = HotelPlantManager.I.HotelPlantSaveData.GetOperateData(burger.plantType);
        HotelPlantManager.I.PlantUnlock(burger.plantType);
        order.Order(5);
        var coins = PropertyManager.UserGetProfit();

        Panels.ShowPanel(UICommon.PLANT_OPERATE_PANEL, burger, Kitchen);
        Host.Advance(0.5);
        var panel = Find<PlantOperatePanel>();
        Host.Tap(panel.addBtn.Rect.WorldPosition);
        Host.Advance(0.2);
        // The panel starts at one, so a short tap gives two.
        Assert.Equal("2", panel.operateNumText.Text);
        Host.Press(panel.addBtn.Rect.WorldPosition);
        Host.Advance(3);
        Host.Lift(panel.addBtn.Rect.WorldPosition);
        Host.Advance(0.2);
        // Three seconds of holding stop at 15, because the queue holds 20 and 5 are in it already.
        Assert.Equal("15", panel.operateNumText.Text);
        Host.Tap(panel.okBtn.Rect.WorldPosition);
        Host.Advance(0.2);
        // 5 + 15 = 20 queued, and 15 hamburgers at 10 coins each cost 150.
        Assert.Equal((20, coins - new BigNum(150)), (order.queue, PropertyManager.UserGetProfit()));
    }
}
