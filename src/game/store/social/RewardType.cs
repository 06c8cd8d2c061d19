namespace BrassKey.Game.Store.Social;

/// <summary>What a day can bring.</summary>
public enum RewardType
{
    Diamond = 0,
    Coin = 1,
    Energy = 2,

    /// <summary>An outfit; the amount is its id.</summary>
    Skin = 3,
}
