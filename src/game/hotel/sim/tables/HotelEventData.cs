namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Somebody who turns up with an offer.</summary>
[HotelTable("HotelEventData.json")]
public sealed class HotelEventData
{
    public int id;

    /// <summary>How many rooms must be open before they come.</summary>
    public int unlockFloor;

    /// <summary>How often they come, compared with the others.</summary>
    public int weight;
    public HotelEventType type;

    /// <summary>The guest that they are at other times, if the player may meet them as one.</summary>
    public int? visitor;
    public HotelEventValueData value = new();
}
