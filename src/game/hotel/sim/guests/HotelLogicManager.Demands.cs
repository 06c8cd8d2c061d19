/*
 * Turns the time since the last wish into new wishes. SpawnDemand draws a random waiting room for
 * each interval passed; Ask takes the seat's own service, or one from ChooseWish where there is no
 * seat, records it through GuestStay and then shows it. ChooseWish reads the service pool, so that
 * is refreshed before the first draw.
 */
namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>Wishes: who gets one next, and for what.</content>
public sealed partial class HotelLogicManager
{
    /// <summary>Lets as many guests wish for something as the time since the last wish allows. What is left of it is dropped.</summary>
    private static void SpawnDemand()
    {
        var (clock, waiting) = (Data.DemandSaveData, Data.NoDemandRoom);
        if (waiting.Count == 0)
        {
            clock.SetPauseDTMark();
            return;
        }

        // Moves the mark on by the time stood still: mark 100, stopped at 110, now 150 gives mark
        // 140, so 10 seconds count.
        clock.RepairDTMark();
        var elapsed = (Clock.Now - clock.GetDTMark()).TotalSeconds;
        if (elapsed < clock.timeCold) return;
        Data.RefreshServicesPool(Hotel.HotelResources.GetServiceKeysWithStarLv(PropertyManager.PropertySaveData.starLevel));
        // A failed room uses up an interval too. With 50 seconds elapsed and timeCold 20, at most
        // two rounds run.
        for (; waiting.Count > 0 && elapsed >= clock.timeCold; elapsed -= clock.timeCold)
        {
            var room = waiting[Dice.Current.Range(0, waiting.Count)];
            if (Ask(room)) continue;
            // It would wait for ever, and all others with it.
            Log.Warning($"Nobody in room {room} can wish for anything.");
            waiting.Remove(room);
        }

        clock.SetDTMark();
    }

    private static bool Ask(int id)
    {
        if (Hotel.HotelLogicManager.GetRoomDisplay(id) is not { } display) return false;
        var room = display.curRoomSaveData;
        var seat = HotelCommon.HasSeats(room.RoomType) ? room.WaitSeatList.Select(room.GetRSSDBySeat).FirstOrDefault() : null;
        var stay = new GuestStay(room, seat);
        var wish = seat is null ? ChooseWish(room) : HotelCommon.ServiceAt(room, seat.seatIndex);
        if (Hotel.HotelResources.GetServiceData(wish) is not { } service) return false;
        stay.Ask(service);
        // GuestStay.Ask refuses silently when nobody is there or the guest is being served or
        // leaving; the state tells.
        if (stay.State != RoomVisitorState.demand) return false;
        Show(display, new DemandCommand { roomID = id, seatIndex = seat?.seatIndex ?? -1, visitorID = stay.VisitorID, data = service }, true);
        return true;
    }

    private static string? ChooseWish(RoomSaveData room)
    {
        var hobbies = Hotel.HotelResources.GetVisitorData(room.CurVisitor)?.hobbies ?? [];
        // Past the limit, a hobby guest draws from the weighted pool as well.
        if (room.isHobby && room.ServiceCount < HotelCommon.VISITOR_SERVICE_HOBBY_LIMIT && hobbies.Count > 0)
            return hobbies[Dice.Current.Range(0, hobbies.Count)];
        var pool = Data.GetServicesPool();
        return pool.ids.Length == 0 ? null : Utils.GetRandomByWeight(pool.ids, pool.weights, hobbies);
    }
}
