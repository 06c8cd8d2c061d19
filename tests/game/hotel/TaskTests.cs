/*
 * Follows the hotel's tasks from their beginning to their reward. PopTaskData hands out the
 * current task, the Check_ methods report what has happened in the hotel, CheckCompleted tells how
 * far the task is, and GetReward pays it and makes way for the next. Progress counts from the
 * moment a task begins, so the order of popping, reporting and collecting matters in all three
 * tests.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.Sim.Tasks;
using static BrassKey.Game.Tests.Hotel.HotelGame;
using TaskStatus = BrassKey.Game.Hotel.Sim.Tasks.TaskStatus;

namespace BrassKey.Game.Tests.Hotel;

public sealed class TaskTests : IDisposable
{
    private readonly HotelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_task_counts_from_its_beginning_and_pays_once()
    {
        var first = TaskManager.PopTaskData()!;
        // These coins come while the current task counts services. They must not move it, nor
        // count for the coin task that follows.
        TaskManager.Check_CollectCoin(new BigNum(150));
        TaskManager.Check_ServiceFinish();
        Assert.Equal(TaskStatus.doing, TaskManager.CheckCompleted(first, out var target, out var part, out var text));
        // One service of two is done: 1 / 2 = 0.5, shown as "1/2".
        Assert.Equal(("2", 0.5f, "1/2"), (target, part, text));
        Assert.False(TaskManager.GetReward(first));

        TaskManager.Check_ServiceFinish();
        var before = Coins;
        Assert.True(TaskManager.GetReward(first));
        Assert.False(TaskManager.GetReward(first));
        // The reward of 60 is there once, although it was asked for twice.
        Assert.Equal(before + 60, Coins);

        // The coins of the time before don't count, those of the time after outlast a closing.
        var second = TaskManager.PopTaskData()!;
        Assert.Equal(TaskStatus.doing, TaskManager.CheckCompleted(second, out _, out part, out _));
        // The 150 coins reported during the first task are left out.
        Assert.Equal(0, part);
        TaskManager.Check_CollectCoin(new BigNum(150));
        game.Close();
        Assert.Equal(TaskStatus.completed, TaskManager.CheckCompleted());
    }

    [Fact]
    public void A_task_can_fill_the_store_of_the_plant()
    {
        game.Move(ABType_plant.B);
        var task = HotelManagers.I.HotelResources.TaskDataList!.First(task => task.rewardService.Count > 0);
        // With this variant the task that gives services as its reward comes first, so no other
        // has to be finished before it.
        Assert.Equal(task, TaskManager.PopTaskData());
        for (var i = 0; i < task.condition[TaskType.serviceFinish]; i++) TaskManager.Check_ServiceFinish();
        // The same object is read before and after, so the reward has to change this record and
        // not a copy of it.
        var burgers = HotelManagers.I.HotelPlantManager.HotelPlantSaveData.GetOperateData(PlantEquipType.hamburger);
        var before = burgers.count;
        Assert.True(TaskManager.GetReward(task));
        Assert.False(TaskManager.GetReward(task));
        Assert.Equal(before + 5, burgers.count);
    }

    [Fact]
    public void Everything_that_tasks_ask_for_exists_in_the_house()
    {
        // Rooms and furniture are set as finished straight in the saved data, so that tasks about
        // them don't depend on money or building time.
        foreach (var room in HotelCrossResources.RoomDataList!.Select(floor => Data.GetRoomSaveData(floor.ID)))
        {
            room.CurRoomState = RoomState.free;
            foreach (var place in room.CurFurnitureSaveData.Values.Concat(room.CurFuncFurnSaveData)) place.openDisplay = true;
        }

        var tables = HotelManagers.I.HotelResources;
        // The number of star levels serves as the highest level, which unlocks the services of all
        // levels.
        foreach (var service in tables.GetServiceKeysWithStarLv(HotelCrossResources.StarDatas!.Length)) Data.ServiceUnlock(service);
        foreach (var look in tables.FurnitureUnlockDataPair!.Keys) TaskManager.Check_FurnitureDisplay(look);

        // Tasks must come in the order of the table, and the next one comes only when this one is
        // paid.
        foreach (var task in tables.TaskDataList!)
        {
            Assert.Equal(task.id, TaskManager.PopTaskData()!.id);
            var (type, count) = task.condition.First();
            // Coins, services and guests are counted from the beginning of a task, so they are
            // reported here, after popping. Tasks of other types must already be met by the
            // preparations above.
            if (type == TaskType.collectCoin) TaskManager.Check_CollectCoin(new BigNum(count));
            for (var i = 0; i < count && type == TaskType.serviceFinish; i++) TaskManager.Check_ServiceFinish();
            if (type == TaskType.clientEnter) TaskManager.Check_ClientEnter(count);
            Assert.True(TaskManager.GetReward(task), $"task {task.id}");
        }

        // This status means that no task is left, unlike completed, which still has a reward to
        // collect.
        Assert.Equal(TaskStatus.sucess, TaskManager.CheckCompleted());
        // Tasks that give no stars add 0 to the sum.
        Assert.Equal(tables.TaskDataList.Sum(task => task.reward.GetValueOrDefault(TaskRewardType.star)), PropertyManager.UserStar());
    }
}
