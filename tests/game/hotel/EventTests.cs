/*
 * Plays the offers that visitors bring against the real hotel rules in a HotelGame. The tests open
 * rooms in the saved data, let game time pass in steps until the wanted offer stands, accept or
 * ignore it, and then read the event record, the wallet, the bonus or the number of guests. Record
 * and Type() tell how an offer stands, and Meet waits for one of a certain type. Rooms have to be
 * opened first, as nobody comes to a house with one room. xUnit makes a new instance for each
 * test, so every test begins with a fresh game.
 */
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Events;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Store.Goods;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>People with an offer: when they come, what they give, and what becomes of them while the hotel is closed.</summary>
public sealed class EventTests : IDisposable
{
    private readonly HotelGame game = new();

    /// <summary>
    /// Looked up at each use and not kept in a field, so that a test which closes the game reads
    /// the manager that is current afterwards.
    /// </summary>
    private static HotelEventManager Events => HotelManagers.I.HotelEventManager;

    private static HotelEventSaveData Record => Events.HotelEventSaveData;

    /// <summary>
    /// 0 without a boost, 1 while an accepted speed offer runs.
    /// </summary>
    private static float Bonus => PropertyManager.PropertySaveData.eventMulti;

    public void Dispose()
    {
        // Runs after each test, so a failure that the game only logged fails the test too.
        Assert.Empty(game.Failures);
        game.Dispose();
    }

    [Fact]
    public void Nobody_comes_into_a_house_with_one_room_or_on_a_day_with_many_films()
    {
        OpenRooms(1);
        game.Pass(900);
        Assert.Equal(HotelEventStatus.none, Record.status);

        // A film count at the limit keeps people away although two rooms are open. Once it is back
        // at 0, a single step of one second brings the first offer.
        StoreManager.PurchasesTokenData.ADTIMES_ALL_DEILY = HotelCommon.EVENT_ADTIMES_LIMIT;
        OpenRooms(2);
        game.Pass(10);
        Assert.Equal(HotelEventStatus.none, Record.status);
        StoreManager.PurchasesTokenData.ADTIMES_ALL_DEILY = 0;
        game.Pass(1);
        Assert.Equal((HotelEventType.coin, HotelEventStatus.idle), (Type(), Record.status));
    }

    /// <summary>The player reads for ten minutes before she answers.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_stands_as_long_as_the_player_reads_it(bool accepts)
    {
        OpenRooms(2);
        game.Pass(2);
        // The focus holds the offer: after 600 seconds the status reads timeCold, yet it can still
        // be accepted below.
        Events.FocusEventAvatar(true);
        game.Pass(600);
        Assert.Equal((HotelEventType.coin, HotelEventStatus.timeCold), (Type(), Record.status));
        var before = Coins;
        if (accepts) Events.ActivateEvent();
        else Events.FocusEventAvatar(false);
        Assert.Equal(accepts, Coins > before);

        // Stops as soon as the next offer stands and gives up after 430 seconds, so the last
        // assertion fails if the pause after either answer is longer.
        for (var second = 0; second < 430 && Record.status != HotelEventStatus.idle; second++) game.Pass(1);
        Assert.Equal(HotelEventStatus.idle, Record.status);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Nobody_queues_behind_himself(int known)
    {
        OpenRooms(1);
        Data.UnlockData.VisitorIDS.AddRange(Enumerable.Range(300001, known));
        Logic.SpawnALotOfVisitor();
        var queue = Logic.VisitorCommandPair.Values.Where(order => order.type == BaseHallVisitorType.wait).Select(order => order.visitor.ID);
        // Distinct counts a guest who stands there twice once. The queue has to be full even if no
        // known guest was added.
        Assert.Equal(HotelCommon.VISITOR_SPAWN_BY_AD, queue.Distinct().Count());
    }

    [Fact]
    public void The_singer_is_never_here_as_a_guest_as_well()
    {
        const int aurelia = 300012;
        OpenRooms(3);
        new GuestStay(Data.GetRoomSaveData(FirstRoom)).Enter(aurelia, false);
        for (var offer = 0; offer < 40; offer++)
        {
            Record.Clear();
            // With the record cleared, an offer is chosen anew. Pass(0.1) still takes a whole step
            // of one second, because the clock moves by StepSeconds.
            game.Pass(0.1);
            Assert.NotEqual(HotelEventType.speed, Type());
        }

        new GuestStay(Data.GetRoomSaveData(FirstRoom)).Leave();
        Meet(HotelEventType.speed);
        // Now the other way round: while her offer stands, the pool holds her and one other, and
        // she must not be picked in ten tries.
        Data.VisitorSaveData.Pool = [aurelia, 300001];
        for (var guest = 0; guest < 10; guest++) Assert.NotEqual(aurelia, Logic.VisitorEnterData(-1, false).VisitorID);
    }

    [Fact]
    public void While_somebody_calls_guests_in_a_stranger_gets_the_room_for_which_nobody_queues()
    {
        OpenRooms(2);
        // Puts the offer into the record by hand and sets it running for 600 seconds, instead of
        // waiting with Meet.
        Record.curID = 4;
        Record.Begin(HotelEventStatus.action, 600);
        Logic.SpawnALotOfVisitor();
        while (Data.FreeRoom.Count > 0) game.Pass(1);
        // At least one second passes with a full house, until somebody is in the lobby. Leave then
        // frees the room that this visitor's tap has to win.
        do game.Pass(1);
        while (Logic.VisitorCommandPair.Count == 0);
        new GuestStay(Data.GetRoomSaveData(FirstRoom)).Leave();
        Assert.True(Logic.TapIn(Logic.VisitorCommandPair.Keys.First()));
    }

    [Fact]
    public void Each_offer_gives_what_it_promises()
    {
        OpenRooms(4);
        PropertyManager.PropertySaveData.starLevel = 3;

        Meet(HotelEventType.star);
        var stars = PropertyManager.UserStar();
        Events.ActivateEvent();
        game.Pass(3);
        // Row 3 of the table is the starLevel set above; the offer is worth five times its
        // serviceStar.
        Assert.Equal(stars + (HotelCrossResources.StarDatas![3].serviceStar * 5), PropertyManager.UserStar());

        Meet(HotelEventType.speed);
        Events.ActivateEvent();
        // The boost has to end between 178 and 181 seconds after it was accepted.
        game.Pass(178);
        Assert.Equal(1, Bonus);
        game.Pass(3);
        Assert.Equal(0, Bonus);

        Meet(HotelEventType.publicity);
        // Empties the rooms so that three new guests find a place. ToArray takes a copy first,
        // because Free changes the rooms during the loop.
        foreach (var id in Data.OpenRoom.ToArray()) Free(id);
        Events.ActivateEvent();
        var guests = Data.GuestCount;
        game.Pass(8);
        Assert.Equal(guests + 3, Data.GuestCount);
    }

    [Theory]
    [InlineData(HotelEventType.coin, false, 60, HotelEventStatus.idle)]
    [InlineData(HotelEventType.coin, false, 200, HotelEventStatus.timeCold)]
    [InlineData(HotelEventType.coin, false, 9000, HotelEventStatus.idle)]
    [InlineData(HotelEventType.speed, true, 60, HotelEventStatus.action)]
    [InlineData(HotelEventType.speed, true, 300, HotelEventStatus.timeCold)]
    [InlineData(HotelEventType.publicity, true, 60, HotelEventStatus.action)]
    public void Time_goes_on_while_the_hotel_is_closed(HotelEventType type, bool accepts, int seconds, HotelEventStatus status)
    {
        OpenRooms(3);
        Meet(type);
        if (accepts) Events.ActivateEvent();
        var id = Record.curID;
        game.Close(TimeSpan.FromSeconds(seconds));
        game.Pass(1);
        Assert.Equal(status, Record.status);
        Assert.Equal(type == HotelEventType.speed && status == HotelEventStatus.action ? 1 : 0, Bonus);
        // After 9000 seconds a different offer may stand, so neither its ID nor, further down, a
        // gain in coins can be taken for granted.
        if (seconds < 9000) Assert.Equal(id, Record.curID);
        if (status != HotelEventStatus.idle) return;

        var before = Coins;
        Events.ActivateEvent();
        game.Pass(2);
        if (Type() == HotelEventType.coin) Assert.True(Coins > before);
    }

    [Fact]
    public void An_offer_that_is_gone_from_the_tables_is_over()
    {
        OpenRooms(2);
        game.Pass(2);
        (Record.curID, Record.status) = (99, HotelEventStatus.action);
        // No event has the ID 99. One second after reopening, a fresh coin offer has to stand in
        // place of the running one.
        game.Close();
        game.Pass(1);
        Assert.Equal((HotelEventType.coin, HotelEventStatus.idle), (Type(), Record.status));
    }

    /// <summary>
    /// Null if the table has no row for the record's ID, so a comparison with a type then simply
    /// fails.
    /// </summary>
    private static HotelEventType? Type() => HotelManagers.I.HotelResources.GetEventData(Record.curID)?.type;

    /// <summary>Lets time pass until somebody comes with a certain offer.</summary>
    private void Meet(HotelEventType type)
    {
        // Tries for up to 90000 seconds, which is 25 hours of game time, and then asserts, so that
        // an offer that does not come fails the test and does not hang it.
        for (var second = 0; second < 90000 && (Type() != type || Record.status != HotelEventStatus.idle); second++) game.Pass(1);
        Assert.Equal((type, HotelEventStatus.idle), (Type(), Record.status));
        game.Pass(2);
    }

    private void OpenRooms(int count)
    {
        // Takes the first rooms of the table in order. Rooms opened by an earlier call are freed
        // again and lose their guest.
        foreach (var floor in HotelCrossResources.RoomDataList!.Take(count)) Free(floor.ID);
        game.Build();
    }

    private static void Free(int id)
    {
        var room = Data.GetRoomSaveData(id);
        (room.CurRoomState, room.CurVisitor) = (RoomState.free, 0);
        Data.ChangeRoomSaveData(room);
    }
}
