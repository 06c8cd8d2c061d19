/*
 * Lets a simple player run the hotel for seven days of game time, and checks that this needs
 * little processor time and ends the same way twice. Week opens a game, gives it a first room and
 * guest, and then alternates between Serve, after each pass of 5 seconds, and Buy, after twelve of
 * them. It returns one line of figures per day, and the two runs are compared by these lines.
 */
using System.Diagnostics;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Staff;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class WeekTests
{
    [Fact]
    public void A_week_passes_in_seconds_and_is_the_same_twice()
    {
        // What else the machine does at the same time doesn't count.
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var first = Week();
        var seconds = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds;
        Assert.InRange(seconds, 0, 30);
        // Only the first run is timed. The second is there for the comparison, which fails if
        // anything in the simulation depends on chance without a fixed seed or on the real clock.
        Assert.Equal(first, Week());
    }

    private static string Week()
    {
        using var game = new HotelGame();
        // The first cases bring so much.
        PropertyManager.UserAddProfit(new BigNum(1040), false);
        HotelTrade.BuyRoom(FirstRoom);
        HotelTrade.SkipBuilding(FirstRoom);
        HotelTrade.BuyPlace(FirstRoom, FurnitureType.diningTable);
        Logic.SetTutorialRoomVisitor(FirstRoom);
        TutorialManager.TutorialData.hotel_waiter = true;
        var days = new List<string>();
        for (var day = 0; day < 7; day++)
        {
            // The day ends by the game's clock. Twelve passes of 5 seconds make a minute, so Buy
            // is called at most 1440 times a day.
            for (var end = game.Now.AddDays(1); game.Now < end;)
            {
                for (var look = 0; look < 12; look++)
                {
                    game.Pass(5);
                    Serve();
                }

                Buy(game);
            }

            // Coins, stars, open rooms and guests are noted day by day, so a difference shows on
            // which day the runs parted.
            days.Add($"{Coins} {PropertyManager.UserStar()} {Data.OpenRoom.Count} {Data.GuestCount}");
        }

        Assert.Empty(game.Failures);
        return string.Join('\n', days);
    }

    private static void Serve()
    {
        // Serving changes the lists of wishes, so the loops here run over copies.
        foreach (var id in Data.DemandRoom.ToArray())
        {
            var room = Data.GetRoomSaveData(id);
            // A room with seats has a wish for each waiting seat, other rooms have one for the
            // whole room.
            if (!HotelCommon.HasSeats(room.RoomType)) Logic.InvokeVisitorDemand(room, null);
            else foreach (var seat in Data.DemandRoomSeats[id].ToArray()) Logic.InvokeVisitorDemand(id, seat);
        }

        foreach (var id in Data.CoinRoom.ToArray())
        {
            var purse = Data.GetRoomPurse(id);
            // No coins fly without pictures, so each flight is landed at once.
            foreach (var flight in purse.Take()) purse.Landed(flight);
        }

        // No more guests are let in than there are free rooms; with none free, nobody is.
        foreach (var visitor in Logic.VisitorCommandPair.Keys.Take(Data.FreeRoom.Count).ToArray()) Logic.TapIn(visitor);
    }

    /// <summary>Buys whatever can be had, and hires whoever has time.</summary>
    private static void Buy(HotelGame game)
    {
        foreach (var waiter in HotelManagers.I.HotelResources.WaiterDataPair!.Keys)
        {
            // Hiring with a film costs no diamonds, so it works from the first day.
            if (HotelManagers.I.WaiterManager.GetWaiterStatus(waiter) == WaiterStatus.idle) HotelTrade.Hire(waiter, film: true);
        }

        foreach (var service in HotelManagers.I.HotelResources.GetServiceKeysWithStarLv(PropertyManager.UserStarLv())) HotelTrade.BuyService(service);
        foreach (var floor in HotelCrossResources.RoomDataList!)
        {
            var room = Data.GetRoomSaveData(floor.ID);
            // The walk ends at the first locked room, whether it could be bought or not. So at
            // most one room is bought per call, and its furniture waits for the next one.
            if (room.CurRoomState == RoomState.@lock)
            {
                if (HotelTrade.BuyRoom(floor.ID)) game.Build();
                break;
            }

            // The results are ignored: what can't be had now is tried again a minute later.
            for (var place = 0; place < floor.furnitures.Count; place++) HotelTrade.BuyPlace(floor.ID, floor.furnitures[place].furnitureType, place);
        }
    }
}
