/*
 * Changes room records at random a thousand times and compares the lists that the hotel keeps
 * along the way with those it builds anew from the saved records after a restart. ChangeRoom and
 * ChangeSeat write to the record only; ChangeRoomSaveData then has to bring the lists into line.
 * Lists turns them into text for the comparison.
 */
using BrassKey.Engine.Run;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class RoomListsTests : IDisposable
{
    private readonly HotelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_lists_always_tell_what_the_records_say()
    {
        var rooms = HotelCrossResources.RoomDataList!.Select(room => Data.GetRoomSaveData(room.ID)).ToArray();
        for (var change = 0; change < 1000; change++)
        {
            var room = rooms[Dice.Current.Range(0, rooms.Length)];
            if (HotelCommon.HasSeats(room.RoomType)) ChangeSeat(room);
            else ChangeRoom(room);
            Data.ChangeRoomSaveData(room);
        }

        var (lists, guests) = (Lists(), Data.GuestCount);
        // Makes sure that the comparison has something to compare, as empty lists would be equal
        // too.
        Assert.InRange(guests, 5, 30);
        game.Close();
        Assert.Equal(lists, Lists());
        Assert.Equal(guests, Data.GuestCount);
    }

    private static void ChangeRoom(RoomSaveData room)
    {
        // The upper bound is left out, so this draws 2 or 3, and the guest state below 1 or 2.
        room.CurRoomState = (RoomState)Dice.Current.Range(2, 4);
        var isFull = room.CurRoomState == RoomState.full;
        (room.CurVisitor, room.RoomVisitorState) = isFull ? (300001, (RoomVisitorState)Dice.Current.Range(1, 3)) : (-1, RoomVisitorState.exit);
        // A wish goes only with the demand state, and is cleared otherwise so that none remains
        // from an earlier change.
        room.CurDemand = room.RoomVisitorState == RoomVisitorState.demand ? "xq_sw_hanbao" : null;
    }

    private static void ChangeSeat(RoomSaveData room)
    {
        room.CurRoomState = RoomState.free;
        var seat = new RoomSeatSaveData { seatIndex = Dice.Current.Range(0, room.CurFuncFurnSaveData.Count) };
        // A draw of 0.7 or more leaves the new seat data without a guest, so seats empty as well
        // as fill.
        if (Dice.Current.Next() < 0.7) (seat.CurVisitor, seat.VisitorState) = (300001, (RoomVisitorState)Dice.Current.Range(1, 3));
        if (seat.VisitorState == RoomVisitorState.demand) seat.CurDemand = HotelCommon.ServiceAt(room, seat.seatIndex);
        room.AddFuncSeat(seat);
    }

    /// <summary>
    /// Writes one line per list with its numbers sorted, and the seat lists by room, because the
    /// order within a list may differ after a restart.
    /// </summary>
    private static string Lists()
    {
        List<int>[] lists = [Data.OpenRoom, Data.FreeRoom, Data.LivingRoom, Data.NoDemandRoom, Data.DemandRoom];
        var seats = new[] { Data.SPA_FreeRoom, Data.SPA_LivingRoom, Data.DemandRoomSeats }
            .SelectMany(rooms => rooms.OrderBy(room => room.Key).Select(room => room.Value.ToList()));
        return string.Join('\n', lists.Concat(seats).Select(list => string.Join(' ', list.Order())));
    }
}
