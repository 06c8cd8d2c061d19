/*
 * Compares the plant rooms with the services they supply and yields one sentence per mistake,
 * lazily, while the caller enumerates.
 */
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Tables;

namespace BrassKey.Workbench.Checks.Hotel;

/// <summary>What the house's own plant makes has to be there when guests ask for it, and to pay.</summary>
internal static class PlantCheck
{
    public static IEnumerable<string> Run(HotelTables tables)
    {
        var rooms = tables.Rooms.Where(room => room.roomType == RoomType.plant).ToList();
        foreach (var room in rooms.Where(room => room.displayID != room.ID)) yield return $"plant room {room.ID} has to name its picture like itself.";
        foreach (var product in tables.Services)
        {
            // The first plant room with a fitting machine counts as the maker, and its level is
            // the one compared below. A negative unlockLevel skips that comparison.
            var maker = rooms.Find(room => room.furnitures.Exists(machine => HotelCommon.ToPlantType(machine.equipType) == product.plantType));
            if (maker is null) yield return $"no machine makes \"{product.ID}\".";
            else if (product.unlockLevel >= 0 && maker.unlockLevelLimit > product.unlockLevel)
                yield return $"guests ask for \"{product.ID}\" from star level {product.unlockLevel} on, and its machine comes at {maker.unlockLevelLimit}.";
            // Exactly half is too much already: a cost of 5 against a profit of 10 is reported,
            // against 11 it passes.
            if (product.cost * 2 >= product.profit || product.queueLimit < 1 || product.cd <= 0) yield return $"\"{product.ID}\" has to cost less than half of what it pays, with a queue and a time.";
        }
    }
}
