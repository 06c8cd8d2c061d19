namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>How a room looks before anybody furnishes it.</summary>
[HotelTable("RoomDisplayData.json")]
public sealed class RoomDisplayData
{
    public int ID;

    /// <summary>The picture of the whole room.</summary>
    public string? material;

    /// <summary>The bath curtain that comes with it.</summary>
    public string? curtain;

    /// <summary>The stair that comes with it.</summary>
    public string? stair;

    /// <summary>More pictures of a plant room; the last one is its door.</summary>
    public string[] others = [];

    /// <summary>Who works in a plant room.</summary>
    public int plantNPC;
}
