using System.Text.Json;
using BrassKey.Game.Case.Engine.Writing;

namespace BrassKey.Game.Tests.Case.Engine.Writing;

public sealed class SceneShorthandTests
{
    [Fact]
    public void A_trigger_without_an_id_is_known_by_its_name_for_ever()
    {
        var scene = Unfold("""{"name": "CtrlPanel", "children": [{"name": "desk", "trigger": {}}, {"name": "lamp", "trigger": {"id": 7}}]}""");
        var ids = scene.GetProperty("children").EnumerateArray().Select(thing => thing.GetProperty("trigger").GetProperty("id").GetInt32());
        // Saved games hold this number.
        Assert.Equal([184949241, 7], ids);
    }

    private static JsonElement Unfold(string scene)
    {
        var problems = new List<string>();
        var unfolded = new SceneShorthand().Unfold("001/CtrlPanel", JsonElement.Parse(scene), problems);
        Assert.Empty(problems);
        return unfolded;
    }
}
