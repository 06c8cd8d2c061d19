namespace BrassKey.Game.Store.Goods;

/// <summary>A reward on its way to the reward popup.</summary>
/// <param name="type">Its kind; <see cref="IncentiveType.none"/> stands for the map.</param>
/// <param name="goods">What was granted, if it came from the store.</param>
/// <param name="para">The amount: an int, or a large number for coins.</param>
/// <param name="levelReward">The rewards of a popup that shows several.</param>
/// <param name="callBack">Runs when the player closes the popup.</param>
public readonly struct RewardPopData(
    IncentiveType type, GoodsEnum goods, object? para, Dictionary<LevelRewardType, int>? levelReward, Action? callBack)
{
    public readonly IncentiveType type = type;
    public readonly GoodsEnum goods = goods;
    public readonly object? para = para;
    public readonly Dictionary<LevelRewardType, int>? levelReward = levelReward;
    public readonly Action? callBack = callBack;
}
