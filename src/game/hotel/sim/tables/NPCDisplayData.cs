namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Somebody who works in the plant. A house without one has none of them.</summary>
[HotelTable("NPCDisplayData.json", MayBeEmpty = true)]
public sealed class NPCDisplayData
{
    public int ID;

    /// <summary>Canvas units a second.</summary>
    public float moveSpeed;

    /// <summary>The puppet.</summary>
    public string? aniName;
}
