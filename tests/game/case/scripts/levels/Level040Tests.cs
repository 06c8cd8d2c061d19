/*
 * Tests the hat game of Level_040, in which three hats change places and the player guesses where
 * the rabbit is. Init sets the hats up, the begin action starts the swapping, and a click on a hat
 * is the guess. The swaps run by chance on the simulated clock, so the tests follow the places
 * through the stateValues and take the hats accepting taps as the sign that swapping is over.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level040Tests : IDisposable
{
    private static readonly string[] Hats = ["hat0", "hat1", "hat2"];

    /// <summary>
    /// The middle hat starts raised with the rabbit under it and the other two start down; each
    /// stateValue is the hat's place.
    /// </summary>
    private readonly TriggerScene scene = new([.. Hats.Select((name, i) => $$"""
        {"name": "{{name}}", "image": null, "rect": [0, 0, 260, 210], "trigger": {"id": {{i + 1}}, "stateValue": {{i}} }, "children": [
          {"name": "maozi_up", "active": {{(i == 1 ? "true" : "false")}}, "children": [{"name": "rabbit", "rect": [0, 0, 100, 172]}]},
          {"name": "maozi_down", "active": {{(i == 1 ? "false" : "true")}} }
        ]}
        """)]);

    private readonly Level_040 script = new();

    /// <summary>
    /// Digit n is the place of hat n, so the starting order reads 012.
    /// </summary>
    private string Places => string.Concat(Hats.Select(name => scene[name].stateValue));

    private bool TakeTaps => Hats.All(name => scene[name].thisGraphic!.Touch);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Every_game_swaps_six_times_and_never_the_same_two_neighbours_again()
    {
        Call("t5Init", Hats);
        Assert.True(TakeTaps);
        Call("t5BeginGame", "hat1/maozi_up/rabbit", "hat1");
        for (var games = 0; games < 20; games++)
        {
            var (swaps, last) = (new List<string>(), Places);
            while (!TakeTaps)
            {
                scene.Host.Step();
                if (Places == last) continue;
                // Names a swap by the two places, lowest first: going from 012 to 102 changes the
                // first two digits and gives 01.
                swaps.Add(string.Concat(last.Zip(Places).Where(pair => pair.First != pair.Second).Select(pair => pair.First).Order()));
                last = Places;
            }

            Assert.Equal(6, swaps.Count);
            // Only 02, the two outer places, may come twice running; 01 or 12 straight after
            // itself would merely undo the last swap.
            Assert.DoesNotContain(swaps.Zip(swaps.Skip(1)), pair => pair.First == pair.Second && pair.First != "02");
            // Any guess leads to the next game, and taps must already be off when the loop looks
            // again, or it would count no swaps.
            Call("t5ClickMaozi", "hat0");
        }
    }

    [Fact]
    public void Whoever_turns_away_from_a_game_finds_the_rabbit_looking_out()
    {
        Call("t5Init", Hats);
        Call("t5BeginGame", "hat1/maozi_up/rabbit", "hat1");
        // The init that follows comes while the hats are still being swapped.
        scene.Host.Advance(2.5);
        Call("t5Init", Hats);
        var (rabbit, places) = (scene.Root.Find("hat1/maozi_up/rabbit")!, Places);
        Assert.Equal((true, 0f, true), (rabbit.ActiveInTree, rabbit.Rect.AnchoredPosition.Y, TakeTaps));
        scene.Host.Advance(3);
        // Three more seconds without a change show that the broken-off game has really stopped.
        Assert.Equal(places, Places);
    }

    [Fact]
    public void A_wrong_hat_shows_where_the_rabbit_was_and_the_next_round_begins_from_there()
    {
        Call("t5Init", Hats);
        Call("t5BeginGame", "hat1/maozi_up/rabbit", "hat1");
        while (!TakeTaps) scene.Host.Step();
        Call("t5ClickMaozi", "hat2");
        scene.Host.Advance(1);
        // Both the hat chosen and the one with the rabbit are raised, and by 2.2 seconds all are
        // down for the next round.
        Assert.Equal([false, true, true], Hats.Select(name => scene.Root.Find($"{name}/maozi_up")!.Active));
        scene.Host.Advance(1.2);
        Assert.DoesNotContain(Hats, name => scene.Root.Find($"{name}/maozi_up")!.Active);
    }

    private void Call(string name, params string[] things) =>
        script.InvokeAction(null, [new[] { name }, things.Select(thing => new AnyReference(scene.Root.Find(thing))).ToArray()]);
}
