/*
 * Checks how mouse clicks and real fingers become the numbered touches of the game. The tests
 * report to a WindowFingers built on the session's Fingers, and Down steps the host before it
 * reads the touches, so asking for them also moves the game on by two steps.
 */
using System.Numerics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Widgets;

namespace BrassKey.Engine.Tests.Host;

public sealed class WindowFingersTests : IDisposable
{
    private static readonly Vector2 Left = new(100, 100);
    private static readonly Vector2 Right = new(900, 100);

    private readonly TestGame game = new();

    [Fact]
    public void A_right_click_leaves_a_second_finger_beside_the_mouse_where_two_may_be_needed()
    {
        var fingers = new WindowFingers(game.Host.Session.Fingers);

        // A pin is refused while TakesTwo is off.
        fingers.TogglePin(Right);
        Assert.Empty(Down());
        game.Host.Session.Fingers.TakesTwo = true;
        fingers.TogglePin(Right);
        Assert.Equal([(1, Right)], Down());
        fingers.Press(WindowFingers.Mouse, Left);
        Assert.Equal([(0, Left), (1, Right)], Down());
        fingers.Lift(WindowFingers.Mouse, Left);
        Assert.Equal([(1, Right)], Down());
        // The place doesn't matter while a pin is down: the click lifts it and sets no new one.
        fingers.TogglePin(Left);
        Assert.Empty(Down());

        fingers.TogglePin(Right);
        Assert.Equal([(1, Right)], Down());
        game.Host.Session.Fingers.TakesTwo = false;
        Assert.Empty(Down());
        game.Host.Session.Fingers.TakesTwo = true;
        // The pin was dropped for good when TakesTwo went off; otherwise this click would lift it
        // instead of setting one at Left.
        fingers.TogglePin(Left);
        Assert.Equal([(1, Left)], Down());
    }

    [Fact]
    public void Real_fingers_are_numbered_from_the_first_that_is_down()
    {
        var fingers = new WindowFingers(game.Host.Session.Fingers);
        var (thumb, index) = (new WindowFingers.Source(7, 31), new WindowFingers.Source(7, 32));

        fingers.Press(thumb, Left);
        fingers.Press(index, Right);
        fingers.Lift(thumb, Left);
        // The second finger keeps its number when the first lifts, and the next press takes the
        // free 0.
        Assert.Equal([(1, Right)], Down());
        fingers.Press(thumb, Left);
        Assert.Equal([(0, Left), (1, Right)], Down());
        fingers.LoseAll();
        Assert.Empty(Down());
    }

    [Fact]
    public void Who_minimises_the_window_with_the_button_held_has_clicked_nothing()
    {
        var clicks = 0;
        var button = game.Box("button", Left, new Vector2(200));
        button.Add<Fill>().Touch = true;
        button.Add<Button>().AddListener(() => clicks++);
        var fingers = new WindowFingers(game.Host.Session.Fingers);

        fingers.Press(WindowFingers.Mouse, Left);
        // A step with the button down lets the game see the press before it is lost.
        game.Host.Step();
        fingers.LoseAll();
        game.Host.Step();
        Assert.Equal(0, clicks);

        fingers.Press(WindowFingers.Mouse, Left);
        fingers.Lift(WindowFingers.Mouse, Left);
        game.Host.Step();
        Assert.Equal(1, clicks);
    }

    public void Dispose() => game.Dispose();

    private IEnumerable<(int Id, Vector2 Position)> Down()
    {
        game.Host.Step(2);
        // Sorted by number, so the tests don't depend on the order of Touches.
        return game.Host.Session.Fingers.Touches.Select(touch => (touch.Id, touch.Position)).Order(Comparer<(int Id, Vector2)>.Create((a, b) => a.Id - b.Id));
    }
}
