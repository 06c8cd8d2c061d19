/*
 * Loads the hotel's tables for both plant variants and samples what they hold: worker counts,
 * furniture, waiting times, room names and services. The variant is set before LoadTables, whose
 * callback reports the end.
 */
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class TablesTests
{
    [Theory]
    [InlineData(ABType_plant.A, 0)]
    [InlineData(ABType_plant.B, 5)]
    public void The_house_opens_with_and_without_a_plant(ABType_plant plant, int workers)
    {
        using var game = new FrameGame(realHotel: true);
        ABTestManager.ABType_Plant = plant;
        var (resources, isComplete) = (new HotelResources(), false);
        resources.LoadTables(complete => isComplete = complete);
        // Loading goes on over several steps of the host, so the callback is checked only after
        // them.
        game.Host.Step(4);
        Assert.True(isComplete);
        Assert.Equal(workers, resources.NPCDisplayDataWithIDPairs!.Count);
        Assert.NotNull(resources.GetFurnitureDisplayDataByPlantType(PlantEquipType.hamburger));
        // The IDs 1, 99 and 0 must give 8, 6 and 0.
        Assert.Equal((8, 6, 0), (resources.GetDemandTimeCold(1), resources.GetDemandTimeCold(99), resources.GetDemandTimeCold(0)));
        Assert.All(HotelCrossResources.RoomDataList!, room => Assert.NotNull(I18n.GetTextOrNull(room.NameKey)));
        Assert.Equal(["water", "xq_sw_hanbao"], resources.GetServiceKeysWithStarLv(1));
    }
}
