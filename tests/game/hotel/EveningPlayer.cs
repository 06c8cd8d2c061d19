/*
 * Plays the hotel as a person would, without any screen, so that its economy can be run over many
 * days. Begin has to come first, as it solves the opening cases and unlocks the first furniture;
 * then PlayEvening is called with days counted from 1. An evening takes the gift, solves a case,
 * empties the till, and then goes on second by second. Whenever her hands are free, Act does the
 * first useful thing it finds and returns how long that keeps her busy.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Events;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Staff;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.Sim.Tasks;
using static BrassKey.Game.Tests.Hotel.HotelGame;
using TaskStatus = BrassKey.Game.Hotel.Sim.Tasks.TaskStatus;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>
/// Somebody who comes for forty minutes each evening: solves a case, serves, collects, lets guests in, and saves for the next
/// room. A film now and then, no money.
/// </summary>
internal sealed class EveningPlayer(HotelGame game, int seed)
{
    private const double Evening = 2400;
    private const double CaseSeconds = 420;
    private const double Films = 0.4;

    // How long her hands take.
    private const double Serving = 4.4;
    private const double Collecting = 1.4;
    private const double Inviting = 3.2;
    private const double Buying = 5.7;
    private const double Watching = 11;
    private const double Fetching = 3.5;
    private const double Ordering = 8;

    /// <summary>
    /// Both lists run through seven days: day 1 takes the first entry, and so does day 8.
    /// </summary>
    private static readonly int[] GiftCoins = [2000, 0, 2000, 0, 3500, 0, 5000];
    private static readonly int[] GiftDiamonds = [0, 0, 10, 15, 0, 20, 20];
    /// <summary>
    /// Sets and pieces are joined to the names of looks, such as ft_bj_chuang.
    /// </summary>
    private static readonly string[] Sets = ["bj", "xy", "aj", "xk", "lg"];
    private static readonly string[] Pieces = ["chuang", "zhuoyi", "shafa", "hua", "deng", "shuichi", "matong"];

    /// <summary>
    /// The same seed gives the same draws, so a run can be repeated. One draw more or less shifts
    /// all that follow.
    /// </summary>
    private readonly Random dice = new(seed);
    private int cases;
    /// <summary>
    /// Seconds until her hands are free. What is left over is carried into the next second.
    /// </summary>
    private double busy;

    /// <summary>
    /// The first locked room in the order of the table, or null once none is locked.
    /// </summary>
    private static RoomData? NextRoom => HotelCrossResources.RoomDataList!.FirstOrDefault(room => Data.GetRoomSaveData(room.ID).CurRoomState == RoomState.@lock);

    /// <summary>The four cases that open the hotel.</summary>
    public void Begin()
    {
        while (cases < 4) SolveCase();
        // It comes with the first furnished room.
        Data.FurnitureUnlock(TutorialManager.TUT_FURNITURE_ID);
    }

    public void PlayEvening(int day)
    {
        OpenGift(day);
        var left = Evening;
        // The four opening cases are enough for day 1. From day 2 on there is one case each
        // evening until 39 are solved, and its time is taken off the evening.
        if (day > 1 && cases < 39)
        {
            SolveCase();
            left -= CaseSeconds;
        }

        EmptyTill();
        for (; left > 0; left--)
        {
            game.Pass(1);
            // After collecting, busy is 0.4; a second later it is -0.6 and she acts again. Act
            // never returns less than 1, so this loop ends.
            for (busy--; busy < 0;) busy += Act();
        }

        // The hotel stays closed for 86,400 less 2,400 seconds, which is 84,000.
        game.Close(TimeSpan.FromDays(1) - TimeSpan.FromSeconds(Evening));
    }

    private static void Earn(int coins) => PropertyManager.UserAddProfit(new BigNum(coins), false);

    private void SolveCase()
    {
        // Negative for the opening cases, which pay 200, 240, 280 and 320. The fifth pays 1000 and
        // the seventh 1000 + 1000 + 64 = 2064.
        var place = cases - 4;
        var pay = place < 0 ? 200 + (40 * cases) : 1000 + (500 * place) + (16 * place * place);
        Earn(pay * (Watches() ? 2 : 1));
        // The third case and every fifth after it pay a second time, which no film doubles, and
        // bring diamonds and stars. At star level 0 the stars come to none.
        if (cases % 5 == 2)
        {
            Earn(pay);
            PropertyManager.UserAddDiamond(8, false);
            PropertyManager.UserAddStar(PropertyManager.UserStarLv() * 3, false);
        }

        cases++;
    }

    private void OpenGift(int day)
    {
        var times = Watches() ? 2 : 1;
        Earn(GiftCoins[(day - 1) % 7] * times);
        // A film doubles the gift but not the 15 diamonds beside it: the third day gives 25, or 35
        // with a film.
        PropertyManager.UserAddDiamond((GiftDiamonds[(day - 1) % 7] * times) + 15, false);
    }

    private void EmptyTill()
    {
        // The sum must be read before ClearOffline, which sets it to zero.
        var coins = PropertyManager.GetOfflineProfit(false) * (Watches() ? 2 : 1);
        PropertyManager.ClearOffline();
        PropertyManager.UserAddProfit(coins, false);
        TaskManager.Check_CollectCoin(coins);
    }

    private bool Watches() => dice.NextDouble() < Films;

    /// <returns>How long it took.</returns>
    private double Act()
    {
        // The order is her order of preference. Each attempt does the thing itself and says
        // whether it worked, so only one succeeds in a call. If nothing can be done, a second goes
        // by.
        if (TaskManager.CheckCompleted() == TaskStatus.completed && TaskManager.GetReward(TaskManager.PopTaskData()!)) return Buying;
        if (Buy() || Decorate()) return Buying;
        if (Accept() || Hire()) return Watching;
        if (PlantKeeper.Fetch()) return Fetching;
        if (PlantKeeper.Order()) return Ordering;
        if (Serve()) return Serving;
        if (Data.FreeRoom.Count > 0 && Logic.VisitorCommandPair.Keys.FirstOrDefault() is { } stranger && Logic.TapIn(stranger)) return Inviting;
        return Collect() ? Collecting : 1;
    }

    private static bool Serve()
    {
        foreach (var id in Data.DemandRoom.ToArray())
        {
            var room = Data.GetRoomSaveData(id);
            if (HotelCommon.HasSeats(room.RoomType))
            {
                // This is a position in the list of waiting seats, not the number of a seat, which
                // is why it is looked up again below. If no seat can be served, the next room is
                // tried.
                var seat = Data.DemandRoomSeats[id].FindIndex(seat => CanServe(room, room.GetRSSDBySeat(seat)));
                if (seat < 0) continue;
                Logic.InvokeVisitorDemand(id, Data.DemandRoomSeats[id][seat]);
                return true;
            }

            if (!CanServe(room, null)) continue;
            Logic.InvokeVisitorDemand(room, null);
            return true;
        }

        return false;
    }

    private static bool CanServe(RoomSaveData room, RoomSeatSaveData? seat) => new GuestStay(room, seat).CanServe;

    private static bool Collect()
    {
        if (Data.CoinRoom.Count == 0) return false;
        var purse = Data.GetRoomPurse(Data.CoinRoom[0]);
        // Empties the first room only; the others wait for later calls.
        foreach (var flight in purse.Take()) purse.Landed(flight);
        return true;
    }

    private bool Accept()
    {
        var events = HotelManagers.I.HotelEventManager;
        // The dice are thrown only while no event runs. 0.05 times 0.4 gives a chance of 2 in 100
        // each time she gets this far.
        if (events.HotelEventSaveData.status != HotelEventStatus.idle || dice.NextDouble() >= 0.05 || !Watches()) return false;
        events.ActivateEvent();
        return true;
    }

    private bool Hire()
    {
        if (Data.OpenRoom.Count < 3 || dice.NextDouble() >= 0.03) return false;
        var idle = HotelManagers.I.HotelResources.WaiterDataPair!.Keys.FirstOrDefault(id => HotelManagers.I.WaiterManager.GetWaiterStatus(id) == WaiterStatus.idle);
        // An id of 0 means that nobody is idle. The film comes last, so none is watched without
        // somebody to hire.
        return idle != 0 && Watches() && HotelTrade.Hire(idle, film: true);
    }

    /// <summary>Buys a set as soon as there are diamonds for it, and puts up what is new.</summary>
    private static bool Decorate()
    {
        // Any stops at the first set that is paid for, so one call buys one set at most.
        if (Sets.Select(set => Pieces.Select(piece => $"ft_{set}_{piece}")).Any(HotelTrade.BuyLooks)) return true;
        return Data.GetRoomSaveData(FirstRoom).CurFurnitureSaveData.Keys.Where(HotelCommon.CanDisplay).ToArray()
            .SelectMany(place => HotelManagers.I.HotelResources.GetFurnitureUnlockDatasWithType(place)!)
            .Any(look => !TaskManager.TaskSaveData.FDisplayList.Contains(look.ID) && HotelTrade.UseLook(FirstRoom, look.type, 0, look.ID));
    }

    /// <summary>Buys what a guest waits for, small things on the way, and the next room as soon as there is money for it.</summary>
    private bool Buy()
    {
        var room = NextRoom;
        var things = Places().Concat(Services()).OrderBy(thing => thing.Price).ToList();
        // The list is sorted by price, so this is the cheapest thing a guest waits for that costs
        // less than the next room. If there is none, the default value comes back and its Buy is
        // null.
        var missing = things.FirstOrDefault(thing => thing.IsMissed && thing.Price < (room?.unlockCoinCost ?? int.MaxValue));
        if (missing.Buy is not null) return missing.Buy();
        // The cheapest thing goes first when no room is left, when the stars don't suffice, or
        // when it costs at most 12 in 100 of the room. Before a room of 10,000 coins she buys a
        // thing for 1,000 but saves rather than buy one for 1,500.
        if (room is null || room.unlockLevelLimit > PropertyManager.UserStarLv() || (things.Count > 0 && things[0].Price <= room.unlockCoinCost * 0.12))
            return things.Count > 0 && things[0].Buy();
        if (!HotelTrade.BuyRoom(room.ID)) return false;
        game.Build();
        return true;
    }

    /// <summary>
    /// Lists the furniture not yet put up in rooms that are in use. In a plant room PlantKeeper
    /// says what is missed; in a room without seats it is the piece the guest's wish needs. In
    /// other rooms with seats nothing counts as missed.
    /// </summary>
    private static IEnumerable<Thing> Places() =>
        from room in Data.RoomSaveDataPair.Values
        where room.CurRoomState > RoomState.action
        from place in HotelCrossResources.GetRoomData(room.ID)!.furnitures.Index()
        where !room.GetFurnitureSaveData(place.Item.furnitureType, place.Index).openDisplay
        let isMissed = room.RoomType == RoomType.plant
            ? PlantKeeper.IsMissed(HotelCommon.ToPlantType(place.Item.equipType))
            : !HotelCommon.HasSeats(room.RoomType) && new GuestStay(room).Wish is { } wish && HotelCommon.FurnitureFor(wish.actionType) == place.Item.furnitureType
        select new Thing(place.Item.FCoinCost, isMissed, () => HotelTrade.BuyPlace(room.ID, place.Item.furnitureType, place.Index));

    /// <summary>
    /// Yields nothing in plant mode. Otherwise a service is missed when some waiting room demands
    /// that very id.
    /// </summary>
    private static IEnumerable<Thing> Services() =>
        from id in HotelManagers.I.HotelResources.GetServiceKeysWithStarLv(PropertyManager.UserStarLv())
        where !ABTestManager.PlantMode && !Data.ServiceIsUnlock(id)
        let isMissed = Data.DemandRoom.Exists(room => Data.GetRoomSaveData(room).CurDemand == id)
        select new Thing(HotelManagers.I.HotelResources.GetServiceData(id)!.cost, isMissed, () => HotelTrade.BuyService(id));

    /// <summary>
    /// Buy runs only when the thing is chosen, so making the list spends nothing. It returns
    /// whether the purchase went through.
    /// </summary>
    private readonly record struct Thing(int Price, bool IsMissed, Func<bool> Buy);
}
