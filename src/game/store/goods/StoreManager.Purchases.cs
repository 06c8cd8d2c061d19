/*
 * Grants what was paid for through the platform's purchase service, and keeps the price list that
 * it sends. Purchases arrive in two ways, as a response to the listener that Init sets or as the
 * answer to GetPurchases, and both end in the PaymentReward that takes a purchase id. That method
 * checks the ledger's tokens, lets HandOut pick the grant by the goods, and then records the
 * token. Init has to run before Buy, whose outcome is heard through that listener.
 */
using BrassKey.Game.Bridge.Purchases;

namespace BrassKey.Game.Store.Goods;

/// <content>
/// What is bought from the platform for money. It tells of a purchase more than once, when it is made and whenever the game
/// asks, so each is handed out by its own id and only once.
/// </content>
public static partial class StoreManager
{
    private const string StateText = "<color=#FF0000>EDITOR:\n支付状态,{0}</color>";

    /// <summary>Asks for the price list.</summary>
    public static void GetStoreInfo() => InAppPurchase.QueryDetails(InAppProductType.Consume, Common.GOODS_IDS, StoreInfoResult);

    /// <summary>Asks for purchases that were paid, at the end of this frame.</summary>
    public static void GetPurchases()
    {
        // The wait lets the caller finish its own work of this frame before purchases are asked
        // for; Build in the store panel, for example, has its rows up by then.
        GameManager.MonoInstance.StartRoutine(Ask());

        static IEnumerator<Wait> Ask()
        {
            yield return Wait.EndOfFrame;
            InAppPurchase.QueryPurchases(InAppProductType.Consume, StorePurchasesResult);
        }
    }

    /// <returns>Null while the price list hasn't come, and for what isn't on it.</returns>
    public static ProductDetails? GetGoodsInfoWithKey(string key) => Now.Prices.GetValueOrDefault(key);

    public static void Buy(string key) => InAppPurchase.Buy(key, InAppProductType.Consume, null);

    public static bool CheckToken(string token) => PurchasesTokenData.Tokens.Contains(token);

    /// <summary>
    /// Doesn't look for duplicates, so callers ask CheckToken first. It saves at once, because a
    /// token lost with the session would let a later query grant the same purchase again.
    /// </summary>
    public static void MarkToken(string token)
    {
        PurchasesTokenData.Tokens.Add(token);
        SaveData();
    }

    /// <summary>Hands out a purchase, unless that was done before.</summary>
    /// <param name="key">The product.</param>
    /// <param name="token">The purchase.</param>
    public static void PaymentReward(string? key, string? token)
    {
        if (string.IsNullOrEmpty(token))
        {
            Log.Warning($"A purchase of \"{key}\" has no id, so nobody could tell whether it was handed out.");
            return;
        }

        if (CheckToken(token)) return;
        // The token is recorded after the grant: if HandOut throws, the purchase stays unmarked
        // and a later query tries it again. The other way round it would count as handed out with
        // nothing given.
        HandOut(GoodsKinds.OfProduct(key));
        MarkToken(token);
    }

    /// <summary>
    /// Hears of purchases as they are made. A failed payment asks for paid purchases once more, so
    /// one that did go through is still granted. A null response, a state without a case or a
    /// purchase without details does nothing.
    /// </summary>
    public static void PaymentReward(PurchaseResponse? response)
    {
        switch (response?.TransactionState)
        {
            case InAppTransactionState.Purchasing:
                Tell("支付中...");
                break;
            case InAppTransactionState.Failed:
                Tell("支付失败");
                GetPurchases();
                break;
            case InAppTransactionState.Purchased when response.PurchaseDetails is { } purchase:
                PaymentReward(purchase.ProductID, purchase.PurchaseID);
                break;
        }

        static void Tell(string state) => Log.Message(string.Format(CultureInfo.InvariantCulture, StateText, state));
    }

    /// <summary>Takes the price list from the purchase service.</summary>
    public static void StoreInfoResult(ProductsResult? result)
    {
        if (result is not { State: InAppState.OK, ProductsList: { } products }) return;
        // Counting before and after tells whether new products came. With 8 known ids, a list of
        // the same 8 replaces their details silently, while one that brings a ninth raises the
        // count to 9 and calls the listeners.
        var known = Now.Prices.Count;
        foreach (var product in products)
        {
            if (product?.Id is { } id) Now.Prices[id] = product;
        }

        if (Now.Prices.Count > known) Now.PricesCame?.Invoke();
    }

    /// <summary>
    /// The answer may hold purchases that were granted before; PaymentReward skips them by their
    /// tokens. A null entry goes in with a null id and is refused there with a warning.
    /// </summary>
    private static void StorePurchasesResult(PurchasesResult? result)
    {
        if (result is not { State: InAppState.OK, Purchases: { } purchases }) return;
        foreach (var purchase in purchases) PaymentReward(purchase?.ProductID, purchase?.PurchaseID);
    }

    private static void HandOut(GoodsEnum goods)
    {
        switch (goods)
        {
            case GoodsEnum.none:
                break;
            case GoodsEnum.noads:
                HandOutNoads();
                break;
            case GoodsEnum.apGift:
                HandOutStamina();
                break;
            case GoodsEnum.gift:
                HandOutBasket();
                break;
            default:
                HandOutPack(goods);
                break;
        }
    }

    /// <summary>
    /// The flag refuses a second grant even if the purchase comes with another id, which the token
    /// check can't catch. It lives in the user's data and not in the ledger, so UserManager saves
    /// it.
    /// </summary>
    private static void HandOutNoads()
    {
        if (UserManager.UserData.noads) return;
        UserManager.UserData.noads = true;
        UserManager.SaveData();
        UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.noads, GoodsEnum.noads);
        SDKManager.HideBanner();
        Now.LedgerChanged?.Invoke();
        EventManager.PaymentNoads(Common.GOODS_NOADS);
    }

    /// <summary>
    /// The flag is set and saved before the stamina is added, so another purchase of the same pack
    /// under a new id adds nothing.
    /// </summary>
    private static void HandOutStamina()
    {
        if (PurchasesTokenData.apGift) return;
        PurchasesTokenData.apGift = true;
        SaveData();
        PropertyManager.UserAddAP(Common.GOODS_VALUE_APGIFT, true);
        UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.ap, GoodsEnum.apGift, Common.GOODS_VALUE_APGIFT);
        Now.LedgerChanged?.Invoke();
        EventManager.PaymentGift(Common.GOODS_AP_GIFT);
        ProfitDataEventAdd(Common.GOODS_VALUE_APGIFT, LevelRewardType.stamina, ShopKey, Common.GOODS_AP_GIFT, null);
    }

    private static void HandOutBasket()
    {
        if (PurchasesTokenData.gift) return;
        PurchasesTokenData.gift = true;
        SaveData();
        // The four amounts are added with false and stored by the one SaveProperty below, instead
        // of once per amount.
        PropertyManager.UserAddDiamond(Common.GIFT_DIAMOND, false);
        PropertyManager.UserAddTips(Common.GIFT_TIPS, false);
        PropertyManager.UserAddProfit(new BigNum(Common.GIFT_COINS), false);
        PropertyManager.UserAddAP(Common.GIFT_AP, false);
        PropertyManager.SaveProperty();
        UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.gift, GoodsEnum.gift, 0);
        Now.LedgerChanged?.Invoke();
        EventManager.PaymentGift(Common.GOODS_GIFT);
        // One map makes the basket a single gain in the report; ProfitDataEventAdd takes only one
        // kind at a time.
        var contents = new Dictionary<LevelRewardType, object>
        {
            [LevelRewardType.diamond] = Common.GIFT_DIAMOND,
            [LevelRewardType.hint] = Common.GIFT_TIPS,
            [LevelRewardType.coin] = new BigNum(Common.GIFT_COINS),
            [LevelRewardType.stamina] = Common.GIFT_AP,
        };
        ReportGain(contents, ShopKey, Common.GOODS_GIFT, null);
    }

    /// <summary>
    /// Serves packs of diamonds or hints. Give credits any other kind as stamina, so a product that
    /// holds coins, say, needs its own case in HandOut.
    /// </summary>
    private static void HandOutPack(GoodsEnum goods)
    {
        var amount = GetAmount(goods);
        var reward = Give(goods.Kind(), amount);
        var product = goods.Product()!;
        UIPanelManager._Instance.EnqueueRewardPop(goods.Kind(), goods);
        EventManager.PaymentNormal(product);
        ProfitDataEventAdd(amount, reward, ShopKey, product, null);
    }
}
