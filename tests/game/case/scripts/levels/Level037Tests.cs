/*
 * Plays the mole game of Level_037 on a simulated clock. The constructor builds the scene,
 * initialises the script and ties its Update to the frames; Begin then hands over the objects and
 * starts the game. A zone with stateValue 1 marks where the mole can be hit, so the tests wait for
 * one to open, invoke the action on it and check the hits. The hits are kept in a trigger's
 * stateValue, which also lets a test start in the middle of a game.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level037Tests : IDisposable
{
    private readonly TriggerScene scene;
    private readonly Level_037 script = new();

    public Level037Tests()
    {
        // The script gets the objects in this order. Positions 1 to 3 are skeletons without a
        // trigger, and the guests start hidden.
        string[] things = ["hammer", "rascal", "mole", "stars", "hits", .. Many("zone", 9), .. Many("hole", 9), .. Many("guest", 5), "HintSkip"];
        scene = new TriggerScene([.. things.Select((name, i) => i is > 0 and < 4
            ? $$"""{"name": "{{name}}", "rect": [0, 0, 10, 10], "skeleton": {} }"""
            : $$"""{"name": "{{name}}", "rect": [0, 0, 10, 10], "image": null, "active": {{(name.StartsWith("guest", StringComparison.Ordinal) ? "false" : "true")}}, "trigger": {"id": {{i + 1}} } }""")]);
        Things = [.. things.Select(name => new AnyReference(scene.Root.Find(name)))];
        script.Init((IVoTriggerAdapter)(object)scene.Panel);
        // The script is not part of the scene, so a component on the root calls its Update on
        // every frame.
        scene.Root.Add<Frames>().Step = script.Update;
    }

    private AnyReference[] Things { get; }

    /// <summary>
    /// The mole is moved from hole to hole and is inactive at times, so it is searched for in the
    /// whole tree and not by a path.
    /// </summary>
    private SceneObject Mole => scene.Root.AllBelow<Skeleton>(includeInactive: true).First(item => item.Object.Name == "mole").Object;

    private VoTrigger? Open => Many("zone", 9).Select(name => scene[name]).FirstOrDefault(zone => zone.stateValue == 1);

    [Fact]
    public void Five_hits_win_and_each_makes_the_mole_quicker()
    {
        Begin();
        for (var hits = 0; hits < 5; hits++)
        {
            // The wait shrinks by 0.4 for each hit: 2, 1.6, 1.2, 0.8 and 0.4 seconds. Looking 0.05
            // before and after pins down the moment of opening.
            var wait = 2 - (0.4 * hits);
            scene.Host.Advance(wait - 0.05);
            Assert.Null(Open);
            scene.Host.Advance(0.1);
            var zone = Open!;
            Assert.Equal(zone.Object.Name.Replace("zone", "hole", StringComparison.Ordinal), Mole.Parent!.Name);

            script.InvokeAction(zone);
            // The second blow on the same zone must not count, as the hits below go up by one
            // only.
            script.InvokeAction(zone);
            Assert.Equal(-90, Mole.Rect.AnchoredPosition.Y);
            scene.Host.Advance(0.15);
            Assert.Equal(hits + 1, scene["hits"].stateValue);
            Assert.Equal(hits + 1, Many("guest", 5).Count(name => scene[name].Object.Active));
            // Until the mole has sunk, which is when the next wait begins.
            while (Mole.Active) scene.Host.Step();
        }

        // After the fifth hit no mole comes, even in ten seconds, and the rascal is gone.
        scene.Host.Advance(10);
        Assert.Equal((null, false), (Open, scene.Root.Find("rascal")!.Active));
    }

    [Fact]
    public void A_sinking_mole_is_missed_and_comes_back()
    {
        Begin();
        scene.Host.Advance(2.05);
        var zone = Open!;
        scene.Host.Advance(1.25);
        // The mole is still visible while it sinks, but its zone has closed, so the blow that
        // follows misses.
        Assert.Equal((0, true), (zone.stateValue, Mole.Active));
        script.InvokeAction(zone);
        scene.Host.Advance(0.85);
        Assert.Equal((0, new Vector2(300, 100)), (scene["hits"].stateValue, scene["hammer"].Rect.AnchoredPosition));
        scene.Host.Advance(1.5);
        Assert.NotNull(Open);
    }

    /// <summary>
    /// With four hits the wait is 2 - 1.6 = 0.4 seconds, so a zone is open at 0.45; with five the
    /// game is already won.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Goes_on_where_the_case_was_left(int hits, bool plays)
    {
        scene["hits"].stateValue = hits;
        // A zone left open from before must be closed by the start.
        scene["zone3"].stateValue = 1;
        Begin();
        Assert.Null(Open);
        scene.Host.Advance(0.45);
        Assert.Equal(plays, Open is not null);
    }

    [Fact]
    public void Whoever_skips_the_game_is_left_in_peace_and_gets_no_hits()
    {
        Begin();
        script.InvokeAction(scene["HintSkip"]);
        scene.Host.Advance(5);
        Assert.Equal((null, 0, false), (Open, scene["hits"].stateValue, scene.Root.Find("rascal")!.Active));
    }

    public void Dispose() => scene.Dispose();

    private static string[] Many(string name, int count) => [.. Enumerable.Range(1, count).Select(i => $"{name}{i}")];

    /// <summary>
    /// The whole array goes in as one argument.
    /// </summary>
    private void Begin() => script.InvokeAction(null, [Things]);

    private sealed class Frames : Component
    {
        /// <summary>
        /// Starts as an empty action because the component exists before its step is assigned.
        /// </summary>
        public Action Step { get; set; } = () => { };

        protected override void Update() => Step();
    }
}
