/*
 * Tests the two puzzles of Level_019: a lock whose four pins must be pushed up in a hidden order,
 * and five rings turned by a knob. Each puzzle begins with its init action, which carries the
 * trigger to activate on success; the tests then push or turn and let the clock run for a chosen
 * time. Short times catch the script in the middle of a movement, and killing tweens followed by a
 * second init plays the part of closing and reopening the puzzle.
 */
using BrassKey.Engine.Motion;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level019Tests : IDisposable
{
    /// <summary>Enough for a pin to go up and for all four to fall.</summary>
    private const double OneTry = 2.5;

    /// <summary>
    /// The pins hold the orders 2, 0, 3 and 1 from left to right, so the lock opens for the pushes
    /// 1, 3, 0, 2. The knob starts at -1, which chooses no ring.
    /// </summary>
    private readonly TriggerScene scene = new(
        """{"name": "lock", "rect": [0, 0, 900, 500], "trigger": {"id": 1}, "children": [{"name": "pick", "rect": [0, -175, 40, 230], "pivot": [0, 1], "trigger": {"id": 2}}]}""",
        """{"name": "opened", "active": false, "trigger": {"id": 3}}""",
        """{"name": "turned", "active": false, "trigger": {"id": 4}}""",
        """{"name": "knob", "fill": "#FFFFFF", "touch": true, "trigger": {"id": 5, "stateValue": -1}}""",
        Pin(0, order: 2), Pin(1, order: 0), Pin(2, order: 3), Pin(3, order: 1),
        Ring(0), Ring(1), Ring(2), Ring(3), Ring(4));

    private readonly Level_019 script = new();

    public Level019Tests()
    {
        scene.Panel.Groups["hairpin"] = Things("lock/pick");
        script.Init(scene["knob"].window!);
    }

    /// <summary>
    /// Lists the pins by place and not by the order of pushing, so the pushes 130 read back as 013.
    /// </summary>
    private string PinsUp => string.Concat(Enumerable.Range(0, 4).Where(i => scene[$"pin{i}/tiekuai"].stateValue == 1));

    private string Touched => string.Concat(Enumerable.Range(0, 4).Where(i => scene[$"pin{i}"].Object.Graphic!.Touch));

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// In 132 the last push comes when pin 0 is due, so all the pins fall and take touches again.
    /// The same mistake followed by 1302 opens the lock, which shows that the count starts over.
    /// </summary>
    [Theory]
    [InlineData("1", "1", "023", false)]
    [InlineData("0", "", "0123", false)]
    [InlineData("130", "013", "2", false)]
    [InlineData("1302", "0123", "", true)]
    [InlineData("132", "", "0123", false)]
    [InlineData("1321302", "0123", "", true)]
    public void Opens_when_the_pins_go_up_in_their_order(string pushes, string up, string touched, bool opens)
    {
        TakeLock();
        foreach (var push in pushes) Push(push);
        Assert.Equal((up, touched, opens), (PinsUp, Touched, scene["opened"].Object.Active));
    }

    [Fact]
    public void Lock_closed_in_the_middle_of_a_try_goes_on_with_the_pins_that_were_up()
    {
        TakeLock();
        var rest = scene["lock/pick"].Rect.LocalPosition.Y;
        Push('1');
        // 0.3 seconds is less than a whole try, so the hairpin is still moving when its tweens are
        // killed.
        Push('3', seconds: 0.3);
        scene["lock/pick"].Object.KillTweens();

        TakeLock();
        // Pin 3 counts as up although its movement was cut short, and the hairpin is back at the
        // height it had before the first push.
        Assert.Equal(("13", "02", rest), (PinsUp, Touched, scene["lock/pick"].Rect.LocalPosition.Y));
        foreach (var push in "02") Push(push);
        Assert.True(scene["opened"].Object.Active);
    }

    [Fact]
    public void Whoever_knows_the_order_does_not_wait_for_the_hairpin()
    {
        TakeLock();
        foreach (var push in "1302")
        {
            // The next pin must take touches although the last push began only 0.1 seconds ago.
            Assert.Contains(push, Touched);
            Push(push, seconds: 0.1);
        }

        scene.Host.Advance(OneTry);
        Assert.True(scene["opened"].Object.Active);
    }

    [Fact]
    public void Wrong_pin_on_its_way_does_not_undo_the_skip()
    {
        TakeLock();
        // Pin 2 belongs last, so this push is wrong, and the skip arrives before the pins have
        // fallen. The fall must not pull them down afterwards.
        Push('2', seconds: 0.3);
        script.InvokeAction(null, ["skipKaisuo"]);
        scene.Host.Advance(OneTry);
        Assert.Equal(("0123", true), (PinsUp, scene["opened"].Object.Active));
    }

    /// <summary>
    /// Each clockwise turn takes 90 degrees off, so the outer ring reads 270, 180, 90 and then 0.
    /// It opens at the third turn and stays open after the fourth, while turns of ring 1 do not
    /// count.
    /// </summary>
    [Theory]
    [InlineData("00", 180, false)]
    [InlineData("000", 90, true)]
    [InlineData("0000", 0, true)]
    [InlineData("111", 0, false)]
    [InlineData("-", 0, false)]
    public void Opens_when_the_outer_ring_has_made_three_quarters_clockwise(string turns, float angle, bool opens)
    {
        TakeRings();
        foreach (var ring in turns)
        {
            // Whoever chooses another ring meanwhile changes nothing.
            Turn(ring == '-' ? -1 : ring - '0', seconds: 0.1);
            // Points the knob at a ring other than the one turning, so a script that read the knob
            // again at the end of the turn would be caught out.
            scene["knob"].stateValue = ring == '0' ? 3 : 0;
            scene.Host.Advance(0.4);
        }

        Assert.Equal((angle, opens), (scene["ring0"].Rect.Rotation, scene["turned"].Object.Active));
    }

    [Fact]
    public void Ring_caught_turning_stands_where_it_was_going()
    {
        TakeRings();
        for (var i = 0; i < 2; i++) Turn(0, seconds: 0.5);
        // The first two turns end at 180; this one is stopped after 0.1 seconds on its way to 90.
        Turn(0, seconds: 0.1);
        scene["ring0"].Object.KillTweens();
        Assert.False(scene["knob"].Object.Graphic!.Touch);

        TakeRings();
        // The second init puts the ring at its goal of 90, counts the turn towards opening and
        // lets the knob take touches again.
        Assert.Equal((90, true, true), (scene["ring0"].Rect.Rotation, scene["knob"].Object.Graphic!.Touch, scene["turned"].Object.Active));
    }

    /// <summary>
    /// The pin's own stateValue is its turn in the sequence, while the choice child holds its
    /// place; a push passes the choice, not the pin. The id ranges start ten apart so that the four
    /// places never collide.
    /// </summary>
    private static string Pin(int place, int order) => $$"""
        {"name": "pin{{place}}", "fill": "#FFFFFF", "touch": true, "rect": [{{(place * 200) - 300}}, 0, 100, 400], "trigger": {"id": {{10 + place}}, "stateValue": {{order}} }, "children": [
          {"name": "tiekuai", "trigger": {"id": {{20 + place}} } }, {"name": "tanpian", "rect": [0, 80, 100, 20]}, {"name": "tanpian_success", "active": false},
          {"name": "choice", "trigger": {"id": {{30 + place}}, "stateValue": {{place}} } }
        ]}
        """;

    private static string Ring(int place) => $$"""{"name": "ring{{place}}", "fill": "#FFFFFF", "touch": true, "trigger": {"id": {{40 + place}} } }""";

    /// <summary>
    /// The script receives the pins by place, then the hairpin, then the lock.
    /// </summary>
    private void TakeLock() => script.InvokeAction(scene["opened"], [new[] { "kaisuoInit" }, Things("pin0", "pin1", "pin2", "pin3", "lock/pick", "lock")]);

    private void TakeRings() => script.InvokeAction(scene["turned"], [new[] { "jiguanInit" }, Things("ring0", "ring1", "ring2", "ring3", "ring4", "knob")]);

    private void Push(char pin, double seconds = OneTry)
    {
        script.InvokeAction(null, [new[] { "kaisuo" }, Things($"pin{pin}/choice")]);
        scene.Host.Advance(seconds);
    }

    /// <summary>
    /// The ring is chosen through the knob's stateValue, which has to be set before the click is
    /// sent.
    /// </summary>
    private void Turn(int ring, double seconds)
    {
        scene["knob"].stateValue = ring;
        script.InvokeAction(scene["knob"], ["clickRotateBtn"]);
        scene.Host.Advance(seconds);
    }

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene.Root.Find(name)))];
}
