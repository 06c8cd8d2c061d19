namespace BrassKey.Game.Store.Goods;

/// <summary>What sort of thing goods and rewards are.</summary>
public static class GoodsKinds
{
    private static readonly Dictionary<GoodsEnum, string> Products = new()
    {
        [GoodsEnum.gift] = Common.GOODS_GIFT,
        [GoodsEnum.noads] = Common.GOODS_NOADS,
        [GoodsEnum.apGift] = Common.GOODS_AP_GIFT,
        [GoodsEnum.diamond_2] = Common.GOODS_DIAMOND_2,
        [GoodsEnum.diamond_3] = Common.GOODS_DIAMOND_3,
        [GoodsEnum.diamond_4] = Common.GOODS_DIAMOND_4,
        [GoodsEnum.tip_2] = Common.GOODS_TIPS_2,
        [GoodsEnum.tip_3] = Common.GOODS_TIPS_3,
        [GoodsEnum.tip_4] = Common.GOODS_TIPS_4,
    };

    /// <summary>The id under which the platform sells it for money; null for all else.</summary>
    public static string? Product(this GoodsEnum goods) => Products.GetValueOrDefault(goods);

    /// <summary>The goods behind a platform's product id; nothing for an unknown one.</summary>
    public static GoodsEnum OfProduct(string? id) =>
        Products.Where(product => product.Value == id).Select(product => product.Key).FirstOrDefault(GoodsEnum.none);

    public static IncentiveType Kind(this GoodsEnum goods) => goods switch
    {
        GoodsEnum.none => IncentiveType.none,
        GoodsEnum.gift => IncentiveType.gift,
        GoodsEnum.apGift => IncentiveType.apGift,
        GoodsEnum.noads => IncentiveType.noads,
        <= GoodsEnum.diamond_4 => IncentiveType.diamond,
        <= GoodsEnum.tip_7 => IncentiveType.tips,
        <= GoodsEnum.ap_120 => IncentiveType.ap,
        <= GoodsEnum.coins_5 => IncentiveType.coin,
        _ => IncentiveType.furniture,
    };

    /// <summary>How a reward map's entry is shown.</summary>
    public static IncentiveType Kind(this LevelRewardType reward) => reward switch
    {
        LevelRewardType.coin => IncentiveType.coin,
        LevelRewardType.diamond => IncentiveType.diamond,
        LevelRewardType.stamina => IncentiveType.ap,
        LevelRewardType.star => IncentiveType.star,
        LevelRewardType.skin1 => IncentiveType.skin1,
        LevelRewardType.skin2 => IncentiveType.skin2,
        _ => IncentiveType.tips,
    };
}
