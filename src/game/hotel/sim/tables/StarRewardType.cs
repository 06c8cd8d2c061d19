namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a star level brings with it.</summary>
public enum StarRewardType
{
    coinSp = 0,
    plus = 1,
    spa = 2,
    gym = 3,
}
