namespace BrassKey.Game.Store.Skins;

/// <summary>How the player comes by an outfit.</summary>
public enum SkinDataCostType
{
    /// <summary>Not by buying it.</summary>
    original = 0,
    diamond = 1,

    /// <summary>As a daily gift.</summary>
    sign = 2,
    coin = 3,
}
