namespace BrassKey.Game.Store.Goods;

/// <content>Selling.</content>
public static partial class StoreManager
{
    /// <summary>The place names under which analytics know the store and the one inside a case.</summary>
    public const string MainPlace = "商店界面";
    public const string CasePlace = "商店界面,弹窗";

    private const string ShopKey = "shop";
    private const string SpendEvent = "kd_diamond_detail";

    /// <summary>Lets the player pay for goods: with a film, money or diamonds.</summary>
    /// <param name="goodsType">The goods.</param>
    /// <param name="mainStore">Whether it is the store of the main screen, or the one inside a case.</param>
    /// <param name="diamondCost">The price of a furniture set, which depends on what the player has of it.</param>
    /// <param name="coinRewNum">What a pack of coins holds while coins are sold by the hour.</param>
    /// <param name="call">Runs when the diamonds don't suffice.</param>
    public static void Payment(GoodsEnum goodsType, bool mainStore, int diamondCost, BigNum coinRewNum, Action? call)
    {
        switch (goodsType)
        {
            case GoodsEnum.none:
                break;
            case GoodsEnum.diamond_1 or GoodsEnum.tip_1 or GoodsEnum.ap_30:
                WatchFor(goodsType, VideoOffer.For(goodsType, mainStore ? MainPlace : CasePlace), ShopKey);
                break;
            case GoodsEnum.diamond_daily:
                TakeDailyDiamonds();
                break;
            case { } when goodsType.Product() is { } product:
                Buy(product);
                break;
            default:
                Sell(goodsType, diamondCost, coinRewNum, call);
                break;
        }
    }

    private static void TakeDailyDiamonds()
    {
        if (PurchasesTokenData.delayGift) return;
        PurchasesTokenData.delayGift = true;
        SaveData();
        PropertyManager.UserAddDiamond(Common.GOODS_VALUE_DIAMOND_DAILY, true);
        UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.diamond, GoodsEnum.diamond_daily, Common.GOODS_VALUE_DIAMOND_DAILY);
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token(Common.GOODS_DIAMOND_DAILY));
        SDKManager.OnEvent_UMeng(SpendEvent, "shop_detail", Common.GOODS_DIAMOND_DAILY);
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.HideStoreMark);
    }

    private static void Sell(GoodsEnum goods, int suitCost, BigNum hourCoins, Action? tooFew)
    {
        var kind = goods.Kind();
        // A second tap may come before the row of the set is gone.
        if (kind == IncentiveType.furniture && PurchasesTokenData.Furnitures.Contains(SuitOf(goods))) return;
        var price = kind == IncentiveType.furniture ? suitCost : Common.GOODS_COST[Utils.Index(goods)];
        if (PropertyManager.UserGetDiamond() < price)
        {
            // Whoever helps with diamonds says so as well.
            if (tooFew is not null) tooFew();
            else UIPanelManager._Instance.ShowTips(I18n.GetText("Shop_text_noDiamond"));
            return;
        }

        PropertyManager.UserReduceDiamond(price, true);
        var id = Common.GOODS_IDS_DIAMOND[Utils.Index(goods)];
        var (reward, amount) = Deliver(goods, kind, hourCoins);
        UIPanelManager._Instance.EnqueueRewardPop(kind, goods, amount as BigNum?);
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token(goods.ToString()));
        SDKManager.OnEvent_UMeng(SpendEvent, "shop_detail", id);
        ProfitDataEventReduce(price, LevelRewardType.diamond, ShopKey, id, null);
        ProfitDataEventAdd(amount, reward, "furniture", id, null);
    }

    private static (LevelRewardType Reward, object? Amount) Deliver(GoodsEnum goods, IncentiveType kind, BigNum hourCoins)
    {
        switch (kind)
        {
            case IncentiveType.furniture:
                UnlockFurniture(SuitOf(goods));
                return (default, null);
            case IncentiveType.coin:
                var coins = ABTestManager.CoinFlag ? hourCoins : new BigNum(GetAmount(goods));
                PropertyManager.UserAddProfit(coins, true);
                return (LevelRewardType.coin, coins);
            default:
                var amount = GetAmount(goods);
                return (Give(kind, amount), amount);
        }
    }

    private static string SuitOf(GoodsEnum goods) => Common.GOODS_FURNITURES[goods - GoodsEnum.fur_xy];
}
