namespace BrassKey.Game.Store.Skins;

/// <summary>What an outfit is good for.</summary>
public enum SkinDataAttrType
{
    /// <summary>More stamina.</summary>
    energyLimit = 0,

    /// <summary>Stamina comes back faster.</summary>
    energyRecover = 1,

    /// <summary>The hotel earns longer while the player is away.</summary>
    offlineTime = 2,

    /// <summary>It earns more meanwhile.</summary>
    offlineGold = 3,

    /// <summary>The detective walks faster while she wears it.</summary>
    moveSpeed = 4,
}
