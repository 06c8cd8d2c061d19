namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>A guest's wish, as rooms and the list of wishes are told of it.</summary>
public sealed class DemandCommand
{
    public int roomID;

    /// <summary>-1 in a guest room.</summary>
    public int seatIndex = -1;
    public int visitorID;
    public required ServiceData data;

    /// <summary>It stands in the list of wishes.</summary>
    public bool enlist;
}
