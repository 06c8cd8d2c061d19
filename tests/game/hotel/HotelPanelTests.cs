/*
 * Drives the real hotel panel through taps, drags, keys and messages, and checks which panels,
 * modes and scroll states follow. The constructor opens the game, marks early lessons as seen,
 * gives coins, shows the hotel tab and buys one room with a bed; the tests start from there. Tell
 * sends a message to the panel as other parts of the game do, while Tap and Host act as the
 * player's finger. Host.Advance between the steps lets panels and movements finish, so leaving one
 * out changes what a test sees.
 */
using System.Numerics;
using BrassKey.Engine.Input;
using BrassKey.Engine.Motion;
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View;
using BrassKey.Game.Hotel.View.Bubbles;
using BrassKey.Game.Hotel.View.Furnish;
using BrassKey.Game.Hotel.View.Guests;
using BrassKey.Game.Hotel.View.Improve;
using BrassKey.Game.Hotel.View.Lobby;
using BrassKey.Game.Hotel.View.Rewards;
using BrassKey.Game.Hotel.View.Rooms;
using BrassKey.Game.Hotel.View.Screen;
using BrassKey.Game.Store.Album;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>The real hotel behind its tab, with one furnished room.</summary>
public sealed class HotelPanelTests : RealGame
{
    private readonly HotelPanel hotel;

    public HotelPanelTests()
    {
        Open(() => { });
        Host.Step(2);
        var shown = TutorialManager.TutorialData;
        // Lessons that count as seen do not open over the panels under test. Tests about a lesson
        // set its flag back to false or use one that is not listed here.
        shown.hotel_enter = shown.decode_Open = shown.hotel_unlockRoom = shown.hotel_unlockFurniture = shown.hotel_display = shown.hotel_display2 = true;
        PropertyManager.UserAddProfit(new BigNum(2000), false);
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.hotel);
        // The panel can be found once the tab has had time to open, and the purchases come after
        // that.
        Host.Advance(1.5);
        hotel = Find<HotelPanel>();
        HotelTrade.BuyRoom(HotelCommon.ROOM_BEGIN_ID);
        HotelTrade.SkipBuilding(HotelCommon.ROOM_BEGIN_ID);
        HotelTrade.BuyPlace(HotelCommon.ROOM_BEGIN_ID, FurnitureType.bed);
    }

    [Fact]
    public void Every_mode_follows_every_other_and_leaves_nothing_behind()
    {
        Action[] modes =
        [
            () => Tell(HotelPanelMessage.EndMode),
            () => Tell(HotelPanelMessage.StartDisplay),
            () =>
            {
                Tell(HotelPanelMessage.StartDisplay);
                Tell(HotelPanelMessage.FocusFurniture, HotelCommon.ROOM_BEGIN_ID, FurnitureType.bed, 0);
            },
            () => Tell(HotelPanelMessage.OpenServices),
        ];
        // Belongs to the modes above by index: the third also ends in display, as it only adds a
        // focused piece of furniture.
        HotelMode[] wanted = [HotelMode.normal, HotelMode.display, HotelMode.display, HotelMode.service];
        foreach (var before in modes)
        {
            // Goes through all 16 ordered pairs, also a mode followed by itself.
            for (var after = 0; after < modes.Length; after++)
            {
                before();
                Host.Advance(0.6);
                modes[after]();
                Host.Advance(0.6);
                Assert.Equal(wanted[after], hotel.Modes.CurMode);
                Assert.Equal(after == 3, Panels.CheckPanelShow(UICommon.HOTEL_SERVICE_PANEL));
                // Who decorates keeps the open panel when she is told to decorate.
                if (wanted[after] != HotelMode.display) Assert.False(Panels.CheckPanelShow(UICommon.HOTEL_DISPLAY_PANEL));
            }

            // Whatever came last, ending the mode has to give the house back its scrolling.
            Tell(HotelPanelMessage.EndMode);
            Host.Advance(0.6);
            Assert.True(hotel.Scroll.Vertical);
        }
    }

    /// <summary>The frames of neighbours lie one over the other.</summary>
    [Fact]
    public void A_plus_sign_offers_the_same_piece_wherever_it_is_touched()
    {
        // The signs are collected into an array first, because the taps open and close panels
        // while the loop runs.
        foreach (var sign in Find<HotelPanel>().Object.AllBelow<FurnitureHighLight>().Select(place => place.norAdd).Where(sign => sign.Object.ActiveInTree).ToArray())
        {
            // Touches the sign at its middle and 25 to either side; a single different title means
            // that no neighbour's frame caught the tap.
            Assert.Single(((float[])[-25, 0, 25]).Select(Offered).Distinct());

            string? Offered(float beside)
            {
                Host.Tap(sign.WorldPosition + new Vector2(beside, 0));
                Host.Advance(0.6);
                Assert.True(Panels.CheckPanelShow(UICommon.FURNITURE_OPEN_PANEL));
                Panels.HidePanel(UICommon.FURNITURE_OPEN_PANEL);
                Host.Advance(0.6);
                // Read after the panel was hidden; it still carries the title of its last opening.
                return Find<FurnitureOpenPanel>().titleText.text;
            }
        }
    }

    [Fact]
    public void Hasty_clicks_that_buy_one_piece_buy_nothing_that_lies_below_the_button()
    {
        var room = hotel.Floors.Rooms[0];
        var below = room.GetFurniture(FurnitureType.sofa)!.HighLight!.norAdd.WorldPosition;
        Panels.ShowPanel(UICommon.FURNITURE_OPEN_PANEL, room.ID, FurnitureType.washbasin, 0);
        Host.Advance(0.6);
        // Lays the buy button right over the plus sign of the sofa, so that a click which falls
        // through the closing panel would hit that sign.
        Find<FurnitureOpenPanel>().okBtn.Rect.WorldPosition = below;
        // Three taps without time in between: the first buys, and the others must neither reach
        // the sofa nor open the panel again.
        for (var clicks = 0; clicks < 3; clicks++) Host.Tap(below);

        Assert.False(Panels.CheckPanelShow(UICommon.FURNITURE_OPEN_PANEL));
        Assert.Equal((true, false), (IsBought(FurnitureType.washbasin), IsBought(FurnitureType.sofa)));

        bool IsBought(FurnitureType place) => room.curRoomSaveData.CurFurnitureSaveData[place].openDisplay;
    }

    [Fact]
    public void The_back_key_ends_decorating_before_it_asks_about_leaving()
    {
        Tell(HotelPanelMessage.StartDisplay);
        Host.Advance(0.6);
        // The first press is used up by the decorating mode. Only the second, with the house in
        // normal mode, may bring up the question about leaving.
        Host.Back();
        Assert.Equal((HotelMode.normal, false), (hotel.Modes.CurMode, Panels.CheckPanelShow(UICommon.EXIT_PANEL)));
        Host.Advance(0.6);
        Host.Back();
        Assert.True(Panels.CheckPanelShow(UICommon.EXIT_PANEL));
    }

    [Fact]
    public void The_services_close_for_the_back_key_and_for_a_look_elsewhere()
    {
        // The back key, a quick drag over the house, a look at the lobby and the news of a bought
        // room each have to close the services. They are reopened for each way, so no round leans
        // on the one before.
        Action[] ways =
        [
            Host.Back,
            () => Host.Drag(new(540, 1100), new(540, 1400), 0.3),
            () => Tell(HotelPanelMessage.ShowRoom, HotelCommon.PLACE_LOBBY),
            () => Tell(HotelPanelMessage.RoomBought, HotelCommon.ROOM_BEGIN_ID, hotel.Floors.Rooms[0].curRoomSaveData),
        ];
        foreach (var close in ways)
        {
            Tell(HotelPanelMessage.OpenServices);
            Host.Advance(0.6);
            close();
            Host.Advance(0.6);
            Assert.Equal((HotelMode.normal, false), (hotel.Modes.CurMode, Panels.CheckPanelShow(UICommon.HOTEL_SERVICE_PANEL)));
        }
    }

    [Fact]
    public void What_the_next_star_level_needs_stays_right_while_stars_come_in_and_goes_when_the_house_scrolls()
    {
        // A double click opens it once.
        Tap(Find<MainPanel>().starBtn);
        // The second tap lands where the finger still is, whatever has opened there meanwhile.
        Host.Tap(Fingers.Current.Position);
        PropertyManager.UserAddStar(1, false);
        // Worked out after the new star was added, so the open text has to have followed the
        // change and not kept the number it was opened with.
        var missing = HotelCrossResources.StarDatas![0].starValue - PropertyManager.UserStar();
        Assert.Equal($"<sprite=0>{missing}", Find<StarDetail>().starValue.Text);
        // A turn of the wheel over the house is enough to put the detail away.
        Fingers.Current.ReportWheel(new Vector2(540, 700), 1);
        Host.Advance(0.5);
        Assert.False(Find<StarDetail>().Object.Active);
    }

    [Fact]
    public void Two_fingers_that_collect_coins_leave_the_house_free_to_scroll()
    {
        var room = hotel.Floors.Rooms[0];
        var paid = HotelManagers.I.HotelDataManager.GetRoomPurse(room.ID).Put(new BigNum(60), 0);
        HotelManagers.I.HotelLogicManager.GetRoomDisplay(room.ID)!.BurstProfit(paid, room.Rect);
        Host.Advance(1.5);
        // The places are noted before the first press, because a bubble that is collected may no
        // longer be there to ask. The test needs two of them.
        var bubbles = room.Object.AllBelow<CoinOption>().Select(bubble => bubble.cellRect.WorldPosition).ToArray();
        // The shelves are open, and close while she collects.
        hotel.Scroll.Allow(false);
        for (var finger = 0; finger < 2; finger++) Host.Press(bubbles[finger], finger);
        // Allowing the scroll again while both fingers are down must not free it yet. It comes
        // free when the last finger is lifted, however the two holds overlap.
        hotel.Scroll.Allow(true);
        Assert.False(hotel.Scroll.Vertical);
        for (var finger = 0; finger < 2; finger++) Host.Lift(bubbles[finger], finger);
        Assert.True(hotel.Scroll.Vertical);
    }

    /// <summary>Her finger is on it before it goes to the street, or comes while it is on its way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void A_house_that_moves_by_itself_is_not_torn_back(int comesAfter)
    {
        // Five open floors make the house high enough for a long way from the roof down to the
        // street.
        foreach (var floor in HotelCrossResources.RoomDataList!.Take(5)) HotelManagers.I.HotelDataManager.GetRoomSaveData(floor.ID).CurRoomState = RoomState.free;
        hotel.Floors.InitRoom();
        hotel.Scroll.RefreshFloor();
        hotel.Scroll.ShowRoof();
        Host.Advance(1);
        // With 0 the finger is down before the house sets off. With 6 it comes down six frames
        // later, in the middle of the movement.
        if (comesAfter == 0) Host.Press(new(540, 900));
        Host.Move(new(540, 960));
        Tell(HotelPanelMessage.ShowRoom, HotelCommon.PLACE_LOBBY);
        Host.Step(comesAfter);
        if (comesAfter > 0) Host.Press(new(540, 960));
        var place = hotel.Scroll.Content.AnchoredPosition.Y;
        for (var way = 10; way < 300; way += 10)
        {
            Host.Move(new(540, 960 + way));
            // It goes on to the street, or follows her finger.
            var next = hotel.Scroll.Content.AnchoredPosition.Y;
            // From one move to the next the content may slip back by 1 at most. A larger step back
            // would mean that the finger had pulled the house to where the touch began.
            Assert.InRange(next - place, -1, 1000);
            place = next;
        }
    }

    [Fact]
    public void Who_closed_the_game_after_the_gift_is_shown_how_to_decorate_when_she_begins()
    {
        // The state of somebody who got the gift but left before the lesson: the furniture is
        // unlocked and the lesson not yet seen.
        TutorialManager.TutorialData.hotel_display2 = false;
        HotelManagers.I.HotelDataManager.FurnitureUnlock(TutorialManager.TUT_FURNITURE_ID);
        Tap(Find<MainPanel>().displayBtn);
        Host.Advance(0.6);
        Assert.True(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        Tap(hotel.Floors.Rooms[0].GetFurniture(FurnitureType.bed)!.HighLight!);
        Host.Advance(0.6);
        Tap(Find<HotelDisplayPanel>().Object.AllBelow<FurnitureDisplayOption>().Single(option => option.Look.ID == TutorialManager.TUT_FURNITURE_ID));
        Panels.HidePanel(UICommon.HOTEL_DISPLAY_PANEL);
        // Choosing the gift and closing the panel ends the lesson, and the house must not stay
        // locked.
        Assert.Equal((false, true), (Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL), hotel.Scroll.Vertical));
    }

    [Fact]
    public void The_first_lesson_waits_until_the_player_sees_her_hotel()
    {
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.store);
        // The hotel reports that it is ready while the store is in front. The lesson has to be put
        // off and not dropped, so it comes once the hotel tab is shown.
        Tell(HotelPanelMessage.Ready);
        Host.Advance(1);
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.hotel);
        Host.Advance(1);
        Assert.True(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    /// <summary>
    /// The lesson needs both the bed and the gift. Each case takes one of them away, and the lesson
    /// then has to stay closed.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Who_may_decorate_a_rebuilt_hotel_is_led_to_nothing_that_she_lacks(bool hasBed, bool hasGift)
    {
        TutorialManager.TutorialData.hotel_display2 = false;
        // Overrides the bed that the constructor bought.
        hotel.Floors.Rooms[0].curRoomSaveData.CurFurnitureSaveData[FurnitureType.bed].openDisplay = hasBed;
        if (hasGift) HotelManagers.I.HotelDataManager.FurnitureUnlock(TutorialManager.TUT_FURNITURE_ID);
        Tap(Find<MainPanel>().displayBtn);
        Host.Advance(0.6);
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Theory]
    [InlineData(0, UICommon.TIPS_PANEL)]
    [InlineData(21, UICommon.STAR_LEVEL_UP_PANEL)]
    public void New_furniture_is_announced_where_no_star_level_is_celebrated(int stars, string shown)
    {
        PropertyManager.UserAddStar(stars, false);
        PropertyManager.UserAddDiamond(100, false);
        Tell(HotelPanelMessage.StartDisplay);
        // Focusing the bed opens the panel with its looks, among which the one to buy is found
        // below.
        Tell(HotelPanelMessage.FocusFurniture, HotelCommon.ROOM_BEGIN_ID, FurnitureType.bed, 0);
        Host.Advance(0.6);
        Tap(Find<HotelDisplayPanel>().Object.AllBelow<FurnitureDisplayOption>().Single(option => option.Look.ID == TutorialManager.TUT_FURNITURE_ID).diamondBtn);
        Host.Advance(0.6);
        // Exactly one of the two panels may be up: the tip without extra stars, the level panel
        // with 21 of them.
        Assert.Equal([shown], new[] { UICommon.TIPS_PANEL, UICommon.STAR_LEVEL_UP_PANEL }.Where(Panels.CheckPanelShow));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_lesson_about_the_till_goes_on_in_the_street_and_lets_go_of_the_house(bool isAnybodyThere)
    {
        TutorialManager.OpenTutorial();
        Tell(HotelPanelMessage.GuideOfflineIncome);
        Host.Advance(2.5);
        // The lesson holds the house still until it is over.
        Assert.False(hotel.Scroll.Vertical);
        Tap(Find<Till>().offlineBtn);
        Host.Advance(0.6);
        Panels.HidePanel(UICommon.OFFLINE_PANEL);
        Host.Advance(1.5);
        var people = HotelManagers.I.HotelLogicManager.VisitorCommandPair;
        // Without people the lesson has nobody to point at and has to end by itself.
        if (!isAnybodyThere) people.Clear();
        // They stand before one another, and behind the button of the tasks.
        foreach (var visitor in people.Keys.Cast<Visitor>())
        {
            // Stops them where they are and puts them at the same X, so that they cover one
            // another and the lesson has to pick out the right one.
            visitor.Object.KillTweens();
            visitor.Rect.LocalPosition = visitor.Rect.LocalPosition with { X = 450 };
        }

        Host.Advance(0.2);
        // The target is looked up again for each tap, as the lesson may have moved on after the
        // one before.
        for (var tap = 0; tap < 3 && isAnybodyThere; tap++) Tap(Find<TutorialPanel>().hollowMask.targetRect!.Object.Need<Visitor>().button);
        Assert.Equal((true, false), (hotel.Scroll.Vertical, Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL)));
        // The tasks have time until the guest is inside, and introduced.
        Host.Advance(4);
        Panels.HidePanel(UICommon.VISITOR_UNLOCK_PANEL);
        Host.Advance(4);
        // The next lesson follows if a guest was led in, and does not if the lobby was empty.
        Assert.Equal(isAnybodyThere, Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void Whoever_waits_to_be_introduced_does_so_also_when_a_lesson_sends_the_others_on()
    {
        var logic = HotelManagers.I.HotelLogicManager;
        // An open lesson panel delays the introduction, so the new guest has to stop and wait.
        Panels.ShowPanel(UICommon.TUTORIAL_PANEL, TutMode.none);
        logic.SpawnVisitorEnter(null);
        var guest = logic.VisitorCommandPair.Values.Single(order => order.type == BaseHallVisitorType.enter);
        // Gives the guest up to 20 seconds, in steps of 0.1, to come to the pause.
        for (var step = 0; step < 200 && guest.type != BaseHallVisitorType.pause; step++) Host.Advance(0.1);
        var place = ((Visitor)guest.visitor).Rect.LocalPosition;
        logic.PauseAllIdleVisitor();
        // Sends on those who were paused just before. The guest who waits for an introduction has
        // to keep the same place.
        logic.AllPauseVisitorGoOn();
        Host.Advance(1);
        Assert.Equal(place, ((Visitor)guest.visitor).Rect.LocalPosition);

        Panels.HidePanel(UICommon.TUTORIAL_PANEL);
        Host.Advance(1);
        // With the lesson gone the introduction appears, and closing it sets the guest walking
        // again.
        Tap(Find<VisitorUnlockPanel>().closeBtn);
        Host.Advance(1);
        Assert.NotEqual(place, ((Visitor)guest.visitor).Rect.LocalPosition);
    }

    [Fact]
    public void Who_left_before_she_heard_of_the_tasks_hears_of_them_when_she_is_back()
    {
        var shown = TutorialManager.TutorialData;
        // With these lessons seen as well, the one about the tasks is the next in line.
        shown.hotel_demand = shown.hotel_offline = shown.hotel_publicity_click = true;
        var main = Find<MainPanel>();
        Tap(main.storeBtn);
        // Starts the hotel's round of lessons while the store is in front, as if she had left just
        // before.
        hotel.Begin();
        Host.Advance(4);
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        Tap(main.hotelBtn);
        Host.Advance(4);
        Assert.True(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    /// <summary>
    /// After 5 minutes there is nothing to earn. After 30 the film pays 120 and not 60, as two
    /// hours are the least. After 180 it pays 240 and not 360, so the till did not hold the whole
    /// absence.
    /// </summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(30, 120)]
    [InlineData(180, 240)]
    public void A_film_at_the_till_pays_two_hours_or_twice_what_lies_there_once_in_ten_minutes(int minutesAway, int minutesPaid)
    {
        PropertyManager.ClearOffline();
        Host.Clock.Advance(TimeSpan.FromMinutes(minutesAway));
        var before = PropertyManager.UserGetProfit();
        // The second round follows within seconds and must add nothing, as a film pays once in ten
        // minutes.
        for (var time = 0; time < 2; time++)
        {
            Panels.ShowPanel(UICommon.OFFLINE_PANEL);
            // If the button is missing or hidden, the round goes by without a film.
            if (Find<OfflinePanel>().ADButton is { Object.Active: true } film) Tap(film);
            Host.Advance(6);
            Panels.HidePanel(UICommon.OFFLINE_PANEL);
        }

        // Compared without decimals, since the profit is worked out in fractions.
        Assert.Equal(PropertyManager.GetOfflineProfitWithSecond(60 * minutesPaid).ToDouble(), (PropertyManager.UserGetProfit() - before).ToDouble(), 0);
    }

    [Fact]
    public void The_open_shelves_serve_a_guest_who_has_a_table_before_one_who_has_none()
    {
        const int Upstairs = HotelCommon.ROOM_BEGIN_ID + 1;
        PropertyManager.UserAddProfit(new BigNum(9000), false);
        Tell(HotelPanelMessage.RoomBought, HotelCommon.ROOM_BEGIN_ID, hotel.Floors.Rooms[0].curRoomSaveData);
        HotelTrade.BuyRoom(Upstairs);
        HotelTrade.SkipBuilding(Upstairs);
        HotelTrade.BuyPlace(Upstairs, FurnitureType.diningTable);
        var burger = HotelManagers.I.HotelResources.GetServiceData(HotelCommon.SERVICE_DEFAULT_UNLOCK[0])!;
        // The same guest with the same wish goes into both rooms. The lower one has just a bed,
        // the upper one a dining table.
        foreach (var room in hotel.Floors.Rooms.Select(floor => floor.curRoomSaveData))
        {
            var (stay, display) = (new GuestStay(room), HotelManagers.I.HotelLogicManager.GetRoomDisplay(room.ID)!);
            stay.Enter(300002, false);
            display.SetVisitor(HotelManagers.I.Stage.PopVisitor(300002, false, false)!, true, true, -1);
            stay.Ask(burger);
            display.ShowDemand(new DemandCommand { roomID = room.ID, data = burger }, -1, false);
        }

        Tell(HotelPanelMessage.ShowRoom, HotelCommon.PLACE_LOBBY);
        Host.Advance(1);
        // The lower room comes first in the list, so a plain search by wish would name it. The
        // answer has to be the one with the table.
        Assert.Equal(Upstairs, (Panels.NotificationFunc(UICommon.HOTEL_PANEL, HotelPanelMessage.WhoWishesFor, burger.ID) as RoomSaveData)?.ID);
    }

    [Fact]
    public void Whoever_is_introduced_while_the_album_lies_open_is_found_there()
    {
        const int Guest = 300009;
        Tap(Find<MainPanel>().IllustratedBtn);
        Host.Advance(2);
        // The card is taken before the guest is known and checked again afterwards without
        // reopening the album, so the open page has to be brought up to date.
        var card = Find<IllustratedPanel>().Object.AllBelow<IllustratedOption>().Single(card => card.data.ID == $"{Guest}");
        Assert.False(card.data.Known);
        HotelManagers.I.HotelDataManager.VisitorUnlock(Guest);
        Panels.ShowPanel(UICommon.VISITOR_UNLOCK_PANEL, Guest);
        Tap(Find<VisitorUnlockPanel>().closeBtn);
        Host.Advance(1);
        Assert.True(card.data.Known);
    }

    [Fact]
    public void Looks_are_sold_together_and_cost_nothing_twice()
    {
        // Two looks are new and the third is owned from the start, so the price below is for two
        // and not for three.
        string[] looks = ["ft_bj_chuang", "ft_bj_matong", HotelCommon.FURNITURE_DEFAULT_UNLOCK[0]];
        Panels.ShowPanel("HotelLevelUpPanel");
        Host.Advance(0.6);
        Panels.HidePanel("HotelLevelUpPanel");
        var (price, stars) = (2 * Common.DIAMOND_PER_FURNITURE, PropertyManager.UserStar());
        PropertyManager.UserAddDiamond(price - 1, false);
        // One diamond short, the whole purchase is refused; the exact price is enough.
        Assert.False(HotelTrade.BuyLooks(looks));
        PropertyManager.UserAddDiamond(1, false);
        // The cast hands the array over as one argument. Without it C# would spread the strings
        // out as separate arguments.
        Panels.ShowPanel("FurniturePreviewPanel", (object)looks);
        Host.Advance(0.6);
        Tap(Find<FurniturePreviewPanel>().multiOkBtn);
        Host.Advance(0.6);
        Assert.Equal((0, false), (PropertyManager.UserGetDiamond(), Panels.CheckPanelShow("FurniturePreviewPanel")));
        Assert.True(PropertyManager.UserStar() > stars);
        // Everything is owned now, so a second purchase is turned down.
        Assert.False(HotelTrade.BuyLooks(looks));
    }

    /// <summary>
    /// The arguments go on in the order given; what they have to be depends on the message, for
    /// example a room, a place and an index for FocusFurniture.
    /// </summary>
    private static void Tell(HotelPanelMessage message, params object?[] arguments) => Panels.Notification(UICommon.HOTEL_PANEL, message, arguments);
}
