/*
 * Puts a single guest room on the stage with the real tables, pictures and figures, and checks
 * that closing the hotel neither loses nor doubles what a guest does or pays. OpenRoom tears down
 * what is there, loads again and returns a new display, so callers have to replace their old room
 * with its result. Pass drives the hotel and the host together, frame by frame. The tests compare
 * the saved room and profit data with their own running sums.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Guests;
using BrassKey.Game.Hotel.View.Screen;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>A guest room on the stage, with its guest, and nothing around it.</summary>
public sealed class GuestRoomTests : RealGame
{
    private const int Guest = 300002;
    private const int Suite = 100006;

    /// <summary>
    /// Null until OpenRoom has run once, which is how it knows whether there is something to tear
    /// down.
    /// </summary>
    private SceneObject floor = null!;

    private static HotelManagers Hotel => HotelManagers.I;

    /// <summary>Whatever he is doing, the hotel may close; he then goes on with it, or has done.</summary>
    [Theory]
    [InlineData(HotelCommon.ROOM_BEGIN_ID)]
    [InlineData(Suite)]
    public void A_guest_enjoys_all_that_he_can_wish_for(int id)
    {
        Open(() => { });
        var room = OpenRoom(id);
        // Done once, before the loop: furniture and services have to outlast the reopening in each
        // round.
        Furnish(room);
        var paid = 0f;
        // One service for each kind of action, without those that have none.
        var wishes = Hotel.HotelResources.ServiceDataPair!.Values.Where(service => service.actionType > VisitorActionType.none).DistinctBy(service => service.actionType);
        // The index is also the number of seconds before the hotel closes: the first wish is cut
        // off at once, the second after one second, and so on.
        foreach (var (wish, closing) in wishes.Select((wish, i) => (wish, i)))
        {
            var stay = new GuestStay(room.curRoomSaveData);
            stay.Enter(Guest, false);
            Assert.True(room.SetVisitor(Hotel.Stage.PopVisitor(Guest, false, false)!, true, true, -1));
            Pass(2);
            stay.Ask(wish);
            room.ShowDemand(new DemandCommand { roomID = id, visitorID = Guest, data = wish }, -1, true);
            room.InvokeAction(room.curRoomSaveData, null, true);
            paid += wish.profit;
            Pass(closing);
            room = OpenRoom(id);
            // Gives the resumed action up to 30 seconds to end, and goes on at once if it was
            // already done.
            for (var waited = 0; room.curRoomSaveData.RoomVisitorState == RoomVisitorState.action && waited < 30; waited++) Pass(1);
            // Content, or with the next wish already.
            Assert.True(room.curRoomSaveData is { ServiceCount: 1, RoomVisitorState: RoomVisitorState.idle or RoomVisitorState.demand }, wish.ID);
            // Nobody sweeps here, so the purse holds the profit of all rounds so far. A wish paid
            // twice, or lost in closing, would break the sum.
            Assert.Equal(paid, Hotel.HotelDataManager.GetRoomProfitData(id).CoinProfitPair.Values.Sum(coins => coins.ToDouble()));
        }
    }

    /// <summary>The player sweeps while coins are still on their way to the bubbles, and closes the hotel in between.</summary>
    [Fact]
    public void What_guests_pay_reaches_the_wallet_once()
    {
        Open(() => { });
        var room = OpenRoom(HotelCommon.ROOM_BEGIN_ID);
        // Coins and stars need a place to fly to, and there is no main panel here that could offer
        // one.
        Panels.SetCoinContainer(new SceneObject("coins", Panels.CanvasRoot.Object).Rect);
        Panels.SetStarContainer(new SceneObject("stars", Panels.CanvasRoot.Object).Rect);
        // The fixed seed makes the same sequence on each run, so a failure can be repeated.
        var (coins, stars, dice) = (PropertyManager.UserGetProfit().ToDouble(), PropertyManager.UserStar(), new Random(5));
        for (var i = 0; i < 1000; i++)
        {
            switch (dice.Next(10))
            {
                case < 4:
                    // Four throws in ten pay 50 coins. A star is added if that happens in a round
                    // divisible by 100; what Put returns beyond COIN_COUNT_MAX_SERVICE is counted
                    // as stars.
                    var paid = Hotel.HotelDataManager.GetRoomPurse(room.ID).Put(new BigNum(50), i % 100 == 0 ? 1 : 0);
                    room.BurstProfit(paid, room.RoomInfo.Obstacle);
                    (coins, stars) = (coins + 50, stars + paid.Count - HotelCommon.COIN_COUNT_MAX_SERVICE);
                    break;
                case < 7:
                    room.coinDisplayPair.Values.Concat(room.starDisplayPair.Values).FirstOrDefault()?.Select();
                    break;
                case 7 when i % 5 == 0:
                    room = OpenRoom(room.ID);
                    break;
                default:
                    Pass(dice.NextDouble());
                    break;
            }
        }

        // Whatever is still flying may land first; then the bubbles on show have to match the
        // saved ones key by key.
        Pass(2);
        var record = Hotel.HotelDataManager.GetRoomProfitData(room.ID);
        Assert.Equal(record.CoinProfitPair.Keys.Order(), room.coinDisplayPair.Keys.Order());
        Assert.Equal(record.StarProfitPair.Keys.Order(), room.starDisplayPair.Keys.Order());
        // One sweep has to bring in all that still lies there, since the wallet is then compared
        // with everything ever paid.
        room.SelectCoin(0);
        Pass(2);
        Assert.Equal((coins, stars), (PropertyManager.UserGetProfit().ToDouble(), PropertyManager.UserStar()));
    }

    private void Pass(double seconds)
    {
        // Sixty frames make a second, and a part of a frame counts as a whole one: 0.01 seconds
        // give 0.6 and so one frame. Zero seconds do nothing.
        for (var frames = seconds * 60; frames > 0; frames--)
        {
            Hotel.OnUpdate();
            Host.Step();
        }
    }

    private static void Furnish(GuestRoomDisplay room)
    {
        room.curRoomSaveData.CurRoomState = RoomState.free;
        foreach (var piece in room.curRoomSaveData.CurFurnitureSaveData.Values) piece.openDisplay = true;
        foreach (var service in Hotel.HotelResources.ServiceDataPair!.Keys) Hotel.HotelDataManager.ServiceUnlock(service);
    }

    /// <summary>Opens the hotel, once more if it is open.</summary>
    private GuestRoomDisplay OpenRoom(int id)
    {
        if (floor is not null)
        {
            floor.Destroy();
            Panels.HotelExit();
        }

        // Each of the three loads lowers the count when it reports back, and the host is stepped
        // until all have. The stage and OnStart come after that, as they build on what was loaded.
        var missing = 3;
        Hotel.HotelResources.LoadTables(_ => missing--);
        Hotel.HotelResources.LoadPictures(false, () => missing--);
        Hotel.HotelResources.LoadFigures(() => missing--);
        while (missing > 0) Host.Step();
        Hotel.Stage = new HotelStage();
        Hotel.OnStart();
        var room = Hotel.HotelDisplayManager.PopRoom(HotelCrossResources.GetRoomData(id)!);
        floor = room.Object;
        floor.SetParent(Panels.CanvasRoot.Object, keepPlace: false);
        room.Init(Hotel.HotelDataManager.GetRoomSaveData(id));
        // Asks the logic manager for the display, so that the tests handle the same one that the
        // rules work with.
        return (GuestRoomDisplay)Hotel.HotelLogicManager.GetRoomDisplay(id)!;
    }
}
