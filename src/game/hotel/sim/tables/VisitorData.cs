namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>A guest.</summary>
[HotelTable("VisitorData.json")]
public sealed class VisitorData
{
    public int ID;
    public AvatarQuality quality;

    /// <summary>What the guest wishes for most.</summary>
    public List<string> hobbies = [];
    public bool special;
    public int levelID;

    /// <summary>Canvas units a second.</summary>
    public float moveSpeed;
}
