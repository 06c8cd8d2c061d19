using System.Text.Json.Nodes;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>
/// Lets a remark's bubble point at what it hangs at: one that stands left of it points to the right. Only the whole scene knows
/// where everything is, so a remark whose side nobody wrote has none until then.
/// </summary>
internal static class BubbleSides
{
    public static void Choose(JsonObject scene)
    {
        var withBubbleLeft = Within(scene)
            .Where(thing => thing["trigger"] is JsonObject trigger && trigger[nameof(VoTrigger.monologOffSet)]?[0]?.ToJsonString().StartsWith('-') == true)
            .Select(thing => $"{thing["name"] ?? thing["ref"]}").ToHashSet();
        foreach (var result in Within(scene))
        {
            if (result[nameof(TriggerResult.monologAsset)] is JsonObject remark && remark.TryGetPropertyValue(nameof(MonologAsset.side), out var side) && side is null)
                remark[nameof(MonologAsset.side)] = $"{(withBubbleLeft.Contains($"{result[nameof(TriggerResult.monoAnchorTri)]}") ? MonologSide.Right : MonologSide.Left)}";
        }
    }

    private static IEnumerable<JsonObject> Within(JsonNode? node) => node switch
    {
        JsonObject item => item.Select(pair => pair.Value).SelectMany(Within).Prepend(item),
        JsonArray list => list.SelectMany(Within),
        _ => [],
    };
}
