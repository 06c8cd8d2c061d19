/*
 * Tests the two puzzles of Level_036: a lock with a left and a right push, and three pots that
 * change places on a sill. Each begins with an init call that hands over its objects in a fixed
 * order. The pot tests read the positions of the shadows, which follow the pots, and the cat
 * appears when the shadows stand in order.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level036Tests : IDisposable
{
    private static readonly string[] Shadows = ["shadow0", "shadow1", "shadow2"];

    private readonly TriggerScene scene = new(
        """{"name": "left", "trigger": {"id": 1}}""",
        """{"name": "right", "trigger": {"id": 2}}""",
        """{"name": "error", "active": false, "trigger": {"id": 3}}""",
        """{"name": "open", "active": false, "trigger": {"id": 4}}""",
        Pot(0, place: 1), Pot(1, place: 2), Pot(2, place: 0),
        """{"name": "shadow0", "rect": [0, 5, 10, 10], "trigger": {"id": 20, "stateValue": 0}}""",
        """{"name": "shadow1", "rect": [0, 5, 10, 10], "trigger": {"id": 21, "stateValue": 1}}""",
        """{"name": "shadow2", "rect": [0, 5, 10, 10], "trigger": {"id": 22, "stateValue": 2}}""",
        """{"name": "cat", "active": false, "trigger": {"id": 23}}""");

    private readonly Level_036 script = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Three left pushes and then two right ones open the lock. An unfinished row such as LLLR is
    /// silent, while a fourth L or an early R raises the error. In LRLLLRR the count starts over
    /// after the mistake, so the lock opens with the error still showing, and a push after opening
    /// raises it too.
    /// </summary>
    [Theory]
    [InlineData("LLLRR", true, false)]
    [InlineData("LLLR", false, false)]
    [InlineData("LLLL", false, true)]
    [InlineData("LR", false, true)]
    [InlineData("R", false, true)]
    [InlineData("LRLLLRR", true, true)]
    [InlineData("LLLRRR", true, true)]
    public void Opens_for_three_pushes_on_the_left_and_two_on_the_right(string pushes, bool opens, bool coughs)
    {
        Call("suoInit", "left", "right", "error", "open");
        foreach (var push in pushes) script.InvokeAction(null, [push == 'L' ? "lSuo" : "rSuo"]);
        Assert.Equal((opens, coughs), (scene["open"].Object.Active, scene["error"].Object.Active));
    }

    [Fact]
    public void Pots_change_places_with_their_shadows_until_the_cat_is_whole()
    {
        Call("potInit", ["pot0", "pot1", "pot2", .. Shadows, "cat"]);
        // Places 0, 1 and 2 lie at -197, 0 and 197. Pot 0 stands at place 1, pot 1 at 2 and pot 2
        // at 0, and each shadow takes the position of the pot with its number.
        Assert.Equal("0 197 -197", ShadowPlaces);

        // A pot dropped on itself changes nothing.
        Drag("pot2", onto: "pot2");
        Assert.Equal("0 197 -197", ShadowPlaces);
        Drag("pot2", onto: "pot0");
        // Pots 2 and 0 have exchanged places 0 and 1, so only shadows 1 and 2 are still wrong and
        // the cat stays hidden.
        Assert.Equal(("-197 197 0", false), (ShadowPlaces, scene["cat"].Object.Active));
        Drag("pot1", onto: "pot2");
        Assert.Equal(("-197 0 197", true), (ShadowPlaces, scene["cat"].Object.Active));
    }

    [Fact]
    public void Skipped_pots_are_still_right_after_a_pause()
    {
        string[] things = ["pot0", "pot1", "pot2", .. Shadows, "cat"];
        Call("potInit", things);
        script.InvokeAction(null, ["potSkip"]);
        // A second init with the same objects must keep the solved places and not return to the
        // starting ones.
        Call("potInit", things);
        Assert.Equal(("-197 0 197", true), (ShadowPlaces, scene["cat"].Object.Active));
    }

    [Fact]
    public void Pot_left_in_the_air_stands_on_the_sill_again()
    {
        // Leaves the pot as if a drag had been broken off; init must bring it back to the sill's
        // height of -5.
        scene["pot2"].Rect.LocalPosition = new(300, 40);
        Call("potInit", ["pot0", "pot1", "pot2", .. Shadows, "cat"]);
        Assert.All(["pot0", "pot1", "pot2"], pot => Assert.Equal(-5, scene[pot].Rect.LocalPosition.Y));
    }

    /// <summary>
    /// Identity is which pot it is, kept in the herb's stateValue; place is where it stands, kept
    /// in the pot's own.
    /// </summary>
    private static string Pot(int identity, int place) =>
        $$"""{"name": "pot{{identity}}", "rect": [0, -5, 10, 10], "trigger": {"id": {{10 + identity}}, "stateValue": {{place}} }, "children": [{"name": "herb", "trigger": {"id": {{15 + identity}}, "stateValue": {{identity}} } }]}""";

    private string ShadowPlaces => string.Join(' ', Shadows.Select(name => scene[name].Rect.LocalPosition.X));

    /// <summary>
    /// The pot dropped upon is the trigger, and the one being dragged is the argument.
    /// </summary>
    private void Drag(string pot, string onto) => script.InvokeAction(scene[onto], [new[] { "potChange" }, Things(pot)]);

    private void Call(string action, params string[] things) => script.InvokeAction(null, [new[] { action }, Things(things)]);

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene[name].Object))];
}
