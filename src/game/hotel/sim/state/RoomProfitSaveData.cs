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
    public string? lastDTStr;

    private DateTime dtMark;

    public Dictionary<int, BigNum> CoinProfitPair => coinProfitPair ??= [];

    public Dictionary<int, int> StarProfitPair => starProfitPair ??= [];

    public List<Flight> Flights => flights ??= [];

    public DateTime GetLastDTMark()
    {
        if (SavedMark.Read(ref lastDTStr, ref dtMark) is { } mark) return mark;
        SetLastDTMark();
        return dtMark;
    }

    public void SetLastDTMark() => SavedMark.Write(out lastDTStr, out dtMark, Clock.Now);
}
