/*
 * Plays the main screen with its tabs, buttons, task mark, star bar, stamina timer and lessons as
 * a player would. Each test gets a fresh PanelGame, and the constructor marks the first lessons as
 * seen. Tests then open the screen with Open, send it messages with Tell and touch it with Tap;
 * each of these lets half a second of game time pass before the test looks. Objects are found by
 * name through Find, and IsShown decides whether the player could see them. Saved state such as
 * stars or unlocked tabs is changed before the screen opens or is told to refresh.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Frame.Widgets;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.View;
using TaskStatus = BrassKey.Game.Hotel.Sim.Tasks.TaskStatus;

namespace BrassKey.Game.Tests.Frame.Main;

/// <summary>The real screen with its real content, under simulated fingers.</summary>
public sealed class MainPanelTests : IDisposable
{
    /// <summary>
    /// Each name with "Btn" added is a button on the stage. OpenTab takes the one whose caption is
    /// active; it gives null if there is none and throws if there are two, so it also checks that
    /// tabs exclude each other.
    /// </summary>
    private static readonly string[] Tabs = ["store", "hotel", "decode", "Illustrated"];

    private readonly PanelGame game = new();

    public MainPanelTests()
    {
        // The game field is created before this body runs, so the flags land in the data of the
        // running game. Two of them, decode_Open and hotel_enter, also unlock tabs, so a test that
        // wants locked tabs has to clear them again.
        var shown = TutorialManager.TutorialData;
        shown.decodeLevel_1 = shown.hotel_enter = shown.decode_Open = shown.hotel_display = shown.hotel_display2 = true;
    }

    private static UIPanelManager Panels => PanelGame.Panels;

    /// <summary>The tab whose name shows.</summary>
    private string? OpenTab => Tabs.SingleOrDefault(tab => Find($"{tab}Btn")!.Find("caption")!.Active);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("decode", true, ABType_hotel.levelFirst, "decode", "LevelPanel")]
    [InlineData("decode", false, ABType_hotel.levelFirst, "store", "StorePanel")]
    [InlineData("hotel", true, ABType_hotel.levelFirst, "hotel", "HotelPanel")]
    [InlineData("hotel", false, ABType_hotel.levelFirst, "store", "NotOpenPanel")]
    [InlineData("hotel", false, ABType_hotel.hotelFirst, "hotel", "HotelPanel")]
    [InlineData("Illustrated", false, ABType_hotel.levelFirst, "Illustrated", "IllustratedPanel")]
    public void Tabs_open_their_screens_unless_they_are_closed(string tab, bool unlocked, ABType_hotel variant, string open, string panel)
    {
        TutorialManager.TutorialData.decode_Open = TutorialManager.TutorialData.hotel_enter = unlocked;
        ABTestManager.ABType_Hotel = variant;
        // Starting at the store shows whether a closed tab leaves the player where she was. A
        // locked hotel with levelFirst opens NotOpenPanel and the store stays, while with
        // hotelFirst the same tap opens the hotel although its lock is shown.
        Open(MainSubPanel.store);
        Assert.Equal(!unlocked, IsShown("hotelBtn/lock"));
        Assert.Equal(!unlocked, IsShown("decodeBtn/lock"));
        Tap($"{tab}Btn");
        Assert.Equal(open, OpenTab);
        Assert.True(Panels.CheckPanelShow(panel));
        Assert.Equal(open == "store", Panels.CheckPanelShow("StorePanel"));
    }

    [Fact]
    public void The_open_tab_does_not_open_its_screen_again()
    {
        Open(MainSubPanel.decodeLevel);
        // The list is closed behind the back of the main screen, whose tab stays open. If a tap on
        // the open tab opened its screen again, the list would come back.
        Panels.HidePanel(UICommon.LEVEL_PANEL);
        Tap("decodeBtn");
        Assert.False(Panels.CheckPanelShow(UICommon.LEVEL_PANEL));
        // Opening without naming a tab leads to the hotel, even though the cases were open before.
        Open();
        Assert.Equal("hotel", OpenTab);
    }

    [Theory]
    [InlineData("settingBtn", MainSubPanel.hotel, "SettingPanel")]
    [InlineData("signBtn", MainSubPanel.hotel, "SignInPanel")]
    [InlineData("signBtn", MainSubPanel.decodeLevel, "SignInPanel")]
    [InlineData("serviceBtn", MainSubPanel.hotel, "HotelServicesPanel")]
    [InlineData("skinStoreBtn", MainSubPanel.hotel, "SkinStorePanel")]
    [InlineData("taskBtn", MainSubPanel.hotel, "TaskPurePanel")]
    [InlineData("coinBtn", MainSubPanel.hotel, "DecodeStorePanel")]
    [InlineData("diamondBtn", MainSubPanel.hotel, "DiamondGuidePanel")]
    [InlineData("apBtn", MainSubPanel.Illustrated, "APGuidePanel")]
    [InlineData("coinBtn", MainSubPanel.store, null)]
    [InlineData("apBtn", MainSubPanel.store, null)]
    [InlineData("diamondBtn", MainSubPanel.store, null)]
    public void Buttons_open_their_screens(string button, MainSubPanel tab, string? panel)
    {
        Open(tab);
        // The panels that show beforehand are subtracted, so exactly one new panel may appear.
        // Where the row has null, as for the coin button in the store, nothing new may open at
        // all.
        var before = ShownPanels();
        Tap(button);
        Assert.Equal(panel is null ? [] : [panel], ShownPanels().Except(before));
    }

    [Fact]
    public void The_hint_at_the_hotel_ends_with_the_screen_on_which_it_was_given()
    {
        Open(MainSubPanel.decodeLevel);
        Tell(MainPanelMessage.GuideToHotel);
        Assert.True(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        Tap("IllustratedBtn");
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void The_back_key_asks_before_the_game_ends_but_not_before_the_loading_bar()
    {
        // Open isn't used here, because it would let half a second pass and the back key has to
        // come at once.
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.decodeLevel);
        game.Host.Back();
        Assert.False(Panels.CheckPanelShow(UICommon.EXIT_PANEL));
        game.Host.Advance(2);
        game.Host.Back();
        Assert.True(Panels.CheckPanelShow(UICommon.EXIT_PANEL));
    }

    [Fact]
    public void The_case_list_offers_the_other_list_once_a_murder_case_is_reached()
    {
        LevelListResources.LoadResources(() => { });
        game.Host.Advance(0.5);
        Open(MainSubPanel.decodeLevel);
        AssertListButtons(normal: false, murder: false);

        // Changing the data alone doesn't touch the screen; the message after it makes the screen
        // look at the cases again.
        LevelManager.Instance.GetLevelData("004")!.status = LevelStatus.waitUnlock;
        Tell(MainPanelMessage.RefreshMurderCases);
        AssertListButtons(normal: false, murder: true);
        Assert.True(IsShown("listBtn_murder/mark"));

        Tap("listBtn_murder");
        AssertListButtons(normal: true, murder: false);
        Tap("storeBtn");
        AssertListButtons(normal: false, murder: false);
        // The murder list is still the chosen one after the visit to the store, because the tap on
        // listBtn_normal needs that button to show.
        Tap("decodeBtn");
        Tap("listBtn_normal");
        AssertListButtons(normal: false, murder: true);
    }

    [Fact]
    public void Decorating_clears_the_screen_until_it_is_closed()
    {
        Open();
        Tap("displayBtn");
        Assert.True(IsShown("guidePlate"));
        // A button counts as gone if it is switched off or has left the canvas, so this holds for
        // both ways of clearing the screen.
        Assert.All(["signBtn", "skinStoreBtn", "hotelBtn", "taskBtn", "settingBtn"], name => Assert.False(IsShown(name), name));
        Tap("displayCloseBtn");
        Assert.False(IsShown("guidePlate"));
        Assert.All(["signBtn", "skinStoreBtn", "hotelBtn", "taskBtn", "settingBtn"], name => Assert.True(IsShown(name), name));
    }

    /// <summary>It would open over the store what belongs to the hotel.</summary>
    [Theory]
    [InlineData("serviceBtn")]
    [InlineData("displayBtn")]
    public void A_second_finger_reaches_nothing_that_leaves_with_its_tab(string button)
    {
        Open();
        // The place is noted while the button is still there, since the second finger is lifted at
        // this point after the tab has changed.
        var place = Find(button)!.Rect.WorldPosition;
        game.Host.Press(place, 1);
        game.Host.Tap(Find("storeBtn")!.Rect.WorldPosition);
        game.Host.Lift(place, 1);
        game.Host.Advance(0.5);
        // If the lifted finger had started decorating, the hotel button would be gone by now, as
        // decorating clears it away.
        Assert.True(IsShown("hotelBtn"));
        Tap("hotelBtn");
        Assert.True(IsShown(button));
    }

    [Fact]
    public void The_task_button_follows_the_task()
    {
        Open();
        Tell(MainPanelMessage.RefreshTask, TaskStatus.doing);
        // Tell has already let half a second pass, so the tilt is read 7.25 seconds after the
        // message. The button doesn't have to be tilted at every moment, so a change to its rhythm
        // may call for another time here.
        game.Host.Advance(6.75);
        Assert.NotEqual(0, Find("taskBtn")!.Rect.Rotation);
        Assert.Equal("main_screen#mark_doing", Mark());
        Tell(MainPanelMessage.RefreshTask, TaskStatus.completed);
        Assert.Equal(0, Find("taskBtn")!.Rect.Rotation);
        Assert.Equal("main_screen#mark_done", Mark());

        // Once all is done, no tab brings the button back.
        Tell(MainPanelMessage.RefreshTask, TaskStatus.sucess);
        Tap("storeBtn");
        Tap("hotelBtn");
        Assert.False(IsShown("taskBtn"));

        // Gives null when the picture has no sprite, so a missing mark fails the comparison
        // instead of throwing.
        string? Mark() => Find("taskMarkImg")!.Get<Image>()!.Sprite?.Name;
    }

    [Theory]
    [InlineData(0, 14, "Lv.0", "14/28", 121)]
    [InlineData(1, 90, "Lv.1", "90/44", 202)]
    [InlineData(11, 2000, "Lv.11", "2000", 202)]
    public void Stars_fill_the_way_to_the_next_level(int level, int stars, string levelText, string text, float width)
    {
        (PropertyManager.PropertySaveData.starLevel, PropertyManager.PropertySaveData.star) = (level, stars);
        Open(MainSubPanel.decodeLevel);
        // Half of the way, 14 of 28, gives a width of 121 and not half of 202, so the bar doesn't
        // grow in plain proportion. It stops at 202: 90 of 44 is no wider than level 11, which has
        // no goal and shows only the count.
        Assert.Equal(levelText, Text("starLvText"));
        Assert.Equal(text, Text("starBtn/value"));
        Assert.Equal(width, Find("starBtn/fill")!.Rect.Width, 0.1f);
    }

    [Fact]
    public void Stamina_counts_down_while_it_comes_back()
    {
        PropertyManager.UserReduceAP(3, false);
        Open(MainSubPanel.store);
        // The pattern allows 01:50 to 01:59, so the test doesn't depend on the exact second at
        // which the text is read.
        Assert.Matches("^01:5[0-9]$", Text("apTimmerText"));
        // Giving back the same three points ends the wait, and the timer has to vanish without
        // another step of the game.
        PropertyManager.UserAddAP(3, false);
        Assert.False(IsShown("apTimmerObj"));
    }

    [Theory]
    [InlineData(MainSubPanel.store, "StorePanel")]
    [InlineData(MainSubPanel.decodeLevel, "LevelPanel")]
    [InlineData(MainSubPanel.Illustrated, "IllustratedPanel")]
    public void The_whole_screen_makes_room_and_comes_back(MainSubPanel tab, string panel)
    {
        Open(tab);
        Tell(MainPanelMessage.Hide, true);
        // Neither panel may be left: the main screen has to take the screen of its open tab along,
        // and bring back that same one.
        Assert.False(Panels.CheckPanelShow(panel) || Panels.CheckPanelShow(UICommon.MAIN_PANEL));
        Tell(MainPanelMessage.Hide, false);
        Assert.True(Panels.CheckPanelShow(panel) && Panels.CheckPanelShow(UICommon.MAIN_PANEL));
    }

    [Fact]
    public void Others_find_the_buttons_things_fly_to()
    {
        Open();
        HotelManagers.I.HotelDataManager.DemandSaveData.illustrationsNewMark = true;
        // Unlike Tell, NotificationFunc hands back the answer of the panel, here the place things
        // fly to. The same message also makes the mark appear, which is why the saved flag is set
        // first.
        Assert.Equal(Find("IllustratedBtn")!.Rect, Panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark));
        Assert.True(IsShown("IllustratedBtn/mark"));
        Tap("IllustratedBtn");
        Assert.False(IsShown("IllustratedBtn/mark"));
        Assert.Equal(Find("hotelBtn")!.Rect, Panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.HotelTab));
        Assert.Equal(Find("serviceBtn")!.Rect, Panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.ServiceButton));
        Assert.Equal(Find("coinBtn")!.Rect, Panels.CoinContainer);
    }

    [Theory]
    [InlineData(MainPanelMessage.GuideToHotel, "hotelBtn")]
    [InlineData(MainPanelMessage.GuideToCases, "decodeBtn")]
    [InlineData(MainPanelMessage.VisitorTapped, "taskBtn")]
    public void Lessons_end_when_the_player_taps_what_they_show(MainPanelMessage guide, string target)
    {
        TutorialManager.ShowTutorial = true;
        // The task button belongs to the hotel, so its lesson starts there. The other two start at
        // the store, so that the tab they point to isn't open yet.
        Open(guide == MainPanelMessage.VisitorTapped ? MainSubPanel.hotel : MainSubPanel.store);
        Tell(guide);
        // The one about tasks waits until the guest who was let in is inside.
        game.Host.Advance(4);
        Assert.True(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        // The tap goes to the button and not to the lesson, so it also proves that the lesson lets
        // fingers through to its target.
        Tap(target);
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void The_lesson_about_tasks_waits_while_the_player_looks_into_the_wardrobe()
    {
        TutorialManager.ShowTutorial = true;
        Open();
        Tell(MainPanelMessage.VisitorTapped);
        Tap("skinStoreBtn");
        // Four seconds are enough for the lesson to appear in the hotel, so its absence here is
        // due to the wardrobe. The same wait after the back key brings it.
        game.Host.Advance(4);
        Assert.False(Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        game.Host.Back();
        game.Host.Advance(4);
        Assert.Equal(1, PanelGame.Find<TutorialPanel>().Object.Alpha);
        Tap("skinStoreBtn");
        // A lesson that already shows isn't closed by the wardrobe but made invisible, and it
        // returns with the back key without any time passing.
        Assert.Equal(0, PanelGame.Find<TutorialPanel>().Object.Alpha);
        game.Host.Back();
        Assert.Equal(1, PanelGame.Find<TutorialPanel>().Object.Alpha);
    }

    [Fact]
    public void The_bubble_about_decorating_leaves_the_button_in_reach()
    {
        Open();
        Tell(MainPanelMessage.GuideDecoration);
        var button = Find("displayBtn")!.Rect;
        // The point lies nine tenths of the way to the right edge. It is worked out by hand
        // because Tap takes only the button and can't aim at one part of it.
        game.Host.Tap(button.ToWorld(button.LocalMax * new Vector2(0.9f, 0)));
        game.Host.Advance(0.5);
        Assert.True(IsShown("guidePlate"));
    }

    [Fact]
    public void Serving_guests_keeps_their_demands_in_sight()
    {
        Open();
        Tell(MainPanelMessage.ChangeHotelMode, HotelMode.service);
        // The demands come and the tabs go in the same mode, so both are checked together.
        Assert.True(IsShown("DemandOptionView") && !IsShown("hotelBtn"));
        Tell(MainPanelMessage.ChangeHotelMode, HotelMode.normal);
        Assert.True(IsShown("hotelBtn"));
    }

    /// <summary>
    /// Without an argument the array is empty and the screen picks the tab itself. The half second
    /// matters because IsShown judges by where things are at that moment.
    /// </summary>
    private void Open(params object?[] tab)
    {
        Panels.ShowPanel(UICommon.MAIN_PANEL, tab);
        game.Host.Advance(0.5);
    }

    private void Tell(MainPanelMessage message, params object?[] arguments)
    {
        Panels.Notification(UICommon.MAIN_PANEL, message, arguments);
        game.Host.Advance(0.5);
    }

    private void Tap(string name)
    {
        // Checked first, so that a missing or hidden button fails with its name and not with a
        // null reference.
        Assert.True(IsShown(name), $"{name} isn't there to be tapped.");
        game.Tap(Find(name)!.Need<ButtonPro>());
        game.Host.Advance(0.5);
    }

    private void AssertListButtons(bool normal, bool murder) =>
        Assert.Equal((normal, murder), (IsShown("listBtn_normal"), IsShown("listBtn_murder")));

    private string Text(string name) => Find(name)!.Get<Label>()!.Text;

    /// <summary>On the canvas and switched on.</summary>
    private bool IsShown(string name) => Find(name) is { ActiveInTree: true } item && IsOnCanvas(item.Rect.WorldPosition);

    /// <summary>
    /// The edges count as inside. Only the position of an object is judged, not its size, so a
    /// button whose position is just past the edge counts as gone even if part of it can still be
    /// seen.
    /// </summary>
    private static bool IsOnCanvas(Vector2 place) => place is { X: >= 0 and <= Stage.Width, Y: >= 0 and <= Stage.Height };

    /// <summary>
    /// Only the first slash splits the path: for "starBtn/fill" the first "starBtn" anywhere on the
    /// stage is taken, and "fill" is looked up from there. If that one has no such child the result
    /// is null, even if another object of the same name has one.
    /// </summary>
    private SceneObject? Find(string path)
    {
        var steps = path.Split('/', 2);
        var found = Below(game.Host.Stage.Root).FirstOrDefault(item => item.Name == steps[0]);
        return steps.Length > 1 ? found?.Find(steps[1]) : found;
    }

    /// <summary>
    /// Lists a parent before its children and leaves out the item itself. Objects that are switched
    /// off aren't filtered, so callers have to check that.
    /// </summary>
    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(child => Below(child).Prepend(child));

    private string[] ShownPanels() => [.. game.Host.Stage.Root.AllBelow<UIPanelBase>().Select(panel => panel._PanelName)];
}
