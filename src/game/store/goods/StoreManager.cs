using BrassKey.Game.Bridge.Purchases;

namespace BrassKey.Game.Store.Goods;

/// <summary>The store's counter: it sells, hands out what was paid for, and keeps the ledger.</summary>
public static partial class StoreManager
{
    public static PurchasesTokenData PurchasesTokenData =>
        Now.Ledger ??= FileUtils.ReadData<PurchasesTokenData>(Common.PurchasesTokenDataPath) ?? new();

    private static State Now => GameRun.Current.Get<State>();

    public static void Init()
    {
        InAppPurchase.SetPurchaseUpdatedListener(PaymentReward);
        GetStoreInfo();
        GetPurchases();
    }

    public static void OnUpdate()
    {
        CheckDaily();
        UpdateFilmWait();
    }

    public static void SaveData() => FileUtils.SaveData(Common.PurchasesTokenDataPath, PurchasesTokenData);

    /// <summary>How many diamonds or hints a pack sold for money holds; 0 for all else.</summary>
    public static int GetAmount(string? key) =>
        GoodsKinds.OfProduct(key) is >= GoodsEnum.diamond_1 and var goods ? GetAmount(goods) : 0;

    public static int GetAmount(GoodsEnum type) => Common.GOODS_VALUES[Utils.Index(type)];

    /// <summary>Reports what the player gained.</summary>
    /// <param name="add">The amount; nothing is reported without one.</param>
    /// <param name="addType">Of what.</param>
    /// <param name="key">Where it came from.</param>
    /// <param name="key_sub">The product.</param>
    /// <param name="pos">The screen.</param>
    public static void ProfitDataEventAdd(object? add, LevelRewardType addType, string key, string? key_sub, string? pos)
    {
        if (add is not null) ReportGain(new() { [addType] = add }, key, key_sub, pos);
    }

    public static void ProfitDataEventReduce(object reduce, LevelRewardType reduceType, string key, string? key_sub, string? pos) =>
        SDKManager.OnEvent_Depth_ProfitDataReduce(
            PropertyManager.GetProfitString(new Dictionary<LevelRewardType, object> { [reduceType] = reduce }),
            PropertyManager.GetProfitString(reduceType),
            key,
            key_sub,
            pos);

    public static void ReportGain(Dictionary<LevelRewardType, object> amounts, string key, string? product, string? place) =>
        SDKManager.OnEvent_Depth_ProfitDataAdd(
            PropertyManager.GetProfitString(amounts), PropertyManager.GetProfitString([.. amounts.Keys]), key, product, place);

    private sealed class State
    {
        public PurchasesTokenData? Ledger { get; set; }

        public Dictionary<string, ProductDetails> Prices { get; } = [];

        public Action? PricesCame { get; set; }

        public Action? LedgerChanged { get; set; }

        public Action<string>? FurnitureBought { get; set; }

        public Action<string>? FilmWaits { get; set; }

        public Action? FilmReady { get; set; }

        public (int Second, string Text) Countdown { get; set; } = (-1, string.Empty);
    }
}
