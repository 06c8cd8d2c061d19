namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What players of the first hotel get for the rooms that they lost.</summary>
[HotelTable("Compensate.json")]
public sealed class CompensateData
{
    /// <summary>How many rooms they had.</summary>
    public int floor;
    public int coin;
    public int diamond;
}
