/*
 * Checks the spa in the whole game, from the guest's arrival to serving him by hand at the
 * machine. SendGuest comes first in each test: it closes the game while a guest is on the way,
 * opens it again and waits until he has a wish. After that the tests send FocusSeat to the hotel
 * panel or change the plant's stock, and look at the seat, the bubble and the open panels.
 */
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Plant;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.View;
using BrassKey.Game.Hotel.View.Baths;
using BrassKey.Game.Hotel.View.Rooms;
using BrassKey.Game.Hotel.View.Screen;

namespace BrassKey.Game.Tests.Hotel;

public sealed class BathTests : RealGame
{
    /// <summary>
    /// Looked up at each use, since SendGuest closes and reopens the game in between.
    /// </summary>
    private static RoomSaveData Spa => HotelManagers.I.HotelDataManager.GetRoomSaveData(100003);

    [Fact]
    public void Whoever_was_on_the_way_when_the_game_closed_is_there_and_gets_a_wish()
    {
        SendGuest(ABType_plant.A);
        Assert.Equal(RoomVisitorState.demand, Spa.GetRSSDBySeat(0)!.VisitorState);
    }

    [Fact]
    public void Where_the_plant_has_nothing_left_the_player_sees_it_and_the_staff_stays_away()
    {
        SendGuest(ABType_plant.B);
        var (display, bubble) = (HotelManagers.I.HotelLogicManager.GetRoomDisplay(Spa.ID)!, Find<VisitorDemand>());
        var wish = new GuestStay(Spa, Spa.GetRSSDBySeat(0)).Wish!;
        var store = HotelPlantManager.I.HotelPlantSaveData.GetOperateData(wish.plantType);
        // Goes there and back, so that both the loss and the return of the stock have to be
        // noticed. Staff readiness and the mark for the player must always be opposites.
        foreach (var isThere in new[] { true, false, true })
        {
            store.count = isThere ? 1 : 0;
            Host.Step();
            Assert.Equal((isThere, !isThere), (display.GetAssignTypeWithSeat(0).Ready, bubble.bigMark.Active));
        }
    }

    [Fact]
    public void A_second_touch_in_the_list_of_wishes_takes_back_nothing_that_was_done_at_the_machine()
    {
        SendGuest(ABType_plant.A);
        for (var touch = 0; touch < 5; touch++)
        {
            // The seat is chosen again before each click. If that began the work anew, the clicks
            // would not add up and the guest would never get to his bath.
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusSeat, Spa.ID, 0);
            Find<FurnitureCtrlReceiver>().OnPointerClick(null!);
        }

        Assert.Equal(RoomVisitorState.action, Spa.GetRSSDBySeat(0)!.VisitorState);
    }

    [Fact]
    public void The_back_key_ends_serving_by_hand_before_it_asks_about_leaving()
    {
        SendGuest(ABType_plant.A);
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusSeat, Spa.ID, 0);
        Host.Back();
        // One press only leaves the serving mode; the question about leaving must not be open yet.
        Assert.Equal((HotelMode.normal, false), (Find<HotelPanel>().Modes.CurMode, Panels.CheckPanelShow(UICommon.EXIT_PANEL)));
    }

    [Fact]
    public void What_the_staff_has_used_up_while_the_player_served_she_is_told()
    {
        SendGuest(ABType_plant.B);
        var wish = new GuestStay(Spa, Spa.GetRSSDBySeat(0)).Wish!;
        var store = HotelPlantManager.I.HotelPlantSaveData.GetOperateData(wish.plantType);
        // One piece is there when serving begins and is gone before the first tap, as if the staff
        // had taken it.
        store.count = 1;
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusSeat, Spa.ID, 0);
        Host.Advance(0.6);
        store.count = 0;
        var machine = Find<FurnitureCtrlReceiver>();
        // Makes all the taps that serving needs, so that the missing stock must show at the end:
        // the machine goes away and the tips panel opens.
        for (var tap = 0; tap < HotelCommon.FUNC_OPERATE_COUNT; tap++) Tap(machine);
        Assert.Equal((false, true), (machine.Object.Active, Panels.CheckPanelShow(UICommon.TIPS_PANEL)));
    }

    /// <summary>Closes the game while a guest is on the way to the spa, and waits for his wish.</summary>
    private void SendGuest(ABType_plant variant)
    {
        OpenHotel(variant);
        Spa.CurRoomState = RoomState.free;
        Spa.AddFuncSeat(new RoomSeatSaveData());
        new GuestStay(Spa, Spa.GetRSSDBySeat(0)).Enter(300002, false);
        // Closed right after he enters, before any time has passed for his walk.
        Host.Dispose();
        OpenHotel(variant);
        Host.Advance(30);
    }

    private void OpenHotel(ABType_plant variant)
    {
        Open(() => { });
        Host.Step(2);
        // Set after each opening and before the hotel is shown. SendGuest therefore passes the
        // variant both times.
        ABTestManager.ABType_Plant = variant;
        var shown = TutorialManager.TutorialData;
        // These lessons count as known, so that none of them gets in the way of the tests.
        shown.hotel_enter = shown.hotel_unlockRoom = shown.hotel_unlockFurniture = shown.hotel_offline = shown.hotel_waiter = true;
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.hotel);
        Host.Advance(1.5);
    }
}
