/*
 * Closes, crashes and reopens the hotel, with the clock moved or the stored text damaged in
 * between, and checks that money, guests and rooms come out right. Close saves and loads again,
 * Crash loses what came after the last Note, and Damage edits the stored records directly. Tests
 * that damage the store dispose of the hotel first and reopen it with Close. Many draw on
 * OpenFirstRoom for a room with a table.
 */
using System.Text.RegularExpressions;
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>What becomes of the hotel between two visits, and of a player who plays with the clock.</summary>
public sealed class SavedHotelTests : IDisposable
{
    private readonly HotelGame game = new();

    /// <summary>
    /// Looked up anew on each use, since a restart loads new records and a kept reference would
    /// show the old ones.
    /// </summary>
    private static RoomSaveData Room => Data.GetRoomSaveData(FirstRoom);

    public void Dispose()
    {
        Assert.Empty(game.Failures);
        game.Dispose();
    }

    /// <summary>
    /// Mixes 500 random steps over three purses. A payment is worth 50 coins and one star, so the
    /// number of payments alone tells what the wallet must hold in the end.
    /// </summary>
    [Fact]
    public void Every_coin_reaches_the_wallet_once()
    {
        var (before, paid) = (Coins, 0);
        var flying = new List<(RoomPurse Purse, Flight Flight)>();
        for (var step = 0; step < 500; step++)
        {
            var purse = Data.GetRoomPurse(FirstRoom + Dice.Current.Range(0, 3));
            switch (Dice.Current.Range(0, 20))
            {
                case 0:
                    game.Close();
                    // Flights in the air at closing are never landed by the test, yet their coins
                    // are part of the sum expected below.
                    flying.Clear();
                    break;
                case 1:
                    // Somebody gives something.
                    flying.AddRange(purse.Give(new BigNum(50), 1, 1).Select(flight => (purse, flight)));
                    paid++;
                    break;
                case < 12:
                    purse.Put(new BigNum(50), 1);
                    paid++;
                    break;
                case < 15:
                    flying.AddRange(purse.Take().Select(flight => (purse, flight)));
                    break;
                // Six land but five are removed, so the sixth stays at the front and lands again
                // the next time; its coins may count only once.
                default:
                    // Some land twice.
                    foreach (var (from, flight) in flying.Take(6)) from.Landed(flight);
                    flying.RemoveRange(0, Math.Min(flying.Count, 5));
                    break;
            }
        }

        // Coins still lying are taken up but not landed, so it is the restart that has to bring
        // them to the wallet.
        for (var room = 0; room < 3; room++) Data.GetRoomPurse(FirstRoom + room).Take();
        game.Close();
        Assert.Equal(before + (50 * paid), Coins, 1);
        Assert.Equal(paid, PropertyManager.UserStar());
    }

    [Fact]
    public void A_crash_finds_rooms_and_wallet_as_they_were_in_one_moment()
    {
        OpenFirstRoom();
        for (var visit = 0; visit < 20; visit++)
        {
            var purse = Data.GetRoomPurse(FirstRoom);
            for (var step = Dice.Current.Range(0, 9); step > 0; step--) purse.Put(new BigNum(50), 0);
            // Two flights stay in the air and one more payment is put down, so the saved moment
            // has money in the wallet, in flight and in the room.
            foreach (var flight in purse.Take().Skip(2)) purse.Landed(flight);
            purse.Put(new BigNum(50), 0);
            game.Note();
            var owned = Owned();

            // What follows is lost, as a whole.
            foreach (var flight in purse.Take()) purse.Landed(flight);
            HotelTrade.BuyPlace(FirstRoom, FurnitureType.bed);
            game.Crash();
            // Had only the wallet or only the room been saved after Note, coins would be doubled
            // or missing here.
            Assert.Equal(owned, Owned(), 1);
            Assert.False(Room.CurFurnitureSaveData[FurnitureType.bed].openDisplay);
        }

        // Adds up wallet, coins lying in the room and coins in flight, so moving money between
        // them doesn't change the sum.
        static double Owned()
        {
            var room = Data.GetRoomProfitData(FirstRoom);
            return Coins + room.CoinProfitPair.Values.Concat(room.Flights.Select(flight => flight.coins)).Sum(coins => coins.ToDouble());
        }
    }

    /// <summary>
    /// The clock jumps while a guest is in the room and another room is being built, and jumps back
    /// by the same hours during the service.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(-9000)]
    [InlineData(9000)]
    public void A_changed_clock_stops_nothing(int hours)
    {
        OpenFirstRoom();
        game.Pass(301);
        Assert.Equal(1, Data.GuestCount);
        HotelTrade.BuyRoom(100002);
        game.Build();
        game.SetClock(game.Now.AddHours(hours));
        // These 62 seconds of play have to be enough for the guest's wish and for the building,
        // even when the clock now stands far in the past.
        game.Pass(62);

        Assert.Equal(RoomVisitorState.demand, Room.RoomVisitorState);
        Assert.True(Data.GetRoomSaveData(100002).CurRoomState >= RoomState.free);
        Logic.InvokeVisitorDemand(Room, null);
        game.SetClock(game.Now.AddHours(-hours));
        game.Pass(20);
        Assert.Equal((1, false), (Room.ServiceCount, Data.ServicesTimeCold("xq_sw_hanbao")));
        game.Pass(300);
        // The next guest comes after the usual five minutes, although the clock has moved twice.
        Assert.Equal(2, Data.GuestCount);
    }

    /// <summary>Two rooms, then a spa with three seats, then rooms.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 2, 2)]
    [InlineData(3, 4, 5)]
    [InlineData(5, 4, 5)]
    [InlineData(5, 4, 5, true)]
    public void Guests_come_while_the_hotel_is_closed_or_the_machine_sleeps(int floors, int guests, int soon, bool sleeps = false)
    {
        foreach (var floor in HotelCrossResources.RoomDataList!.Take(floors))
        {
            var room = Data.GetRoomSaveData(floor.ID);
            room.CurRoomState = RoomState.free;
            // Opens the room's seats by hand, as nothing is bought here; a room without seats
            // skips the loop.
            for (var seat = 0; seat < room.CurFuncFurnSaveData.Count; seat++) room.AddFuncSeat(new RoomSeatSaveData { seatIndex = seat });
            Data.ChangeRoomSaveData(room);
        }

        if (sleeps)
        {
            game.Build();
            // Jumps to one second before the 23 minutes and plays the last one, so a running hotel
            // meets the gap as after sleep.
            game.SetClock(game.Now.AddSeconds((23 * 60) - 1));
            game.Pass(1);
        }
        else
        {
            game.Close(TimeSpan.FromMinutes(23));
        }

        // A guest comes every 300 seconds while there is space: 1380 seconds bring four, and the
        // fifth is due at 1500, 120 seconds later. Two rooms hold only two guests; three floors
        // hold 2 + 3 = 5.
        Assert.Equal(guests, Data.GuestCount);
        game.Pass(119);
        Assert.Equal(guests, Data.GuestCount);
        game.Pass(2);
        Assert.Equal(soon, Data.GuestCount);
    }

    [Fact]
    public void What_the_tables_no_longer_know_stops_nothing()
    {
        OpenFirstRoom();
        new GuestStay(Room).Enter(399999, false);
        Data.AddServiceSaveData("gone");
        // The hotel is closed before its text is changed, so that it doesn't write over the
        // change.
        HotelManagers.I.Dispose();
        var store = GameRun.Current.Need<KeyValueStore>();
        // The first character, the opening bracket, is cut off and written again in front of an
        // empty entry and a room that the tables don't have.
        store.SetString("RoomSaveData2", $$"""[null, {"ID": 999999, "CurRoomState": 2}, {{store.GetString("RoomSaveData2")![1..]}}""");

        game.Close();
        // The unknown guest is gone and has left the room free, not full.
        Assert.Equal((RoomState.free, false), (Room.CurRoomState, Data.RoomSaveDataPair.ContainsKey(999999)));
        game.Pass(320);
        Assert.Equal((1, RoomVisitorState.demand, false), (Data.GuestCount, Room.RoomVisitorState, Data.ServicesTimeCold("gone")));

        Room.CurDemand = "gone";
        game.Close();
        game.Pass(20);
        // A wish that no longer exists gives way to the first service that is unlocked from the
        // start.
        Assert.Equal(HotelCommon.SERVICE_DEFAULT_UNLOCK[0], Room.CurDemand);
    }

    /// <summary>As an older version, or a damaged record, leaves a room.</summary>
    [Fact]
    public void A_room_gets_the_furniture_that_its_record_lacks()
    {
        const int Spa = 100003;
        OpenFirstRoom();
        // The bed's entry is missing altogether, which is different from a bed that hasn't been
        // bought.
        Room.CurFurnitureSaveData.Remove(FurnitureType.bed);
        var spa = Data.GetRoomSaveData(Spa);
        (spa.CurRoomState, var seats) = (RoomState.free, spa.CurFuncFurnSaveData.Count);
        spa.CurFuncFurnSaveData.RemoveAt(seats - 1);

        game.Close();
        PropertyManager.UserAddProfit(new BigNum(90000), false);
        Assert.True(HotelTrade.BuyPlace(FirstRoom, FurnitureType.bed));
        // Seats in the spa are bought by index, with no furniture type; this one is the seat cut
        // from the record.
        Assert.True(HotelTrade.BuyPlace(Spa, FurnitureType.none, seats - 1));
        Assert.True(Room.CurFurnitureSaveData[FurnitureType.diningTable].openDisplay);
    }

    [Fact]
    public void Holes_in_the_records_stop_nobody()
    {
        const int Spa = 100003;
        OpenFirstRoom();
        for (var room = FirstRoom + 1; room <= Spa; room++) Data.GetRoomSaveData(room).CurRoomState = RoomState.free;
        for (var seat = 0; seat < 3; seat++) HotelTrade.BuyPlace(Spa, FurnitureType.none, seat);
        game.Pass(301);
        HotelManagers.I.Dispose();
        // The lazy pattern ends at the first closing brace, so just the object of seat 0 becomes
        // null.
        Damage("RoomSaveData2", """("equipSeatPair":\{"0":)\{.*?\}""", "$1null");
        Damage("RoomSaveData2", """("CurFuncFurnSaveData":\[)\{.*?\}""", "$1null");
        // This pattern is greedy: the rest of the record goes, and the ending is written anew to
        // keep the text readable as JSON.
        Damage("ProfitSaveData", """("roomsProfit":\[).*""", "$1null]}");
        Damage("VisitorSaveData2", """("Pool":\[).*?\]""", "$1]");

        game.Close();
        // The seat whose entry became null counts as bought too.
        Assert.All(Data.GetRoomSaveData(Spa).CurFuncFurnSaveData, seat => Assert.True(seat.openDisplay));
        game.Pass(2000);
        // Two rooms and three spa seats make five places, and 2000 seconds are more than the 1500
        // that five guests need.
        Assert.Equal(5, Data.GuestCount);
    }

    /// <summary>Rooms can't show it elsewhere.</summary>
    [Fact]
    public void A_bubble_that_was_moved_out_of_its_room_comes_back()
    {
        OpenFirstRoom();
        var bubbles = Data.GetRoomProfitData(FirstRoom).CoinProfitPair;
        for (var seat = 0; seat < 3; seat++) bubbles[seat] = new BigNum(50);
        HotelManagers.I.Dispose();
        Damage("ProfitSaveData", "\"0\":", "\"-7\":");
        Damage("ProfitSaveData", "\"2\":", "\"77\":");

        game.Close();
        // The dictionary from before the restart is out of date and has to be fetched again.
        bubbles = Data.GetRoomProfitData(FirstRoom).CoinProfitPair;
        // Places -7 and 77 don't exist, so their coins join bubbles within the room. Three times
        // 50 are still 150, though only two bubbles are left.
        Assert.Equal([0, 1], bubbles.Keys.Order());
        Assert.Equal(150, bubbles.Values.Sum(coins => coins.ToDouble()), 1);
    }

    /// <summary>
    /// Replaces all matches in a stored record. The match is asserted first, since a pattern that
    /// no longer fits would leave the record whole and the test would pass without testing
    /// anything.
    /// </summary>
    private static void Damage(string record, string part, string instead)
    {
        var store = GameRun.Current.Need<KeyValueStore>();
        var (before, damage) = (store.GetString(record)!, new Regex(part));
        Assert.Matches(damage, before);
        store.SetString(record, damage.Replace(before, instead));
    }

    /// <summary>
    /// The coins are more than the steps need, and no result is checked, so a failed purchase only
    /// shows in the test that relies on it.
    /// </summary>
    private static void OpenFirstRoom()
    {
        PropertyManager.UserAddProfit(new BigNum(9000), false);
        HotelTrade.BuyRoom(FirstRoom);
        HotelTrade.SkipBuilding(FirstRoom);
        HotelTrade.BuyPlace(FirstRoom, FurnitureType.diningTable);
    }
}
