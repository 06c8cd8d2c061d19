/*
 * Plays finger gestures on the trigger "it" and checks which events fire and how much movement
 * they feed. Some tests call the CheckAction methods directly; others press, move and lift
 * numbered fingers through the scene's host, and a few need both, with the host's press first so
 * that the finger is already down. Fired events show up as marks, and reading the marks clears
 * them, so each check sees only what came since the last one. Movement is read from the x position
 * of a second object, "sum".
 */
using System.Numerics;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class GestureTests
{
    /// <summary>
    /// A press here lands on "it", while the tests use (100, 100) as a place beside it.
    /// </summary>
    private static readonly Vector2 Middle = new(540, 960);

    /// <summary>Moves the object by what a gesture feeds, so that the sum can be read off.</summary>
    private const string Sum = """
        , "additionActions": [{"tsfItem": "sum", "canBack": true, "minValue": [-9999, 0, 0], "maxValue": [9999, 0, 0]}]
        """;

    /// <summary>
    /// The text in trigger goes straight before "clauses", so it must end with a comma when it
    /// isn't empty. The sum object starts at x 0, which lets Fed return the total without
    /// subtracting a start.
    /// </summary>
    private static TriggerScene Scene(string clauses, string trigger = "") =>
        new(Thing("it", $"{trigger} \"clauses\": [{clauses}]"), Thing("sum", "", ", \"rect\": [0, 700, 10, 10]"));

    private static float Fed(TriggerScene scene) => scene["sum"].Rect.AnchoredPosition.X;

    /// <summary>
    /// Two clicks 0.15 apart make a double click, while 0.3 is too long and the count isn't
    /// reached. With a count of 1 the first click fires and ends the only clause, so the second
    /// adds no mark.
    /// </summary>
    [Theory]
    [InlineData(2, 0.15, "a")]
    [InlineData(2, 0.3, "")]
    [InlineData(1, 0.3, "a")]
    public void Clicks_count_while_they_follow_quickly(int count, double pause, string marks)
    {
        using var scene = Scene(Clause("Click", "a", $", \"clickCount\": {count}, \"clickSoundClip\": \"sfx_button\""));

        scene["it"].CheckAction_Click();
        // The sound belongs to the click, not to the completed count, so it is there after the
        // first of two. Only the start is compared because with a count of 1 the mark follows in
        // the same text.
        Assert.StartsWith("PlaySound(sfx_button, False, 1)", scene.Calls, StringComparison.Ordinal);
        scene.Host.Advance(pause);
        scene["it"].CheckAction_Click();

        Assert.Equal(marks, scene.Marks());
    }

    /// <summary>
    /// A straight slide needs more than 100 along its axis: -101 fires, -100 doesn't. None takes
    /// any direction, and 80 by 80 is enough although neither axis passes 100, as its length is
    /// about 113. UpperRight doesn't fire here even at 200 by 200.
    /// </summary>
    [Theory]
    [InlineData("Left", -101, 0, true)]
    [InlineData("Left", -100, 0, false)]
    [InlineData("Right", 101, 0, true)]
    [InlineData("Up", 0, 101, true)]
    [InlineData("Down", 0, -101, true)]
    [InlineData("None", 80, 80, true)]
    [InlineData("UpperRight", 200, 200, false)]
    public void A_release_far_from_the_press_is_a_slide(string direction, float x, float y, bool fires)
    {
        using var scene = Scene(Clause("Slide", "a", $", \"slideDir\": \"{direction}\""));

        scene["it"].CheckAction_Slide(new Vector2(x, y));

        Assert.Equal(fires ? "a" : "", scene.Marks());
    }

    /// <summary>
    /// The first event names no direction and the second wants Up, so a move of (-200, 200) fits
    /// both. Clicks differ: there only the first event of a clause is considered.
    /// </summary>
    [Fact]
    public void Two_slides_that_fit_both_fire()
    {
        using var scene = Scene($$"""{"events": [{{Event("Slide", "a")}}, {{Event("Slide", "b", ", \"slideDir\": \"Up\"")}}]}""");

        scene["it"].CheckAction_Slide(new Vector2(-200, 200));

        Assert.Equal("ab", scene.Marks());
        // Each fired event moves the logic on by one, so two events of one clause bring it to 2.
        Assert.Equal(2, scene["it"].curentLogicID);
    }

    [Fact]
    public void An_object_follows_the_finger_until_it_is_let_go()
    {
        const string takes = """{"actionType": "PressDown", "results": [{"resultType": "AddToDragList", "dragItem": "cup", "dragItemY": 120}]}""";
        const string drops = """{"actionType": "PressUp", "results": [{"resultType": "RemoveTpDragList", "noDragItem": "cup"}]}""";
        using var scene = new TriggerScene(
            Thing("cup", "", ", \"active\": false"),
            Thing("it", $$"""
                "loopLogic": true, "clauses": [{"events": [{{takes}}, {{drops}}, {{Event("BeginDrag", "a")}}, {{Event("Drag", "b")}}, {{Event("EndDrag", "c")}}]}]
                """));
        var (it, cup) = (scene["it"], scene["cup"].Object);

        // The press must come before the drag, because its result puts the cup on the drag list
        // and makes it visible.
        it.CheckAction_PressDown();
        it.CheckAction_BeginDrag();
        it.OnDrag(new Vector2(700, 200));
        Assert.True(cup.Active);
        // Only x comes from the finger. The 200 passed as y is ignored, and the cup stands
        // dragItemY above the middle, at 960 + 120 = 1080.
        Assert.Equal(new Vector2(700, 960 + 120), cup.Rect.WorldPosition);
        // With two objects in the scene, index 1 is the last place, so the dragged cup is drawn in
        // front. It goes back to 0 on release.
        Assert.Equal(1, cup.SiblingIndex);

        it.CheckAction_PressUp();
        it.CheckAction_EndDrag();
        // The cup has left the drag list, so it must stay at x 700. The drag is over as well, so
        // this call adds no second "b" to the marks.
        it.OnDrag(new Vector2(100, 200));
        Assert.Equal((700f, 0), (cup.Rect.WorldPosition.X, cup.SiblingIndex));
        Assert.Equal("abc", scene.Marks());
    }

    [Fact]
    public void Several_fingers_rest_on_an_object()
    {
        using var scene = Scene(Clause("MultiFinger", "a"));

        scene.Host.Press(Middle);
        // This finger is down but beside the object, so it doesn't count. The event fires only
        // once finger 1 is put down again 50 from the middle.
        scene.Host.Press(new Vector2(100, 100), 1);
        Assert.Equal("", scene.Marks());
        scene.Host.Lift(new Vector2(100, 100), 1);
        scene.Host.Press(Middle + new Vector2(50, 0), 1);
        Assert.Equal("a", scene.Marks());
    }

    /// <summary>
    /// Both events want two fingers, but only the one for Right may feed the sum. A move of 100
    /// feeds 100 / 60, about 1.667, and doesn't fire, since it isn't beyond 100.
    /// </summary>
    [Fact]
    public void Fingers_slide_together_and_the_first_is_measured()
    {
        const string both = """, "slideFingers": 2, "sDir": """;
        using var scene = Scene($$"""
            {"events": [{{Event("MultiSlide", "x", both + "\"Up\"")}}, {{Event("MultiSlide", "a", both + "\"Right\"" + Sum)}}]}
            """);

        scene.Host.Press(Middle);
        scene.Host.Press(Middle - new Vector2(80, 0), 1);
        scene.Host.Move(Middle + new Vector2(100, 0));
        Assert.Equal("", scene.Marks());
        Assert.Equal(100f / 60, Fed(scene), 3);

        // The second finger leaves: it must not be taken for the first one.
        scene.Host.Lift(Middle + new Vector2(400, 0), 1);
        Assert.Equal("", scene.Marks());
        scene.Host.Press(Middle, 1);
        scene.Host.Lift(Middle, 0);
    }

    /// <summary>
    /// A diagonal needs both axes beyond 100: (-101, -99) is still too short, (-101, -101) fires.
    /// Only the first finger moves, which is enough.
    /// </summary>
    [Fact]
    public void A_far_slide_of_two_fingers_fires()
    {
        using var scene = Scene(Clause("MultiSlide", "a", ", \"sDir\": \"LowerLeft\""));

        scene.Host.Press(Middle);
        scene.Host.Press(Middle + new Vector2(80, 0), 1);
        scene.Host.Move(Middle + new Vector2(-101, -99));
        Assert.Equal("", scene.Marks());
        scene.Host.Move(Middle + new Vector2(-101, -101));
        Assert.Equal("a", scene.Marks());
    }

    /// <summary>
    /// Two clauses wait for the same hold of 0.5. The first fires between 0.4 and 0.6 and hands
    /// over to the second, whose own hold is then still unfinished.
    /// </summary>
    [Fact]
    public void Fingers_hold_an_object_for_a_time_and_break_when_one_leaves()
    {
        const string held = """, "conditions": [{"dTime": 0.5, "perspective": true}]""";
        using var scene = Scene($$"""
            {"events": [{{Event("MultiPress", "a", held)}}]}, {"failBreak": true, "events": [{{Event("MultiPress", "b", held)}}]}
            """);

        scene.Host.Press(Middle);
        scene.Host.Press(Middle + new Vector2(80, 0), 1);
        scene.Host.Advance(0.4);
        Assert.Equal("", scene.Marks());
        scene.Host.Advance(0.2);
        Assert.Equal("a", scene.Marks());

        // With one finger gone the second clause can't hold any more. Because of failBreak it is
        // passed over without its mark "b", and the logic goes from 1 to 2.
        scene.Host.Lift(Middle, 0);
        scene.Host.Step();
        Assert.Equal("", scene.Marks());
        Assert.Equal(2, scene["it"].curentLogicID);
    }

    [Fact]
    public void A_pinch_feeds_its_way_and_fires_at_its_end()
    {
        using var scene = Scene(Clause("DoubleFingerZoom", "a", Sum));

        scene.Host.Press(Middle);
        scene.Host.Press(Middle + new Vector2(50, 0), 1);
        scene.Host.Move(Middle + new Vector2(60, 0), 1);
        scene.Host.Move(Middle + new Vector2(360, 0), 1);
        // The small move from 50 to 60 adds nothing to the expected sum. The spread from 60 to 360
        // gives 300 * 0.2 / 60 = 1, and the event itself waits until a finger lifts.
        Assert.Equal(300 * 0.2f / 60, Fed(scene), 3);
        Assert.Equal("", scene.Marks());
        scene.Host.Lift(Middle + new Vector2(360, 0), 1);
        Assert.Equal("a", scene.Marks());
    }

    /// <summary>
    /// Both fingers go down beside the object, and one of them moves onto it later. Where the pinch
    /// began decides, so nothing is fed and the lift doesn't fire.
    /// </summary>
    [Fact]
    public void A_pinch_that_began_elsewhere_is_not_meant()
    {
        using var scene = Scene(Clause("DoubleFingerZoom", "a", Sum));

        scene.Host.Press(new Vector2(100, 100));
        scene.Host.Press(new Vector2(200, 100), 1);
        scene.Host.Move(Middle, 1);
        scene.Host.Move(Middle + new Vector2(0, 90), 1);
        scene.Host.Lift(Middle, 1);

        Assert.Equal((0, ""), (Fed(scene), scene.Marks()));
    }

    /// <summary>
    /// The sum adds up small turns of 15 degrees instead of reading one angle, so it runs past 180
    /// to 270 without a jump. The option reversal only turns the sign.
    /// </summary>
    [Theory]
    [InlineData("", 270)]
    [InlineData(", \"reversal\": true", -270)]
    public void A_finger_turns_round_an_object_on_all_sides(string more, float degrees)
    {
        using var scene = Scene(Clause("Rotate", "x", Sum + more));

        scene.Host.Press(Middle + new Vector2(90, 0));
        scene["it"].CheckAction_PressDown();
        for (var angle = 0; angle <= 270; angle += 15)
            scene.Host.Move(Middle + new Vector2(90 * MathF.Cos(angle * MathF.PI / 180), 90 * MathF.Sin(angle * MathF.PI / 180)));

        Assert.Equal(degrees, Fed(scene), 1);
        scene["it"].CheckAction_PressUp();
        scene.Host.Lift(Middle);
        // The finger left at 270 degrees and comes down again at 0. The new press is a new
        // starting point, so the gap between the two must not be added.
        scene.Host.Press(Middle + new Vector2(90, 0));
        scene["it"].CheckAction_PressDown();
        scene.Host.Step(3);
        Assert.Equal(degrees, Fed(scene), 1);
    }

    /// <summary>
    /// The goal is 100. Letting go at 40 leaves the sum at 40, but at 60 endsAlone carries it the
    /// rest of the way, so the point of no return lies between them.
    /// </summary>
    [Theory]
    [InlineData(40, 40)]
    [InlineData(60, 100)]
    public void Whoever_lets_go_just_before_the_end_has_turned_far_enough(int turned, float degrees)
    {
        using var scene = Scene(Clause("Rotate", "x", """, "endsAlone": true, "additionActions": [{"tsfItem": "sum", "maxValue": [100, 0, 0]}]"""));

        scene.Host.Press(Middle + new Vector2(90, 0));
        scene["it"].CheckAction_PressDown();
        for (var angle = 0; angle <= turned; angle += 20)
            scene.Host.Move(Middle + new Vector2(90 * MathF.Cos(angle * MathF.PI / 180), 90 * MathF.Sin(angle * MathF.PI / 180)));
        Assert.Equal(turned, Fed(scene), 1);
        scene["it"].CheckAction_PressUp();
        scene.Host.Lift(Middle);
        // The remaining turn runs by itself over time after the release, so the clock has to move
        // before the end value is read.
        scene.Host.Advance(1);

        Assert.Equal(degrees, Fed(scene), 1);
    }

    /// <summary>
    /// The places are distances from the middle, not steps. Going to 80 is the first stroke, 160
    /// continues it and doesn't count, and 20 turns back and is the second, which makes "aa". UD
    /// ignores sideways movement and None accepts both axes. The sum stays at 0 although an action
    /// is attached.
    /// </summary>
    [Theory]
    [InlineData("UD", 0, 1, "aa", 0)]
    [InlineData("UD", 1, 0, "", 0)]
    [InlineData("LR", 1, 0, "aa", 0)]
    [InlineData("None", 1, 0, "aa", 0)]
    [InlineData("None", 0, 1, "aa", 0)]
    public void Rubbing_counts_strokes_that_turn_back(string direction, float x, float y, string marks, float sum)
    {
        // The clause has to loop, or the first stroke would end it and the second could leave no
        // mark.
        using var scene = Scene(Clause("Erasure", "a", $$""", "erasure": {"dir": "{{direction}}"} {{Sum}}"""), "\"loopLogic\": true,");
        var way = new Vector2(x, y);

        scene.Host.Press(Middle);
        scene["it"].CheckAction_PressDown();
        // A finger that rests for a few frames is no stroke yet.
        scene.Host.Step(4);
        Assert.Equal("", scene.Marks());
        // On, on in the same direction, and back.
        foreach (var place in new[] { 80, 160, 20 })
        {
            scene.Host.Move(Middle + (way * place));
            scene.Host.Step();
        }

        Assert.Equal((marks, sum), (scene.Marks(), Fed(scene)));
    }

    /// <summary>
    /// Within one press a second move in the same direction doesn't count, but each new press
    /// starts a new stroke. Three wipes to the right therefore give three marks.
    /// </summary>
    [Fact]
    public void Wiping_in_one_direction_counts_each_time()
    {
        using var scene = Scene(Clause("Erasure", "a"), "\"loopLogic\": true,");
        for (var i = 0; i < 3; i++)
        {
            scene.Host.Press(Middle);
            scene["it"].CheckAction_PressDown();
            scene.Host.Step(4);
            scene.Host.Move(Middle + new Vector2(80, 0));
            scene.Host.Step(2);
            scene["it"].CheckAction_PressUp();
            scene.Host.Lift(Middle);
        }

        Assert.Equal("aaa", scene.Marks());
    }
}
