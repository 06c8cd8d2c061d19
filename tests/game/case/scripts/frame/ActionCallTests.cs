/*
 * Checks how ActionCall sorts the loose lists of a scene's call into a name, numbers and things by
 * their type, so that a missing list doesn't shift the others.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Tests.Case.Scripts.Frame;

public class ActionCallTests
{
    [Fact]
    public void Finds_each_list_whichever_others_are_missing()
    {
        AnyReference[] things = [new("bell"), new(null), new("key")];
        var named = new ActionCall(null, [new[] { "open", "3" }, things]);
        var numbered = new ActionCall(null, [new[] { 7 }, new[] { "open" }, things]);
        var nameless = new ActionCall(null, [things]);
        Assert.Equal(("open", "open", null), (named.Name, numbered.Name, nameless.Name));
        Assert.Equal([7], numbered.Numbers);
        Assert.Empty(named.Numbers);
        // Index 1 holds an empty reference and index 9 lies past the end; both give null instead
        // of throwing.
        Assert.Equal(("key", null, null), (nameless.Thing<string>(2), nameless.Thing<string>(1), nameless.Thing<string>(9)));
        Assert.Equal(["bell", "key"], named.Things<string>());
        // The range covers the places 1 and 2 before empty ones are dropped, so just "key" is
        // left.
        Assert.Equal(["key"], named.Things<string>(from: 1, count: 2));
    }
}
