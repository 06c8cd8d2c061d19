namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What an offer is worth, and how long it stands. Times are seconds.</summary>
public sealed class HotelEventValueData
{
    /// <summary>The pause after it, between two numbers.</summary>
    public int[] coolDown = [];

    /// <summary>How long they wait for an answer.</summary>
    public int leaveTime;

    /// <summary>The income of an absence as long as this is paid at once.</summary>
    public int coinOutput;

    /// <summary>How long it lasts once accepted.</summary>
    public int duration;

    /// <summary>What is added to the income meanwhile.</summary>
    public float incomeMultiple;
    public int starOutput;
}
