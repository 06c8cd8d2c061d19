namespace BrassKey.Game.Store.Social;

/// <summary>One of the things that a day brings.</summary>
public readonly record struct DayReward(RewardType Type, int Amount)
{
    /// <summary>How the reward popup knows it.</summary>
    public LevelRewardType Kind => Type switch
    {
        RewardType.Diamond => LevelRewardType.diamond,
        RewardType.Coin => LevelRewardType.coin,
        RewardType.Energy => LevelRewardType.stamina,
        RewardType.Skin => Amount == SignInGenerateConfigure.FirstSkin ? LevelRewardType.skin1 : LevelRewardType.skin2,
        _ => throw new InvalidOperationException($"No day brings {Type}."),
    };

    /// <summary>What the card's bubble says about it.</summary>
    public string Line => Type switch
    {
        RewardType.Diamond => I18n.GetFormattedText("Sign_reward_diamond", Amount),
        RewardType.Coin => I18n.GetFormattedText("Sign_reward_coin", new BigNum(Amount)),
        RewardType.Energy => I18n.GetFormattedText("Sign_reward_energy", Amount),
        _ => I18n.GetFormattedText("Sign_reward_skin", 1),
    };

    /// <summary>An outfit comes once, whatever is doubled.</summary>
    public int Count(bool isDouble) => Type == RewardType.Skin ? 1 : isDouble ? Amount * 2 : Amount;
}
