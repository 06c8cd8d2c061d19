/*
 * Checks which doors and which facing Level_047 picks when a room is entered. The constructor
 * registers the doors in groups and runs Init; a test then sets the wheel's stateValue or the open
 * doors, invokes an enter action with the wheel as caller, and compares the recorded panel calls
 * as one text. The order of things inside a group counts, because the script is given no other
 * sign of which door is which.
 */
using BrassKey.Engine;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level047Tests : IDisposable
{
    private static readonly string[] Doors = ["back1", "back2", "back3", "back4", "in1", "on1", "in2", "on2", "in3", "in4", "other4", "out4"];

    /// <summary>
    /// The wheel goes last, so the doors have ids 1 to 12 and it gets 13.
    /// </summary>
    private readonly TriggerScene scene = new([.. Doors.Append("wheel").Select((name, i) => $$"""{"name": "{{name}}", "trigger": {"id": {{i + 1}} } }""")]);
    private readonly Level_047 script = new();

    public Level047Tests()
    {
        scene.Panel.Groups["goto_sub0_doors"] = Things(Doors[..4]);
        scene.Panel.Groups["sub1_doors"] = Things("in1", "on1");
        scene.Panel.Groups["sub2_doors"] = Things("in2", "on2");
        scene.Panel.Groups["sub3_door"] = Things("in3");
        scene.Panel.Groups["sub4_doors"] = Things("in4", "other4", "out4");
        scene.Panel.Groups["sub0"] = Things("wheel");
        script.Init(scene["wheel"].window!);
    }

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// The first door is where she comes in, the second where she can go. The second is the way
    /// back until the wheel is far enough: one notch opens room 1, while room 3 still leads to
    /// back3 at one and onward at two. The facing doesn't change with the wheel.
    /// </summary>
    [Theory]
    [InlineData("enterSub1", 0, "in1, back1", "Down")]
    [InlineData("enterSub1", 1, "in1, on1", "Down")]
    [InlineData("enterSub2", 0, "in2, back2", "Left")]
    [InlineData("enterSub2", 2, "in2, on2", "Left")]
    [InlineData("enterSub3", 1, "in3, back3", "Left")]
    [InlineData("enterSub3", 2, "in3, in3", "Left")]
    public void The_way_on_opens_with_the_wheel(string action, int notches, string doors, string facing)
    {
        scene["wheel"].stateValue = notches;
        script.InvokeAction(scene["wheel"], [action]);
        Assert.Equal($"ChangeDoor({doors}) PlayerComeIn(0.9, {facing}, {Rgba.White})", scene.Calls);
    }

    /// <summary>
    /// When both entrances are open, other4 wins over in4, and the facing goes with the door
    /// chosen; out4 is the second door in each case.
    /// </summary>
    [Theory]
    [InlineData("in4", "in4", "Right")]
    [InlineData("other4", "other4", "Down")]
    [InlineData("in4 other4", "other4", "Down")]
    public void The_machine_is_entered_by_the_door_that_is_open(string open, string entrance, string facing)
    {
        foreach (var door in new[] { "in4", "other4" }) scene[door].Object.Active = open.Contains(door, StringComparison.Ordinal);
        script.InvokeAction(scene["wheel"], ["enterSub4"]);
        Assert.Equal($"TipMark(getPaper) ChangeDoor({entrance}, out4) PlayerComeIn(0.9, {facing}, {Rgba.White})", scene.Calls);

        scene.Panel.Calls.Clear();
        // The paper is hinted at as long as p7 isn't known. The calls were cleared first, or the
        // hint from the first entry would still be found.
        scene.Panel.Known.Add("p7");
        script.InvokeAction(scene["wheel"], ["enterSub4"]);
        Assert.DoesNotContain("TipMark", scene.Calls, StringComparison.Ordinal);
    }

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene[name].Object))];
}
