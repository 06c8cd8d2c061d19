/*
 * Reads the hotel's tables from two configuration folders and looks for numbers that contradict
 * each other or leave the player stuck. Run joins the complaints of one method per subject: the
 * first room, star levels, guests, rooms, payments and tasks. Hotels with a plant go on to
 * PlantCheck and the others to Lessons, and one LookCheck serves both folders. The methods only
 * read the tables they are given, so their order decides no more than the order of the complaints.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Tables;

namespace BrassKey.Workbench.Checks.Hotel;

/// <summary>Numbers in the hotel's tables that are fine each by itself, and together stop the player.</summary>
public static class HotelCheck
{
    /// <summary>What every player owns when the hotel opens.</summary>
    private const int FirstCoins = 1240;

    /// <summary>The part of what a minute of play brings that a minute away may bring.</summary>
    private const double MostAway = 0.03;

    /// <summary>Stars also come from guests and tasks, but not many more than can be bought.</summary>
    private const double MostStars = 1.35;

    /// <summary>
    /// A folder whose tables can't be parsed is passed over, so the other one is still checked.
    /// </summary>
    public static IEnumerable<string> Run(AssetLibrary library)
    {
        var looks = new LookCheck(library);
        return
            from folder in new[] { HotelCommon.ADDRESS_CONFIG_A, HotelCommon.ADDRESS_CONFIG_B }
            let tables = Read(library, folder)
            where tables is not null
            from complaint in FirstRoom(tables).Concat(Levels(tables)).Concat(Guests(tables)).Concat(Rooms(tables)).Concat(Payments(tables)).Concat(Tasks(tables))
                .Concat(tables.HasPlant ? PlantCheck.Run(tables) : Lessons(tables)).Concat(looks.Run(tables))
            select $"{tables.Home}: {complaint}";
    }

    /// <returns>Null when a table can't be read, which is a mistake of its own.</returns>
    private static HotelTables? Read(AssetLibrary library, string folder)
    {
        // Only a JsonException counts as an unreadable table. Any other exception goes on to
        // whoever enumerates Run.
        try
        {
            return new HotelTables(library, folder);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static IEnumerable<string> FirstRoom(HotelTables tables)
    {
        // Expects at least one room, and takes the first in the table as the one the lesson uses.
        var first = tables.Rooms[0];
        if (first.ID != HotelCommon.ROOM_BEGIN_ID || first.roomType != RoomType.normal) yield return $"the first room has to be {HotelCommon.ROOM_BEGIN_ID}, a plain one: the first lesson plays there.";
        // The room and its table are paid from the same purse. A room for 1000 and a table for 240
        // just fit into FirstCoins, and one coin more is refused. A room without a dining table
        // adds nothing.
        var price = first.unlockCoinCost + (first.GetFurnitureData(FurnitureType.diningTable, 0)?.FCoinCost ?? 0);
        if (price > FirstCoins) yield return $"the first room and its table cost {price}, and a new player owns {FirstCoins}.";
        if (first.unlockTimeCold < 30) yield return "the first room is ready before the lesson can show how it is built: let it take 30 seconds.";
        // Looks at the first plant among the rooms; the pattern matches only if that one costs
        // something.
        if (Array.Find(tables.Rooms, room => room.roomType == RoomType.plant) is { unlockCoinCost: > 0 } kitchen)
            yield return $"room {kitchen.ID} has to be free: who has spent everything when the store is empty earns nothing without it.";
    }

    /// <summary>What the player can be asked to learn. Whoever can't pay for it while every guest waits for it earns nothing any more.</summary>
    private static IEnumerable<string> Lessons(HotelTables tables)
    {
        for (var level = 1; level < tables.Stars.Length; level++)
        {
            // The wishes known one level earlier are what the player can earn with while saving
            // for the new ones.
            var known = tables.Wishes(level - 1).ToList();
            // At level 1 no room is counted, so whatever is new there has to be free. Later the
            // rooms opened at earlier levels count, and the level limit applies to both room
            // types.
            var rooms = level == 1 ? 0 : tables.Rooms.Count(room => room.roomType is RoomType.normal or RoomType.plus && room.unlockLevelLimit < level);
            // Assumes that each room sells each known wish once before all guests wait for the new
            // one. Three rooms and profits of 20 and 30 give 150, so a wish for 150 passes and one
            // for 151 doesn't.
            var most = rooms * known.Sum(wish => wish.profit);
            foreach (var wish in tables.Wishes(level).Except(known).Where(wish => wish.cost > most))
                yield return $"\"{wish.ID}\" costs {wish.cost} to learn, and every guest may wait for it before more than {most} are earned.";
        }
    }

    private static IEnumerable<string> Levels(HotelTables tables)
    {
        // The last level has no end, hence the goal 0, and the loop leaves it out of the
        // comparisons of goals below.
        var last = tables.Stars.Length - 1;
        if (tables.Stars[last].starValue != 0) yield return "the last star level needs the goal 0.";
        for (var level = 0; level <= last; level++)
        {
            var star = tables.Stars[level];
            // Only these three types are announced as rewards, so plain rooms and plants may open
            // without a promise.
            var opens = tables.Rooms.Where(room => room.unlockLevelLimit == level).Select(room => room.roomType).Where(type => type is RoomType.spa or RoomType.plus or RoomType.gym);
            var promised = star.rewardTypes.Where(reward => reward != StarRewardType.coinSp).Select(reward => $"{reward}");
            // Room types and rewards are different enums and are compared by their names. As sets,
            // two spas opened at one level need one promise.
            if (!opens.Select(type => $"{type}").ToHashSet().SetEquals(promised)) yield return $"star level {level} promises other rooms than it opens.";
            if (level == last) continue;
            // Goals have to rise strictly: after a level that ends at 100 the next must end at 101
            // or more, and the first must end above 0.
            if (star.starValue <= (level == 0 ? 0 : tables.Stars[level - 1].starValue)) yield return $"star level {level} ends before it begins.";
            var rooms = tables.Rooms.Where(room => room.unlockLevelLimit <= level);
            // Adds up all stars for sale up to this level, from rooms, their furniture and, where
            // there is no plant, learned wishes. If 200 can be bought, MostStars allows a goal of
            // 270.
            var stars = rooms.Sum(room => room.starReward + room.furnitures.Sum(place => place.FStarReward)) + (tables.HasPlant ? 0 : tables.Wishes(level).Sum(wish => wish.starReward));
            if (star.starValue > stars * MostStars) yield return $"star level {level} ends with {star.starValue} stars, and only {stars} can be bought before.";
        }
    }

    private static IEnumerable<string> Guests(HotelTables tables)
    {
        // Compares with the first default service only, though there may be more defaults.
        foreach (var wish in tables.Wishes(0).Where(wish => wish.ID != HotelCommon.SERVICE_DEFAULT_UNLOCK[0])) yield return $"the first guests ask for \"{wish.ID}\", which nobody has shown the player.";
        // A pool may name itself as the next one, but tarID has to be the id of a pool in the
        // table.
        foreach (var pool in tables.Pools.Where(pool => pool.id < 1 || pool.operate < 1 || pool.visitors.Count == 0 || !tables.Pools.Any(next => next.id == pool.tarID)))
            yield return $"pool {pool.id} needs guests, a draw and a next pool.";
        // VISITOR_BEGIN_ID is added by hand, so that this guest needs a face even if the visitor
        // table doesn't list him.
        foreach (var id in new[] { HotelCommon.VISITOR_BEGIN_ID }.Concat(tables.Visitors.Select(guest => guest.ID)).Distinct().Where(id => !tables.Faces.Any(face => face.ID == id)))
            yield return $"guest {id} has no row in VisitorDisplayData.json, which gives him looks and a name.";
        foreach (var same in tables.Visitors.CountBy(guest => guest.ID).Where(same => same.Value > 1)) yield return $"{same.Value} guests are number {same.Key}.";
        // Lets each guest be judged once, at the first level at which he comes. That is enough,
        // because the set of wishes below only grows with the level.
        var seen = new HashSet<int>();
        for (var level = 0; level < tables.Stars.Length; level++)
        {
            // A negative unlockLevel keeps a service out of the wishes at all levels.
            var wishes = tables.Services.Where(service => service.unlockLevel >= 0 && service.unlockLevel <= level).Select(service => service.ID).ToHashSet();
            if (!tables.Guests(level).Any()) yield return $"nobody comes at star level {level}.";
            foreach (var id in tables.Guests(level).Where(seen.Add))
            {
                // Fails both for a guest who isn't in the table and for one with an empty list of
                // hobbies. Otherwise the next branch names the first hobby that can't be served.
                if (Array.Find(tables.Visitors, guest => guest.ID == id) is not { hobbies.Count: > 0 } guest) yield return $"guest {id} comes at star level {level}, and VisitorData.json names no hobbies of his.";
                else if (guest.hobbies.Find(hobby => !wishes.Contains(hobby)) is { } hobby) yield return $"guest {id} comes at star level {level}, and nobody can wish for \"{hobby}\" there.";
            }
        }
    }

    private static IEnumerable<string> Rooms(HotelTables tables)
    {
        foreach (var room in tables.Rooms)
        {
            if (room.unlockTimeCold >= HotelCommon.SecondPerHour) yield return $"room {room.ID} is built for an hour, and the clock shows none.";
            foreach (var price in room.furnitures.Select(place => place.FCoinCost).Append(room.unlockCoinCost).Where(price => !IsRound(price))) yield return $"room {room.ID} has the price {price}, of which its tag shows three digits.";
            // Tests for an empty list first, since the price is read from the first place.
            if (HotelCommon.IsSeat(room.roomType, FurnitureType.none) && (room.furnitures.Count == 0 || room.furnitures[0].FCoinCost > 0)) yield return $"the first place of room {room.ID} has to be free.";
            // Types for which DrawnPlaces gives null aren't counted.
            if (DrawnPlaces(room.roomType) is { } places && room.furnitures.Count != places) yield return $"room {room.ID} has {room.furnitures.Count} places, and {places} are drawn.";
            if (room.furnitures.Any(place => place.furnitureType == FurnitureType.stair) && room.roomType != RoomType.plus) yield return $"room {room.ID} lists a stair, which comes by itself.";
            var look = Array.Find(tables.Pictures, look => look.ID == room.displayID);
            // What a look needs depends on the room: plain rooms a curtain, plus rooms a curtain
            // and a stair, gyms a stair, plants a worker. A missing look fails at once, which also
            // keeps the later conditions from reading it.
            if (look is null
                || (room.roomType is RoomType.normal or RoomType.plus && !tables.IsDescribed(look.curtain ?? ""))
                || (room.roomType is RoomType.plus or RoomType.gym && !tables.IsDescribed(look.stair ?? ""))
                || (room.roomType == RoomType.plant && !tables.Workers.Any(worker => worker.ID == look.plantNPC)))
                yield return $"room {room.ID} lacks its picture, curtain, stair or worker.";
        }

        foreach (var id in tables.Looks.Select(look => look.ID).Concat(HotelCommon.FURNITURE_DEFAULT_UNLOCK).Distinct().Where(id => !tables.IsDescribed(id))) yield return $"the furniture \"{id}\" isn't described.";
        // Furniture that can be put up has to come from somewhere: limitType 1, the defaults or a
        // suit. Types that can't be displayed are left out.
        foreach (var look in tables.Looks.Where(look => HotelCommon.CanDisplay(look.type) && look.limitType != 1 && !HotelCommon.FURNITURE_DEFAULT_UNLOCK.Contains(look.ID) && !Common.FURNITURE_SUITS.Values.Any(suit => suit.Contains(look.ID))))
            yield return $"nobody can get the furniture \"{look.ID}\": give it the limitType 1, or put it into one of FURNITURE_SUITS.";
        foreach (var id in Common.FURNITURE_SUITS.Values.SelectMany(suit => suit).Where(id => !tables.Looks.Any(look => look.ID == id))) yield return $"the store sells \"{id}\", and nobody can put it up.";
    }

    /// <summary>
    /// Null means that the number of places isn't checked for this type.
    /// </summary>
    private static int? DrawnPlaces(RoomType room) => room switch
    {
        RoomType.normal => 8,
        RoomType.plus => 11,
        RoomType.spa => 3,
        RoomType.gym => 5,
        _ => null,
    };

    private static IEnumerable<string> Payments(HotelTables tables)
    {
        // The profit is split into equal bubbles, so it must be a multiple of their number.
        foreach (var service in tables.Services.Where(service => service.profit % HotelCommon.COIN_COUNT_MAX_SERVICE != 0)) yield return $"\"{service.ID}\" pays {service.profit}, which {HotelCommon.COIN_COUNT_MAX_SERVICE} bubbles can't share.";
        // The highest possible level takes in the wishes of all star levels.
        foreach (var wish in tables.Wishes(int.MaxValue).Where(wish => wish.actionType == VisitorActionType.none)) yield return $"whoever is served \"{wish.ID}\" does nothing with it: give it an actionType.";
        foreach (var service in tables.Services.Where(service => !IsRound(service.cost))) yield return $"\"{service.ID}\" has the price {service.cost}, of which its tag shows three digits.";
        foreach (var offer in tables.Offers)
        {
            var value = offer.value;
            // The list pattern wants exactly two numbers, the first smaller than the second. The
            // longest of the pause, leaveTime and duration must stay below an hour.
            if (value.coolDown is not [var least, var most] || least >= most || Math.Max(most, Math.Max(value.leaveTime, value.duration)) >= HotelCommon.SecondPerHour) yield return $"offer {offer.id} needs a pause between two numbers, and times below an hour.";
            if (offer.type == HotelEventType.speed && value.incomeMultiple != 1) yield return $"offer {offer.id} promises double income: let it add 1.";
        }

        // Takes the best case for a minute away: all rooms, the profit multiple of the last star
        // level and the first bonus of each waiter. A waiter without bonuses adds 0 here and is
        // reported below.
        var away = tables.Rooms.Sum(room => room.coinReward) * tables.Stars[^1].profitMultiple * (1 + tables.Waiters.Sum(waiter => waiter.offlineMultiple.FirstOrDefault()));
        // Wishes per minute times their average profit at the last level. With WishSeconds 5 and
        // an average of 100 this is 12 * 100 = 1200, so a minute away may bring 36. DefaultIfEmpty
        // keeps Average from throwing when there are no wishes.
        var play = 60.0 / tables.WishSeconds * tables.Wishes(tables.Stars.Length - 1).Select(wish => wish.profit).DefaultIfEmpty().Average();
        if (away > play * MostAway) yield return $"a minute away brings {away:0} coins and a minute of play {play:0}: nobody would play any more.";
        foreach (var waiter in tables.Waiters.Where(waiter => Math.Max(waiter.workTime, waiter.restTime) >= HotelCommon.SecondPerHour || waiter.offlineMultiple.Length != 3)) yield return $"waiter {waiter.id} needs times below an hour and three bonuses.";
    }

    private static IEnumerable<string> Tasks(HotelTables tables)
    {
        foreach (var id in tables.Tasks.CountBy(task => task.id).Where(id => id.Value > 1)) yield return $"{id.Value} tasks are number {id.Key}: whoever is paid for one never sees the others.";
        foreach (var task in tables.Tasks)
        {
            if (task.reward.Count == 0) yield return $"task {task.id} has no reward, so that the next one never comes.";
            foreach (var product in task.rewardService.Keys.Where(product => !tables.Services.Any(service => service.ID == product))) yield return $"task {task.id} gives \"{product}\", which nobody knows.";
            // Reads the first condition only. A task without any gets the goal 0, which the last
            // test of the loop reports.
            var (type, goal) = task.condition.FirstOrDefault();
            // The most that the tables let a player reach for this type of task. Types without a
            // limit of their own get int.MaxValue, so only a goal below 1 is reported for them.
            var most = type switch
            {
                TaskType.furnitureBuy => tables.Rooms.Where(room => room.roomType != RoomType.plant).Sum(room => room.furnitures.Count(place => HotelCommon.CanDisplay(place.furnitureType))),
                TaskType.roomUnlock => tables.Rooms.Length,
                TaskType.furnitureDisplay => tables.Looks.Count(look => HotelCommon.CanDisplay(look.type) && !HotelCommon.FURNITURE_DEFAULT_UNLOCK.Contains(look.ID)),
                // With a plant nothing is learned beyond what everybody knows.
                TaskType.serviceUnlcok when tables.HasPlant => HotelCommon.SERVICE_DEFAULT_UNLOCK.Count + HotelCommon.DEMAND_BY_SPATYPE.Append(HotelCommon.DEMAND_GYM).Count(),
                TaskType.serviceUnlcok => tables.Services.Length,
                _ => int.MaxValue,
            };
            if (goal < 1 || goal > most) yield return $"task {task.id} asks for {goal} of {most}.";
        }
    }

    /// <summary>
    /// Takes off trailing zeros while the price has more than three digits. 12500 becomes 125 and
    /// passes, while 12340 stops at 1234 and fails.
    /// </summary>
    private static bool IsRound(int price)
    {
        while (price > 999 && price % 10 == 0) price /= 10;
        return price <= 999;
    }
}
