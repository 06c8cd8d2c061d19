namespace BrassKey.Game.Store.Skins;

/// <summary>How an outfit and the player stand.</summary>
public enum SkinStatus
{
    wear = 0,
    owned = 1,
    noBuy = 2,

    /// <summary>It can be borrowed now.</summary>
    trial = 3,

    /// <summary>It comes as a daily gift.</summary>
    sign = 4,
}
