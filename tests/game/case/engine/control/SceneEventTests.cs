/*
 * Checks that a finger, the handset, the detective's steps or a screen command raises the right
 * event on a trigger. A test usually hangs a counting event on a trigger with CaseGame.Note,
 * brings about the cause, and reads the count from stateValue. Walking to the desk comes first
 * where the drawer is used, since its close-up has to be open to be touched.
 */
using System.Numerics;
using BrassKey.Engine.Device;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Tests.Case.Engine.Control;

/// <summary>Fingers, the device and the detective's steps reach the triggers of a scene that is being played.</summary>
public sealed class SceneEventTests : IDisposable
{
    private const int WayIn = 2, Desk = 5, Table = 8, Drawer = 45;

    private readonly CaseGame game = new("practice");

    /// <summary>
    /// Worked out anew at each use, so it follows the drawer if that has moved.
    /// </summary>
    private Vector2 Middle => game.Middle(Drawer);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The finger goes 150 to the left in ten moves of 15. Drag counts once per move, the other
    /// kinds once per gesture, and the bare press counts for none of them. The steps after the lift
    /// would show an event that comes late or twice.
    /// </summary>
    [Theory]
    [InlineData(ActionType.PressUp, 1)]
    [InlineData(ActionType.BeginDrag, 1)]
    [InlineData(ActionType.Drag, 10)]
    [InlineData(ActionType.EndDrag, 1)]
    [InlineData(ActionType.Slide, 1)]
    public void A_drag_in_a_close_up(ActionType type, int times)
    {
        game.WalkTo(Desk);
        CaseGame.Note(game.Trigger(Drawer), type);
        game.Host.Press(Middle);
        Assert.Equal(0, Count(Drawer));
        for (var step = 1; step <= 10; step++) game.Host.Move(Middle - new Vector2(15 * step, 0));
        game.Host.Lift(Middle - new Vector2(150, 0));
        game.Host.Step(5);
        Assert.Equal(times, Count(Drawer));
    }

    /// <summary>
    /// The value is how far the first finger moves while the second one rests: nothing for a tap or
    /// press with two, 120 for a slide, 40 for a zoom. One finger held for ten frames must not
    /// count yet.
    /// </summary>
    [Theory]
    [InlineData(ActionType.MultiFinger, 0)]
    [InlineData(ActionType.MultiPress, 0)]
    [InlineData(ActionType.MultiSlide, 120)]
    [InlineData(ActionType.DoubleFingerZoom, 40)]
    public void Two_fingers_in_a_close_up(ActionType type, float way)
    {
        game.WalkTo(Desk);
        CaseGame.Note(game.Trigger(Drawer), type);
        game.Host.Press(Middle);
        game.Host.Step(10);
        Assert.Equal(0, Count(Drawer));
        game.Host.Press(Middle + new Vector2(80, 0), 1);
        game.Host.Move(Middle - new Vector2(way, 0));
        game.Host.Lift(Middle + new Vector2(80, 0), 1);
        game.Host.Lift(Middle - new Vector2(way, 0));
        Assert.NotEqual(0, Count(Drawer));
    }

    /// <summary>
    /// Both fingers are down before either lifts, and the first click hides the drawer. The second
    /// lift then finds it gone, so the count stays at 1.
    /// </summary>
    [Fact]
    public void What_one_finger_took_away_no_other_clicks()
    {
        game.WalkTo(Desk);
        var drawer = game.Trigger(Drawer);
        CaseGame.Note(drawer, ActionType.Click);
        drawer.clauses[0].events[0].results.Add(new TriggerResult { resultType = ResultType.ChangeSprite, hideItems = [drawer] });
        game.Host.Press(Middle);
        game.Host.Press(Middle, 1);
        game.Host.Lift(Middle);
        game.Host.Lift(Middle, 1);
        game.Host.Step();
        Assert.Equal(1, Count(Drawer));
    }

    [Fact]
    public void A_tap_on_a_speech_mark_is_meant_for_the_speaker()
    {
        game.WalkTo(Desk);
        var drawer = game.Trigger(Drawer);
        CaseGame.Note(drawer, ActionType.Click);
        drawer.window!.DialogMarkCtrl(drawer, true);
        // The point 40 above the drawer's middle is where its mark is hit, and the tap has to be
        // handed on to the drawer.
        game.Host.Tap(Middle + new Vector2(0, 40));
        Assert.Equal(1, Count(Drawer));
    }

    [Fact]
    public void A_thing_in_a_room_is_rubbed_only_while_it_is_touched()
    {
        game.Trigger(Table).sceneMask = true;
        CaseGame.Note(game.Trigger(Table), ActionType.Erasure);
        var place = game.Middle(Table);
        Rub();
        var strokes = Count(Table);
        Assert.NotEqual(0, strokes);
        place += new Vector2(250, 0);
        Rub();
        Assert.Equal(strokes, Count(Table));

        // Swings the finger between 60 aside and the start, in the pattern 60, 60, 0, 0. The
        // second call runs 250 away from the table and must add no strokes.
        void Rub()
        {
            game.Host.Press(place);
            for (var step = 0; step < 20; step++) game.Host.Move(place + new Vector2(step % 4 < 2 ? 60 : 0, 0));
            game.Host.Lift(place);
        }
    }

    /// <summary>
    /// An acceleration of 0.79 along one axis is too weak, while 0.81 more along another makes a
    /// shake. It is held for three frames but counted once.
    /// </summary>
    [Fact]
    public void The_device()
    {
        var handset = Handset.Current;
        Assert.True(handset.GyroscopeOn);
        CaseGame.Note(game.Trigger(Table), ActionType.Shake);
        handset.Acceleration = new Vector3(0, 0.79f, 0);
        game.Host.Step(3);
        Assert.Equal(0, Count(Table));
        handset.Acceleration = new Vector3(0, 0.79f, 0.81f);
        game.Host.Step(3);
        handset.Acceleration = Vector3.Zero;
        game.Host.Step(3);
        Assert.Equal(1, Count(Table));
    }

    [Theory]
    [InlineData(ActionType.OnPlayerEnter, 1, 1)]
    [InlineData(ActionType.OnPlayerStay, 10, 1000)]
    [InlineData(ActionType.OnPlayerExit, 1, 1)]
    public void The_detective_steps_on_a_mat_and_off_again(ActionType type, int least, int most)
    {
        var mat = game.Trigger(Table);
        var box = mat.Object.Add<ContactBox>();
        box.Size = new Vector2(60);
        // The mat's box lies where she stands at the desk. Its offset is relative to the table, so
        // the point goes from the scene to the world and then into the table's own space.
        box.Offset = mat.Rect.ToLocal(game.Screen.Ctrl.GetSceneContent().ToWorld(new Vector2(-155, -205)));
        CaseGame.Note(mat, type);
        game.Host.Step(5);
        Assert.Equal(0, Count(Table));
        // The walk to the desk brings her onto the mat and the one to WayIn takes her off. Enter
        // and exit count once each, stay goes on counting while she is there.
        game.WalkTo(Desk);
        game.WalkTo(WayIn);
        Assert.InRange(Count(Table), least, most);
    }

    [Fact]
    public void What_the_screen_tells()
    {
        CaseGame.Note(game.Trigger(WayIn), ActionType.PlayerComeIn);
        game.Screen.Ctrl.SceneStart();
        Assert.Equal(1, Count(WayIn));

        // The event answers to one hint id, so skipping another hint leaves the count at 0.
        CaseGame.Note(game.Trigger(Table), new VoEvent { actionType = ActionType.OnHintSkip, tarHintID = "practice_2" });
        game.Screen.Ctrl.Invoke((int)DecodeCommand.HintSkip, "practice_1");
        Assert.Equal(0, Count(Table));
        game.Screen.Ctrl.Invoke((int)DecodeCommand.HintSkip, "practice_2");
        Assert.Equal(1, Count(Table));
    }

    private int Count(int id) => game.Trigger(id).stateValue;
}
