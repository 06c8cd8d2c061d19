/*
 * Builds the two weekly tables that the sign-in panel shows and signs in from, as a new list on
 * each call. The panel pairs entries with cards by position, so each table needs one entry per
 * card, in the order of the days. Within a day no kind of reward may occur twice, because the
 * panel keys a dictionary by it.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>What the days bring: in the first week, and in all later ones.</summary>
public static class SignInGenerateConfigure
{
    public const int Days = 7;

    /// <summary>The outfits of the third and the seventh day.</summary>
    public const int FirstSkin = 10006;
    /// <summary>
    /// DayReward.Kind compares with FirstSkin alone, so an outfit with any other id counts as the
    /// second.
    /// </summary>
    public const int SecondSkin = 10004;

    public static List<DayConfig> GenOne() =>
    [
        new(1, new DayReward(RewardType.Coin, 2000)),
        new(2, new DayReward(RewardType.Energy, 20)),
        new(3, new(RewardType.Skin, FirstSkin), new(RewardType.Coin, 2000), new(RewardType.Energy, 10)),
        new(4, new DayReward(RewardType.Diamond, 15)),
        new(5, new DayReward(RewardType.Coin, 5000)),
        new(6, new DayReward(RewardType.Diamond, 20)),
        new(7, new(RewardType.Skin, SecondSkin), new(RewardType.Coin, 5000), new(RewardType.Energy, 20), new(RewardType.Diamond, 10)),
    ];

    public static List<DayConfig> GenTwo() =>
    [
        new(1, new DayReward(RewardType.Coin, 2000)),
        new(2, new DayReward(RewardType.Energy, 20)),
        new(3, new DayReward(RewardType.Diamond, 10)),
        new(4, new DayReward(RewardType.Diamond, 15)),
        new(5, new DayReward(RewardType.Coin, 3500)),
        new(6, new DayReward(RewardType.Diamond, 20)),
        new(7, new(RewardType.Diamond, 20), new(RewardType.Coin, 5000)),
    ];
}
