namespace BrassKey.Game.Hotel.Sim.Tasks;

/// <summary>What the player has done in the hotel, as far as tasks ask for it.</summary>
public sealed class TaskSaveData
{
    /// <summary>The tasks whose rewards were taken.</summary>
    public List<int>? rewardIDs;

    // Since the first day.
    public BigNum collectCoin;
    public int clientEnter;
    public int serviceFinish;
    public int furnitureBuy;

    public int curTaskID;

    // Since the present task began.
    public BigNum collectCoinTemp;
    public int clientEnterTemp;
    public int serviceFinishTemp;

    /// <summary>The looks that the player has put up, beside those that everybody has.</summary>
    public List<string>? fDisList;

    public List<int> RewardIDs => rewardIDs ??= [];

    public List<string> FDisplayList => fDisList ??= [];
}
