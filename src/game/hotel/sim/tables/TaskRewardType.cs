namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a task pays.</summary>
public enum TaskRewardType
{
    coin = 1,
    star = 2,
    stamina = 3,
}
