/*
 * Joins name:value pairs with commas, either from a map of amounts or from the live wallet through
 * Balance; both take their names from Label, and null input gives an empty text.
 */
namespace BrassKey.Game.Frame.Wallet;

/// <content>Amounts as analytics read them.</content>
public static partial class PropertyManager
{
    /// <summary>What was won or paid, such as "coins:1.5K,Diamonds:20".</summary>
    public static string GetProfitString(IReadOnlyDictionary<LevelRewardType, object>? amounts) =>
        string.Join(',', amounts?.Select(amount => $"{Label(amount.Key)}:{amount.Value}") ?? []);

    /// <summary>What the player has left of some kinds.</summary>
    public static string GetProfitString(params LevelRewardType[]? types) => string.Join(',', (types ?? []).Select(Balance));

    /// <summary>
    /// A kind without a name here keeps its entry in a map's text: five stars read ":5".
    /// </summary>
    private static string Label(LevelRewardType type) => type switch
    {
        LevelRewardType.coin => "coins",
        LevelRewardType.diamond => "Diamonds",
        LevelRewardType.stamina => "stamina",
        LevelRewardType.hint => "hint",
        _ => string.Empty,
    };

    private static string Balance(LevelRewardType type)
    {
        // Typed as object so that coins and whole numbers fit one switch and null can mark a kind
        // without a balance.
        object? balance = type switch
        {
            LevelRewardType.coin => UserGetProfit(),
            LevelRewardType.diamond => UserGetDiamond(),
            LevelRewardType.stamina => UserGetAP(),
            LevelRewardType.hint => UserGetTips(),
            _ => null,
        };
        // An empty text still takes its place in the list, so star between two known kinds leaves
        // two commas in a row.
        return balance is null ? string.Empty : $"{Label(type)}:{balance}";
    }
}
