namespace BrassKey.Game.Store.Goods;

/// <content>Who wants to hear of news. Taking away null takes away all.</content>
public static partial class StoreManager
{
    /// <summary>Hears when prices come, and asks for them.</summary>
    public static void RegisterGoodsRefreshCall(Action? action)
    {
        Now.PricesCame += action;
        action?.Invoke();
        GetStoreInfo();
    }

    public static void UnRegisterGoodsRefreshCall(Action? action) => Now.PricesCame = action is null ? null : Now.PricesCame - action;

    /// <summary>Hears of what the ledger's cards show: counted films and gifts that were handed out.</summary>
    public static void RegisterDetailRefreshCall(Action? action)
    {
        Now.LedgerChanged -= action;
        Now.LedgerChanged += action;
        action?.Invoke();
    }

    public static void UnRegisterNoadsRefreshCall(Action? action) => Now.LedgerChanged = action is null ? null : Now.LedgerChanged - action;

    /// <summary>Hears which set of furniture was bought.</summary>
    public static void RegisterFurnitureRefreshCall(Action<string>? action)
    {
        Now.FurnitureBought -= action;
        Now.FurnitureBought += action;
    }

    public static void UnRegisterFurnitureRefreshCall(Action<string>? action) =>
        Now.FurnitureBought = action is null ? null : Now.FurnitureBought - action;

    /// <summary>Hears each frame how long the next film for diamonds has to wait.</summary>
    public static void AddDiamondPerTimmerAction(Action<string> action)
    {
        RemoveDiamondPerTimmerAction(action);
        Now.FilmWaits += action;
    }

    public static void RemoveDiamondPerTimmerAction(Action<string> action) => Now.FilmWaits -= action;

    /// <summary>Hears when there may be a film for diamonds again.</summary>
    public static void AddDiamondPerReadyAction(Action action)
    {
        RemoveDiamondPerReadyAction(action);
        Now.FilmReady += action;
    }

    public static void RemoveDiamondPerReadyAction(Action action) => Now.FilmReady -= action;
}
