namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>One task of the hotel's chain.</summary>
[HotelTable("TaskData.json")]
public sealed class TaskData
{
    public int id;
    public string? name;
    public string? des;

    /// <summary>What is asked for and how much of it. Only the first entry counts.</summary>
    public Dictionary<TaskType, int> condition = [];
    public Dictionary<TaskRewardType, int> reward = [];

    /// <summary>Products that the plant's store gets.</summary>
    public Dictionary<string, int> rewardService = [];
    public TaskGoToType goTo;
}
