/*
 * Plays the practice case from the first talk to the unlocked trunk and checks that it is won,
 * also with a break after any of the steps. The six step methods share one game and build on one
 * another: the talk opens the way on, the drawer and the dust uncover things, and the key taken
 * from there opens the trunk. They have to run in the order of the array. Two further tests look
 * at single gestures on the drawer.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Frame.Shared;

namespace BrassKey.Game.Tests.Case.Engine.Control;

/// <summary>Plays the practice case with a finger on its real scene.</summary>
public sealed class PracticeCaseTests : IDisposable
{
    private const int WayOn = 3, Desk = 5, Parrot = 7, Trunk = 24, Photo = 42, Dust = 43, Key = 44, Drawer = 45, Lock = 53;

    private readonly CaseGame game = new("practice");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A pauseAfter of -1 matches no index, so that run has no break; 0 to 5 put one after the step
    /// of that index.
    /// </summary>
    [Theory]
    [InlineData(-1)] // in one go
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Is_won_also_after_a_pause(int pauseAfter)
    {
        Action[] steps = [Talk, OpenDrawer, RubPhoto, TakeThings, EnterBoxRoom, UnlockTrunk];
        for (var i = 0; i < steps.Length; i++)
        {
            steps[i]();
            if (i == pauseAfter) game.LeaveAndReturn();
        }

        Assert.DoesNotContain("LevelCompleted", game.Screen.Told);
        // The win is reported some time after the trunk opens. With a pause after step 5 the break
        // falls into that wait, so the pending end has to survive it.
        game.Host.Advance(2.1);
        Assert.Contains("LevelCompleted", game.Screen.Told);
        Assert.Empty(game.Record.PckItemList);
        Assert.Equal(["c_photo"], game.Record.ClueItemList);
        Assert.Equal(["talked", "key", "open"], game.Record.TipMarks);
    }

    /// <summary>
    /// A click adds 1 and a slide adds 10, so the sum tells how the gesture was read, and 11 would
    /// mean both. 150 down is a slide, 90 down is too short, and a pull up and aside has the wrong
    /// direction, so the last two count as clicks.
    /// </summary>
    [Theory]
    [InlineData(0, -150, 10)]
    [InlineData(0, -90, 1)]
    [InlineData(150, 60, 1)]
    public void A_drawer_that_is_pulled_askew_is_touched_all_the_same(float x, float y, int state)
    {
        game.WalkTo(Desk);
        var drawer = game.Trigger(Drawer);
        drawer.clauses = [new Clause { events = [Counts(ActionType.Click, 1), Counts(ActionType.Slide, 10)] }];
        game.Host.Drag(game.Middle(Drawer), game.Middle(Drawer) + new Vector2(x, y));
        Assert.Equal(state, drawer.stateValue);

        static VoEvent Counts(ActionType type, int value) => new()
        {
            actionType = type,
            slideDir = Direction.Down,
            results = [new TriggerResult { resultType = ResultType.ChangeState, operationType = OperationType.Add, stateValue = value }],
        };
    }

    /// <summary>
    /// Pulling the drawer down uncovers the key under the same point. A tap right afterwards must
    /// not take it, while one 0.5 later does.
    /// </summary>
    [Fact]
    public void A_double_tap_does_not_take_what_its_first_tap_has_only_just_uncovered()
    {
        game.WalkTo(Desk);
        var key = game.Middle(Key);
        game.Host.Press(key);
        game.Host.Lift(key - new Vector2(0, 150));
        game.Host.Tap(key);
        Assert.Empty(game.Screen.Cells);
        game.Host.Advance(0.5);
        game.Host.Tap(key);
        Assert.Equal(["p_key"], game.Screen.Cells.Keys);
    }

    private void Talk()
    {
        game.WalkTo(WayOn);
        // Before the talk the way on leads nowhere, so she is still in the first room.
        Assert.Equal(0, game.Record.curSubIndex);
        game.WalkTo(Parrot);
        Assert.Contains("OpenDialog", game.Screen.Told);
        game.Screen.DialogEnd!("parrot");
    }

    /// <summary>
    /// Pulled up, the drawer stays; pulled down by the same 120, it goes away.
    /// </summary>
    private void OpenDrawer()
    {
        game.WalkTo(Desk);
        var drawer = game.Middle(Drawer);
        game.Host.Drag(drawer, drawer + new Vector2(0, 120));
        Assert.True(game.Trigger(Drawer).Object.ActiveInTree);
        game.Host.Drag(drawer, drawer - new Vector2(0, 120));
        Assert.False(game.Trigger(Drawer).Object.Active);
    }

    private void RubPhoto()
    {
        // The steps at the desk walk there first, because a break may have closed the close-up.
        game.WalkTo(Desk);
        var dust = game.Middle(Dust);
        game.Host.Press(dust);
        // Rubs to and fro up to 80 either side of the middle, about three full swings in 60 moves.
        for (var frame = 0; frame < 60; frame++) game.Host.Move(dust + new Vector2(80 * MathF.Sin(frame / 3f), 0));
        game.Host.Lift(dust);
        Assert.False(game.Trigger(Dust).Object.Active);
    }

    private void TakeThings()
    {
        game.WalkTo(Desk);
        game.Host.Tap(game.Middle(Photo));
        // Some pull out what others tap.
        game.Host.Drag(game.Middle(Key), game.Middle(Key) + new Vector2(0, 150));
        Assert.Equal(["p_key"], game.Screen.Cells.Keys);
    }

    private void EnterBoxRoom()
    {
        game.WalkTo(WayOn);
        Assert.Equal(1, game.Record.curSubIndex);
        Assert.False(game.Trigger(Desk).Object.ActiveInTree);
    }

    private void UnlockTrunk()
    {
        game.WalkTo(Trunk);
        // Relies on TakeThings having put the key in the bag.
        game.Host.Drag(game.Screen.Cells["p_key"].Rect.WorldPosition, game.Middle(Lock));
        Assert.False(game.Trigger(Lock).Object.ActiveInTree);
    }
}
