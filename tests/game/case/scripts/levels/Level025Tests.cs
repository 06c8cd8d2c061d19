/*
 * Sets the amounts of sugar, powder and water, asks Level_025 to display the cup and compares the
 * names of the pictures left active. The objects are handed over in one call before the display
 * action is sent.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level025Tests
{
    /// <summary>
    /// The order matters: the first three hold the amounts and the rest are pictures, of which only
    /// empty starts active.
    /// </summary>
    private static readonly string[] Things =
        ["sugar", "powder", "urn", "empty", "water", "powder1", "powder2", "powder3", "sugarWater", "good", "bad", "lump"];

    /// <summary>
    /// With water, only one sugar and three powder make the good mixture. Without water, sugar adds
    /// the lump, and five powder still show the picture for three.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "empty")]
    [InlineData(2, 0, 0, "empty lump")]
    [InlineData(0, 2, 0, "powder2")]
    [InlineData(1, 5, 0, "powder3 lump")]
    [InlineData(0, 0, 1, "water")]
    [InlineData(1, 0, 1, "sugarWater")]
    [InlineData(1, 3, 1, "good")]
    [InlineData(0, 3, 1, "bad")]
    [InlineData(2, 3, 1, "bad")]
    [InlineData(1, 2, 1, "bad")]
    [InlineData(1, 4, 1, "bad")]
    public void Shows_what_is_in_the_cup(int sugar, int powder, int water, string shown)
    {
        var nodes = Things.Select((name, i) => $$"""{"name": "{{name}}", "active": {{(i < 4 ? "true" : "false")}}, "trigger": {"id": {{i + 1}} } }""");
        using var scene = new TriggerScene([.. nodes]);
        (scene["sugar"].stateValue, scene["powder"].stateValue, scene["urn"].stateValue) = (sugar, powder, water);
        var script = new Level_025();
        script.InvokeAction(null, [.. Things.Select(name => new AnyReference(scene[name].Object))]);
        script.InvokeAction(null, ["displayCup"]);
        Assert.Equal(shown, string.Join(' ', Things.Skip(3).Where(name => scene[name].Object.Active)));
    }
}
