/*
 * Drives the practice case with simulated taps, drags and clock steps, and checks how the
 * detective walks, is layered against the table, uses items and is restored after a break. xUnit
 * builds a new instance per test case, so a test starts with its own game and Dispose ends it.
 * Input goes in through game.Host or by direct calls on triggers. Results are read from the
 * triggers, the bag cells, the record, and Screen.Told, the list of reported calls. After
 * LeaveAndReturn the tests fetch triggers again by id, so what they then see has come through the
 * saved record.
 */
using System.Numerics;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Variants;

namespace BrassKey.Game.Tests.Case.Engine.Control;

public sealed class DecodeCtrlTests : IDisposable
{
    /// <summary>
    /// Ids for game.Trigger and WalkTo, which have to match those in the practice scene. A walk to
    /// Desk normally opens DeskView, so many tests use that close-up as proof that she arrived
    /// there.
    /// </summary>
    private const int WayOn = 3, Books = 4, Desk = 5, Parrot = 7, Table = 8, Spider = 21, DeskView = 40, Photo = 42, Key = 44, Drawer = 45;

    private readonly CaseGame game = new("practice");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both taps have x 0, which lies within 70 of the table's middle at -15, so a straight walk
    /// from y -390 to -210 would cross the forbidden box. Checking after single steps catches a
    /// short cut that a check at the end would miss.
    /// </summary>
    [Fact]
    public void The_detective_walks_round_the_table_and_is_drawn_behind_it_there()
    {
        game.Host.Tap(OnFloor(0, -390));
        game.Host.Advance(4);
        Assert.True(IsBeforeTable());
        game.Host.Tap(OnFloor(0, -210));
        for (var frame = 0; frame < 240; frame++)
        {
            game.Host.Step();
            Assert.False(MathF.Abs(game.Feet.X + 15) < 70 && game.Feet.Y is > -340 and < -285, $"{game.Feet} is inside the table.");
        }

        // The end point has a tolerance of 30 units, so the test does not hang on the exact spot
        // where she halts.
        Assert.InRange(Vector2.Distance(game.Feet, new Vector2(0, -210)), 0, 30);
        Assert.False(IsBeforeTable());
    }

    /// <summary>
    /// At x 110 she stands beside the table, 125 from its middle, so nothing blocks the way down.
    /// The order has to flip somewhere between y -260 and -288, a walk of about 28 units.
    /// </summary>
    [Fact]
    public void One_step_past_the_table_is_enough_to_be_drawn_before_it()
    {
        // The second tap brings her to the very point.
        foreach (var y in new[] { -255, -260 })
        {
            game.Host.Tap(OnFloor(110, y));
            game.Host.Advance(4);
        }

        Assert.False(IsBeforeTable());
        game.Host.Tap(OnFloor(110, -288));
        game.Host.Step(10);
        // Proves that ten steps were enough for the walk to end, so the order is judged at rest
        // and not on the way.
        Assert.False(game.Screen.Ctrl.PathFinder!.Moving);
        Assert.True(IsBeforeTable());
    }

    /// <summary>
    /// PlayerPosition puts her there without a walk, so the drawing order has to be brought up to
    /// date by the placing itself.
    /// </summary>
    [Theory]
    [InlineData(-390, true)]
    [InlineData(-210, false)]
    public void The_detective_is_put_before_the_table_or_behind_it(float y, bool before)
    {
        game.Trigger(Table).window!.PlayerPosition(new Vector3(0, y, 0), SceneTargetDir.Down);
        Assert.Equal(before, IsBeforeTable());
    }

    /// <summary>
    /// The walk to Books would end in a monolog. The second tap comes while it is still going on
    /// and aims at bare floor, yet at the spot where one stands at the desk, so its end has to open
    /// the desk's close-up and leave the monolog unopened.
    /// </summary>
    [Fact]
    public void A_new_walk_silences_the_arrival_of_the_old_one_and_ends_at_what_it_meets()
    {
        game.Host.Tap(game.Middle(Books));
        game.Host.Advance(0.5);
        game.Host.Tap(OnFloor(-155, -205)); // where one stands at the desk
        game.Host.Advance(5);
        Assert.DoesNotContain("OpenMonolog", game.Screen.Told);
        Assert.True(game.Trigger(DeskView).Object.ActiveInTree);
        Assert.Equal("beimian_idle", game.Screen.Detective.Playing);
    }

    /// <summary>
    /// The desk is shown or hidden either just before the tap or 0.2 after it, and both have to
    /// give the same end. What counts is thus the desk's state on arrival, not at the tap.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_walk_over_the_floor_ends_at_what_stands_there_by_then(bool changesOnTheWay)
    {
        // Hidden beforehand so that the ShowItem in the first walk is a real change.
        game.Trigger(Desk).HideItem();
        Walk(game.Trigger(Desk).ShowItem);
        Assert.True(game.Trigger(DeskView).Object.ActiveInTree);
        Walk(game.Trigger(Desk).HideItem);
        Assert.False(game.Trigger(DeskView).Object.ActiveInTree);

        // Walks to (0, -390) first, so that both measured walks set out from the same place, away
        // from the desk.
        void Walk(Action change)
        {
            game.Host.Tap(OnFloor(0, -390));
            game.Host.Advance(4);
            if (!changesOnTheWay) change();
            game.Host.Tap(OnFloor(-155, -205));
            game.Host.Advance(0.2);
            if (changesOnTheWay) change();
            game.Host.Advance(4);
        }
    }

    /// <summary>
    /// The three walks go from one side of the table to the other along x -15, its middle, each
    /// starting where the last one ended. HideItem and ShowItem have to open and close the way by
    /// themselves, as the test does not ask for a refresh of the road blocks.
    /// </summary>
    [Fact]
    public void Nobody_walks_through_a_table_that_was_put_there_or_round_one_that_is_gone()
    {
        Assert.False(CrossesTable(-390));
        game.Trigger(Table).HideItem();
        Assert.True(CrossesTable(-210));
        game.Trigger(Table).ShowItem();
        Assert.False(CrossesTable(-390));

        bool CrossesTable(float y)
        {
            // True if she was inside the table's box after at least one of the 240 steps, the same
            // box as in the first test.
            var (aim, crosses) = (OnFloor(-15, y), false);
            game.Host.Tap(aim);
            for (var frame = 0; frame < 240; frame++)
            {
                game.Host.Step();
                crosses |= MathF.Abs(game.Feet.X + 15) < 70 && game.Feet.Y is > -340 and < -285;
            }

            return crosses;
        }
    }

    /// <summary>
    /// At 1200 wide the table bars the whole room, so (0, -400) can't be reached. That tap comes
    /// while she is on her way to the desk and must not cancel the walk, which shows in the
    /// close-up opening at the end.
    /// </summary>
    [Fact]
    public void A_place_out_of_reach_changes_nothing_for_the_walk_under_way()
    {
        game.Trigger(Table).rbSize = new Vector2(1200, 60);
        game.Trigger(Table).window!.RefreshRoadBlocks();
        game.Host.Tap(game.Middle(Desk));
        game.Host.Advance(0.2);
        game.Host.Tap(OnFloor(0, -400));
        game.Host.Advance(5);
        Assert.True(game.Trigger(DeskView).Object.ActiveInTree);
    }

    /// <summary>
    /// She is first sent below the table, which is then widened into a barrier, so the tap at y 350
    /// has no free way. Just her x is checked: she has to come within 30 of the tapped -100.
    /// </summary>
    [Fact]
    public void Whoever_taps_the_wall_sends_her_as_near_as_she_gets()
    {
        game.Host.Tap(OnFloor(300, -400));
        game.Host.Advance(4);
        // Between her and the wall there is floor that she can't reach now.
        game.Trigger(Table).rbSize = new Vector2(1200, 60);
        game.Host.Tap(OnFloor(-100, 350));
        game.Host.Advance(4);
        Assert.InRange(game.Feet.X, -130, -70);
    }

    [Fact]
    public void A_close_up_can_cost_something_once()
    {
        // With this setting the arrival at the desk puts up a focus mark instead of the close-up,
        // and Screen.Pay is the callback that opens it.
        ABTestManager.ABType_AP = ABType_AP.focus;
        game.WalkTo(Desk);
        Assert.False(game.Trigger(DeskView).Object.Active);
        Assert.NotNull(game.Screen.Object.GetBelow<FocusMarkCtrl>());
        game.Screen.Pay!();
        Assert.True(game.Trigger(DeskView).Object.Active);

        game.WalkTo(Books);
        Assert.Null(game.Screen.Object.GetBelow<FocusMarkCtrl>());
        // Closed by hand, so that the last assertion proves that the walk opened it again, this
        // time without payment.
        game.Trigger(DeskView).Object.Active = false;
        game.WalkTo(Desk);
        Assert.True(game.Trigger(DeskView).Object.Active);
    }

    /// <summary>
    /// She leaves with the close-up open. After the return she goes straight to Books, and the
    /// desk's view must not be active then.
    /// </summary>
    [Fact]
    public void A_close_up_is_closed_when_the_case_is_taken_up_again()
    {
        game.WalkTo(Desk);
        game.LeaveAndReturn();
        game.WalkTo(Books);
        Assert.False(game.Trigger(DeskView).Object.Active);
    }

    /// <summary>
    /// The same walk is tried while she is held and after she is let go. The second half shows that
    /// the feet stood still because of the pause and not because the walk leads nowhere.
    /// </summary>
    [Fact]
    public void Nobody_walks_while_it_is_forbidden()
    {
        var start = game.Feet;
        game.Screen.Ctrl.Invoke((int)DecodeCommand.DetectivePause, false, true);
        game.WalkTo(Desk);
        Assert.Equal(start, game.Feet);
        game.Screen.Ctrl.Invoke((int)DecodeCommand.DetectivePause, true);
        game.WalkTo(Desk);
        Assert.NotEqual(start, game.Feet);
    }

    /// <summary>
    /// The hold is never lifted by a command here, so SceneStart has to do it. The start is read
    /// after that call, so a placing during SceneStart isn't mistaken for a walk.
    /// </summary>
    [Fact]
    public void What_holds_her_in_one_room_lets_go_in_the_next()
    {
        game.Screen.Ctrl.Invoke((int)DecodeCommand.DetectivePause, false, true);
        game.Screen.Ctrl.SceneStart();
        var start = game.Feet;
        game.WalkTo(Desk);
        Assert.NotEqual(start, game.Feet);
    }

    /// <summary>
    /// Dropped from Books, the key stays in the bag until she reaches the desk; dropped while she
    /// stands there, it is used at once. The pair in the first assertion checks both sides, the
    /// desk's state and the bag. After the extra walk the state has to be exactly 1 in both cases,
    /// so the key is neither forgotten nor used twice.
    /// </summary>
    [Theory]
    [InlineData(Books, false)]
    [InlineData(Desk, true)]
    public void An_item_that_is_wanted_from_near_she_carries_there_first(int from, bool isThere)
    {
        WantKeyAtDesk();
        game.WalkTo(from);
        DropKeyOnDesk();
        Assert.Equal((isThere, !isThere), (game.Trigger(Desk).stateValue == 1, game.Screen.Cells.ContainsKey("p_key")));
        // Whoever is in a hurry doesn't make her forget it.
        game.WalkTo(Desk);
        Assert.Equal((1, true), (game.Trigger(Desk).stateValue, game.Trigger(DeskView).Object.ActiveInTree));
        Assert.Empty(game.Screen.Cells);
    }

    /// <summary>
    /// The drop sends her off with the key in mind, and the tap on Books 0.2 later drops that
    /// errand. The later plain walk to the desk must not take it up again, so the state stays 0 and
    /// the key stays in the bag.
    /// </summary>
    [Fact]
    public void An_item_stays_in_the_bag_when_she_turns_round_on_the_way()
    {
        WantKeyAtDesk();
        game.WalkTo(Books);
        DropKeyOnDesk();
        game.Host.Advance(0.2);
        game.WalkTo(Books);
        game.WalkTo(Desk);
        Assert.Equal(0, game.Trigger(Desk).stateValue);
        Assert.Equal(["p_key"], game.Screen.Cells.Keys);
    }

    /// <summary>
    /// Unlike WantKeyAtDesk, this gives the desk no event for an item. The drop then works like a
    /// tap: she goes there, the close-up opens and the key is kept.
    /// </summary>
    [Fact]
    public void She_goes_to_a_thing_that_has_no_answer_to_an_item()
    {
        game.Trigger(Key).CallCollectPckItem();
        game.WalkTo(Books);
        DropKeyOnDesk();
        game.Host.Advance(5);
        Assert.True(game.Trigger(DeskView).Object.ActiveInTree);
        Assert.Equal(["p_key"], game.Screen.Cells.Keys);
    }

    /// <summary>
    /// Three things lie under the finger: the drawer, which has no answer to an item, a photo
    /// shrunk to 20 by 20 and moved to the drawer's middle, and the close-up behind them. Photo and
    /// close-up both count items, so (0, 1) shows that the drop passed over the photo and reached
    /// the close-up.
    /// </summary>
    [Fact]
    public void An_item_that_a_part_has_no_answer_for_goes_to_its_close_up_and_not_to_what_the_part_hides()
    {
        game.Trigger(Key).CallCollectPckItem();
        game.WalkTo(Desk);
        game.Trigger(Photo).Object.Parent!.Active = true;
        game.Trigger(DeskView).ChangeRaycast(true);
        foreach (var id in new[] { Photo, DeskView }) CaseGame.Note(game.Trigger(id), ActionType.PckItem);
        var photo = game.Trigger(Photo).Rect;
        photo.SizeDelta = new Vector2(20);
        photo.WorldPosition = game.Middle(Drawer);
        game.Host.Drag(game.Screen.Cells["p_key"].Rect.WorldPosition, game.Middle(Drawer));
        Assert.Equal((0, 1), (game.Trigger(Photo).stateValue, game.Trigger(DeskView).stateValue));
    }

    [Fact]
    public void A_close_up_under_the_paper_takes_no_item()
    {
        WantKeyAtDesk();
        game.WalkTo(Desk);
        // This call is the one difference from the case above where she stands at the desk and the
        // key is used on the spot. After it the drop has no effect on the bag.
        game.Screen.Ctrl.SceneStart();
        DropKeyOnDesk();
        Assert.Equal(["p_key"], game.Screen.Cells.Keys);
    }

    /// <summary>
    /// TutorialHideCtrl(true) diverts a single arrival: the listener hears null and the close-up
    /// stays shut, while the next walk opens it as usual. A step named by command goes to the same
    /// listener and is reported to the screen as well, hence null before "bed".
    /// </summary>
    [Fact]
    public void The_end_of_one_walk_can_go_to_a_lesson()
    {
        var heard = new List<string?>();
        game.Screen.Ctrl.SetTutorialNextStepCall(heard.Add);
        game.Screen.Ctrl.TutorialHideCtrl(true);
        game.WalkTo(Desk);
        Assert.False(game.Trigger(DeskView).Object.Active);
        game.WalkTo(Desk);
        Assert.True(game.Trigger(DeskView).Object.Active);
        game.Screen.Ctrl.Invoke((int)DecodeCommand.TutorialNextStep, "bed");
        Assert.Equal([null, "bed"], heard);
        Assert.Equal("TutorialNextStep bed", game.Screen.Told[^1]);
    }

    /// <summary>
    /// The wait counts from the last touch. By the first check 49.8 have passed since the start but
    /// just 29.8 since the tap, so nothing has happened; 0.2 more makes 30 and the event fires.
    /// Another 40 without a touch must not fire it again.
    /// </summary>
    [Fact]
    public void The_scene_stirs_once_when_the_player_does_nothing()
    {
        CaseGame.Note(game.Trigger(Table), ActionType.TriggerEventTimeOut);
        game.Host.Advance(20);
        game.Host.Tap(new Vector2(540, 1000));
        game.Host.Advance(29.8);
        Assert.Equal(0, game.Trigger(Table).stateValue);
        game.Host.Advance(0.2);
        Assert.Equal(1, game.Trigger(Table).stateValue);
        game.Host.Advance(40);
        Assert.Equal(1, game.Trigger(Table).stateValue);
    }

    /// <summary>
    /// A walk to Books normally ends in a monolog. With sceneMask set and an answer to PressDown,
    /// the press is counted once and the monolog does not open.
    /// </summary>
    [Fact]
    public void An_object_of_the_scene_can_keep_a_press_for_itself()
    {
        CaseGame.Note(game.Trigger(Books), ActionType.PressDown);
        game.Trigger(Books).sceneMask = true;
        game.WalkTo(Books);
        Assert.Equal(1, game.Trigger(Books).stateValue);
        Assert.DoesNotContain("OpenMonolog", game.Screen.Told);
    }

    /// <summary>
    /// A frozen record makes the return run the OperateReset events, which brings the count to 1.
    /// After the second freeze both the command and another return follow, yet the count goes just
    /// to 2, so the two together put the case right once.
    /// </summary>
    [Fact]
    public void A_lost_case_is_put_right_once_before_it_goes_on()
    {
        game.Record.freeze = true;
        game.LeaveAndReturn(Count);
        Assert.Equal(1, game.Trigger(Table).stateValue);
        game.Record.freeze = true;
        game.Screen.Ctrl.Invoke((int)DecodeCommand.OperateReset);
        game.LeaveAndReturn(Count);
        Assert.Equal(2, game.Trigger(Table).stateValue);

        static void Count(List<VoTrigger> triggers) => CaseGame.Note(triggers.Find(trigger => trigger.id == Table)!, ActionType.OperateReset);
    }

    /// <summary>As after an update: what was written down for a thing that nothing had changed must not hold against it.</summary>
    [Fact]
    public void A_case_that_goes_on_in_a_rewritten_scene_takes_its_new_touches()
    {
        // The desk is changed through ChangeRaycast, which counts as a change by play. The table's
        // Touch is set on the graphic directly, so its false is merely what the scene held when
        // saved, and the new scene's true has to win. The second return shows that the desk's
        // change is still there after being saved again.
        game.Trigger(Desk).ChangeRaycast(false);
        game.Trigger(Table).thisGraphic!.Touch = false;
        game.LeaveAndReturn(triggers => triggers.Find(trigger => trigger.id == Table)!.thisGraphic!.Touch = true);
        Assert.Equal((false, true), (game.Trigger(Desk).thisGraphic!.Touch, game.Trigger(Table).thisGraphic!.Touch));
        game.LeaveAndReturn();
        Assert.False(game.Trigger(Desk).thisGraphic!.Touch);
    }

    [Fact]
    public void Marks_and_running_animations_come_back()
    {
        // The spider's resting height, read before the walk to WayOn sets its animation going. The
        // assertions compare to one decimal.
        var home = game.Trigger(Spider).Rect.AnchoredPosition.Y;
        game.WalkTo(Parrot);
        game.Screen.DialogEnd!("parrot");
        game.WalkTo(WayOn);
        Assert.NotEqual(home, game.Trigger(Spider).Rect.AnchoredPosition.Y, 1);
        game.LeaveAndReturn();
        // The clip has to hold the resting place and the id of the running animation, not the
        // point where the spider was caught in mid-move. Otherwise the animation would start from
        // a shifted place after the return.
        var saved = game.Record.clipDatas!.Find(clip => clip.voID == Spider)!;
        Assert.Equal([1], saved.animInfos!.Select(info => info.animID));
        Assert.Equal(home, saved.pos![1], 1);
        Assert.True(game.Record.DoorOpenMarkPair[WayOn]);
        Assert.NotNull(game.Trigger(WayOn).Object.GetBelow<DoorMarkCtrl>(includeInactive: true));
        Assert.Null(game.Trigger(Parrot).Object.GetBelow<DialogMarkCtrl>(includeInactive: true));
    }

    /// <summary>
    /// The talk waits for Books, so a walk there leaves it open and unmarked. A walk elsewhere
    /// before DialogEnd marks Books, and the mark has to outlast a return.
    /// </summary>
    [Fact]
    public void Whoever_turned_away_from_what_has_to_be_heard_sees_who_says_it_again()
    {
        game.WalkTo(Desk);
        game.Trigger(Desk).window!.OpenDialog(new DialogAsset { key = "ending", dialogs = [new()], waits = game.Trigger(Books) });
        // A tap on the one who speaks is no farewell.
        game.WalkTo(Books);
        Assert.Equal((1, false), (Begun(), IsMarked()));
        game.Host.Tap(OnFloor(0, -390));
        game.Host.Advance(4);
        Assert.Equal((1, true), (Begun(), IsMarked()));
        game.LeaveAndReturn();
        Assert.True(IsMarked());

        game.Trigger(Desk).window!.OpenDialog(new DialogAsset { key = "ending", dialogs = [new()], waits = game.Trigger(Books) });
        game.WalkTo(Desk);
        game.WalkTo(Books);
        Assert.Equal((2, false), (Begun(), IsMarked()));
        // Now the talk is heard to its end. Going away and coming back neither marks Books nor
        // begins the talk again, so the count stays at 2.
        game.Screen.DialogEnd!("ending");
        game.WalkTo(Desk);
        game.WalkTo(Books);
        Assert.Equal((2, false), (Begun(), IsMarked()));

        int Begun() => game.Screen.Told.Count(told => told == "OpenDialog");
        bool IsMarked() => game.Trigger(Books).Object.GetBelow<DialogMarkCtrl>() is not null;
    }

    [Fact]
    public void A_second_tap_on_somebody_does_not_cut_short_what_the_first_one_began()
    {
        game.WalkTo(Parrot);
        // Emptied so that the assertion sees just what the second tap reports.
        game.Screen.Told.Clear();
        game.WalkTo(Parrot);
        Assert.DoesNotContain("CloseDialog", game.Screen.Told);
    }

    /// <summary>
    /// The mark taken off during a greeting is on trial until DialogEnd. Walking away first brings
    /// it back, while a greeting that ended leaves it off for good.
    /// </summary>
    [Fact]
    public void A_greeting_that_was_cut_short_leaves_its_speech_mark()
    {
        var scene = game.Trigger(Desk).window!;
        scene.DialogMarkCtrl(game.Trigger(Books), true);
        Greet();
        game.WalkTo(Desk);
        Assert.True(IsMarked());
        Greet();
        game.Screen.DialogEnd!("task");
        game.WalkTo(Desk);
        Assert.False(IsMarked());

        void Greet()
        {
            scene.OpenDialog(new DialogAsset { key = "task", dialogs = [new()] });
            scene.DialogMarkCtrl(game.Trigger(Books), false);
        }

        bool IsMarked() => game.Trigger(Books).Object.GetBelow<DialogMarkCtrl>() is not null;
    }

    /// <summary>
    /// Covers a paused animation, the spider's, and a stopped one, the parrot's. Place and picture
    /// are noted before the break and compared after some time has passed, so an animation that
    /// wrongly started again would show.
    /// </summary>
    [Fact]
    public void What_was_paused_or_had_stopped_stands_as_it_stood()
    {
        game.Trigger(Spider).AnimaitonOperate(AnimationOperationType.Play, 1, null);
        game.Host.Advance(1.9);
        game.Trigger(Spider).AnimaitonOperate(AnimationOperationType.Pause, 1, null);
        game.Trigger(Parrot).AnimaitonOperate(AnimationOperationType.Stop, 1, null);
        var seen = Look();
        game.LeaveAndReturn();
        game.Host.Advance(1);
        Assert.Equal(seen, Look());
        game.Trigger(Spider).AnimaitonOperate(AnimationOperationType.Resume, 1, null);
        game.Host.Advance(0.1);
        // More than 1 unit shows that the animation runs again; less than 20 shows that it went on
        // from where it was paused and did not jump.
        Assert.InRange(Vector2.Distance(seen.Place, Look().Place), 1, 20);

        (Vector2 Place, string Picture) Look() =>
            (game.Trigger(Spider).Rect.AnchoredPosition, game.Trigger(Parrot).Object.Need<Image>().Sprite!.Name);
    }

    /// <summary>
    /// With one loop the move is over after 3.1 and the spider rests at (155, 250). Stop after the
    /// return has to bring it home, which works only if the starting place was kept too, since the
    /// position no longer tells it.
    /// </summary>
    [Fact]
    public void What_an_animation_has_moved_can_be_put_back_after_a_pause_too()
    {
        game.LeaveAndReturn(PlayOnce);
        var (home, end) = (game.Trigger(Spider).Rect.AnchoredPosition, new Vector2(155, 250));
        game.Trigger(Spider).AnimaitonOperate(AnimationOperationType.Play, 1, null);
        game.Host.Advance(3.1);
        game.LeaveAndReturn(PlayOnce);
        Assert.Equal(end, game.Trigger(Spider).Rect.AnchoredPosition);
        game.Trigger(Spider).AnimaitonOperate(AnimationOperationType.Stop, 1, null);
        Assert.Equal(home, game.Trigger(Spider).Rect.AnchoredPosition);

        static void PlayOnce(List<VoTrigger> triggers) => triggers.Find(trigger => trigger.id == Spider)!.Object.Need<DoMove_Trigger>().loops = 1;
    }

    [Fact]
    public void What_was_sorted_anew_stays_in_its_order()
    {
        var authored = Order();
        game.WalkTo(Books);
        game.Trigger(Table).ChangeSibing(-1);
        game.Trigger(Desk).ChangeSibing(3);
        game.Trigger(Parrot).ChangeSibing(1);
        var order = Order();
        // Guards against an empty test: if the three shifts left the order as it was, the last
        // assertion would prove nothing.
        Assert.NotEqual(authored, order);
        game.LeaveAndReturn();
        Assert.Equal(order, Order());

        // Names just the children tagged Scene, in their order, so that others among the siblings
        // do not affect the comparison.
        string Order() => string.Join(' ', game.Trigger(Table).Object.Parent!.Children.Where(item => item.Tag == "Scene").Select(item => item.Name));
    }

    /// <summary>
    /// The limit of 80 counts from the spider's first place at x 155. The gesture of 60 is made
    /// once per visit, 120 together, so it has to stop at 235. A limit counted anew from the place
    /// after the pause would let it go farther.
    /// </summary>
    [Fact]
    public void The_limits_of_a_gesture_hold_after_a_pause_too()
    {
        for (var visit = 0; visit < 2; visit++)
        {
            game.LeaveAndReturn(triggers =>
            {
                var spider = triggers.Find(trigger => trigger.id == Spider)!;
                spider.clauses = [new() { events = [new() { additionActions = [new() { tsfItem = spider, maxValue = new Vector3(80, 0, 0) }] }] }];
            });
            game.Trigger(Spider).clauses[0].events[0].additionActions[0].Check(60);
        }

        Assert.Equal(155 + 80, game.Trigger(Spider).Rect.AnchoredPosition.X);
    }

    [Fact]
    public void What_follows_the_finger_follows_after_a_pause_too()
    {
        var drawer = game.Trigger(Drawer);
        drawer.clauses[0].events.Add(new()
        {
            actionType = ActionType.PressDown, results = [new() { resultType = ResultType.AddToDragList, dragItem = game.Trigger(Photo) }],
        });
        drawer.CheckAction_PressDown();
        drawer.curentLogicID = 0;
        game.LeaveAndReturn();
        // The press is not repeated after the return, so the link between drawer and photo has to
        // come from what was saved.
        game.Trigger(Drawer).OnDrag(new Vector2(700, 500));
        Assert.Equal(new Vector2(700, 500), game.Trigger(Photo).Rect.WorldPosition);
    }

    /// <summary>
    /// Imitates the flight to the bag: the key is already collected but still visible, hung under
    /// the screen and shrunk to 0.3. The saved clip must ignore that and hold it as inactive, at
    /// full scale and in its old place, and as found unless it can be used again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_item_on_its_way_to_the_inventory_is_saved_where_it_lay(bool reuse)
    {
        var key = game.Trigger(Key);
        var place = key.Rect.AnchoredPosition;
        key.reuseItem = reuse;
        key.CallCollectPckItem();
        key.Object.SetParent(game.Screen.Object);
        key.Object.Active = true;
        key.Rect.Scale = new Vector2(0.3f);

        var saved = game.Screen.Ctrl.TriggerCtrl!.GetCurrentClipDatas().Find(clip => clip.voID == Key)!;
        Assert.Equal((false, !reuse, 1.0), (saved.active, saved.found, saved.scale![0]));
        Assert.Equal([place.X, place.Y], saved.pos!.Select(number => (float)number));
    }

    /// <summary>
    /// Puts the key in the bag and lets the desk count it by raising its stateValue, on condition
    /// that she is near.
    /// </summary>
    private void WantKeyAtDesk()
    {
        game.Trigger(Key).CallCollectPckItem();
        CaseGame.Note(game.Trigger(Desk), new VoEvent { actionType = ActionType.PckItem, packItemTag = "p_key", fromNear = true });
    }

    /// <summary>
    /// Needs the key in the bag, as the drag starts from its cell.
    /// </summary>
    private void DropKeyOnDesk() => game.Host.Drag(game.Screen.Cells["p_key"].Rect.WorldPosition, game.Middle(Desk));

    /// <summary>
    /// Turns a point of the scene's content into the world position that the host's taps expect, as
    /// the content stands at the time of the call.
    /// </summary>
    private Vector2 OnFloor(float x, float y) => game.Screen.Ctrl.GetSceneContent().ToWorld(new Vector2(x, y));

    /// <summary>
    /// A later sibling is drawn over an earlier one, so a higher index means in front. This holds
    /// only while both share a parent.
    /// </summary>
    private bool IsBeforeTable() => game.Screen.Detective.Object.SiblingIndex > game.Trigger(Table).Object.SiblingIndex;
}
