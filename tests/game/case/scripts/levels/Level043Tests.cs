/*
 * Plays two puzzles of Level_043 on a small scene: six lamps pressed in the order of a day, and
 * three rings to be brought upright. The t2Init and t5Init calls hand the script its lamps or
 * rings, so Call or Put has to come before a press or a turn, which passes nothing but the
 * action's name. The triggers' stateValue holds the places of the rings and the count of lit
 * lamps, and tests pass time with Host.Advance.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level043Tests : IDisposable
{
    private static readonly string[] Lamps = ["tea", "moon", "breakfast", "rooster", "sunset", "noon"];
    private static readonly string[] Rings = ["outer", "middle", "inner"];

    /// <summary>
    /// Ids run in blocks so that none collide: lamps 1 to 6, their lit children 11 to 16, rings 21
    /// to 23 and the First triggers 31 to 33. A new lamp or ring must stay inside its block.
    /// </summary>
    private readonly TriggerScene scene = new([
        .. Lamps.Select((name, i) =>
            $$"""{"name": "{{name}}", "image": null, "touch": true, "trigger": {"id": {{i + 1}}, "stateValue": {{i}} }, "children": [{"name": "{{name}}_on", "active": false, "trigger": {"id": {{i + 11}} } }]}"""),
        .. Rings.Select((name, i) => $$"""{"name": "{{name}}", "image": null, "touch": true, "trigger": {"id": {{i + 21}} } }"""),
        .. Rings.Select((name, i) => $$"""{"name": "{{name}}First", "trigger": {"id": {{i + 31}}, "stateValue": {{i}} } }"""),
        """{"name": "dayOver", "active": false, "trigger": {"id": 41}}""",
        """{"name": "whole", "active": false, "trigger": {"id": 42}}"""]);

    private readonly Level_043 script = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// The full order is rooster, breakfast, noon, tea, sunset, moon. A moon pressed after
    /// breakfast puts every lamp out and the count back to 0, and after such a slip rooster counts
    /// as 1 again. The expected names stand in the order of Lamps, not in that of the presses.
    /// </summary>
    [Theory]
    [InlineData("rooster breakfast", "breakfast rooster", 2)]
    [InlineData("rooster breakfast moon", "", 0)]
    [InlineData("rooster tea rooster", "rooster", 1)]
    [InlineData("rooster breakfast noon tea sunset moon", "tea moon breakfast rooster sunset noon", 6)]
    public void Lamps_stay_lit_from_morning_to_night(string presses, string lit, int count)
    {
        Call("t2Init", "dayOver", Lamps);
        foreach (var lamp in presses.Split(' ')) script.InvokeAction(scene[lamp], ["t2BtnClick"]);
        Assert.Equal(lit, string.Join(' ', Lamps.Where(lamp => scene[lamp].Object.Children[0].Active)));
        Assert.Equal(lit, string.Join(' ', Lamps.Where(lamp => !TakesTaps(lamp))));
        Assert.Equal((count, count == 6), (scene["dayOver"].stateValue, scene["dayOver"].Object.Active));
    }

    [Fact]
    public void A_ring_takes_those_inside_it_the_other_way_until_all_are_upright()
    {
        // Angles fall from a full circle by 45, 60 and 90 degrees a place: outer at 6 gives 360 -
        // 270 = 90, middle at 1 gives 300, inner at 1 gives 270.
        Put(6, 1, 1);
        Assert.Equal("90 300 270", Angles);

        Turn("outer");
        Assert.All(Rings, ring => Assert.True(TakesTaps(ring)));
        scene.Host.Advance(0.3);
        Assert.Equal(("45 0 0", "7 0 0"), (Angles, States));

        // From 7 0 0, outer leads to 0 5 3, middle to 0 0 2, and inner twice to 0 0 0. The turns
        // follow after 0.1 seconds, sooner than the 0.3 given above, so none may get lost when
        // they overlap.
        foreach (var ring in new[] { "outer", "middle", "inner", "inner" })
        {
            Assert.False(scene["whole"].Object.Active);
            Turn(ring);
            scene.Host.Advance(0.1);
        }

        // With the 0.1 from the loop the last turn has had 0.3 seconds. The rings are upright and
        // locked by then, but the solved picture comes later.
        scene.Host.Advance(0.2);
        Assert.Equal(("0 0 0", false), (Angles, scene["whole"].Object.Active));
        Assert.DoesNotContain(Rings, TakesTaps);
        scene.Host.Advance(0.5);
        Assert.True(scene["whole"].Object.Active);
    }

    [Theory]
    [InlineData(7, 0, 0, false)]
    [InlineData(0, 0, 0, true)]
    public void Rings_left_in_the_middle_of_a_turn_can_be_touched_again_unless_they_are_whole(int outer, int middle, int inner, bool isWhole)
    {
        // A ring in mid-turn may have been saved untouchable, so the script has to set touch
        // itself in t5Init.
        foreach (var ring in Rings) scene[ring].ChangeRaycast(false);
        Put(outer, middle, inner);
        Assert.Equal((isWhole, !isWhole), (scene["whole"].Object.Active, Array.TrueForAll(Rings, TakesTaps)));
    }

    private string Angles => string.Join(' ', Rings.Select(ring => Math.Round(scene[ring].Rect.Rotation) % 360));

    private string States => string.Join(' ', Rings.Select(ring => scene[ring].stateValue));

    private bool TakesTaps(string name) => scene[name].thisGraphic!.Touch;

    private void Put(params int[] places)
    {
        foreach (var (ring, place) in Rings.Zip(places)) scene[ring].stateValue = place;
        Call("t5Init", "whole", Rings);
    }

    private void Turn(string ring) => script.InvokeAction(scene[$"{ring}First"], ["t5ZhuanpanClick"]);

    private void Call(string action, string solved, string[] things) =>
        script.InvokeAction(scene[solved], [new[] { action }, things.Select(name => new AnyReference(scene[name].Object)).ToArray()]);
}
