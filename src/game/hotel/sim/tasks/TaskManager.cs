namespace BrassKey.Game.Hotel.Sim.Tasks;

/// <summary>
/// Counts what tasks ask for. The record is written with the rest of the hotel's, or a task could count what a closing undid.
/// </summary>
public static class TaskManager
{
    public static TaskSaveData TaskSaveData => Held.Data ??= FileUtils.ReadData<TaskSaveData>(Common.TaskSaveDataPath) ?? new();

    private static State Held => GameRun.Current.Get<State>();

    public static void SaveData()
    {
        if (Held.Data is { } data) FileUtils.SaveData(Common.TaskSaveDataPath, data);
    }

    public static void Check_ServiceFinish()
    {
        TaskSaveData.serviceFinish++;
        TaskSaveData.serviceFinishTemp++;
    }

    public static void Check_CollectCoin(BigNum num)
    {
        TaskSaveData.collectCoin += num;
        TaskSaveData.collectCoinTemp += num;
    }

    public static void Check_ClientEnter(int count)
    {
        TaskSaveData.clientEnter += count;
        TaskSaveData.clientEnterTemp += count;
    }

    public static void Check_FurnitureBuy() => TaskSaveData.furnitureBuy++;

    /// <summary>The player has put up another look.</summary>
    public static void Check_FurnitureDisplay(string key)
    {
        if (!TaskSaveData.FDisplayList.Contains(key) && !HotelCommon.FURNITURE_DEFAULT_UNLOCK.Contains(key)) TaskSaveData.FDisplayList.Add(key);
    }

    private sealed class State
    {
        public TaskSaveData? Data { get; set; }
    }
}
