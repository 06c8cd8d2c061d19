using BrassKey.Game.Frame.Tutorial;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class MonthTests
{
    /// <summary>On which day somebody who plays forty minutes each evening has so many rooms.</summary>
    private static readonly (int Rooms, int Day)[] Curve = [(6, 2), (10, 6), (14, 12), (18, 19), (22, 27)];

    [Fact]
    public void The_house_grows_as_fast_as_it_is_meant_to()
    {
        using var game = new HotelGame();
        TutorialManager.TutorialData.hotel_waiter = true;
        var player = new EveningPlayer(game, seed: 1);
        player.Begin();
        var reached = new Dictionary<int, int>();
        for (var day = 1; day <= 33; day++)
        {
            player.PlayEvening(day);
            foreach (var (rooms, _) in Curve) if (Data.OpenRoom.Count >= rooms) reached.TryAdd(rooms, day);
        }

        Assert.All(Curve, goal => Assert.InRange(reached.GetValueOrDefault(goal.Rooms, int.MaxValue), goal.Day / 1.2, goal.Day * 1.2));
        Assert.Empty(game.Failures);
    }
}
