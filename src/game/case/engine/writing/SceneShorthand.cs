using System.Text.Json;
using System.Text.Json.Nodes;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>What authors of case scenes leave to the game: a trigger that names no id gets one by its object's name.</summary>
public sealed class SceneShorthand : IShorthand
{
    /// <summary>Ids that authors number themselves lie below.</summary>
    private const int FirstId = 100_000;

    public IReadOnlyCollection<string>? Words(string key) => key.EndsWith("/CtrlPanel", StringComparison.Ordinal) ? [] : null;

    public JsonElement Unfold(string key, JsonElement written, ICollection<string> problems)
    {
        if (written.ValueKind != JsonValueKind.Object) return written;
        var scene = JsonObject.Create(written)!;
        Identify(scene);
        return JsonSerializer.SerializeToElement(scene);
    }

    /// <summary>Saved games know triggers by these numbers: the same name must give the same one in every version.</summary>
    internal static int IdOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name) hash = unchecked((hash ^ letter) * 16777619);
        return (int)(hash % (int.MaxValue - FirstId)) + FirstId;
    }

    private static void Identify(JsonObject thing)
    {
        if (thing["trigger"] is JsonObject trigger && !trigger.ContainsKey("id")) trigger["id"] = IdOf((thing["name"] ?? thing["ref"])?.ToString() ?? string.Empty);
        foreach (var child in (thing["children"] as JsonArray)?.OfType<JsonObject>() ?? []) Identify(child);
    }
}
