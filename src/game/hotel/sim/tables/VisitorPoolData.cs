namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Guests who come at the same time. After some of them the next pool's turn comes.</summary>
[HotelTable("VisitorPoolData.json")]
public sealed class VisitorPoolData
{
    /// <summary>They know what they want, and wish for their hobbies first.</summary>
    public bool isHobby;
    public int id;

    /// <summary>How many guests come before the next pool.</summary>
    public int operate;

    /// <summary>The next pool.</summary>
    public int tarID;
    public List<int> visitors = [];
}
