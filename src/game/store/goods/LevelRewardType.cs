namespace BrassKey.Game.Store.Goods;

/// <summary>The keys of reward maps.</summary>
public enum LevelRewardType
{
    coin = 0,
    diamond = 1,
    stamina = 2,
    star = 3,
    hint = 4,
    skin1 = 5,
    skin2 = 6,
}
