namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>How rare a guest or a piece of furniture is.</summary>
public enum AvatarQuality
{
    normal = 0,
    superior = 1,

    /// <summary>Guests of honour, who leave stars too.</summary>
    epic = 2,
}
