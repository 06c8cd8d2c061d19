/*
 * Plays the real hotel scene with its waiters while a player keeps interfering, and checks that
 * afterwards no waiter is left on the stage or holds an assignment. Both tests start with
 * OpenHouse, which buys and furnishes the rooms, unlocks services and guests and hires the staff.
 * They then loop, mixing actions of the player with Host.Advance, which lets game time pass.
 * EndWork closes both of them with the shared checks, so it has to come last.
 */
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View;
using BrassKey.Game.Hotel.View.Rooms;
using BrassKey.Game.Hotel.View.Staff;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>The staff in the real hotel, under a player who is always in the way.</summary>
public sealed class StaffOnStageTests : RealGame
{
    private const int Suite = 100006;

    private static HotelManagers Hotel => HotelManagers.I;

    private static HotelDataManager Data => Hotel.HotelDataManager;

    [Fact]
    public void Wherever_the_player_steps_in_everybody_comes_home()
    {
        OpenHouse();
        // The fixed seed gives the same run of 300 steps each time, so a failure can be repeated.
        var dice = new Random(3);
        for (var i = 0; i < 300; i++)
        {
            switch (dice.Next(6))
            {
                // Rolls 0 and 1 come here only if a visible wish has CurCtrl set, and roll 3 below
                // needs a room with coins. Otherwise they fall through to the default and time
                // passes, as it does for rolls 4 and 5.
                case < 2 when Host.Stage.Root.AllBelow<VisitorDemand>(includeInactive: false).FirstOrDefault(wish => wish.CurCtrl) is { } bubble:
                    bubble.ClickCall!();
                    // Find gives 0 when no room shows this bubble, hence the check for more than 0
                    // below.
                    var asking = Data.DemandRoom.Find(room => Hotel.HotelLogicManager.GetRoomDisplay(room)!.GetVisitorDemand() == bubble);
                    // On even steps the wish is served by hand at once. On odd steps the player
                    // has clicked the bubble and leaves it at that.
                    if (asking > 0 && i % 2 == 0) Hotel.HotelLogicManager.InvokeVisitorDemand(Data.GetRoomSaveData(asking), null);
                    break;
                case 2:
                    Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndMode);
                    break;
                case 3 when Data.CoinRoom.Count > 0:
                    Hotel.HotelLogicManager.GetRoomDisplay(Data.CoinRoom[dice.Next(Data.CoinRoom.Count)])!.SelectCoin(0);
                    break;
                default:
                    Host.Advance(dice.NextDouble() * 2);
                    break;
            }
        }

        // The last roll may have been a click on a bubble, so the mode is ended once more before
        // the staff get time to settle.
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndMode);
        Host.Advance(5);
        EndWork();
        // Whoever still waits can be served by hand.
        Assert.All(Host.Stage.Root.AllBelow<VisitorDemand>(includeInactive: false), wish => Assert.True(wish.CurCtrl));
    }

    /// <summary>From open shelves she serves whoever she can see, also while somebody stands before him with the tray.</summary>
    [Fact]
    public void Whom_the_player_serves_from_afar_keeps_nobody_waiting()
    {
        OpenHouse();
        for (var i = 0; i < 100; i++)
        {
            Host.Advance(0.5);
            // The array is filled before the loop, so that serving a wish can change the stage
            // without disturbing the walk over it.
            foreach (var waiter in Host.Stage.Root.AllBelow<Waiter>(includeInactive: false).ToArray())
            {
                // A waiter is in a room when his object hangs below that room's visitor content.
                // If no room with a wish matches, Find gives 0 and he is left alone.
                var room = Data.DemandRoom.Find(room => Hotel.HotelLogicManager.GetRoomDisplay(room)!.RoomInfo.VisitorContent.Object == waiter.Object.Parent);
                if (room > 0) Hotel.HotelLogicManager.InvokeVisitorDemand(Data.GetRoomSaveData(room), null);
            }
        }

        EndWork();
    }

    /// <summary>All floors up to the suite, with guests who can have all that they wish for, and all of the staff.</summary>
    private void OpenHouse()
    {
        Open(() => { });
        Host.Step(2);
        var shown = TutorialManager.TutorialData;
        shown.hotel_enter = shown.decode_Open = shown.hotel_unlockRoom = shown.hotel_unlockFurniture = shown.hotel_demand = shown.hotel_coin
            = shown.hotel_offline = shown.hotel_display = shown.hotel_display2 = shown.hotel_waiter = true;
        PropertyManager.UserAddProfit(new BigNum(900000), false);
        PropertyManager.PropertySaveData.star = 300;
        PropertyManager.PropertySaveData.starLevel = 5;
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.hotel);
        Host.Advance(1.5);
        // TakeWhile stops at the first ID above the suite's, so this relies on the table being
        // sorted by ID. The suite itself is still included.
        foreach (var data in HotelCrossResources.RoomDataList!.TakeWhile(room => room.ID <= Suite))
        {
            Assert.True(HotelTrade.BuyRoom(data.ID));
            // The room is bought directly through HotelTrade, so the panel has to be told here.
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RoomBought, data.ID, Data.GetRoomSaveData(data.ID));
            HotelTrade.SkipBuilding(data.ID);
            // The index goes along with the type, so two pieces of the same type in one room still
            // get a place each.
            for (var place = 0; place < data.furnitures.Count; place++) HotelTrade.BuyPlace(data.ID, data.furnitures[place].furnitureType, place);
        }

        foreach (var service in Hotel.HotelResources.ServiceDataPair!.Keys) Data.ServiceUnlock(service);
        foreach (var guest in Hotel.HotelResources.VisitorDataPair!.Keys) Data.VisitorUnlock(guest);
        // Guests and waiters come last, when there are rooms to enter and services to bring.
        for (var guest = 0; guest < 9; guest++) Hotel.HotelLogicManager.SpawnVisitorEnter(null);
        foreach (var waiter in Hotel.HotelResources.WaiterDataPair!.Keys) HotelTrade.Hire(waiter, true);
        Host.Advance(20);
    }

    /// <summary>
    /// Gives the staff 30 seconds to finish, then looks in two places: the stage must show no
    /// waiter, and the manager must hold no assignment. One alone could hide a waiter who has
    /// vanished from view with his task still open.
    /// </summary>
    private void EndWork()
    {
        // They get nothing new to do.
        foreach (var info in Data.WaiterSaveData.DataInfoPair.Values) info.adTimes = 0;
        Host.Advance(30);
        Assert.Empty(Host.Stage.Root.AllBelow<Waiter>(includeInactive: false));
        Assert.All(Hotel.HotelResources.WaiterDataPair!.Keys, id => Assert.False(Hotel.WaiterManager.WaiterHasAssignment(id)));
    }
}
