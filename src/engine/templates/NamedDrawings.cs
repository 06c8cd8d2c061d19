using System.Text.Json;
using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Templates;

/// <summary>The drawings that a tree takes its pictures from. Read side by side, they take no longer than the largest one.</summary>
internal static class NamedDrawings
{
    /// <returns>The drawings; they stay at hand as long as somebody holds them.</returns>
    public static IReadOnlyList<Drawing.Drawing> Load(IEnumerable<NodeSource> nodes, AssetLibrary assets)
    {
        var keys = new HashSet<string>();
        foreach (var component in nodes.SelectMany(node => node.Components))
        {
            foreach (var value in component.Fields.Values) Collect(value.Json, keys);
        }

        return [.. keys.AsParallel().Select(key => assets.Load<Drawing.Drawing>(key)).OfType<Drawing.Drawing>()];
    }

    private static void Collect(JsonElement json, HashSet<string> keys)
    {
        switch (json.ValueKind)
        {
            case JsonValueKind.String when json.GetString()!.Split('#') is [{ Length: > 0 } drawing, _]:
                keys.Add(drawing);
                break;
            case JsonValueKind.Array:
                foreach (var item in json.EnumerateArray()) Collect(item, keys);
                break;
            case JsonValueKind.Object:
                foreach (var member in json.EnumerateObject()) Collect(member.Value, keys);
                break;
        }
    }
}
