/*
 * Checks how presses, drags, taps and the wheel reach things in the scene: which of them a point
 * hits, when a button clicks and how a list scrolls. Each test builds its things with Box or
 * MakeList, acts through the headless host and reads positions, hits or counted clicks. Game time
 * passes only as the host is told, so the waits between taps are part of what is tested.
 */
using System.Numerics;
using BrassKey.Engine.Input;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;

namespace BrassKey.Engine.Tests.Input;

public sealed class FingersTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_drag_on_a_button_scrolls_the_list_and_a_tap_clicks()
    {
        var (view, clicks) = MakeList();
        var place = new Vector2(500, 900);
        var top = view.Content.AnchoredPosition.Y;

        game.Host.Tap(place);
        Assert.Single(clicks);
        game.Host.Drag(place, place + new Vector2(0, 200), 0.2);
        Assert.Single(clicks);
        // Larger y leads away from the top of the list. The finger moves 200 and the content must
        // follow by more than 150, so a little may be lost at the start.
        Assert.True(view.Content.AnchoredPosition.Y > top + 150);
        Assert.True(view.Velocity.Y > 0);
        game.Host.Advance(5);
        Assert.Equal(0, view.Velocity.Y);

        game.Host.Drag(place, place + new Vector2(0, 200), 0.2);
        // Switched off while it still rolls: a list that comes back must stand still.
        view.Object.Active = false;
        view.Object.Active = true;
        Assert.Equal(0, view.Velocity.Y);
    }

    [Fact]
    public void A_finger_holds_a_running_list_and_clicks_nothing_on_it()
    {
        var (view, clicks) = MakeList();
        var place = new Vector2(500, 900);
        game.Host.Drag(place, place + new Vector2(0, 200), 0.1);
        game.Host.Press(place);
        // Read straight after the press, so any later movement shows.
        var held = view.Content.AnchoredPosition;
        game.Host.Advance(0.5);
        game.Host.Lift(place);
        game.Host.Advance(0.5);
        Assert.Equal(held, view.Content.AnchoredPosition);
        Assert.Empty(clicks);
        game.Host.Tap(place);
        Assert.Single(clicks);
    }

    [Fact]
    public void A_double_click_on_one_thing_buys_nothing_that_appears_in_its_place()
    {
        var (place, bought) = (new Vector2(500, 500), 0);
        var sign = game.Box("sign", place, new Vector2(200));
        sign.Add<Fill>().Touch = true;
        var buy = sign.Add<Button>();
        buy.IsCareful = true;
        buy.AddListener(() => bought++);
        var panel = game.Box("panel", place, new Vector2(400));
        panel.Add<Fill>().Touch = true;
        panel.Add<Button>().AddListener(() => panel.Active = false);

        // The first tap closes the panel and uncovers the sign. The other three follow about 0.35
        // seconds apart, and each is too soon after the last to buy.
        for (var taps = 0; taps < 4; taps++)
        {
            game.Host.Tap(place);
            game.Host.Advance(0.35);
        }

        Assert.Equal((false, 0), (panel.Active, bought));
        // After 0.85 seconds of rest the sign may be used, and then even two quick taps both
        // count.
        game.Host.Advance(0.5);
        game.Host.Tap(place);
        game.Host.Tap(place);
        Assert.Equal(2, bought);
    }

    [Theory]
    [InlineData(0.25, 1, 0)]
    [InlineData(0.35, 1, 1)]
    [InlineData(0.25, 4, 0)]
    [InlineData(0.25, 9, 1)]
    public void Nobody_buys_what_appears_where_she_was_about_to_touch_something_else(double seconds, int taps, int wanted)
    {
        var bought = 0;
        var shop = game.Box("shop", new Vector2(500, 500), new Vector2(400));
        shop.Active = false;
        shop.Add<Fill>().Touch = true;
        var buy = shop.Add<Button>();
        buy.IsCareful = true;
        buy.AddListener(() => bought++);
        game.Host.Advance(1);
        // This tap lands outside the shop, which covers 300 to 700, just before the shop appears.
        game.Host.Tap(new Vector2(900, 1500));
        shop.Active = true;
        // One tap after 0.25 seconds buys nothing, one after 0.35 does. Tapping on at 0.25 puts
        // the purchase off, as four taps give nothing, but not forever: nine give one.
        for (; taps > 0; taps--)
        {
            game.Host.Advance(seconds);
            game.Host.Tap(new Vector2(500, 500));
        }

        Assert.Equal(wanted, bought);
        // A moment later she has seen it.
        game.Host.Advance(1);
        game.Host.Tap(new Vector2(500, 500));
        Assert.Equal(wanted + 1, bought);
    }

    [Fact]
    public void A_button_that_shrinks_under_the_finger_is_clicked_at_its_edge_too()
    {
        var clicks = 0;
        var item = game.Box("button", new Vector2(500, 500), new Vector2(200));
        item.Add<Fill>().Touch = true;
        item.Add<Button>().AddListener(() => clicks++);
        // The button reaches from 400 to 600, at scale 0.8 only from 420 to 580, so 595 ends up
        // outside it.
        var edge = new Vector2(595, 500);
        game.Host.Press(edge);
        item.Rect.Scale = new Vector2(0.8f);
        game.Host.Lift(edge);
        Assert.Equal((1, new Vector2(0.8f)), (clicks, item.Rect.Scale));

        item.Rect.Scale = Vector2.One;
        game.Host.Press(edge);
        // At 615 the finger is outside the full size as well, and the click is lost.
        game.Host.Lift(edge + new Vector2(20, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Content_pulled_too_far_comes_back()
    {
        var (view, _) = MakeList();
        var top = view.Content.AnchoredPosition.Y;
        game.Host.Press(new Vector2(500, 900));
        // The list stands at its top, so moving to smaller y pulls it past its end.
        game.Host.Move(new Vector2(500, 500));
        Assert.True(view.Content.AnchoredPosition.Y < top);
        game.Host.Lift(new Vector2(500, 500));
        game.Host.Advance(2);
        Assert.Equal(top, view.Content.AnchoredPosition.Y, 0.01f);
        Assert.Equal(1, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void The_wheel_moves_the_list_below_the_mouse_softly_and_clicks_nothing()
    {
        var (view, clicks) = MakeList();
        var top = view.Content.AnchoredPosition.Y;
        var fingers = game.Host.Session.Fingers;
        // (10, 10) lies beside the list, which covers 200 to 800 by 300 to 1100.
        fingers.ReportWheel(new Vector2(10, 10), -1);
        game.Host.Advance(1);
        Assert.Equal(top, view.Content.AnchoredPosition.Y);

        fingers.ReportWheel(new Vector2(500, 900), -2);
        game.Host.Step();
        // One step brings only part of the way and the rest follows, so the list doesn't jump.
        Assert.InRange(view.Content.AnchoredPosition.Y, top + 10, top + 150);
        game.Host.Advance(2);
        var below = view.Content.AnchoredPosition.Y;
        Assert.InRange(below, top + 300, top + 450);
        Assert.False(view.IsDragging);

        // Five back are more than the two before, so the list has to stop at its top.
        fingers.ReportWheel(new Vector2(500, 900), 5);
        game.Host.Advance(2);
        Assert.Equal(top, view.Content.AnchoredPosition.Y, 0.01f);
        Assert.Empty(clicks);
    }

    [Fact]
    public void Events_carry_the_press_and_bubble_to_the_nearest_handler()
    {
        var panel = game.Box("panel", new Vector2(500, 500), new Vector2(600, 600));
        var ears = panel.Add<Ears>();
        var knob = game.Box("knob", new Vector2(500, 500), new Vector2(100), panel);
        knob.Add<Fill>().Touch = true;

        game.Host.Drag(new Vector2(520, 520), new Vector2(900, 900), 0.05);

        // The knob has no handler, so its parent hears everything. 0.05 seconds are three steps,
        // hence three drags; the end comes after the up, and a press that became a drag gives no
        // click.
        Assert.Equal(["down", "begin", "drag", "drag", "drag", "up", "end"], ears.Heard);
        Assert.Equal((knob, new Vector2(520, 520)), (ears.Last!.Pressed, ears.Last.PressPosition));
    }

    [Fact]
    public void Faded_masked_and_hollow_things_let_fingers_through()
    {
        var below = game.Box("below", new Vector2(500, 500), new Vector2(400));
        below.Add<Fill>().Touch = true;
        var above = game.Box("above", new Vector2(500, 500), new Vector2(100));
        var child = game.Box("child", new Vector2(500, 600), new Vector2(100), above);
        child.Add<Fill>().Touch = true;
        var point = new Vector2(500, 600);

        // Topmost first. The box above is missing because it has nothing touchable itself.
        Assert.Equal(["child", "below"], Hits(point));
        above.Alpha = 0;
        Assert.Equal(["below"], Hits(point));
        above.Alpha = 1;
        above.Add<RectMask>();
        // The mask shows y 450 to 550, where the child only begins, so the point at 600 is cut
        // off.
        Assert.Equal(["below"], Hits(point));
    }

    [Fact]
    public void A_round_picture_leaves_its_corners_to_what_lies_below()
    {
        game.Box("below", new Vector2(500, 500), new Vector2(400)).Add<Fill>().Touch = true;
        var disc = game.Box("disc", new Vector2(500, 500), new Vector2(200, 100)).Add<Image>();
        (disc.Touch, disc.Round) = (true, true);

        // At (90, 0) from the middle, 0.9 * 0.9 = 0.81 is inside the ellipse. At (90, 40), 0.81 +
        // 0.8 * 0.8 = 1.45 is outside, though still in the rectangle.
        Assert.Equal(["disc", "below"], Hits(new Vector2(590, 500)));
        Assert.Equal(["below"], Hits(new Vector2(590, 540)));
    }

    [Fact]
    public void Nothing_is_touched_beside_the_canvas()
    {
        // Half the plate hangs over the right edge, so both points lie on it.
        game.Box("plate", new Vector2(Stage.Width, 900), new Vector2(100)).Add<Fill>().Touch = true;
        Assert.Equal(["plate"], Hits(new Vector2(Stage.Width - 10, 900)));
        Assert.Empty(Hits(new Vector2(Stage.Width + 10, 900)));
    }

    private List<string> Hits(Vector2 point)
    {
        var hits = new List<SceneObject>();
        game.Host.Stage.HitsAt(point, hits);
        return [.. hits.Select(item => item.Name)];
    }

    private (ScrollView View, List<int> Clicks) MakeList()
    {
        var clicks = new List<int>();
        var list = game.Box("list", new Vector2(500, 700), new Vector2(600, 800));
        var content = new SceneObject("content", list);
        content.Rect.SizeDelta = new Vector2(600, 800);
        var layout = content.Add<LayoutGroup>();
        (layout.FitHeight, layout.Spacing) = (true, new Vector2(0, 10));
        for (var i = 0; i < 20; i++)
        {
            var row = new SceneObject($"row{i}", content);
            row.Rect.SizeDelta = new Vector2(600, 150);
            row.Add<Fill>().Touch = true;
            // A copy for each row: the lambdas would otherwise share i and report 20.
            var number = i;
            row.Add<Button>().AddListener(() => clicks.Add(number));
        }

        var view = list.Add<ScrollView>();
        view.Content = content.Rect;
        // The step lets the layout size the content, 20 * 150 + 19 * 10 = 3190 units, before the
        // list is set to its top.
        game.Host.Step();
        view.VerticalPosition = 1;
        return (view, clicks);
    }

    /// <summary>
    /// Notes the name of each event it hears, click included, so one that shouldn't come shows in
    /// the list.
    /// </summary>
    private sealed class Ears : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IDragHandler
    {
        public List<string> Heard { get; } = [];

        public PointerEvent? Last { get; private set; }

        public void OnPointerDown(PointerEvent pointer) => Hear("down", pointer);

        public void OnPointerUp(PointerEvent pointer) => Hear("up", pointer);

        public void OnPointerClick(PointerEvent pointer) => Hear("click", pointer);

        public void OnBeginDrag(PointerEvent pointer) => Hear("begin", pointer);

        public void OnDrag(PointerEvent pointer) => Hear("drag", pointer);

        public void OnEndDrag(PointerEvent pointer) => Hear("end", pointer);

        private void Hear(string what, PointerEvent pointer)
        {
            Heard.Add(what);
            Last = pointer;
        }
    }
}
