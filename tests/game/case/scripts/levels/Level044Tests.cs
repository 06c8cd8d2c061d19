/*
 * Tests three separate actions of Level_044: stopping a dial near upright, checking the teeth of
 * two jaws, and putting a displaced tooth back. Each test sets the scene by hand, invokes one
 * action with the things it works on, and reads the result at once, with no time passed in
 * between. Jaw builds both jaws alike, with a mark below each tooth that the check looks at.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level044Tests : IDisposable
{
    private readonly TriggerScene scene = new(
        """{"name": "dial", "trigger": {"id": 1}}""",
        """{"name": "stopped", "active": false, "trigger": {"id": 2}}""",
        """{"name": "moved", "trigger": {"id": 3}}""",
        """{"name": "whole", "active": false, "trigger": {"id": 4}}""",
        Jaw("upper", 10),
        Jaw("lower", 20));

    private readonly Level_044 script = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// The tolerance is 15 degrees to either side, both ends included, and it wraps round zero: 345
    /// counts as 15 short of upright, while 340 is 20 away.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(15, true)]
    [InlineData(345, true)]
    [InlineData(20, false)]
    [InlineData(340, false)]
    [InlineData(180, false)]
    public void Stops_the_dial_near_upright(float angle, bool stops)
    {
        scene["dial"].Rect.Rotation = angle;
        script.InvokeAction(scene["dial"], [new[] { "video_click" }, Things("stopped")]);
        Assert.Equal(stops, scene["stopped"].Object.Active);
    }

    [Fact]
    public void Jaws_are_whole_when_all_teeth_show_their_marks()
    {
        // The mark is looked up by its whole path, because every tooth has a child of that name.
        var mark = scene["lower/lower2/mark"].Object;
        mark.Active = false;
        Check();
        // Even a failed check hides the moved item, which starts out active; a single missing mark
        // keeps the jaws from being whole.
        Assert.Equal((false, false), (scene["whole"].Object.Active, scene["moved"].Object.Active));
        mark.Active = true;
        Check();
        Assert.True(scene["whole"].Object.Active);

        void Check() => script.InvokeAction(scene["whole"], [new[] { "tooth_check_complete" }, Things("moved", "upper", "lower")]);
    }

    [Fact]
    public void Tooth_left_in_the_air_lies_in_the_gap_again()
    {
        scene["upper/upper2"].Rect.LocalPosition = new(-30, 70);
        script.InvokeAction(null, [new[] { "yaci_init" }, Things("upper", "lower")]);
        // The second tooth's own place is x = (2 - 2) * 100 = 0, so both the shift of -30 and the
        // lift of 70 must be undone.
        Assert.Equal(new(0, 0), scene["upper/upper2"].Rect.LocalPosition);
    }

    private static string Jaw(string name, int id)
    {
        // Teeth stand at x = -100, 0 and 100. With id 10 they get ids 11 to 13 and their marks 16
        // to 18, so the two jaws need ids at least ten apart, as 10 and 20 are, to stay clear of
        // each other.
        var teeth = Enumerable.Range(1, 3).Select(rank =>
            $$"""{"name": "{{name}}{{rank}}", "rect": [{{(rank - 2) * 100}}, 0, 100, 100], "trigger": {"id": {{id + rank}}, "stateValue": {{rank}} }, "children": [{"name": "mark", "trigger": {"id": {{id + rank + 5}} } }]}""");
        return $$"""{"name": "{{name}}", "rect": [0, 0, 300, 100], "trigger": {"id": {{id}} }, "children": [{{string.Join(',', teeth)}}]}""";
    }

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene[name].Object))];
}
