namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>One star level of the hotel.</summary>
[HotelTable("StarData.json")]
public sealed class StarData
{
    /// <summary>The stars that end this level. The last level has no such goal.</summary>
    public int starValue;

    /// <summary>What offline income is multiplied by.</summary>
    public float profitMultiple;

    /// <summary>Stars that the finest guests leave for a service.</summary>
    public int serviceStar;

    /// <summary>The first pool from which the level's guests come.</summary>
    public int visitorPool;
    public List<StarRewardType> rewardTypes = [];

    /// <summary>The longest absence, in seconds, that is paid for.</summary>
    public int offlineTime;
}
