namespace BrassKey.Game.Store.Social;

/// <summary>A day of the week and what it brings.</summary>
/// <param name="Day">1 to 7.</param>
/// <param name="Rewards">In the order in which they are shown.</param>
public sealed record DayConfig(int Day, params DayReward[] Rewards);
