namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What the guests of a room have paid and the player hasn't got yet.</summary>
public sealed class RoomProfitSaveData
{
    public int ID;

    /// <summary>The coins in each bubble.</summary>
    public Dictionary<int, BigNum>? coinProfitPair;

    /// <summary>The stars in each bubble.</summary>
    public Dictionary<int, int>? starProfitPair;

    /// <summary>What has left its bubble and isn't in the wallet yet.</summary>
    public List<Flight>? flights;

    /// <summary>When the room got its record. Nothing depends on it.</summary>
    public string? lastDTStr;

    public Dictionary<int, BigNum> CoinProfitPair => coinProfitPair ??= [];

    public Dictionary<int, int> StarProfitPair => starProfitPair ??= [];

    public List<Flight> Flights => flights ??= [];

    /// <summary>A bubble that says of itself to hang where no room has a place was damaged. What lies in it counts.</summary>
    public void Complete()
    {
        Rehang(CoinProfitPair, (coins, more) => coins + more);
        Rehang(StarProfitPair, (stars, more) => stars + more);
    }

    private static void Rehang<T>(Dictionary<int, T> bubbles, Func<T, T, T> join)
    {
        foreach (var lost in bubbles.Keys.Where(seat => seat is < 0 or >= HotelCommon.COIN_COUNT_MAX).ToArray())
        {
            bubbles.Remove(lost, out var found);
            bubbles[0] = bubbles.TryGetValue(0, out var there) ? join(there, found!) : found!;
        }
    }
}
