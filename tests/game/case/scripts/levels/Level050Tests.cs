/*
 * Tests the claw of Level_050: its swing, one step for each OnUpdate, and its grab at the nearest
 * prize. Call splits its words into the action's name and, for the swing, a mode, and passes
 * things by their path in the scene. The grab leaves its result in the claw's stateValue and moves
 * the prize under the holder, so the tests read both.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level050Tests : IDisposable
{
    /// <summary>
    /// The claw starts with stateValue 7, which no grab results in, so an expected 0 proves that
    /// the script wrote it.
    /// </summary>
    private readonly TriggerScene scene = new(
        """{"name": "claw", "rect": [-190, 0, 10, 10], "trigger": {"id": 1, "stateValue": 7}, "children": [{"name": "holder"}]}""",
        """
        {"name": "prizes", "rect": [0, 0, 900, 500], "trigger": {"id": 2}, "children": [
          {"name": "bear", "rect": [-30, 0, 10, 10], "trigger": {"id": 4}}, {"name": "ZJ_t_cangshu", "rect": [40, 0, 10, 10], "trigger": {"id": 5}}
        ]}
        """,
        """{"name": "shown", "active": false, "trigger": {"id": 3}}""",
        """{"name": "stock"}""");

    private readonly Level_050 script = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_claw_swings_between_its_ends_and_tells_when_it_is_back()
    {
        var claw = scene["claw"].Rect;
        claw.LocalPosition = claw.LocalPosition with { X = 197 };
        Call("zhuagan_init 3", null, "claw");
        // Mode 3 moves the claw by 8 a frame and turns it round after it has reached 213.
        Assert.Equal("205 213 205 197", string.Join(' ', Pass(4)));
        // 49 steps of 8 are 392, which takes it from 197 to -195; the next step goes right again,
        // to -187.
        Assert.Equal((-195, -187), (Pass(49)[^1], Pass(1)[0]));

        // Mode 0 holds the claw where it is, so five frames change nothing.
        Call("zhuagan_init 0", null, "claw");
        Assert.Equal(-187, Pass(5)[^1]);
        // Mode 2 sends it back to the left end, one step away from -187, and shows the given item
        // on arrival.
        Call("zhuagan_init 2", null, "shown");
        Assert.Equal(-195, Pass(3)[^1]);
        Assert.True(scene["shown"].Object.Active);

        float[] Pass(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
        {
            script.OnUpdate();
            return claw.LocalPosition.X;
        })];
    }

    /// <summary>
    /// The bear lies at -30 and the other prize at 40. From 0 the bear is nearer, 30 against 40;
    /// from 10 it is the other way round. The reach ends between 44 and 45: at 84 the prize is 44
    /// away and caught, at 85 it is missed.
    /// </summary>
    [Theory]
    [InlineData(0, "", 1, "bear")]
    [InlineData(10, "", 2, "ZJ_t_cangshu")]
    [InlineData(85, "", 0, null)]
    [InlineData(84, "", 2, "ZJ_t_cangshu")]
    // What was taken before the game was closed is back among the others, but hidden.
    [InlineData(-5, "bear", 0, null)]
    [InlineData(0, "bear", 2, "ZJ_t_cangshu")]
    public void It_takes_the_nearest_prize_that_is_left(float place, string taken, int state, string? caught)
    {
        var claw = scene["claw"];
        claw.Rect.LocalPosition = claw.Rect.LocalPosition with { X = place };
        if (taken.Length > 0) scene.Root.Find($"prizes/{taken}")!.Active = false;
        Call("wawa_zhua", "prizes", "claw", "claw/holder", "shown", "stock");
        Assert.Equal((state, caught), (claw.stateValue, scene.Root.Find("claw/holder")!.Children.SingleOrDefault()?.Name));
        // The shown item appears after a miss too. The stock is hidden when the last prize is
        // caught, so it takes both a bear already gone and a catch.
        Assert.Equal((true, taken.Length == 0 || caught is null), (scene["shown"].Object.Active, scene.Root.Find("stock")!.Active));
    }

    private void Call(string words, string? caller, params string[] things) => script.InvokeAction(
        caller is null ? null : scene[caller],
        [words.Split(' '), things.Select(thing => new AnyReference(scene.Root.Find(thing))).ToArray()]);
}
