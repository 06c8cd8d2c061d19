namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>
/// What the guests of a room have paid, from the first bubble to the wallet. It is in the record all the way and reaches the
/// wallet once: on landing, or when the hotel closes or opens meanwhile.
/// </summary>
public sealed class RoomPurse(RoomProfitSaveData record)
{
    public static BigNum CoinsIn(IEnumerable<Flight> flights) => flights.Aggregate(BigNum.Zero, (sum, flight) => sum + flight.coins);

    /// <summary>Puts a payment into bubbles: into free places first, and on top of others when there are too few.</summary>
    /// <returns>Where it went, for whoever shows it flying there.</returns>
    public IReadOnlyList<Bubble> Put(BigNum coins, int stars)
    {
        var bubbles = new List<Bubble>(HotelCommon.COIN_COUNT_MAX_SERVICE + HotelCommon.STAR_COUNT_MAX_SERVICE);
        var share = coins / HotelCommon.COIN_COUNT_MAX_SERVICE;
        foreach (var seat in Seats(record.CoinProfitPair, HotelCommon.COIN_COUNT_MAX_SERVICE))
        {
            bubbles.Add(new Bubble(OP_Type.coin, seat));
            record.CoinProfitPair[seat] = record.CoinProfitPair.GetValueOrDefault(seat) + share;
        }

        bubbles.AddRange(PutStars(stars, HotelCommon.STAR_COUNT_MAX_SERVICE));
        HotelManagers.I.HotelDataManager.RefreshCoinRoomList(record.ID);
        return bubbles;
    }

    /// <summary>Shares stars out among bubbles. What can't be shared evenly goes into the last one.</summary>
    public IReadOnlyList<Bubble> PutStars(int stars, int count)
    {
        var seats = Seats(record.StarProfitPair, Math.Min(stars, count)).ToArray();
        var bubbles = new Bubble[seats.Length];
        for (var i = 0; i < seats.Length; i++)
        {
            var share = i < seats.Length - 1 ? stars / seats.Length : stars - (stars / seats.Length * i);
            bubbles[i] = new Bubble(OP_Type.star, seats[i]);
            record.StarProfitPair[seats[i]] = record.StarProfitPair.GetValueOrDefault(seats[i]) + share;
        }

        return bubbles;
    }

    /// <summary>Empties all bubbles of the room.</summary>
    /// <returns>What flies from them now. Each has to be reported as <see cref="Landed"/>.</returns>
    public IReadOnlyList<Flight> Take()
    {
        Flight[] taken =
        [
            .. record.CoinProfitPair.Select(bubble => new Flight { seat = bubble.Key, coins = bubble.Value }),
            .. record.StarProfitPair.Select(bubble => new Flight { seat = bubble.Key, stars = bubble.Value }),
        ];
        if (taken.Length == 0) return taken;
        record.Flights.AddRange(taken);
        record.CoinProfitPair.Clear();
        record.StarProfitPair.Clear();
        HotelManagers.I.HotelDataManager.RefreshCoinRoomList(record.ID);
        Report(taken, "services", null, $"{record.ID}");
        return taken;
    }

    /// <summary>Takes in what somebody with an offer gives. It is the player's at once, and only has to fly to the wallet.</summary>
    /// <param name="coins">All coins.</param>
    /// <param name="stars">All stars.</param>
    /// <param name="giver">The offer's number.</param>
    /// <returns>What flies. Each has to be reported as <see cref="Landed"/>.</returns>
    public IReadOnlyList<Flight> Give(BigNum coins, int stars, int giver)
    {
        const int Count = HotelCommon.COIN_COUNT_MAX_EVENT;
        // What can't be shared evenly comes first.
        Flight[] gift = [.. Enumerable.Range(0, Count).Select(seat => new Flight
        {
            seat = seat,
            coins = coins / Count,
            stars = seat == 0 ? stars - (stars / Count * (Count - 1)) : stars / Count,
        })];
        record.Flights.AddRange(gift);
        Report(gift, "special", $"{giver}", null);
        return gift;
    }

    /// <summary>Pays what has arrived, unless it was paid already.</summary>
    public void Landed(Flight flight)
    {
        if (!record.Flights.Remove(flight)) return;
        if (flight.stars > 0) PropertyManager.UserAddStar(flight.stars, false);
        else PropertyManager.UserAddProfit(flight.coins, false);
    }

    /// <summary>Pays what is in the air, when nobody will see it land.</summary>
    /// <param name="withStars">They may open a panel, so while the hotel closes they have to wait.</param>
    public void LandAll(bool withStars)
    {
        foreach (var flight in record.Flights.Where(flight => withStars || flight.stars == 0).ToArray()) Landed(flight);
    }

    private static IEnumerable<int> Seats<T>(Dictionary<int, T> taken, int count) =>
        Enumerable.Range(0, HotelCommon.COIN_COUNT_MAX).OrderBy(taken.ContainsKey).ThenBy(_ => Dice.Current.Next()).Take(count).ToArray();

    private static void Report(IEnumerable<Flight> taken, string key, string? from, string? room)
    {
        var coins = CoinsIn(taken);
        if (coins == BigNum.Zero) return;
        TaskManager.Check_CollectCoin(coins);
        SDKManager.OnEvent_Depth_ProfitDataAdd(
            PropertyManager.GetProfitString(new Dictionary<LevelRewardType, object> { [LevelRewardType.coin] = coins }),
            PropertyManager.GetProfitString(new Dictionary<LevelRewardType, object> { [LevelRewardType.coin] = PropertyManager.UserGetProfit() + coins }),
            key,
            from,
            room);
    }
}
