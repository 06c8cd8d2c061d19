namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>How a piece of furniture looks and what is told of it.</summary>
[HotelTable("FurnitureDisplayData.json")]
public sealed class FurnitureDisplayData
{
    public string ID = string.Empty;
    public FurnitureType type;

    /// <summary>Tells the machines of a spa, gym or plant apart.</summary>
    public int equipType;

    /// <summary>0 puts a plant's machine behind its people, all else before them.</summary>
    public int plantLayer;
    public string? nameKey;
    public string? detailKey;

    /// <summary>The picture in the album.</summary>
    public string? stamp;

    /// <summary>The pictures that it is made of.</summary>
    public string[] textures = [];

    /// <summary>The puppet of a piece that moves.</summary>
    public string? aniName;
    public AvatarQuality quality;
}
