/*
 * Tests the circuits of Level_054, the horses they drive and the doors to the pier. Groups is the
 * one table from which both the scene and the panel's groups are built, and Init runs once they
 * are filled. Set writes the switches' places and then calls t1Connect, which works out the lit
 * wires and closed circuits; places written without that call have no effect yet. Other actions
 * read the same stateValue fields, so a test sets these before it invokes them.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level054Tests : IDisposable
{
    private static readonly (string Key, string[] Things)[] Groups =
    [
        ("t1Wires", [.. Enumerable.Range(0, 12).Select(i => $"wire{i}")]),
        ("t1Btns", [.. Enumerable.Range(0, 8).Select(i => $"switch{i}")]),
        ("t1Mark", ["horses", "lamps", "found"]),
        ("t1Flickers", ["horsesGlow", "lampsGlow"]),
        ("mumaPowerOn", ["lever", "turning", "standing"]),
        ("texie", ["horse", "boy", "boy"]),
        ("sub1Doors", ["left", "right", "outLeft", "outRight"]),
    ];

    /// <summary>
    /// Every thing gets an Off and an On child in this order, which is why a lit wire is read from
    /// Children[1].
    /// </summary>
    private readonly TriggerScene scene = new([.. Groups.SelectMany(group => group.Things).Distinct().Select((name, i) =>
        $$"""{"name": "{{name}}", "trigger": {"id": {{i + 1}} }, "children": [{"name": "{{name}}Off"}, {"name": "{{name}}On"}]}""")]);

    private readonly Level_054 script = new();

    public Level054Tests()
    {
        foreach (var (key, things) in Groups) scene.Panel.Groups[key] = [.. things.Select(name => new AnyReference(scene[name].Object))];
        script.Init(scene["lever"].window!);
    }

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Each digit is the place of one switch. The current starts at wire 0: 10110320 lights six
    /// wires and closes the horses' circuit, but with the first switch at 2 the same places leave
    /// all dark. 10130223 ends at wire 9 until the hidden switch is collected, then goes on to wire
    /// 11 and closes the lamps' circuit.
    /// </summary>
    [Theory]
    [InlineData("00000000", false, "", "")]
    [InlineData("10000000", false, "0 3 6 7", "")]
    [InlineData("20110320", false, "", "")]
    [InlineData("10110320", false, "0 3 4 5 8 10", "horses")]
    [InlineData("10130223", false, "0 5 6 7 9", "")] // as far as the hole
    [InlineData("10130223", true, "0 5 6 7 9 11", "lamps")]
    [InlineData("11100000", true, "0 3 4 6 7", "")]
    public void Current_flows_where_the_switches_lead_it(string places, bool isFound, string lit, string closed)
    {
        // Collected before the switches are set, because t1Connect is what then lets the current
        // cross the hole.
        if (isFound) script.InvokeAction(null, ["t1CollectHiddenBtn"]);
        Set(places);
        Assert.Equal(lit, string.Join(' ', Enumerable.Range(0, 12).Where(i => scene[$"wire{i}"].Object.Children[1].Active)));
        Assert.Equal(closed, string.Join(' ', new[] { "horses", "lamps" }.Where(circuit => scene[circuit].stateValue == 1)));
        // A glow is active just for the circuit that is closed, so both are dark when the current
        // ends halfway.
        Assert.Equal((closed == "horses", closed == "lamps"), (scene["horsesGlow"].Object.Active, scene["lampsGlow"].Object.Active));
    }

    [Fact]
    public void The_horses_go_with_current_and_the_lever_and_their_hint_comes_back_until_the_switch_is_found()
    {
        Set("10110320");
        // The circuit is closed, but the lever is still at 0. Nothing in the scene makes turning
        // inactive, so the script must have switched it off.
        Assert.False(scene["turning"].Object.Active);
        scene["lever"].stateValue = 1;
        script.InvokeAction(null, ["mumaPowerOn"]);
        Assert.Equal((true, false), (scene["turning"].Object.Active, scene["standing"].Object.Active));

        scene.Panel.Calls.Clear();
        // Opening the first switch stops the horses through t1Connect alone, without another call
        // for the lever.
        Set("00110320");
        Assert.Equal((false, true), (scene["turning"].Object.Active, scene["standing"].Object.Active));
        Assert.Contains("RemoveTipMark(connectCircuit1)", scene.Calls, StringComparison.Ordinal);

        // With horse at 1 the same broken circuit leaves the hint alone.
        scene["horse"].stateValue = 1;
        scene.Panel.Calls.Clear();
        Set("00110320");
        Assert.DoesNotContain("connectCircuit1", scene.Calls, StringComparison.Ordinal);
    }

    /// <summary>
    /// The way reads as door in, door out and facing. With just left open she comes in there and
    /// leaves by outRight; with both open, right is taken. With neither open the doors are those of
    /// left, but she faces Down.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0, 0, 0, "left outRight Right")]
    [InlineData(true, true, 0, 0, 1, "right outLeft Left")]
    [InlineData(false, false, 1, 1, 1, "left outRight Down")]
    public void She_comes_onto_the_pier_by_the_way_that_is_open(bool left, bool right, int horse, int lamps, int boy, string way)
    {
        (scene["left"].Object.Active, scene["right"].Object.Active) = (left, right);
        (scene["horse"].stateValue, scene["lamps"].stateValue, scene["boy"].stateValue) = (horse, lamps, boy);
        script.InvokeAction(null, ["enterSub1"]);
        var words = way.Split(' ');
        // The text is compared only up to the facing, which leaves the colour and later calls
        // open.
        Assert.StartsWith($"ChangeDoor({words[0]}, {words[1]}) PlayerComeIn(0.9, {words[2]},", scene.Calls, StringComparison.Ordinal);
    }

    private void Set(string places)
    {
        // Taking away '0' turns a digit character into its number, so places can hold 0 to 9.
        for (var i = 0; i < places.Length; i++) scene[$"switch{i}"].stateValue = places[i] - '0';
        script.InvokeAction(null, ["t1Connect"]);
    }
}
