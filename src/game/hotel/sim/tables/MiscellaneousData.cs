namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>The hotel's numbers that have no table of their own.</summary>
[HotelTable("MiscellaneousData.json", IsOne = true)]
public sealed class MiscellaneousData
{
    public MiscellaneousDemand demand = new();
}
