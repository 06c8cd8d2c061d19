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
    public HotelEventValueData value = new();
}
