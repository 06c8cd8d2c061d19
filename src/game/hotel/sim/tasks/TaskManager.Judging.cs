namespace BrassKey.Game.Hotel.Sim.Tasks;

/// <content>How far a task is.</content>
public static partial class TaskManager
{
    public const string TASK_PROCESS_FORMAT = "{0}/{1}";

    /// <summary>How the present task stands.</summary>
    public static TaskStatus CheckCompleted() => CheckCompleted(PopTaskData(), out _, out _, out _);

    /// <param name="tempData">The task; only the first thing that it asks for counts.</param>
    /// <param name="targetStr">How much it asks for.</param>
    /// <param name="process">The part of it that is done.</param>
    /// <param name="processText">The same in numbers.</param>
    public static TaskStatus CheckCompleted(TaskData? tempData, out string? targetStr, out float process, out string? processText)
    {
        (targetStr, process, processText) = (null, 0, null);
        if (tempData is null) return TaskStatus.doing;
        if (RewardCompleted(tempData)) return TaskStatus.sucess;
        if (tempData.condition.Count == 0) return TaskStatus.doing;
        var (type, count) = tempData.condition.First();
        if (Done(type) is not { } done) return TaskStatus.doing;
        var target = new BigNum(count);
        targetStr = $"{target}";
        process = done / target;
        processText = string.Format(CultureInfo.InvariantCulture, TASK_PROCESS_FORMAT, done, target);
        return done >= target ? TaskStatus.completed : TaskStatus.doing;
    }

    /// <summary>Whether something can be bought for an open room.</summary>
    public static bool HasFreePlace(RoomSaveData room) => room.CurRoomState >= RoomState.free && Places(room).Any(place => !place.openDisplay);

    private static BigNum? Done(TaskType type)
    {
        var hotel = HotelManagers.I.HotelDataManager;
        return type switch
        {
            TaskType.serviceFinish => new BigNum(TaskSaveData.serviceFinishTemp),
            TaskType.furnitureBuy => new BigNum(hotel.RoomSaveDataPair.Values.Sum(PlacesBought)),
            TaskType.collectCoin => TaskSaveData.collectCoinTemp,
            TaskType.roomUnlock => new BigNum(hotel.RoomSaveDataPair.Values.Count(room => room.CurRoomState != RoomState.@lock)),
            TaskType.clientEnter => new BigNum(TaskSaveData.clientEnterTemp),
            TaskType.serviceUnlcok => new BigNum(hotel.UnlockData.ServiceIDS.Count),
            TaskType.furnitureDisplay => new BigNum(TaskSaveData.FDisplayList.Count),
            _ => null,
        };
    }

    private static int PlacesBought(RoomSaveData room) => Places(room).Count(place => place.openDisplay);

    /// <summary>Curtains and stairs come with their room.</summary>
    private static IEnumerable<FurnitureSaveData> Places(RoomSaveData room) => room.RoomType switch
    {
        RoomType.normal or RoomType.plus => room.CurFurnitureSaveData.Where(place => HotelCommon.CanDisplay(place.Key)).Select(place => place.Value),
        RoomType.spa or RoomType.gym => room.CurFuncFurnSaveData,
        _ => [],
    };
}
