/*
 * Sorts rooms, by ID, into lists according to their saved state. Place is the way in: it takes
 * guest rooms and plants from the room's own state, and hands open spas and gyms to PlaceSeats,
 * which first sorts their seats and then derives the room's lists from the result. Nothing here
 * watches the records, so Place has to run again after a change of state, or the lists and
 * GuestCount go stale.
 */
namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>Which rooms are open, free, lived in or waiting, so that nobody has to look through all of them in every frame.</summary>
internal sealed class RoomLists
{
    public List<int> OpenRoom { get; } = [];

    public List<int> FreeRoom { get; } = [];

    public List<int> LivingRoom { get; } = [];

    public List<int> NoDemandRoom { get; } = [];

    public List<int> DemandRoom { get; } = [];

    public Dictionary<int, List<int>> DemandRoomSeats { get; } = [];

    public Dictionary<int, List<int>> SPA_FreeRoom { get; } = [];

    public Dictionary<int, List<int>> SPA_LivingRoom { get; } = [];

    public int GuestCount
    {
        get
        {
            var guests = 0;
            // Only spas and gyms have an entry with seats; a guest room counts as one. A guest
            // room and a spa with three taken seats give 4.
            foreach (var room in LivingRoom) guests += SPA_LivingRoom.TryGetValue(room, out var seats) ? seats.Count : 1;
            return guests;
        }
    }

    /// <summary>Puts a room into the lists where it belongs now, and takes it out of the others.</summary>
    /// <param name="room">The room.</param>
    /// <param name="opening">The hotel opens: who was on the way to a seat when it closed sits there already.</param>
    public void Place(RoomSaveData room, bool opening = false)
    {
        switch (room.RoomType)
        {
            case RoomType.plant:
                Put(OpenRoom, room.ID, ABTestManager.PlantMode && room.CurRoomState == RoomState.free);
                break;
            // A spa or gym in another state matches no case, so its lists stay untouched.
            case RoomType.spa or RoomType.gym when room.CurRoomState == RoomState.free:
                PlaceSeats(room, opening);
                break;
            case RoomType.normal or RoomType.plus:
                var isFull = room.CurRoomState == RoomState.full;
                Put(OpenRoom, room.ID, isFull || room.CurRoomState == RoomState.free);
                Put(FreeRoom, room.ID, room.CurRoomState == RoomState.free);
                Put(LivingRoom, room.ID, isFull);
                Put(NoDemandRoom, room.ID, isFull && room.RoomVisitorState == RoomVisitorState.idle);
                Put(DemandRoom, room.ID, isFull && room.RoomVisitorState == RoomVisitorState.demand);
                break;
        }
    }

    private static void Put(List<int> list, int id, bool belongs)
    {
        // Repeated calls add no duplicate, and an ID that stays keeps its position.
        if (!belongs) list.Remove(id);
        else if (!list.Contains(id)) list.Add(id);
    }

    private static List<int> Seats(Dictionary<int, List<int>> rooms, int id) =>
        rooms.TryGetValue(id, out var seats) ? seats : rooms[id] = [];

    private void PlaceSeats(RoomSaveData room, bool opening)
    {
        var (free, living, asking) = (Seats(SPA_FreeRoom, room.ID), Seats(SPA_LivingRoom, room.ID), Seats(DemandRoomSeats, room.ID));
        var isWaiting = false;
        // Only bought seats are looked at; without any, the room is open but not free.
        foreach (var seat in room.EquipSeatPair.Values)
        {
            // Both 0 and -1 count as nobody.
            var isTaken = seat.CurVisitor > 0;
            Put(free, seat.seatIndex, !isTaken);
            Put(living, seat.seatIndex, isTaken);
            Put(asking, seat.seatIndex, isTaken && seat.VisitorState == RoomVisitorState.demand);
            isWaiting |= isTaken && (seat.VisitorState == RoomVisitorState.idle || (opening && seat.VisitorState == RoomVisitorState.none));
        }

        // These lists can overlap: with one empty seat and one guest with a wish, the room is
        // free, living and in demand at once.
        Put(OpenRoom, room.ID, true);
        Put(FreeRoom, room.ID, free.Count > 0);
        Put(LivingRoom, room.ID, living.Count > 0);
        Put(NoDemandRoom, room.ID, isWaiting);
        Put(DemandRoom, room.ID, asking.Count > 0);
    }
}
