/*
 * Presses lamps on a three-by-three board and checks that the near and the far row show the same
 * lights. The starting state is written into the near triggers, both rows are handed over, and
 * each press is sent with the allLit trigger, which must become active only when no lamp is dark.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level013Tests : IDisposable
{
    private readonly TriggerScene scene = new([
        """{"name": "allLit", "active": false, "trigger": {"id": 100} }""",
        .. Enumerable.Range(0, 9).Select(i => $$"""{"name": "near{{i}}", "trigger": {"id": {{i + 1}} }, "children": [{"name": "BR_t_liang", "active": false}]}"""),
        .. Enumerable.Range(0, 9).Select(i => $$"""{"name": "far{{i}}", "trigger": {"id": {{i + 11}} }, "children": [{"name": "BR_c_liang", "active": false}]}"""),
    ]);

    private readonly Level_013 script = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Lamps count from 0 along the rows, and a press flips the lamp and those beside, above and
    /// below it. Lamp 5 is at the right edge, so it flips 2, 4, 5 and 8 but not 6, and pressing 4
    /// twice restores the board.
    /// </summary>
    [Theory]
    [InlineData("000000000", "0", "110100000")]
    [InlineData("000000000", "1", "111010000")]
    [InlineData("000000000", "4", "010111010")]
    [InlineData("000000000", "5", "001011001")]
    [InlineData("000000000", "44", "000000000")]
    [InlineData("010000000", "", "010000000")] // as it was saved
    [InlineData("010000000", "027", "111111111")]
    public void A_lamp_switches_its_neighbours_and_the_last_one_solves_it(string before, string pressed, string after)
    {
        // Only the near triggers receive the state, so the far row can match it only if the script
        // carries it across.
        for (var i = 0; i < 9; i++) scene[$"near{i}"].stateValue = before[i] - '0';
        script.InvokeAction(null, [new[] { "lightGameInit_c" }, Things("far")]);
        script.InvokeAction(null, [new[] { "lightGameInit_t" }, Things("near")]);
        foreach (var lamp in pressed) script.InvokeAction(scene["allLit"], [new[] { lamp - '0' }, new[] { "lightGame" }]);
        Assert.Equal((after, after), (Lit("near"), Lit("far")));
        Assert.Equal(!after.Contains('0', StringComparison.Ordinal), scene["allLit"].Object.Active);
    }

    private AnyReference[] Things(string row) => [.. Enumerable.Range(0, 9).Select(i => new AnyReference(scene[$"{row}{i}"].Object))];

    /// <summary>
    /// Reads the lit picture, the first child, and not the stateValue, so it checks what the player
    /// sees.
    /// </summary>
    private string Lit(string row) => string.Concat(Enumerable.Range(0, 9).Select(i => scene[$"{row}{i}"].Object.Children[0].Active ? '1' : '0'));
}
