namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What lies about in the hotel's rooms.</summary>
public sealed class ProfitSaveData
{
    public List<RoomProfitSaveData> roomsProfit = [];
}
