namespace BrassKey.Game.Hotel.Sim.Tasks;

/// <summary>
/// Gives the player one task of the hotel's chain at a time, and counts what it asks for. The record is written with the rest
/// of the hotel's, or a task could count what a closing undid.
/// </summary>
public static partial class TaskManager
{
    public static TaskSaveData TaskSaveData => Held.Data ??= FileUtils.ReadData<TaskSaveData>(Common.TaskSaveDataPath) ?? new();

    private static State Held => GameRun.Current.Get<State>();

    public static void SaveData()
    {
        if (Held.Data is { } data) FileUtils.SaveData(Common.TaskSaveDataPath, data);
    }

    /// <summary>The present task: the first whose reward wasn't taken, or the last one of all.</summary>
    /// <returns>Null while the hotel isn't loaded.</returns>
    public static TaskData? PopTaskData()
    {
        if (HotelManagers.I.HotelResources.TaskDataList is not { Count: > 0 } tasks) return null;
        var index = 0;
        while (index < tasks.Count - 1 && RewardCompleted(tasks[index])) index++;
        var task = tasks[index];
        if (task.id != TaskSaveData.curTaskID) Begin(task);
        return task;
    }

    public static bool RewardCompleted(TaskData data) => TaskSaveData.RewardIDs.Contains(data.id);

    /// <summary>Pays for a task that is done, and goes on to the next one.</summary>
    /// <returns>False when there is nothing to pay; nothing has changed then.</returns>
    public static bool GetReward(TaskData data)
    {
        if (CheckCompleted(data, out _, out _, out _) != TaskStatus.completed) return false;
        TaskSaveData.RewardIDs.Add(data.id);
        var before = PropertyManager.UserStarLv();
        PropertyManager.UserAddProfit(new BigNum(data.reward.GetValueOrDefault(TaskRewardType.coin)), false);
        PropertyManager.UserAddAP(data.reward.GetValueOrDefault(TaskRewardType.stamina), false);
        foreach (var (service, amount) in data.rewardService) HotelManagers.I.HotelPlantManager.ServiceCountAdd(service, amount);
        // They may open a panel over everything.
        PropertyManager.UserAddStar(data.reward.GetValueOrDefault(TaskRewardType.star), false);
        Report(data, before);
        return true;
    }

    public static void Check_ServiceFinish()
    {
        TaskSaveData.serviceFinish++;
        TaskSaveData.serviceFinishTemp++;
        RefreshTaskMark();
    }

    public static void Check_CollectCoin(BigNum num)
    {
        TaskSaveData.collectCoin += num;
        TaskSaveData.collectCoinTemp += num;
        RefreshTaskMark();
    }

    public static void Check_ClientEnter(int count)
    {
        TaskSaveData.clientEnter += count;
        TaskSaveData.clientEnterTemp += count;
        RefreshTaskMark();
    }

    public static void Check_FurnitureBuy()
    {
        TaskSaveData.furnitureBuy++;
        RefreshTaskMark();
    }

    /// <summary>The player has put up another look.</summary>
    public static void Check_FurnitureDisplay(string key)
    {
        if (TaskSaveData.FDisplayList.Contains(key) || HotelCommon.FURNITURE_DEFAULT_UNLOCK.Contains(key)) return;
        TaskSaveData.FDisplayList.Add(key);
        RefreshTaskMark();
    }

    public static void Check_ServiceUnlock() => RefreshTaskMark();

    public static void Check_RoomUnlock() => RefreshTaskMark();

    /// <summary>Tells the main screen's button how the present task stands.</summary>
    public static void RefreshTaskMark() => UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshTask, CheckCompleted());

    /// <summary>Only what happens from now on counts for it.</summary>
    private static void Begin(TaskData task)
    {
        TaskSaveData.curTaskID = task.id;
        if (task.condition.ContainsKey(TaskType.serviceFinish)) TaskSaveData.serviceFinishTemp = 0;
        if (task.condition.ContainsKey(TaskType.collectCoin)) TaskSaveData.collectCoinTemp.Clear();
        if (task.condition.ContainsKey(TaskType.clientEnter)) TaskSaveData.clientEnterTemp = 0;
    }

    private static void Report(TaskData data, int starLevel)
    {
        EventManager.HotelTaskReward(data);
        var got = data.reward.Select(reward => $"{(reward.Key == TaskRewardType.coin ? "coins" : reward.Key)}:{reward.Value}");
        SDKManager.OnEvent_Depth_FloorData("task", null, $"{data.id}", null, starLevel, PropertyManager.UserStarLv(), null, string.Join(',', got));
        var gains = new Dictionary<LevelRewardType, object>();
        if (data.reward.TryGetValue(TaskRewardType.coin, out var coins)) gains[LevelRewardType.coin] = new BigNum(coins);
        if (data.reward.TryGetValue(TaskRewardType.stamina, out var energy)) gains[LevelRewardType.stamina] = energy;
        if (gains.Count > 0) StoreManager.ReportGain(gains, "task", null, null);
    }

    private sealed class State
    {
        public TaskSaveData? Data { get; set; }
    }
}
