using BrassKey.Game.Bridge.Purchases;

namespace BrassKey.Game.Store.Goods;

/// <summary>The store's ledger and price list.</summary>
public static class StoreManager
{
    public static PurchasesTokenData PurchasesTokenData =>
        Now.Ledger ??= FileUtils.ReadData<PurchasesTokenData>(Common.PurchasesTokenDataPath) ?? new();

    private static State Now => GameRun.Current.Get<State>();

    public static void SaveData() => FileUtils.SaveData(Common.PurchasesTokenDataPath, PurchasesTokenData);

    /// <summary>Counts a film that was watched to its end.</summary>
    public static void AddDailyADTimes()
    {
        PurchasesTokenData.ADTIMES_ALL_DEILY++;
        PurchasesTokenData.adMarkDT = Utils.GetDateTimeStr(Clock.Now.Date);
        SaveData();
    }

    /// <summary>Takes the price list from the purchase service.</summary>
    public static void StoreInfoResult(ProductsResult? result)
    {
        if (result is null || result.State == InAppState.Failed) return;
        foreach (var product in result.ProductsList ?? [])
        {
            if (product?.Id is { } id) Now.Prices[id] = product;
        }
    }

    /// <returns>Null while the price list hasn't come, and for what isn't on it.</returns>
    public static ProductDetails? GetGoodsInfoWithKey(string key) => Now.Prices.GetValueOrDefault(key);

    /// <summary>Asks for what the player has paid for and not received yet.</summary>
    public static void GetPurchases() => InAppPurchase.QueryPurchases(InAppProductType.Consume, _ => { });

    /// <summary>How many diamonds or hints a pack sold for money holds; 0 for all else.</summary>
    public static int GetAmount(string? key) =>
        key is not null && Common.GOODS_IDS.Contains(key) ? GoodsTable.Rows.FirstOrDefault(row => row.Id == key)?.Value ?? 0 : 0;

    private sealed class State
    {
        public PurchasesTokenData? Ledger { get; set; }

        public Dictionary<string, ProductDetails> Prices { get; } = [];
    }
}
