using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Plant;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>Somebody who sees to it that guests find what they wish for: orders what runs low, and fetches what is done.</summary>
internal static class PlantKeeper
{
    private const int Low = 6;
    private const int Batch = 15;

    private static HotelPlantManager Plant => HotelManagers.I.HotelPlantManager;

    /// <returns>Whether there was something to fetch that is needed.</returns>
    public static bool Fetch()
    {
        foreach (var (room, assignment) in Plant.HotelPlantSaveData.PlantAssignWithRoom)
        {
            if (!assignment.PlantProfitPair.Keys.Any(product => StockOf(product).count < Low)) continue;
            Plant.Collect(room);
            var purse = Data.GetRoomPurse(room);
            foreach (var flight in purse.Take()) purse.Landed(flight);
            return true;
        }

        return false;
    }

    /// <returns>Whether something was running low that can be made.</returns>
    public static bool Order()
    {
        foreach (var room in Data.RoomSaveDataPair.Values.Where(room => room.RoomType == RoomType.plant))
        {
            var lying = Plant.HotelPlantSaveData.GetAssignmentDataByRoom(room.ID).PlantProfitPair;
            foreach (var machine in room.CurFuncFurnSaveData.Where(machine => machine.openDisplay))
            {
                var product = HotelCommon.ToPlantType(machine.EquipType);
                var (stock, service) = (StockOf(product), HotelManagers.I.HotelResources.GetServiceDataByPlantType(product)!);
                if (stock.queue + stock.count + lying.GetValueOrDefault(product) >= Low || !IsAskedFor(service)) continue;
                var payable = (int)(PropertyManager.UserGetProfit().ToDouble() / service.cost);
                if (payable >= 1 && HotelTrade.OrderProducts(room.ID, product, Math.Min(Math.Min(Batch, payable), service.queueLimit - stock.queue))) return true;
            }
        }

        return false;
    }

    /// <summary>Whether a guest waits for it in vain.</summary>
    public static bool IsMissed(PlantEquipType product) =>
        StockOf(product).count == 0 && Data.DemandRoom.Exists(room => new GuestStay(Data.GetRoomSaveData(room)).Wish?.plantType == product);

    private static PlantOperateData StockOf(PlantEquipType product) => Plant.HotelPlantSaveData.GetOperateData(product);

    /// <summary>What the baths and the gym need is worth nothing before they are open.</summary>
    private static bool IsAskedFor(ServiceData service) => service.unlockLevel >= 0
        ? service.unlockLevel <= PropertyManager.UserStarLv()
        : Data.OpenRoom.Exists(room => Data.GetRoomSaveData(room).RoomType == (service.plantType == PlantEquipType.gym ? RoomType.gym : RoomType.spa));
}
