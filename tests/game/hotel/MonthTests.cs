using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.Sim.Tasks;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class MonthTests
{
    /// <summary>On which day somebody who plays forty minutes each evening has so many rooms, up to the last one.</summary>
    private static readonly Dictionary<ABType_plant, (int Rooms, int Day)[]> Curve = new()
    {
        [ABType_plant.A] = [(6, 2), (10, 6), (14, 12), (18, 19), (22, 27)],
        [ABType_plant.B] = [(8, 1), (11, 3), (15, 7), (19, 15), (23, 21), (27, 30)],
    };

    [Theory]
    [InlineData(ABType_plant.A)]
    [InlineData(ABType_plant.B)]
    public void The_house_grows_as_fast_as_it_is_meant_to(ABType_plant variant)
    {
        using var game = new HotelGame(variant);
        var (curve, rooms) = (Curve[variant], HotelCrossResources.RoomDataList!.Count);
        Assert.Equal(curve[^1].Rooms, rooms);
        TutorialManager.TutorialData.hotel_waiter = true;
        var player = new EveningPlayer(game, seed: 2);
        player.Begin();
        // Evenings that bring coins and stars alone; most have more to tell.
        var (reached, dull, known) = (new Dictionary<int, int>(), new List<int>(), News());
        for (var day = 1; Data.OpenRoom.Count < rooms && day <= curve[^1].Day * 1.2; day++)
        {
            player.PlayEvening(day);
            for (var room = 1; room <= Data.OpenRoom.Count; room++) reached.TryAdd(room, day);
            var news = News();
            if (news == known) dull.Add(day);
            known = news;
        }

        Assert.All(curve, goal => Assert.InRange(reached.GetValueOrDefault(goal.Rooms, int.MaxValue), goal.Day / 1.2, goal.Day * 1.2));
        Assert.InRange(dull.Count, 0, curve[^1].Day / 5);
        Assert.Empty(game.Failures);
    }

    /// <summary>Rooms, star levels, services, looks, and tasks that the player hasn't had before.</summary>
    private static int News() =>
        Data.OpenRoom.Count + PropertyManager.UserStarLv() + Data.UnlockData.ServiceIDS.Count + TaskManager.TaskSaveData.FDisplayList.Count
        + HotelManagers.I.HotelResources.TaskDataList!.Where(TaskManager.RewardCompleted).DistinctBy(task => task.name).Count();
}
