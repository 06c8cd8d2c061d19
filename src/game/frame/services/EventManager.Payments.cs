namespace BrassKey.Game.Frame.Services;

/// <content>What was bought, and what was used of it.</content>
public static partial class EventManager
{
    /// <summary>Stands where analytics ask for something that this game doesn't have.</summary>
    private const string Unknown = "-1";

    /// <summary>A pack of diamonds or hints was bought.</summary>
    public static void PaymentNormal(string key) => Payment(key, "income_item", "钻石", StoreManager.GetAmount(key));

    public static void PaymentNoads(string key) => Payment(key, "noAD", "去广告", 1);

    public static void PaymentGift(string key) => Payment(key, "income_item", "新手礼包", 1);

    /// <summary>Hints were used.</summary>
    public static void UserTips(int amount) => SDKManager.OnEvent_UMeng("um_plus_game_use", new()
    {
        ["game_item"] = "提示",
        ["game_amount"] = $"{amount}",
        ["game_coin"] = Unknown,
        ["game_level"] = Unknown,
        ["game_user_level"] = Unknown,
    });

    private static void Payment(string key, string field, string item, int amount)
    {
        SDKManager.OnEvent_UMeng("kd_shop_income", field, key);
        if (StoreManager.GetGoodsInfoWithKey(key) is not { } goods) return;
        SDKManager.OnEvent_UMeng("um_plus_game_pay", new()
        {
            ["game_cash"] = goods.Price,
            ["game_item"] = item,
            ["game_amount"] = $"{amount}",
            ["game_level"] = Unknown,
            ["game_user_level"] = Unknown,
        });
    }
}
