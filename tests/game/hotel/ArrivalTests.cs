/*
 * Checks which guest comes to the hotel and how many come after a pause. Each test starts its own
 * HotelGame, sets up rooms through the static hotel data, and then asks the hotel logic or counts
 * the guests.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using static BrassKey.Game.Tests.Hotel.HotelGame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class ArrivalTests
{
    private const int Pico = 300009;
    private const int Nilo = 300001;

    [Fact]
    public void While_a_guest_of_honour_is_here_an_acquaintance_comes_in_his_place()
    {
        using var game = new HotelGame();
        PropertyManager.UserAddProfit(new BigNum(1040), false);
        HotelTrade.BuyRoom(FirstRoom);
        HotelTrade.SkipBuilding(FirstRoom);
        PropertyManager.PropertySaveData.starLevel = 2;
        Data.VisitorUnlock(Nilo);
        // Pico alone is in the pool, so the first draw can only give him. Once he has entered a
        // room, the unlocked Nilo is drawn instead.
        var pool = Data.VisitorSaveData;
        (pool.curStarLv, pool.curPoolID, pool.Pool) = (2, 33, [Pico]);

        Assert.Equal(Pico, Logic.VisitorEnterData(-1, false).VisitorID);
        new GuestStay(Data.GetRoomSaveData(FirstRoom)).Enter(Pico, true);
        Assert.Equal(Nilo, Logic.VisitorEnterData(-1, false).VisitorID);
    }
    [Fact]
    public void An_hour_in_a_lesson_brings_one_guest_and_no_crowd()
    {
        using var game = new HotelGame();
        // Two rooms are free, so a second guest would find a place and be counted.
        foreach (var floor in HotelCrossResources.RoomDataList!.Take(2))
        {
            Data.GetRoomSaveData(floor.ID).CurRoomState = RoomState.free;
            Data.ChangeRoomSaveData(Data.GetRoomSaveData(floor.ID));
        }

        game.Build();
        // The hour passes while the timer is held. What has gathered must not be let in at once
        // when it runs again.
        TutorialManager.PauseVTimmer(true);
        game.Pass(3600);
        TutorialManager.PauseVTimmer(false);
        game.Pass(1);
        Assert.Equal(1, Data.GuestCount);
    }
}
