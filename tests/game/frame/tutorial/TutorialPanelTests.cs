/*
 * Opens the tutorial panel in a PanelGame and checks how its lessons go on, end, let touches
 * through and draw their bubble and hand. xUnit builds a new instance of the class for each test
 * and each row, so every one starts with its own game and disposes of it. A test puts a target on
 * the canvas with Thing, shows the panel in some mode, and then moves it along through Next,
 * through taps or by letting time pass. The outcome is read from two places: whether the panel
 * still shows, and which flags Known finds set in the tutorial data.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tips;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Game.Tests.Frame.Tutorial;

public sealed class TutorialPanelTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Each lesson with the number of steps to its end, what it leaves known, and whether it is thrown away.</summary>
    [Theory]
    [InlineData(TutMode.tips, 3, "decodeLevel_tips", true)]
    [InlineData(TutMode.openMap, 1, "decodeLevel_map", true)]
    [InlineData(TutMode.capture, 1, "decodeLevel_capture", true)]
    [InlineData(TutMode.clueTarget, 1, "decodeLevel_clueTarget", true)]
    [InlineData(TutMode.suspectCapture, 1, "decodeLevel_suspectCapture", true)]
    [InlineData(TutMode.suspectTarget, 1, "decodeLevel_suspectTarget", true)]
    [InlineData(TutMode.clueReady, 1, "decodeLevel_clueReady", true)]
    [InlineData(TutMode.clueSortDetil, 1, "decodeLevel_clueSortDetail", true)]
    [InlineData(TutMode.clueSortDrag, 1, "decodeLevel_clueSortDrag", true)]
    [InlineData(TutMode.clueSortConfirm, 1, "decodeLevel_clueSortConfirm", true)]
    [InlineData(TutMode.interrogate, 1, "decodeLevel_inter", true)]
    [InlineData(TutMode.interClue, 1, "decodeLevel_interClue", true)]
    [InlineData(TutMode.decode_apGuide, 1, "decodeLevel_apGuide", false)]
    [InlineData(TutMode.hotel_unlockFurniture, 1, "hotel_unlockFurniture", false)]
    [InlineData(TutMode.hotel_unlockFurniture2, 1, "hotel_unlockFurniture2", false)]
    [InlineData(TutMode.hotel_demand, 4, null, false)]
    [InlineData(TutMode.hotel_offline, 1, "hotel_offline", false)]
    [InlineData(TutMode.hotel_publicity_click, 1, "hotel_publicity_click", false)]
    [InlineData(TutMode.hotel_waiter, 1, null, false)]
    [InlineData(TutMode.hotel_enter, 1, null, false)]
    [InlineData(TutMode.hotel_task, 1, "hotel_task", false)]
    [InlineData(TutMode.hotel_display, 3, null, false)]
    [InlineData(TutMode.hotel_decodeEnter, 1, null, false)]
    [InlineData(TutMode.tavg_normal_option, 1, "tavg_normal_option", false)]
    [InlineData(TutMode.tavg_special_option, 2, "tavg_special_option", false)]
    public void Lessons_end_with_their_last_step_and_are_remembered(TutMode mode, int steps, string? flag, bool thrownAway)
    {
        // The thing gets a child and is handed over three times, so that one call can serve every
        // row of the table.
        var thing = Thing(new Vector2(540, 900)).Rect;
        _ = new SceneObject("one of several", thing.Object);
        var panel = game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, mode, thing, thing, thing);
        // A step for another mode must not count. The first pass of the loop proves it, since the
        // panel still has to be there with nothing known.
        Next(TutMode.none);
        for (var step = 1; step <= steps; step++)
        {
            // Checked before each step, so a lesson that ends too early fails here and one that
            // ends too late fails after the loop. With 3 steps the panel must be open before the
            // first, second and third, and closed after the third.
            Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
            Assert.Empty(Known());
            Next(mode, thing, thing);
        }

        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        // The whole list is compared, so a lesson that sets some other flag as well fails too.
        // Rows with null expect that nothing is remembered.
        Assert.Equal(flag is null ? [] : [flag], Known());
        Assert.Equal(thrownAway, panel.Object.IsDestroyed);
    }

    [Fact]
    public void A_lesson_ends_when_what_it_is_about_has_closed()
    {
        var map = Thing(new Vector2(540, 1600));
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.openMap, map.Rect);
        game.Host.Advance(2);
        // Hiding the target closes the lesson with a delay: it is still open after 0.5 seconds and
        // gone after 1.5.
        map.Object.Active = false;
        game.Host.Advance(0.5);
        Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        game.Host.Advance(1);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        // Ending in this manner doesn't count as learned.
        Assert.Empty(Known());
    }

    [Fact]
    public void A_lesson_ends_when_it_has_buried_another_screen()
    {
        var map = Thing(new Vector2(540, 960));
        // The order matters: the question is opened first, so that the lesson comes to lie over
        // it.
        var question = game.Show<ExitPanel>(UICommon.EXIT_PANEL);
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.openMap, map.Rect);
        game.Host.Advance(2);
        // The proof is indirect. The tap reaches the button of the lower panel, and closes it,
        // only if the lesson has given way during the two seconds.
        game.Tap(question.backBtn);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.EXIT_PANEL));
    }

    [Fact]
    public void Nobody_is_held_for_ever_where_no_lesson_follows()
    {
        // The panel is opened here without any lesson. It must last through 8 seconds of waiting
        // and be gone by the twelfth.
        Teacher.Hold();
        game.Host.Advance(8);
        Assert.True(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
        game.Host.Advance(4);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void Only_the_thing_in_the_light_can_be_touched()
    {
        var taps = new List<string>();
        var map = Thing(new Vector2(540, 1600), () => taps.Add("map"));
        var other = Thing(new Vector2(540, 500), () => taps.Add("other"));
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.openMap, map.Rect);
        // The tap beside the target comes first. Were it let through, the list would hold "other"
        // before "map".
        game.Tap(other);
        game.Tap(map);
        Assert.Equal(["map"], taps);

        // In mode none not even the former target can be touched, so the list stays as it was.
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.none);
        game.Tap(map);
        Assert.Equal(["map"], taps);

        // This mode holds nothing back: the tap goes through although the thing touched is not the
        // one handed to the panel.
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.hotel_enter, map.Rect);
        game.Tap(other);
        Assert.Equal(["map", "other"], taps);
    }

    [Fact]
    public void A_list_does_not_carry_away_what_is_to_be_touched_in_it()
    {
        var list = new SceneObject("list", PanelGame.Panels.CanvasRoot.Object);
        list.ToBack();
        list.Rect.Size = new Vector2(400);
        var item = Thing(new Vector2(540, 900));
        // The content is 2000 high in a list of 400, so there is something to scroll. Otherwise
        // the 0 below would prove nothing.
        item.Rect.Height = 2000;
        item.Object.SetParent(list);
        list.Add<ScrollView>().Content = item.Rect;
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.openMap, item.Rect);
        Assert.Equal(0, Pull());
        // The same drag is made again after the lesson lets go. Its effect shows that it was the
        // lesson, and not the set-up, that kept the list still.
        TutorialPanel.GoOn();
        Assert.NotEqual(0, Pull());

        // Drags 200 units upwards and returns how far the content went, measured from where it was
        // just before. Neither call depends on where the other left the list.
        float Pull()
        {
            var before = item.Rect.WorldPosition.Y;
            game.Host.Drag(new Vector2(540, 900), new Vector2(540, 1100));
            return item.Rect.WorldPosition.Y - before;
        }
    }

    [Fact]
    public void What_opens_over_a_lesson_can_be_touched()
    {
        game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.openMap, Thing(new Vector2(540, 1600)).Rect);
        // Here the question is opened second and lies above the lesson, so its button must work at
        // once, without any wait.
        game.Tap(game.Show<ExitPanel>(UICommon.EXIT_PANEL).backBtn);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.EXIT_PANEL));
    }

    [Fact]
    public void The_guide_changes_her_language_with_the_player()
    {
        // English is set before the panel opens, so that the later change has something to
        // replace. The expected text is read after the change and is therefore the German one.
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.English, refresh: false);
        var panel = game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.hotel_enter);
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.German, refresh: true);
        Assert.Equal(I18n.GetText("Hotel_guide_text_tohotel"), panel.tutorialText.tipText.text);
    }

    [Fact]
    public void The_skip_button_goes_one_step_on()
    {
        var panel = game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.capture, Thing(new Vector2(540, 900)).Rect);
        // This lesson has a single step, so one tap both ends it and marks it as known.
        game.Tap(panel.skipBtn);
        Assert.Equal(["decodeLevel_capture"], Known());
    }

    /// <summary>
    /// The number called extra is what the bubble adds to the height of its text, and x and y are
    /// where the text sits. To the left the bubble adds 140 without a next button and 207 with one,
    /// and the text moves up from 12 to 30. Upwards it adds nothing, even with the button.
    /// </summary>
    [Theory]
    [InlineData(Direction.Left, false, 140, -12, 12)]
    [InlineData(Direction.Left, true, 207, -12, 30)]
    [InlineData(Direction.LowerRight, false, 160, 0, 24)]
    [InlineData(Direction.LowerLeft, true, 207, 0, 60)]
    [InlineData(Direction.Up, true, 0, 0, 0)]
    public void Bubbles_are_as_high_as_their_text(Direction dir, bool hasNext, float extra, float x, float y)
    {
        var bubble = game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.none).tutorialText;
        bubble.dir = dir;
        bubble.Init("A text that is so long that it needs more than a single line of the bubble.", hasNext ? () => { } : null, SceneTargetDir.Up);
        // The text height is asked of the bubble itself, so the test holds whatever number of
        // lines the text breaks into.
        Assert.Equal(extra + bubble.tipText.preferredHeight, bubble.Rect.Height, 0.01f);
        Assert.Equal(new Vector2(x, y), bubble.tipText.Rect.AnchoredPosition);
        Assert.Equal((hasNext, new Vector2(0.5f, 1)), (bubble.nextBtn.Object.Active, bubble.Rect.Pivot));
    }

    [Fact]
    public void The_hand_drags_from_the_same_place_again_and_again()
    {
        var hand = game.Show<TutorialPanel>(UICommon.TUTORIAL_PANEL, TutMode.none).TutorialHandCtrl;
        var (from, to) = (new Vector2(300, 300), new Vector2(700, 900));
        // A mirrored click goes first, so that the drag has to undo the scale of -1 it leaves
        // behind.
        hand.Play(TUT_HAND.click, true);
        Assert.Equal(new Vector2(-1, 1), hand.Rect.Scale);
        hand.Play([from], to);
        // The times add up from the start of the drag: at 0.4 seconds the hand still waits at the
        // start, at 1.7 it has arrived, at 2.05 it is back near the start, and at 3.15 it has
        // arrived once more.
        game.Host.Advance(0.4);
        Assert.Equal((from, Vector2.One), (hand.Rect.WorldPosition, hand.Rect.Scale));
        game.Host.Advance(1.3);
        Assert.Equal((to, "huilai"), (hand.Rect.WorldPosition, hand.skeleton.Puppet.Playing));
        game.Host.Advance(0.35);
        // The two places are about 721 apart, so a distance below 200 means that the hand has
        // really gone back.
        Assert.True(Vector2.Distance(hand.Rect.WorldPosition, from) < 200);
        game.Host.Advance(1.1);
        Assert.Equal(to, hand.Rect.WorldPosition);
    }

    private static void Next(params object?[] things) =>
        PanelGame.Panels.Notification(UICommon.TUTORIAL_PANEL, TutorialPanelMessage.Next, things);

    /// <summary>
    /// Goes through the public fields by reflection and keeps those that hold true, so a new flag
    /// is covered without a change here. Reflection promises no order, which does no harm while a
    /// test expects one name at most.
    /// </summary>
    private static IEnumerable<string> Known() =>
        typeof(TutorialData).GetFields().Where(field => field.GetValue(TutorialManager.TutorialData) is true).Select(field => field.Name);

    private static Button Thing(Vector2 place, Action? tapped = null)
    {
        var item = new SceneObject("thing", PanelGame.Panels.CanvasRoot.Object);
        // Put behind its siblings, so that the panels lie over it and can hold touches back.
        item.ToBack();
        item.Rect.Size = new Vector2(200);
        item.Rect.WorldPosition = place;
        item.Add<Fill>().Touch = true;
        var button = item.Add<Button>();
        if (tapped is not null) button.AddListener(tapped);
        return button;
    }
}
