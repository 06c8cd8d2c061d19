/*
 * Plays the first guest's visit from buying the room to an empty room again, taking each step
 * twice and closing the game before one of them, and then checks room, coins and stars.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class FirstGuestTests : IDisposable
{
    private readonly HotelGame game = new();

    /// <summary>
    /// Fetched at each use, also inside the steps, because game.Close restarts the game between
    /// them.
    /// </summary>
    private static RoomSaveData Room => Data.GetRoomSaveData(FirstRoom);

    public void Dispose()
    {
        Assert.Empty(game.Failures);
        game.Dispose();
    }

    /// <summary>The hotel's first minutes. Each step is taken twice and has to count once, also if the game is closed before it.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_first_guest_is_served(int closing)
    {
        PropertyManager.UserAddProfit(new BigNum(900), false);
        Action[] steps =
        [
            () => HotelTrade.BuyRoom(FirstRoom),
            () => HotelTrade.SkipBuilding(FirstRoom),
            () => HotelTrade.BuyPlace(FirstRoom, FurnitureType.diningTable),
            () => Logic.SetTutorialRoomVisitor(FirstRoom),
            () => Logic.InvokeVisitorDemand(Room, null),
            () => Data.GetRoomPurse(FirstRoom).Take(),
            () => game.Pass(4),
        ];
        for (var step = 0; step < steps.Length; step++)
        {
            // The game closes before the first of the two calls; with -1 it stays open throughout
            // the steps.
            if (step == closing) game.Close();
            steps[step]();
            steps[step]();
        }

        Assert.Equal((RoomState.free, -1), (Room.CurRoomState, Room.CurVisitor));
        game.Close();
        // The 900 added above and 200 that were there already make 1100; 450 remain. A purchase or
        // payment that counted twice would change the sum.
        Assert.Equal(1100 - 500 - 200 + 50, Coins);
        Assert.Equal(6, PropertyManager.UserStar());
    }
}
