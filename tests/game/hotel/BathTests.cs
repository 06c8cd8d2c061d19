using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;

namespace BrassKey.Game.Tests.Hotel;

public sealed class BathTests : RealGame
{
    private static RoomSaveData Spa => HotelManagers.I.HotelDataManager.GetRoomSaveData(100003);

    [Fact]
    public void Whoever_was_on_the_way_when_the_game_closed_is_there_and_gets_a_wish()
    {
        OpenHotel();
        Spa.CurRoomState = RoomState.free;
        Spa.AddFuncSeat(new RoomSeatSaveData());
        new GuestStay(Spa, Spa.GetRSSDBySeat(0)).Enter(300002, false);
        Host.Dispose();
        OpenHotel();
        Host.Advance(30);
        Assert.Equal(RoomVisitorState.demand, Spa.GetRSSDBySeat(0)!.VisitorState);
    }

    private void OpenHotel()
    {
        Open(() => { });
        Host.Step(2);
        var shown = TutorialManager.TutorialData;
        shown.hotel_enter = shown.hotel_unlockRoom = shown.hotel_unlockFurniture = shown.hotel_offline = true;
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.hotel);
        Host.Advance(1.5);
    }
}
