namespace BrassKey.Game.Hotel.Sim.Tables;

public sealed class MiscellaneousDemand
{
    /// <summary>Seconds between two wishes, for one guest in the hotel, for two, and so on; the last number holds for all above.</summary>
    public int[] timeCold = [];
}
