namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>How a guest looks and what is told of him.</summary>
[HotelTable("VisitorDisplayData.json")]
public sealed class VisitorDisplayData
{
    public int ID;

    /// <summary>The puppet.</summary>
    public string? aniName;
    public string? nameKey;
    public string? detailKey;

    /// <summary>The picture in the album.</summary>
    public string? stamp;
    public string? head;
    public int initialUnlock;
}
