/*
 * Hands open work to free waiters on each update: wishes in the order of Data.DemandRoom, then
 * coins for whoever is left. Serve asks the room's presenter which work a seat needs, and
 * SpawnWaiter assigns it.
 */
namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>Work for the staff: wishes first, then coins.</content>
public sealed partial class HotelLogicManager
{
    private static void WaiterControl()
    {
        var free = Hotel.WaiterManager.WaiterList;
        for (var i = 0; i < Data.DemandRoom.Count && free.Count > 0; i++)
        {
            var room = Data.DemandRoom[i];
            // A room without a seat list is served as a whole, as seat -1.
            if (!Data.DemandRoomSeats.TryGetValue(room, out var seats)) Serve(room, -1);
            else for (var k = 0; k < seats.Count && free.Count > 0; k++) Serve(room, seats[k]);
        }

        for (var i = 0; i < Data.CoinRoom.Count && free.Count > 0; i++) SpawnWaiter(Data.CoinRoom[i], WaiterAssignmentType.coin, -1);
    }

    private static void Serve(int room, int seat)
    {
        if (Hotel.HotelLogicManager.GetRoomDisplay(room)?.GetAssignTypeWithSeat(seat) is (true, var type)) SpawnWaiter(room, type, seat);
    }

    /// <summary>
    /// Needs a WaiterList that isn't empty, since its first entry is taken. A place that has an
    /// assignment is skipped, so repeated updates don't send a second waiter.
    /// </summary>
    private static void SpawnWaiter(int roomID, WaiterAssignmentType assignmentType, int seatIndex)
    {
        var staff = Hotel.WaiterManager;
        if (staff.RoomHasAssignment(roomID, seatIndex) || Hotel.HotelLogicManager.GetRoomDisplay(roomID) is not { } display) return;
        if (staff.PopWaiterWithID(staff.WaiterList[0], out var isNew) is not { } waiter) return;
        staff.AssignTask(new WaiterAssignment { seatIndex = seatIndex, roomDisplay = display, waiter = waiter, type = assignmentType, resetPos = isNew });
    }
}
