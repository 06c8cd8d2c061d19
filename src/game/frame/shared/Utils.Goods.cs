namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    /// <summary>The place of goods in the goods tables.</summary>
    public static int Index(GoodsEnum goods) => (int)goods is >= 100 and <= 116 and var value ? value - 92 : (int)goods;

    /// <summary>How much of the goods one gets.</summary>
    public static int GetCount(GoodsEnum goods) => goods switch
    {
        >= 0 => Common.GOODS_VALUES[Index(goods)],
        GoodsEnum.diamond_daily => Common.DIAMOND_PER_VIDEO,
        GoodsEnum.apGift => Common.GOODS_VALUE_APGIFT,
        _ => 0,
    };

    /// <summary>The badge on goods that are a good bargain: 1 popular, 2 best.</summary>
    public static int StoreGizmosIndex(GoodsEnum goods) => goods switch
    {
        GoodsEnum.diamond_3 or GoodsEnum.tip_3 or GoodsEnum.tip_6 or GoodsEnum.ap_90 or GoodsEnum.coins_3 or GoodsEnum.coins_4 => 1,
        GoodsEnum.diamond_4 or GoodsEnum.tip_4 or GoodsEnum.tip_7 or GoodsEnum.ap_120 or GoodsEnum.coins_5 => 2,
        _ => 0,
    };
}
