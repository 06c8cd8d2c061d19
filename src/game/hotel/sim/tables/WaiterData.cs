namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Somebody who works in the hotel.</summary>
[HotelTable("WaiterData.json")]
public sealed class WaiterData
{
    public int id;
    public int floorLimit;

    /// <summary>Seconds of work that a hiring brings.</summary>
    public int workTime;

    /// <summary>Seconds of rest that follow.</summary>
    public int restTime;

    /// <summary>After so many hirings they stay for good.</summary>
    public int adMax;
    public string? head;

    /// <summary>The puppet.</summary>
    public string? aniName;
    public string? nameKey;

    /// <summary>What they add to the income of an absence: in guest rooms, spas and gyms.</summary>
    public float[] offlineMultiple = [];
}
